namespace Mirelo;

/// <summary>How offers may look. An offer names one layout and one background.</summary>
public class OfferVisualSettings : SettingsAsset
{
    public List<OfferLayoutSettings> m_layoutSettings = [];

    /// <summary>For an offer whose layout this version doesn't know.</summary>
    public int m_defaultLayoutInd;

    public string m_backgroundPopupImgPath = "ArtAssets/OfferSystem/PopupImages/";
    public string m_backgroundShopImgPath = "ArtAssets/OfferSystem/ShopImages/";
    public List<OfferBackgroundSettings> m_backgroundSettings = [];

    public OfferLayoutSettings? GetLayoutSetting(string layoutId)
    {
        if (m_layoutSettings.Find(layout => layout.layoutId == layoutId) is { } found)
            return found;
        Log.Info("[offers] can't find layout " + layoutId);
        return m_layoutSettings.ElementAtOrDefault(m_defaultLayoutInd);
    }

    /// <summary>Null when the picture is missing.</summary>
    public OfferVisualBackgroundSetting? GetBackground(string backgroundId, bool isSmall, string defaultId)
    {
        var background = m_backgroundSettings.Find(known => known.backgroundId == backgroundId);
        var isDefault = background == null;
        if (isDefault)
        {
            Log.Info($"[offers] can't find background {backgroundId}, searching for default {defaultId}");
            background = m_backgroundSettings.Find(known => known.backgroundId == defaultId);
        }
        if (background == null)
            return new OfferVisualBackgroundSetting(null, isDefault);
        var path = isSmall ? m_backgroundShopImgPath + background.smallBgName : m_backgroundPopupImgPath + background.bgName;
        if (Resources.Load<Sprite>(path) is { } sprite)
            return new OfferVisualBackgroundSetting(sprite, isDefault);
        Log.Error("Invalid asset for background!! " + path);
        return null;
    }

    /// <summary>For developers: the one after it, round and round.</summary>
    public string GetNextDebugLayout(string layoutId) =>
        m_layoutSettings[(m_layoutSettings.FindIndex(layout => layout.layoutId == layoutId) + 1) % m_layoutSettings.Count].layoutId;

    /// <summary>The same for the backgrounds.</summary>
    public string GetNextDebugBack(string backgroundId) =>
        m_backgroundSettings[(m_backgroundSettings.FindIndex(known => known.backgroundId == backgroundId) + 1) % m_backgroundSettings.Count].backgroundId;

    public class OfferLayoutSettings
    {
        public string layoutId = "";
        public bool showRewardsGroup;
        public bool showSingleReward;
        public bool showDescription;

        /// <summary>On the card in the shop, as long as there is room beside so many things.</summary>
        public bool showSmallDescription;
        public int hideSmallDescriptionOnRewardCount = 3;

        public string defaultBackgroundId = "";
    }

    public class OfferBackgroundSettings
    {
        public string backgroundId = "";
        public string bgName = "";
        public string smallBgName = "";
    }

    public record OfferVisualBackgroundSetting(Sprite? sprite, bool isDefault);
}
