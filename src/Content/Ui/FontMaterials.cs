namespace Mirelo.Content;

internal static class FontMaterials
{
    [Asset("Settings/UISettings")]
    public static UISettings Make() => new()
    {
        m_materials =
        [
            Entry(UISettings.FontMaterialId.Default, TextStyles.Text),
            Entry(UISettings.FontMaterialId.BlueOutline, Outlined(Candy.Sky)),
            Entry(UISettings.FontMaterialId.ButtonOutlineWhite, TextStyles.Button),
            Entry(UISettings.FontMaterialId.GoldGradient, TextStyles.Number with { Face = Candy.Gold.Face }),
            Entry(UISettings.FontMaterialId.GreenOutline, Outlined(Candy.Leaf)),
            Entry(UISettings.FontMaterialId.PlainBrown, TextStyles.InkNumber),
            Entry(UISettings.FontMaterialId.PlainWhite, TextStyles.Text with { Face = Color.White }),
            Entry(UISettings.FontMaterialId.PopupPlainText, TextStyles.Text),
            Entry(UISettings.FontMaterialId.PopupTitle, TextStyles.Heading),
            Entry(UISettings.FontMaterialId.PurpleOutline, Outlined(Candy.Grape)),
            Entry(UISettings.FontMaterialId.RedOutline, Outlined(Candy.Berry)),
            Entry(UISettings.FontMaterialId.CommonOutlineWhite, TextStyles.Number),
        ],
    };

    private static UISettings.FontMaterialEntry Entry(UISettings.FontMaterialId id, TextStyle style) =>
        new() { fontMaterialId = id, m_material = style };

    private static TextStyle Outlined(Candy candy) => TextStyles.Number with { Outline = candy.Lip, Shadow = candy.Lip };
}
