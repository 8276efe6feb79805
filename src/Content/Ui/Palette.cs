namespace Mirelo.Content;

/// <summary>One colour of the palette: light above, full below, and the dark lip under both.</summary>
public sealed record Candy(Color Light, Color Full, Color Lip)
{
    private Candy(string light, string full, string lip) : this(Color.FromHex(light), Color.FromHex(full), Color.FromHex(lip)) { }

    public static readonly Candy Gold = new("#FFE873", "#FFAE1B", "#D9730D");
    public static readonly Candy Leaf = new("#C2F56E", "#4CC93C", "#1D8B45");
    public static readonly Candy Berry = new("#FF8FA6", "#F32D5E", "#A8124F");
    public static readonly Candy Sky = new("#7FD8FF", "#2A8DF2", "#1650B0");
    public static readonly Candy Grape = new("#C49BFF", "#7E3DE8", "#4A1CA0");
    public static readonly Candy Pink = new("#FF8BC6", "#EC3A92", "#A01D74");
    public static readonly Candy Mint = new("#5BF5C4", "#10BE95", "#078073");
    public static readonly Candy Cream = new("#FFF6E2", "#FFE3B8", "#DF9A6A");
    public static readonly Candy Milk = new("#FFFFFF", "#E2E8FA", "#AAB4DC");
    public static readonly Candy Night = new("#5B4A8A", "#3B2C66", "#271A4A");

    public VerticalGradient Face => new(Light, Full);
}

/// <summary>The colours that stand for themselves; ART.md says what each is for.</summary>
public static class Palette
{
    public static readonly Color Outline = Color.FromHex("#3A1A33");
    public static readonly Color Ink = Color.FromHex("#5A3550");
    public static readonly Color Shadow = Color.FromHex("#2A0F3066");
    public static readonly Color Dimmed = Color.FromHex("#1D0F2EC0");

    /// <summary>The candy nearest to a rarity's colour, for ribbons and buttons.</summary>
    public static Candy Candy(GubRarity rarity) => rarity switch
    {
        GubRarity.Common => new(Color.FromHex("#C9E0F6"), Of(rarity), Color.FromHex("#5478A6")),
        GubRarity.Rare => Mirelo.Content.Candy.Sky,
        GubRarity.Epic => Mirelo.Content.Candy.Grape,
        GubRarity.Legendary => Mirelo.Content.Candy.Gold,
        _ => Mirelo.Content.Candy.Pink,
    };

    /// <summary>Dark enough for numbers on cream and on cards.</summary>
    public static Color InkOf(GubRarity rarity) => Color.Lerp(Candy(rarity).Lip, Outline, 0.3f);

    public static Color Of(GubRarity rarity) => Color.FromHex(rarity switch
    {
        GubRarity.Common => "#8FB4D9",
        GubRarity.Rare => "#3DB4FF",
        GubRarity.Epic => "#A65BFF",
        GubRarity.Legendary => "#FFAE1B",
        _ => "#FF4F8B",
    });
}
