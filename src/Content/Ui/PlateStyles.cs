namespace Mirelo.Content;

/// <summary>The grounds of everything in the menus.</summary>
public static class PlateStyles
{
    private static readonly PlateStyle s_outlined = new() { Outline = Palette.Outline, OutlineWidth = 6 };

    /// <summary>The large cream sheet of a popup.</summary>
    public static readonly PlateStyle Popup = s_outlined with
    {
        Radius = 48,
        Face = Candy.Cream.Face,
        Lip = 14,
        LipColor = Candy.Cream.Lip,
        Shine = 0.9f,
        Shadow = Palette.Shadow,
        ShadowDrop = 14,
        ShadowBlur = 24,
    };

    /// <summary>A card or a line of a list.</summary>
    public static readonly PlateStyle Card = s_outlined with
    {
        Radius = 32,
        OutlineWidth = 5,
        Face = "#FFFFFF #FFF1D6",
        Lip = 8,
        LipColor = Color.FromHex("#E8B98A"),
        Shadow = Color.FromHex("#2A0F3033"),
        ShadowDrop = 6,
        ShadowBlur = 10,
    };

    /// <summary>A card whose frame tells how rare its content is.</summary>
    public static PlateStyle Framed(GubRarity rarity) => Framed(Palette.Of(rarity));

    public static PlateStyle Framed(Color color) => Card with
    {
        Rim = new VerticalGradient(Color.Lerp(color, Color.White, 0.3f), color),
        RimWidth = 12,
        Face = new VerticalGradient(Color.White, Color.Lerp(color, Color.White, 0.65f)),
        LipColor = Color.Lerp(color, Palette.Outline, 0.35f),
        Shine = 0.6f,
    };

    /// <summary>Pressed into a cream sheet: lists, fields, slots.</summary>
    public static readonly PlateStyle Inset = new() { Radius = 28, Face = "#E9BE92 #F3CFA4", Outline = Color.FromHex("#C98A5E"), OutlineWidth = 4 };

    /// <summary>Where the player types or chooses.</summary>
    public static readonly PlateStyle Field = new() { Radius = 26, Face = "#FFF9EE #FFFFFF", Outline = Color.FromHex("#B27A5E"), OutlineWidth = 5 };

    /// <summary>Dark and half clear, over the world: counters, status.</summary>
    public static readonly PlateStyle Glass = new() { Radius = 28, Face = Color.FromHex("#2A1540D0") };

    /// <summary>The dark groove of a progress bar.</summary>
    public static readonly PlateStyle Groove = s_outlined with { Radius = 40, OutlineWidth = 5, Face = "#2B1B47 #46356F" };

    /// <summary>What is pushed along a slider or a switch.</summary>
    public static readonly PlateStyle Knob = Sweet(Candy.Gold) with { Radius = 36, OutlineWidth = 5, Lip = 6 };

    public static readonly PlateStyle SwitchOn = s_outlined with { Radius = 40, OutlineWidth = 5, Face = "#35A93B #6BDB52" };
    public static readonly PlateStyle SwitchOff = s_outlined with { Radius = 40, OutlineWidth = 5, Face = "#8F86A6 #B9B2CC" };

    public static readonly PlateStyle ScrollGroove = new() { Radius = 9, Face = Color.FromHex("#5A355026") };
    public static readonly PlateStyle ScrollHandle = new() { Radius = 9, Face = "#F0A860 #E08A48" };

    public static readonly PlateStyle Badge = Sweet(Candy.Berry) with { Radius = 40, OutlineWidth = 4, Lip = 0 };

    public static readonly PlateStyle Bubble = s_outlined with { Radius = 30, OutlineWidth = 5, Face = "#FFFFFF #FBF7FF", Shadow = Palette.Shadow, ShadowDrop = 6, ShadowBlur = 12 };

    /// <summary>The coloured filling of a bar.</summary>
    public static PlateStyle Filling(Candy candy) => new() { Radius = 40, Face = candy.Face, Lip = 5, LipColor = candy.Lip, Shine = 0.8f };

    /// <summary>A chunky button's ground.</summary>
    public static PlateStyle Button(Candy candy) => Sweet(candy) with
    {
        Lip = 10,
        Shadow = Color.FromHex("#2A0F3044"),
        ShadowDrop = 6,
        ShadowBlur = 8,
    };

    public static PlateStyle RoundButton(Candy candy) => Button(candy) with { Radius = 44, Lip = 7 };

    public static PlateStyle Ribbon(Candy candy) => Sweet(candy) with
    {
        Shape = PlateShape.Ribbon,
        Radius = 18,
        Lip = 8,
        Shadow = Color.FromHex("#2A0F3055"),
        ShadowDrop = 8,
        ShadowBlur = 10,
    };

    public static PlateStyle Tab(Candy candy) => Sweet(candy) with { Shape = PlateShape.Tab, Radius = 30 };

    private static PlateStyle Sweet(Candy candy) => s_outlined with { Face = candy.Face, LipColor = candy.Lip, Shine = 0.9f };
}
