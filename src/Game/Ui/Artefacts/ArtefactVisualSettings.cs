namespace Mirelo;

/// <summary>How artefacts look: their pictures, and the signs and colours of their tribes and rarities.</summary>
public class ArtefactVisualSettings : SettingsAsset
{
    public List<ArtefactSpriteSetting> m_artefactSpritesList = [];
    public List<ArtefactStatusBarSettings> m_artefactStatusBarList = [];
    public List<ArtefactRaritySetting> m_artefactRaritySettings = [];
    public List<ArtefactTribeSetting> m_artefactTribeSettings = [];

    public Sprite? GetSprite(string artefactId) => m_artefactSpritesList.Find(entry => entry.artefactId == artefactId)?.sprite;

    public ArtefactStatusBarSettings? GetStatusBarSettings(string artefactId) => m_artefactStatusBarList.Find(entry => entry.artefactId == artefactId);

    public ArtefactRaritySetting? GetRaritySettings(string rarity) => m_artefactRaritySettings.Find(entry => entry.rarity == rarity);

    /// <summary>None for artefacts that fit every Gub.</summary>
    public ArtefactTribeSetting? GetTribeSettings(string tribeId) => m_artefactTribeSettings.Find(entry => entry.tribeId == tribeId);

    public class ArtefactSpriteSetting
    {
        public string artefactId = "";
        public Sprite? sprite;
    }

    /// <summary>Its icon on the status bar of a player on whom it acts.</summary>
    public class ArtefactStatusBarSettings
    {
        public string artefactId = "";
        public Color statusBarEffectIconColor = Color.White;
        public VerticalGradient statusBarEffectFrontGradient = Color.White;
        public Color statusBarEffectBackColor = Color.White;
    }

    public class ArtefactRaritySetting
    {
        public string rarity = "";

        /// <summary>One tells by its shape whether the player casts an artefact or it helps by itself.</summary>
        public PlateStyle activePlate = new();
        public PlateStyle passivePlate = new();
    }

    public class ArtefactTribeSetting
    {
        public string tribeId = "";
        public Sprite? sprite;

        /// <summary>Its sign within texts; -1 for none.</summary>
        public int fontIconId = -1;

        public Color baseColor = Color.White;
    }
}
