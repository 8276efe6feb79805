namespace Mirelo;

/// <summary>A card that shows the first item of a bundle. Trophies and shards without an owner have no picture.</summary>
public partial class RewardCommonVisual : Component
{
    public Label m_valueText = null!;

    /// <summary>What kind of thing it is; shown where <see cref="m_showRewardType"/> is set.</summary>
    public Label? m_title;
    public bool m_showRewardType;

    /// <summary>One panel for each kind of item; only that of the shown item can be seen.</summary>
    public SceneObject? m_gubReward;
    public SceneObject? m_gubContainer;
    public SceneObject? m_shardsReward;
    public SceneObject? m_shardsContainer;
    public SceneObject? m_currenciesReward;
    public Image? m_currencyImage;
    public Dictionary<CurrencyType, Sprite> m_currencySprites = [];
    public SceneObject? m_energyReward;
    public SceneObject? m_gachaReward;
    public Image? m_gachaImage;
    public GachaItemVisualSettings? m_visualSettings;

    /// <summary>How many of the chest there are; empty for one.</summary>
    public Label? m_gachaCountText;

    /// <summary>Tells what a chest may hold, where <see cref="m_showInfoButton"/> is set.</summary>
    public GachaInfoButton? m_gachaInfoButton;
    public bool m_showInfoButton;

    public SceneObject? m_randomRarityReward;
    public Image? m_gubRandomImg;
    public SceneObject? m_artefactArea;
    public ArtefactVisual? m_artefactVisual;
    public SceneObject? m_artefactShardsContainer;
    public ArtefactVisual? m_artefactShardsVisual;

    public List<RandomRaritySetting> m_randomRaritySettings = [];
    public SceneObject? m_starsContainer;
    public List<SceneObject> m_stars = [];
    public SceneObject? m_sparkles;
    public SceneObject? m_shine;

    public void Init(Reward? reward)
    {
        if (reward == null)
            return;
        SceneObject?[] panels =
        [
            m_gubReward, m_shardsReward, m_currenciesReward, m_energyReward, m_gachaReward, m_randomRarityReward, m_artefactArea,
            m_artefactShardsContainer,
        ];
        foreach (var panel in panels)
            panel?.SetActive(false);
        m_starsContainer?.SetActive(false);
        m_gachaInfoButton?.Object.SetActive(m_showInfoButton && reward.HasGachas());
        ShowFirstItem(reward)?.SetActive(true);
    }

    public void SetTextColor(Color color)
    {
        m_valueText.Face = color;
        if (m_title != null)
            m_title.Face = color;
    }

    public void EnableFx(bool active)
    {
        m_sparkles?.SetActive(active);
        m_shine?.SetActive(active);
    }

    public void ForceHideInfoButton()
    {
        m_showInfoButton = false;
        m_gachaInfoButton?.Object.SetActive(false);
    }

    /// <summary>Returns the panel on which it stands.</summary>
    private SceneObject? ShowFirstItem(Reward reward)
    {
        if (reward.gachas.Count > 0)
            return InitGacha(reward.gachas[0], reward.gachas.Count(id => id == reward.gachas[0]));
        if (reward.gubs.Count > 0)
            return InitGub(reward.gubs[0]);
        if (reward.randomGubsOfRarity.Count > 0)
            return InitRandomRarity(reward.randomGubsOfRarity[0]);
        if (reward.shards.Count > 0)
            return InitShards(reward.shards.First());
        if (reward.currencies.Count > 0)
            return InitCurrency(reward.currencies.First());
        if (reward.energy > 0)
            return InitEnergy(reward.energy);
        if (reward.artefactIds.Count > 0)
            return InitArtefact(reward.artefactIds[0]);
        return reward.artefactShards.Count > 0 ? InitArtefactShards(reward.artefactShards.First()) : null;
    }

    public class RandomRaritySetting
    {
        public GubRarity gubRarity;
        public int stars;
        public Sprite? sprite;
    }
}
