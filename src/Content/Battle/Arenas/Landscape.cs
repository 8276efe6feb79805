/*
 * Holds the fixed set of lands an arena can be built in, each a shared, read-only record of
 * colours and friction. Builders ask a land for its pictures by name through Picture, which falls
 * back to the meadow's folder, so a new land needs only the pictures in which it differs.
 * Underground takes its colours for depth, buried things and crystals from here.
 */
namespace Mirelo.Content;

/// <summary>The pictures and colours of one land, and how its ground feels.</summary>
/// <param name="Name">The folder of its pictures; what it lacks looks like on the meadow.</param>
/// <param name="Sky">From top to bottom.</param>
/// <param name="FarHills">What goes on below the far hills' picture.</param>
/// <param name="NearHills">The same for the near ones.</param>
/// <param name="Depth">The ground darkens to this colour.</param>
/// <param name="Buried">What lies in the ground.</param>
/// <param name="Crystals">Some of it shines.</param>
/// <param name="Friction">How well Gubs stand; ice is slippery.</param>
internal sealed record Landscape(string Name, Gradient Sky, Color FarHills, Color NearHills, Color Depth, Color Buried, Color Crystals, Color Leaves, float Friction)
{
    /// <summary>
    /// The other lands borrow from this one's folder, so a picture removed there can be missed in a
    /// land that never had its own. The six colours are passed by position and share one type:
    /// swapped ones still compile.
    /// </summary>
    public static readonly Landscape Meadow = new("Meadow", SkyOf("#8FD8FF", "#C6EEFF", "#E9FAFF"),
        Color.FromHex("#CBEFC9"), Color.FromHex("#C4EBA9"), Color.FromHex("#5A2E3C"), Color.FromHex("#F1D2AAA0"), Color.FromHex("#7FE8D8C0"), Color.FromHex("#8BE052"), 0.8f);
    /// <summary>
    /// The last two digits of the eight-digit colours are their opacity: A0 is 160 of 255, about 63
    /// percent, and C0 is 192 of 255, about 75 percent.
    /// </summary>
    public static readonly Landscape Canyon = new("Canyon", SkyOf("#8EDCE6", "#CDEFE2", "#FFF3D8"),
        Color.FromHex("#FBE6CF"), Color.FromHex("#F6D0A2"), Color.FromHex("#6B2440"), Color.FromHex("#FFD9B0A0"), Color.FromHex("#FFC95CC0"), Color.FromHex("#4FD3A5"), 0.7f);
    /// <summary>
    /// By far the lowest friction; the others lie between 0.7 and 0.8.
    /// </summary>
    public static readonly Landscape Frost = new("Frost", SkyOf("#96B4FA", "#C9D8FF", "#F4F1FF"),
        Color.FromHex("#E8ECFE"), Color.FromHex("#EAF3FF"), Color.FromHex("#33307A"), Color.FromHex("#E4EDFFA0"), Color.FromHex("#F29BE8C0"), Color.FromHex("#5CCBB4"), 0.3f);
    /// <summary>
    /// Crystals and leaves share one pink here, and only the crystals let the ground shine through.
    /// </summary>
    public static readonly Landscape Candy = new("Candy", SkyOf("#9FDCF8", "#D6F1FA", "#FFF2F8"),
        Color.FromHex("#FDE6F0"), Color.FromHex("#FBD6E8"), Color.FromHex("#6B4058"), Color.FromHex("#F5D4DFA0"), Color.FromHex("#FF8BC6C0"), Color.FromHex("#FF8BC6"), 0.75f);
    public static readonly Landscape Bay = new("Bay", SkyOf("#6CD6F2", "#B4F0F4", "#F2FFF4"),
        Color.FromHex("#C8F2EC"), Color.FromHex("#CDEFC4"), Color.FromHex("#69474A"), Color.FromHex("#F2E1C8A0"), Color.FromHex("#7FE8D8C0"), Color.FromHex("#4CC96A"), 0.75f);
    public static readonly Landscape Marsh = new("Marsh", SkyOf("#A6A4EE", "#CEC8F6", "#F0EAFE"),
        Color.FromHex("#E4E0F8"), Color.FromHex("#DAD2F4"), Color.FromHex("#553858"), Color.FromHex("#D2C8DFA0"), Color.FromHex("#E8FF9AC0"), Color.FromHex("#B48CF0"), 0.75f);
    public static readonly Landscape Ember = new("Ember", SkyOf("#9C98C8", "#E0B4BC", "#FFDCB8"),
        Color.FromHex("#F6DCCB"), Color.FromHex("#F0CDB8"), Color.FromHex("#523045"), Color.FromHex("#CCBCC0A0"), Color.FromHex("#FFB04AC0"), Color.FromHex("#F58A2C"), 0.75f);
    public static readonly Landscape Moon = new("Moon", SkyOf("#6E7CD0", "#94A2E6", "#C4CCF8"),
        Color.FromHex("#C2CCF6"), Color.FromHex("#B4C0F2"), Color.FromHex("#473358"), Color.FromHex("#BCC0DFA0"), Color.FromHex("#FFF2A8C0"), Color.FromHex("#5A7CE0"), 0.75f);
    /// <summary>
    /// White crystals keep the colours of their picture when tinted and only become translucent, as
    /// they do in Gold.
    /// </summary>
    public static readonly Landscape Cloud = new("Cloud", SkyOf("#7CC4FC", "#BCE2FF", "#F2FAFF"),
        Color.FromHex("#EAF4FF"), Color.FromHex("#E4F0FF"), Color.FromHex("#594967"), Color.FromHex("#D8E4F6A0"), Color.FromHex("#FFFFFFC0"), Color.FromHex("#D6E6FF"), 0.75f);
    public static readonly Landscape Crystal = new("Crystal", SkyOf("#7CCDE4", "#B2E8EE", "#EEFDFA"),
        Color.FromHex("#D8F5F2"), Color.FromHex("#C8EFEC"), Color.FromHex("#494559"), Color.FromHex("#BEDDE1A0"), Color.FromHex("#F29BE8C0"), Color.FromHex("#4FD8C4"), 0.75f);
    public static readonly Landscape Temple = new("Temple", SkyOf("#8CD4D0", "#CCEBD4", "#FBF8DA"),
        Color.FromHex("#EAF0D0"), Color.FromHex("#DDE6B8"), Color.FromHex("#5D3E45"), Color.FromHex("#DFD2C0A0"), Color.FromHex("#FFC95CC0"), Color.FromHex("#86AE3C"), 0.75f);
    public static readonly Landscape Star = new("Star", SkyOf("#8A78DC", "#B09EEE", "#DCD0FC"),
        Color.FromHex("#D2C4F8"), Color.FromHex("#C6B4F4"), Color.FromHex("#4F305D"), Color.FromHex("#C8BBE6A0"), Color.FromHex("#FFE89AC0"), Color.FromHex("#D07CF0"), 0.75f);
    public static readonly Landscape Gold = new("Gold", SkyOf("#86CCFA", "#CFEBFA", "#FFF7DC"),
        Color.FromHex("#FFF4D6"), Color.FromHex("#FBE9B8"), Color.FromHex("#66413E"), Color.FromHex("#EDD6B6A0"), Color.FromHex("#FFFFFFC0"), Color.FromHex("#7CCB4C"), 0.75f);

    /// <summary>
    /// Load gives null for a picture this land lacks, and only then is the meadow's fetched. For
    /// "Bush" on Frost that means Scenery/Frost/Bush first, then Scenery/Meadow/Bush. Each name
    /// asked for therefore has to exist at least for the meadow.
    /// </summary>
    public Sprite Picture(string name) =>
        Resources.Load<Sprite>($"Pictures/Scenery/{Name}/{name}") ?? Resources.Require<Sprite>($"Pictures/Scenery/Meadow/{name}");

    /// <summary>
    /// Place 0 is the top and 1 the bottom, with the middle colour exactly halfway. It reads no
    /// static field, so the lands above can call it while they are still being set up.
    /// </summary>
    private static Gradient SkyOf(string top, string middle, string bottom) =>
        new([(0, Color.FromHex(top)), (0.5f, Color.FromHex(middle)), (1, Color.FromHex(bottom))]);
}
