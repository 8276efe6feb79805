namespace Mirelo;

/// <summary>The looks of texts that code changes, by what they mean.</summary>
public class UISettings : SettingsAsset
{
    public enum FontMaterialId
    {
        Default,
        BlueOutline,
        ButtonOutlineWhite,
        GoldGradient,
        GreenOutline,
        PlainBrown,
        PlainWhite,
        PopupPlainText,
        PopupTitle,
        PurpleOutline,
        RedOutline,
        CommonOutlineWhite,
    }

    public List<FontMaterialEntry> m_materials = [];

    private static UISettings? m_instance => Resources.Load<UISettings>("Settings/UISettings");

    /// <summary>Null when there is none; the label then keeps the look it has.</summary>
    public static TextStyle? GetFontMaterial(FontMaterialId id)
    {
        if (m_instance is not { } settings)
            return null;
        var material = settings.m_materials.Find(entry => entry.fontMaterialId == id)?.m_material;
        if (material == null)
            Log.Warning($"can't find material {id}");
        return material;
    }

    public class FontMaterialEntry
    {
        public FontMaterialId fontMaterialId;
        public required TextStyle m_material;
    }
}
