using System.Numerics;

namespace Engine;

/// <summary>
/// A dark layer with holes that follow things, on this canvas or in the world. It is only a picture: the pointer goes
/// through it, hole or not.
/// </summary>
public sealed class CutOutOverlay : Graphic
{
    private readonly List<CutOut> m_holes = [];

    public CutOutOverlay() => Color = Color.FromHex("#1D0F2ECC");

    /// <summary>Opens a hole around an element's rectangle, or around an object of the world, whose hole needs a size.</summary>
    public CutOut Add(SceneObject target)
    {
        var hole = new CutOut(target);
        m_holes.Add(hole);
        return hole;
    }

    public override void Draw(Painter painter)
    {
        painter.Save();
        foreach (var hole in m_holes)
            CutAway(painter, hole);
        painter.Fill(UiRect.Rect, Color);
        painter.Restore();
    }

    private void CutAway(Painter painter, CutOut hole)
    {
        if (!hole.Target.IsAlive() || !hole.Target.Active || hole.Openness <= 0)
            return;
        var area = AreaOf(hole);
        painter.ClipOut(Rect.Around(area.Center, area.Size * hole.Openness), hole.Radius);
    }

    /// <summary>The hole in this overlay's space.</summary>
    private Rect AreaOf(CutOut hole)
    {
        var target = hole.Target;
        var theirs = target.GetInParents<Canvas>();
        var isElement = target.UiRect != null && hole.Size == null;
        var box = isElement ? target.UiRect!.Rect.Transform(target.LocalToWorld) : new Rect(target.Position, target.Position);
        var min = ToLocal(theirs, box.Min);
        var max = ToLocal(theirs, box.Max);
        return Rect.Around((min + max) / 2, (hole.Size ?? Vector2.Abs(max - min)) + new Vector2(hole.Margin * 2));
    }

    private Vector2 ToLocal(Canvas? theirs, Vector2 world)
    {
        var screen = theirs?.WorldToScreen(world) ?? Camera.Main?.WorldToScreen(world) ?? world;
        return Canvas.ScreenToElement(screen, Object);
    }
}

/// <summary>One hole of a <see cref="CutOutOverlay"/>.</summary>
public sealed class CutOut(SceneObject target)
{
    public SceneObject Target { get; } = target;

    public float Margin { get; set; } = 12;

    public float Radius { get; set; } = 28;

    /// <summary>Its size without the margin, in units of the canvas; the target's own unless set.</summary>
    public Vector2? Size { get; set; }

    /// <summary>From 0 (closed) to 1, for opening it with a motion.</summary>
    public float Openness { get; set; } = 1;
}
