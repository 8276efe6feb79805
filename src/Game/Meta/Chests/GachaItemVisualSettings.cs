namespace Mirelo;

/// <summary>The pictures of the chests by their visual ids.</summary>
public class GachaItemVisualSettings : SettingsAsset
{
    public Dictionary<string, Sprite> m_gachaIcons = [];

    public Sprite? GetSprite(string visualId) => m_gachaIcons.GetValueOrDefault(visualId);
}
