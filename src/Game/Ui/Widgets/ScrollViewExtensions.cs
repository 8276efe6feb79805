namespace Mirelo;

/// <summary>Brings elements into the middle of scroll views. Axis 0 is from left to right, 1 from bottom to top; positions go from 0 to 1.</summary>
public static class ScrollViewExtensions
{
    /// <summary>The box around an element in another one's space.</summary>
    public static Rect TransformBoundsTo(this UiRect? source, SceneObject target)
    {
        if (source == null)
            return default;
        var area = source.Rect;
        Vector2[] corners = [area.Min, area.Max, new(area.Min.X, area.Max.Y), new(area.Max.X, area.Min.Y)];
        var there = corners.Select(corner => target.ToLocal(source.Object.ToWorld(corner))).ToList();
        return new Rect(there.Aggregate(Vector2.Min), there.Aggregate(Vector2.Max));
    }

    public static float NormalizeScrollDistance(this ScrollView view, int axis, float distance)
    {
        var viewport = view.Viewport ?? view.UiRect;
        var hidden = view.Content.TransformBoundsTo(viewport.Object).Size - viewport.Rect.Size;
        return hidden[axis] <= 0.01f ? 0 : distance / hidden[axis];
    }

    public static float GetScrollNormalizedPosition(this ScrollView view, UiRect target, int axis)
    {
        var viewport = view.Viewport ?? view.UiRect;
        var distance = viewport.Rect.Center[axis] - target.TransformBoundsTo(viewport.Object).Center[axis];
        return Math.Clamp(view.NormalizedPosition[axis] - view.NormalizeScrollDistance(axis, distance), 0, 1);
    }

    public static void ScrollToCenter(this ScrollView view, UiRect target, int axis)
    {
        var position = view.NormalizedPosition;
        position[axis] = view.GetScrollNormalizedPosition(target, axis);
        view.NormalizedPosition = position;
    }
}
