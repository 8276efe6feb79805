namespace Mirelo;

/// <summary>The pictures of the chests, by their visual ids and by their own.</summary>
public class GachaItemVisualSettings : SettingsAsset
{
    public List<GachaItemVisualData> gachaItemVisuals = [];

    public Sprite? GetSprite(string visualId) => GetChestVisualData(visualId)?.gachaIcon;

    public GachaItemVisualData? GetChestVisualData(string visualId) => gachaItemVisuals.Find(visual => visual.gachaId == visualId);

    public class GachaItemVisualData
    {
        public string gachaId = "";
        public Sprite? gachaIcon;

        /// <summary>How it stands there once its lid has burst open.</summary>
        public Sprite? openIcon;
    }
}
