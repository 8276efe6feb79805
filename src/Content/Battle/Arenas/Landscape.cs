namespace Mirelo.Content;

/// <summary>The pictures and colours of one land, and how its ground feels.</summary>
/// <param name="Name">The folder of its pictures; each land has the same file names.</param>
/// <param name="Sky">From top to bottom.</param>
/// <param name="FarHills">What goes on below the far hills' picture.</param>
/// <param name="NearHills">The same for the near ones.</param>
/// <param name="Depth">The ground darkens to this colour.</param>
/// <param name="Buried">What lies in the ground.</param>
/// <param name="Crystals">Some of it shines.</param>
/// <param name="Friction">How well Gubs stand; ice is slippery.</param>
internal sealed record Landscape(string Name, Gradient Sky, Color FarHills, Color NearHills, Color Depth, Color Buried, Color Crystals, Color Leaves, float Friction)
{
    public static readonly Landscape Meadow = new("Meadow", SkyOf("#8FD8FF", "#C6EEFF", "#E9FAFF"),
        Color.FromHex("#CBEFC9"), Color.FromHex("#C4EBA9"), Color.FromHex("#5A2E3C"), Color.FromHex("#F1D2AAA0"), Color.FromHex("#7FE8D8C0"), Color.FromHex("#8BE052"), 0.8f);
    public static readonly Landscape Canyon = new("Canyon", SkyOf("#8EDCE6", "#CDEFE2", "#FFF3D8"),
        Color.FromHex("#FBE6CF"), Color.FromHex("#F6D0A2"), Color.FromHex("#6B2440"), Color.FromHex("#FFD9B0A0"), Color.FromHex("#FFC95CC0"), Color.FromHex("#4FD3A5"), 0.7f);
    public static readonly Landscape Frost = new("Frost", SkyOf("#96B4FA", "#C9D8FF", "#F4F1FF"),
        Color.FromHex("#E8ECFE"), Color.FromHex("#EAF3FF"), Color.FromHex("#33307A"), Color.FromHex("#E4EDFFA0"), Color.FromHex("#F29BE8C0"), Color.FromHex("#5CCBB4"), 0.3f);

    public Sprite Picture(string name) => Resources.Require<Sprite>($"Pictures/Scenery/{Name}/{name}");

    private static Gradient SkyOf(string top, string middle, string bottom) =>
        new([(0, Color.FromHex(top)), (0.5f, Color.FromHex(middle)), (1, Color.FromHex(bottom))]);
}
