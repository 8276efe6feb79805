/*
 * A Renderer goes before a Graphic in reading and writing alike, so on an object with both only
 * the Renderer's tint counts.
 */
namespace Engine;

/// <summary>Colour and transparency of an object, whatever component it is that shows it.</summary>
internal static class Looks
{
    public static Color GetTint(SceneObject target) =>
        target.Get<Renderer>()?.Tint ?? target.Get<Graphic>()?.Color ?? Color.White;

    public static void SetTint(SceneObject target, Color tint)
    {
        if (target.Get<Renderer>() is { } renderer)
            renderer.Tint = tint;
        else if (target.Get<Graphic>() is { } graphic)
            graphic.Color = tint;
    }

    public static void SetAlpha(SceneObject target, float alpha)
    {
        // A group takes the alpha itself; without one, the present tint is read back so that its
        // colour survives.
        if (target.Get<CanvasGroup>() is { } group)
            group.Alpha = alpha;
        else
            SetTint(target, GetTint(target).WithAlpha(alpha));
    }
}
