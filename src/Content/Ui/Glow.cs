/*
 * Adds light effects behind other elements: a soft tinted glow, and rays that turn without end.
 */
namespace Mirelo.Content;

internal static class Glow
{
    /// <summary>
    /// One full turn takes 24 seconds, or 15 degrees a second. As -360 looks the same as 0 and the
    /// pace is even, the loop has no visible seam.
    /// </summary>
    private static readonly Clip s_turning = new Clip("Turning", WrapMode.Loop).Rotation("", Ease.Linear, (0, 0), (24, -360));

    /// <summary>Soft light behind something worth having.</summary>
    public static Image AddGlow(this EngineObject parent, Color color, float size)
    {
        var glow = parent.AddImage("Pictures/Effects/Glow", size).Named("Glow");
        glow.Color = color;
        return glow;
    }

    /// <summary>Rays of light that turn slowly.</summary>
    public static UiRect AddRays(this EngineObject parent, Color color, float size)
    {
        var rays = parent.AddRect("Rays").Size(size, size);
        // The picture turns, not the rect around it, so callers can move or size the returned rect
        // without touching the animation.
        rays.AddImage("Pictures/Hud/Rays").Fill().With(picture => picture.Color = color).Object.PlayAtOnce(s_turning);
        return rays;
    }
}
