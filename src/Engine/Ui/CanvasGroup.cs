namespace Engine;

/// <summary>Fades its object with all below it, and decides whether they can be used. Groups within groups multiply.</summary>
public sealed class CanvasGroup : UiElement, IWrapsDrawing
{
    public float Alpha { get; set; } = 1;

    /// <summary>Off: buttons and other controls below it don't react, but still keep the pointer from what lies behind.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Off: the pointer goes through all below it.</summary>
    public bool BlocksInput { get; set; } = true;

    bool IWrapsDrawing.Begin(Painter painter)
    {
        painter.MultiplyAlpha(Math.Clamp(Alpha, 0, 1));
        return Alpha > 0;
    }

    /// <summary>Whether all groups around a thing let it be used.</summary>
    internal static bool Allows(SceneObject thing)
    {
        for (var at = thing; at != null; at = at.Parent)
            if (at.Get<CanvasGroup>() is { IsActiveAndEnabled: true, Interactable: false })
                return false;
        return true;
    }

    internal static float AlphaAbove(SceneObject thing)
    {
        var alpha = 1f;
        for (var at = thing.Parent; at != null; at = at.Parent)
            if (at.Get<CanvasGroup>() is { IsActiveAndEnabled: true } group)
                alpha *= Math.Clamp(group.Alpha, 0, 1);
        return alpha;
    }
}
