namespace Mirelo.Content;

internal static class Glow
{
    /// <summary>Soft light behind something worth having.</summary>
    public static Image AddGlow(this EngineObject parent, Color color, float size)
    {
        var glow = parent.AddImage("Pictures/Effects/Glow", size).Named("Glow");
        glow.Color = color;
        return glow;
    }
}
