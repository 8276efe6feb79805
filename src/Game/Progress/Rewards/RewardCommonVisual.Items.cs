/*
 * Fills the view for one item of a reward, with one Init method per kind. Each sets title and
 * value text, prepares the picture or model, and returns the scene object that belongs to its
 * kind, or null where none is assigned. SetTitle, SetStars and SpawnGub hold the steps that
 * several kinds share.
 */
namespace Mirelo;

// How each kind of item is shown.
public partial class RewardCommonVisual
{
    private static readonly ArtefactVisual.ArtefactDisplayOptions s_plainArtefact = new() { hideLock = true, hideNotifications = true };

    private static GubsDataProxy Gubs => MetagameInfo.Instance.GubsData;

    private SceneObject? InitGacha(string gachaId, int count)
    {
        SetTitle("MRL_STR_REWARD_GACHA");
        // A chest without a title id gets an empty text instead of a failed lookup.
        m_valueText.Text = GachaSettings.GetGachaTitleStringId(gachaId) is { Length: > 0 } title ? Localization.GetTranslation(title) : "";
        if (m_gachaImage != null)
            m_gachaImage.Sprite = m_visualSettings?.GetSprite(GachaSettings.GetGachaVisualId(gachaId));
        // The count shows from two up: 3 gives "x3", while 1 clears what an earlier chest left.
        m_gachaCountText?.Text = count > 1 ? $"x{count}" : "";
        m_gachaInfoButton?.m_gachaId = gachaId;
        return m_gachaReward;
    }

    private SceneObject? InitGub(GubRaceID race)
    {
        SetTitle("MRL_STR_REWARD_TYPE_GUB");
        m_valueText.Text = Gubs.GetTitle(race);
        SpawnGub(race, m_gubContainer);
        SetStars(Gubs.GetRarityStarsAmount(Gubs.GetGubRarity(race)));
        return m_gubReward;
    }

    private SceneObject? InitRandomRarity(GubRarity rarity)
    {
        SetTitle("MRL_STR_REWARD_RANDOM_GUB");
        m_valueText.Text = Localization.GetTranslation("MRL_STR_GUB");
        // A rarity without a setting leaves picture and stars as they were; the title and the
        // object returned are the same either way.
        if (m_randomRaritySettings.Find(setting => setting.gubRarity == rarity) is { } setting && m_gubRandomImg != null)
        {
            m_gubRandomImg.Sprite = setting.sprite;
            SetStars(setting.stars);
        }
        return m_randomRarityReward;
    }

    private SceneObject? InitShards(KeyValuePair<GubRaceID, int> shards)
    {
        SetTitle("MRL_STR_REWARD_TYPE_SHARDS");
        m_valueText.Text = $"<sprite=8> {shards.Value}";
        SpawnGub(shards.Key, m_shardsContainer);
        return m_shardsReward;
    }

    private SceneObject? InitCurrency(KeyValuePair<CurrencyType, int> currency)
    {
        // Amounts below 1 return the object with title, text and picture untouched.
        if (currency.Value < 1)
            return m_currenciesReward;
        // An unlisted currency gets an empty title, which makes SetTitle hide the title, and the
        // same icon number as Soft.
        var (title, icon) = currency.Key switch
        {
            CurrencyType.Soft => ("MRL_STR_COINS", 0),
            CurrencyType.Hard => ("MRL_STR_GEMS", 1),
            CurrencyType.LeaderboardToken => ("MRL_STR_TOKEN_REWARD_TITLE", 12),
            CurrencyType.MagicCurrency => ("MRL_STR_MAGIC_CURRENCY", 14),
            _ => ("", 0),
        };
        SetTitle(title);
        m_valueText.Text = $"<sprite={icon}> {currency.Value}";
        // A currency without an entry in the map sets the picture to null, so no earlier one
        // remains.
        if (m_currencyImage != null)
            m_currencyImage.Sprite = m_currencySprites.GetValueOrDefault(currency.Key);
        return m_currenciesReward;
    }

    private SceneObject? InitEnergy(int energy)
    {
        SetTitle("MRL_STR_GACHA_REWARDS_ENERGY");
        m_valueText.Text = $"<sprite=4> {energy}";
        return m_energyReward;
    }

    private SceneObject? InitArtefact(string artefactId)
    {
        SetTitle("MRL_STR_REWARD_TYPE_ARTEFACT");
        m_valueText.Say(ArtefactManager.Instance.GetArtefactData(artefactId).nameId);
        m_artefactVisual?.Init(artefactId, s_plainArtefact, -1);
        return m_artefactArea;
    }

    private SceneObject? InitArtefactShards(KeyValuePair<string, int> shards)
    {
        SetTitle("MRL_STR_REWARD_TYPE_ARTEFACT_SHARDS");
        m_valueText.Text = $"<sprite=15> {shards.Value}";
        m_artefactShardsVisual?.Init(shards.Key, s_plainArtefact, -1);
        return m_artefactShardsContainer;
    }

    /// <summary>
    /// Shows the title only when the view wants reward types and there is a text id; otherwise the
    /// title object is switched off.
    /// </summary>
    private void SetTitle(string textId)
    {
        if (m_title == null)
            return;
        var shown = m_showRewardType && textId != "";
        m_title.Object.SetActive(shown);
        // Passed as a function, so the translations are looked up when it is run, not here. The
        // translated name is put into a translated pattern.
        if (shown)
            m_title.Word(() => string.Format(Localization.GetTranslation("MRL_STR_COLON_STRING"), Localization.GetTranslation(textId)));
    }

    private void SetStars(int amount)
    {
        m_starsContainer?.SetActive(true);
        // Sets each star both ways, so a reused view shows no leftovers: with five stars and
        // amount 3, the first three go on and the last two off. An amount above the number of
        // stars lights them all.
        for (var i = 0; i < m_stars.Count; i++)
            m_stars[i].SetActive(i < amount);
    }

    private static void SpawnGub(GubRaceID race, SceneObject? container)
    {
        if (container == null)
            return;
        // Removes the previous model first; otherwise a reused container would show two Gubs at
        // once.
        container.DestroyChildren();
        GubFactory.CreateUIGub(race, container);
    }
}
