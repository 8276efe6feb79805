using System.Numerics;

namespace Engine;

/// <summary>Changes how its object and all below it are drawn.</summary>
internal interface IWrapsDrawing
{
    /// <summary>Changes the painter's state, which is restored after the last child. False: nothing of it is to be seen.</summary>
    bool Begin(Painter painter);
}

/// <summary>Changes how the children of its object are drawn.</summary>
internal interface IWrapsChildren
{
    void BeginChildren(Painter painter);
}

/// <summary>Draws the elements of a canvas in hierarchy order.</summary>
internal static class UiPicture
{
    private static Rect s_view;

    public static void DrawCanvas(Canvas canvas, Painter painter)
    {
        painter.Save();
        var matrix = painter.Matrix;
        var pixelsPerWorldUnit = new Vector2(matrix.M11, matrix.M12).Length();
        painter.SetRestScale(pixelsPerWorldUnit * canvas.Root.Object.WorldScale.X, sharp: canvas.Root.Mode == CanvasMode.Overlay);
        painter.MultiplyAlpha(CanvasGroup.AlphaAbove(canvas.Object));
        s_view = Matrix3x2.Invert(matrix, out var toWorld) ? new Rect(Vector2.Zero, Screen.Size).Transform(toWorld) : default;
        DrawTree(canvas.Object, painter);
        painter.Restore();
    }

    private static void DrawTree(SceneObject thing, Painter painter)
    {
        var components = thing.Components;
        var wrapped = false;
        var visible = true;
        for (var i = 0; i < components.Count && visible; i++)
        {
            if (components[i] is not IWrapsDrawing wrap || !components[i].IsActiveAndEnabled)
                continue;
            if (!wrapped)
                painter.Save();
            wrapped = true;
            visible = wrap.Begin(painter);
        }
        if (visible)
        {
            DrawGraphics(thing, painter);
            DrawChildren(thing, painter);
        }
        if (wrapped)
            painter.Restore();
    }

    private static void DrawGraphics(SceneObject thing, Painter painter)
    {
        var components = thing.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not Graphic { IsActiveAndEnabled: true } graphic || graphic.Color.A <= 0 || !graphic.ShowsIn(s_view))
                continue;
            // One that changes nothing leaves it to the control around it.
            if (graphic.Material is { Effect.IsNone: false } material)
                DrawWith(material, graphic, painter);
            else
                Draw(graphic, painter);
        }
    }

    private static void Draw(Graphic graphic, Painter painter)
    {
        var depth = painter.Save();
        painter.Transform(graphic.Object.LocalToWorld);
        try
        {
            graphic.Draw(painter);
        }
        catch (Exception error)
        {
            FailedDrawings.Add(graphic, error);
        }
        painter.RestoreTo(depth);
    }

    private static void DrawWith(UiMaterial material, Graphic graphic, Painter painter)
    {
        var area = material.Bounds is { } bounds ? AreaOf(graphic.Canvas!.Root, bounds) : default(Rect?);
        if (area != null)
            Draw(graphic, painter);
        painter.Save();
        if (area != null)
            painter.Clip(area.Value);
        painter.SetEffect(material.Effect);
        Draw(graphic, painter);
        painter.Restore();
    }

    private static Rect AreaOf(Canvas canvas, Rect fractions)
    {
        var rect = canvas.UiRect.Rect;
        return new Rect(rect.Min + fractions.Min * rect.Size, rect.Min + fractions.Max * rect.Size).Transform(canvas.Object.LocalToWorld);
    }

    private static void DrawChildren(SceneObject thing, Painter painter)
    {
        var children = thing.Children;
        if (children.Count == 0)
            return;
        var components = thing.Components;
        var view = s_view;
        var wrapped = false;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not IWrapsChildren wrap || !components[i].IsActiveAndEnabled)
                continue;
            if (!wrapped)
                painter.Save();
            wrapped = true;
            wrap.BeginChildren(painter);
        }
        for (var i = 0; i < children.Count; i++)
            if (Canvas.Shows(children[i]))
                DrawTree(children[i], painter);
        s_view = view;
        if (wrapped)
            painter.Restore();
    }

    /// <summary>Tells that only a part of the canvas's world is to be seen until the children of the present object are drawn.</summary>
    public static void LimitView(Rect area) =>
        s_view = new Rect(Vector2.Max(s_view.Min, area.Min), Vector2.Min(s_view.Max, area.Max));

    /// <summary>Moves all that is drawn next, by a distance in an object's own space.</summary>
    public static void Move(Painter painter, SceneObject thing, Vector2 by) =>
        painter.Transform(Matrix3x2.CreateTranslation(Vector2.TransformNormal(by, thing.LocalToWorld)));

    /// <summary>Scales all that is drawn next around a point in an object's own space.</summary>
    public static void Scale(Painter painter, SceneObject thing, Vector2 scale, Vector2 center)
    {
        if (!Matrix3x2.Invert(thing.LocalToWorld, out var toLocal))
            return;
        painter.Transform(toLocal * Matrix3x2.CreateScale(scale, center) * thing.LocalToWorld);
    }
}
