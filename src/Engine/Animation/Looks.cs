namespace Engine;

/// <summary>Colour, transparency and picture of an object, whatever component it is that shows it.</summary>
internal static class Looks
{
    public static Color GetTint(SceneObject target) => target.Get<Renderer>()?.Tint ?? Color.White;

    public static void SetTint(SceneObject target, Color tint)
    {
        if (target.Get<Renderer>() is { } renderer)
            renderer.Tint = tint;
    }

    public static float GetAlpha(SceneObject target) => GetTint(target).A;

    public static void SetAlpha(SceneObject target, float alpha) => SetTint(target, GetTint(target).WithAlpha(alpha));

    public static void SetPicture(SceneObject target, Sprite? sprite)
    {
        if (target.Get<SpriteRenderer>() is { } renderer)
            renderer.Sprite = sprite;
    }
}
