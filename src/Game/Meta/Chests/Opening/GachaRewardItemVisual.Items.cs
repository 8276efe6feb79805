/*
 * Fills the large picture of one thing with its texts, colours and image. Init clears what the
 * last thing left, hands the reward to the method for its kind, and ends by deciding on the
 * upgrade mark. Those methods share SetTexts and SetColors, and SetColors also stores the rarity
 * that the stars, the question sign and RevealRarity read afterwards. The shard kinds note how
 * many shards are held and needed, which the mark compares.
 */
using static QModules.Localization.Localization;

namespace Mirelo;

// How each kind of thing is shown. Each template has the parts that its kind needs.
public partial class GachaRewardItemVisual
{
    private static readonly ArtefactVisual.ArtefactDisplayOptions s_plainArtefact = new() { hideLock = true, hideNotifications = true };

    public Label m_title = null!;
    public Label m_ribbon = null!;

    /// <summary>Behind the ribbon's text.</summary>
    public Plate m_ribbonBack = null!;

    public Graphic m_background = null!;
    public Graphic m_twirl = null!;
    public Image? m_itemImage;
    public Image? m_gubQuestionSign;
    public SceneObject? m_gubContainer;
    public List<SceneObject> m_stars = [];
    public GubShardsBar? m_shardsBar;
    public ClipPlayer? m_shardsClip;
    public SceneObject? m_upgradeAvailable;
    public ArtefactVisual? m_artefactVisual;
    public List<RarityColors> m_rarityColors = [];
    public List<ItemLook> m_itemLooks = [];

    /// <summary>Plays when the thing stands there, the richer the rarer it is.</summary>
    public Action<RarityColors>? m_onRevealed;

    /// <summary>
    /// Set by SetColors, so read it only after that; it never is null, as an unknown rarity gets
    /// the default colours.
    /// </summary>
    private RarityColors m_rarity = new();
    /// <summary>
    /// 0 means that no upgrade is in question, and hides the mark. Only the two shard kinds set it,
    /// together with m_shardsHeld.
    /// </summary>
    private int m_shardsForUpgrade;
    private int m_shardsHeld;

    private static GubsDataProxy Gubs => MetagameInfo.Instance.GubsData;

    /// <summary>
    /// One picture serves several things of a chest in turn, so the shard amounts, the bar's time
    /// and the upgrade cost are reset first. Otherwise a mark could carry over from the thing
    /// before.
    /// </summary>
    public void Init(Reward reward, bool individual)
    {
        (m_isIndividual, m_isSurpriseReward) = (individual, reward.isSurprise);
        (m_newShardsAmount, m_animatingShardsBarTime, m_shardsForUpgrade) = (0, 0, 0);
        // Only the first kind found is shown, in the same order as GachaOpeningScene.ShowItem
        // chooses the picture. The two must agree, because each picture has just the parts its own
        // kind needs.
        if (reward.shards.Count > 0)
            InitShards(reward.shards.First());
        else if (reward.gubs.Count > 0)
            InitGub(reward.gubs[0]);
        else if (reward.artefactIds.Count > 0)
            InitArtefact(reward.artefactIds[0]);
        else if (reward.artefactShards.Count > 0)
            InitArtefactShards(reward.artefactShards.First());
        else
            InitItem(reward);
        // Comes last because it compares counts that the shard methods have just read. With 25
        // held and 20 needed the mark shows, unless the thing is shown on its own or the bar still
        // has animation time left.
        ShowUpgradeMark();
    }

    private void InitShards(KeyValuePair<GubRaceID, int> shards)
    {
        (m_gubRaceId, m_newShardsAmount) = (shards.Key, shards.Value);
        (m_shardsHeld, m_shardsForUpgrade) = (ShardManager.GetGubShards(shards.Key), ShardManager.GetShardsForUpgrade(shards.Key));
        // They are the player's already; the bar starts from before.
        m_startingShards = m_shardsHeld - shards.Value;
        SetTexts(Gubs.GetTitle(shards.Key), $"+<sprite=8> {shards.Value}");
        SetColors(FindColors(Gubs.GetGubRarity(shards.Key)));
        ShowGub(shards.Key);
        // With 10 won and 25 held now, the bar starts at 15 with 0 new ones, and the 10 stay in
        // m_newShardsAmount.
        m_shardsBar!.Init(shards.Key, 0, m_startingShards);
    }

    private void InitGub(GubRaceID race)
    {
        SetTexts(Gubs.GetTitle(race), Gubs.GetShortDescription(race));
        // Has to precede the question sign and the stars below, which take their values from
        // m_rarity.
        SetColors(FindColors(Gubs.GetGubRarity(race)));
        // The unlock plays only if a picture of the Gub could be made.
        ShowGub(race)?.PlayUnlock((int)race);
        m_gubQuestionSign?.Sprite = m_rarity.unknownGub;
        // A rarity with 3 stars lights the first three objects and turns off the rest, including
        // those lit for an earlier Gub.
        for (var i = 0; i < m_stars.Count; i++)
            m_stars[i].SetActive(i < m_rarity.stars);
    }

    private void InitArtefact(string artefactId)
    {
        var artefact = ArtefactManager.Instance.GetArtefactData(artefactId);
        SetTexts(GetTranslation(artefact.nameId), GetTranslation(artefact.descriptionId));
        ShowArtefact(artefact);
    }

    private void InitArtefactShards(KeyValuePair<string, int> shards)
    {
        var artefact = ArtefactManager.Instance.GetArtefactData(shards.Key);
        m_shardsHeld = ArtefactShardManager.GetShards(shards.Key);
        // The cost of the level after the present one.
        m_shardsForUpgrade = ArtefactManager.Instance.GetUpgradeCost(shards.Key, artefact.level + 1).shards;
        SetTexts(GetTranslation(artefact.nameId), $"+<sprite=15> {shards.Value}");
        ShowArtefact(artefact);
        // Unlike with Gub shards, the bar gets the new amount at once: 10 won and 25 held gives 10
        // on top of 15, and m_newShardsAmount stays 0.
        m_shardsBar!.Init(shards.Key, shards.Value, m_shardsHeld - shards.Value);
    }

    /// <summary>Currencies and energy.</summary>
    private void InitItem(Reward reward)
    {
        // First would throw on an empty collection, so energy gets a default pair whose currency
        // must not be used; kind tells the two apart.
        var (currency, amount) = reward.currencies.Count > 0 ? reward.currencies.First() : default;
        CurrencyType? kind = reward.currencies.Count > 0 ? currency : null;
        // The look whose currency is null is that of energy. A kind without a look gets no sprite,
        // an empty name and the default blue, so the amount can still be shown.
        var look = m_itemLooks.Find(look => look.currency == kind) ?? new ItemLook(kind, "", null, 0);
        SetTexts(GetTranslation(look.name), $"+ <sprite={look.icon}> {(kind == null ? reward.energy : amount)}");
        SetColors(look.colors ?? new RarityColors());
        m_itemImage!.Sprite = look.sprite;
    }

    private void SetTexts(string title, string ribbon) => (m_title.Text, m_ribbon.Text) = (title, ribbon);

    private void SetColors(RarityColors colors)
    {
        m_rarity = colors;
        DyeRibbon(colors.color);
        m_twirl.Color = colors.twirlColor;
        m_background.Color = colors.background;
    }

    /// <summary>Its <see cref="Graphic.Color"/> would blacken the outline too.</summary>
    private void DyeRibbon(Color color) => m_ribbonBack.Style = m_ribbonBack.Style with
    {
        Face = new VerticalGradient(Color.Lerp(color, Color.White, 0.35f), color),
        LipColor = Color.Lerp(color, m_ribbonBack.Style.Outline, 0.35f),
    };

    /// <summary>
    /// A rarity without an entry falls back to the blue look with one star.
    /// </summary>
    private RarityColors FindColors(GubRarity rarity) => m_rarityColors.Find(colors => colors.rarity == rarity) ?? new RarityColors();

    private GubIcon? ShowGub(GubRaceID race)
    {
        // The picture is used again for the next Gub, and the one before would otherwise remain
        // beside it.
        m_gubContainer!.DestroyChildren();
        return GubFactory.CreateUIGub(race, m_gubContainer!);
    }

    private void ShowArtefact(ArtefactData artefact)
    {
        m_artefactVisual!.Init(artefact.id, s_plainArtefact, -1);
        // The rarity is a text in the artefact's data; one that names no GubRarity gets the
        // default colours.
        SetColors(Enum.TryParse(artefact.rarity, out GubRarity rarity) ? FindColors(rarity) : new RarityColors());
        // After SetColors, which dyes the ribbon by rarity. The tribe's colour replaces only that,
        // while twirl and background keep the rarity's.
        if (m_artefactVisual.m_visualSettings.GetTribeSettings(artefact.tribe) is { } tribe)
            DyeRibbon(tribe.baseColor);
    }

    /// <summary>
    /// Hands on the rarity of the thing set last; without a listener nothing happens.
    /// </summary>
    private void RevealRarity() => m_onRevealed?.Invoke(m_rarity);

    /// <summary>Within a chest one learns that the next level can be had.</summary>
    private void ShowUpgradeMark() =>
        m_upgradeAvailable?.SetActive(m_shardsForUpgrade > 0 && m_shardsHeld >= m_shardsForUpgrade && !m_isIndividual && m_animatingShardsBarTime <= 0);

    /// <summary>How the surroundings show the rarity of a thing. What has none is blue.</summary>
    public record RarityColors
    {
        /// <summary>
        /// What FindColors looks the entry up by; with two entries for a rarity the first is used.
        /// </summary>
        public GubRarity rarity;
        public Color color = Color.FromHex("#3DB4FF");
        public Color twirlColor = Color.FromHex("#3DB4FF");
        public Color background = Color.FromHex("#1650B0");
        public int stars = 1;
        public AudioClip? sound;
        public Sprite? unknownGub;
    }

    /// <summary>The look of a currency, or of energy where there is no currency.</summary>
    /// <param name="icon">Its sign within texts.</param>
    public record ItemLook(CurrencyType? currency, string name, Sprite? sprite, int icon, RarityColors? colors = null);
}
