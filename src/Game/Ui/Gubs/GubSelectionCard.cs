/*
 * Draws one Gub from the player's progress and keeps the drawing current through messages. Setup
 * binds the card to a race and draws everything once; after that each message redraws only the
 * part it touches, and those that name a Gub are dropped unless it is this one. Taps go to the
 * GubSelectionController that is alive, if there is one.
 */
namespace Mirelo;

/// <summary>A Gub in the player's collection. It follows all that changes about its Gub.</summary>
public class GubSelectionCard : Component
{
    public UiRect m_gubIconContainer = null!;
    public Label m_gubText = null!;
    public Label m_levelText = null!;
    public LocalizationVariable m_levelStrVar = null!;
    public Label m_lockedText = null!;
    public Label m_maxLevelText = null!;
    public SceneObject m_selectedOutline = null!;
    public SceneObject m_upgradeArrow = null!;
    public Label m_attackRating = null!;
    public Label m_defenceRating = null!;
    public GubShardsBar m_shards = null!;
    public GubMasteryProgressBar m_masteryProgressBar = null!;

    /// <summary>Lies over a Gub that isn't owned yet.</summary>
    public CanvasGroup? m_cover;
    public GubCardVisual m_visualSettings = null!;
    public ArtefactVisualContainer m_artefactVisualContainer = null!;
    public ArtefactVisualSettings m_artefactVisualSettings = null!;
    public Image m_tribeIcon = null!;
    public Clip? m_btnAnimationClip;

    private GubIcon? m_gubIcon;
    /// <summary>
    /// Null when Setup was given none; indexInCarousel is then -1 and the card never reports being
    /// focused.
    /// </summary>
    private GubCardCarouselProxy? m_proxy;

    public GubRaceID gubRaceId { get; private set; } = GubRaceID.Undefined;

    public GubRarity gubRarity => Gubs.GetGubRarity(gubRaceId);

    public int indexInCarousel => m_proxy?.index ?? -1;

    private static GubsDataProxy Gubs => MetagameInfo.Instance.GubsData;

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    /// <summary>
    /// The race and proxy are stored first because the refreshing methods below read them instead
    /// of taking parameters. Old icons are cleared before a new one is made, so calling this again
    /// doesn't pile them up.
    /// </summary>
    public void Setup(GubRaceID race, GubCardCarouselProxy? proxy)
    {
        (gubRaceId, m_proxy) = (race, proxy);
        var level = Progress.GetGubLevel(race);
        m_gubText.Word(() => Gubs.GetTitle(race));
        m_gubIconContainer.Object.DestroyChildren();
        m_gubIcon = GubFactory.CreateUIGub(race, m_gubIconContainer.Object);
        m_visualSettings.Init(race);
        ShowLock(!Progress.IsGubUnlocked(race));
        Refresh();
        RefreshStatusVisual();
        UpdateMastery();
        UpdateShards();
        m_tribeIcon.Sprite = m_artefactVisualSettings.GetTribeSettings(Gubs.GetArtefactStats(race, level, false, false).tribe)?.sprite;
        m_artefactVisualContainer.Init(race, level, null, tintPlates: true);
    }

    public void Refresh()
    {
        // Levels count from 0 inside and from 1 on screen: level 0 with a maximum of 9 reads 1/10.
        m_levelText.Word(() => Localization.GetTranslation("MRL_STR_GUB_CARD_LEVEL")
            .Replace(m_levelStrVar.name, $"{Progress.GetGubLevel(gubRaceId) + 1}/{Gubs.GetMaxLevel(gubRaceId) + 1}"));
        m_upgradeArrow.SetActive(Progress.IsGubUnlocked(gubRaceId) && Progress.CanUpgradeGub(gubRaceId));
        UpdatePower();
    }

    /// <summary>Whether it is the one that plays. The tutorial waits for another one in the middle.</summary>
    public void RefreshStatusVisual()
    {
        var isSelected = MetagameInfo.Instance.PlayerGubSelected == gubRaceId;
        var isUnlocked = Progress.IsGubUnlocked(gubRaceId);
        m_selectedOutline.SetActive(isUnlocked && isSelected);
        // Raised only for a Gub that is owned, isn't the one that plays and stands in the middle,
        // so at most one card of a carousel answers a refresh of them all.
        if (isUnlocked && !isSelected && m_proxy != null && m_proxy.index == m_proxy.GetCarousel.GetSelectedIndex())
            EventManager.Instance.Raise(new GubUnlockedFocused { focusGubRaceId = gubRaceId });
    }

    public void Greet() => m_gubIcon?.PlayCelebration();

    /// <summary>
    /// The tap waits for the button's clip, or not at all without one. The controller is looked up
    /// after the wait, so a screen that has gone by then is simply not called.
    /// </summary>
    public void OnInfoButtonPressed() =>
        this.DoWithDelay(() => GubSelectionController.instance?.OnCardTapped(gubRaceId, indexInCarousel), m_btnAnimationClip?.Length ?? 0);

    public void OnArtefactsContainerPressed() => GubSelectionController.instance?.OnArtefactsContainerPressed(gubRaceId);

    protected override void OnEnabled()
    {
        this.Hear<GubUpgraded>(OnUpgraded);
        this.Hear<OnCurrencyChanged>(OnCurrencyChanged);
        this.Hear<MastryPointsChanged>(OnMasteryChanged);
        this.Hear<GubLevelIncreased>(OnLevelIncreased);
        this.Hear<ShardsAmountChanged>(OnShardsChanged);
        this.Hear<ArtefactInstalled>(OnArtefactInstalled);
        this.Hear<ArtefactUpgraded>(OnArtefactUpgraded);
    }

    private void OnUpgraded(GubUpgraded message) => Refresh();

    /// <summary>The arrow tells that the next level can be paid.</summary>
    private void OnCurrencyChanged(OnCurrencyChanged message) => Refresh();

    private void OnMasteryChanged(MastryPointsChanged message) => If(message.gubRace, UpdateMastery);

    /// <summary>
    /// GubLevelUp.Celebrate raises this after the shards were consumed, so the bar is measured
    /// against the price of the level after the new one.
    /// </summary>
    private void OnLevelIncreased(GubLevelIncreased message) => If(message.gubRace, () =>
    {
        UpdateMastery();
        UpdateShards();
    });

    private void OnShardsChanged(ShardsAmountChanged message) => If(message.gubRace, UpdateShards);

    private void OnArtefactInstalled(ArtefactInstalled message) => If(message.gubRaceID, UpdatePower);

    /// <summary>
    /// Not filtered by race, unlike its neighbours: each card that hears it works out its power
    /// again.
    /// </summary>
    private void OnArtefactUpgraded(ArtefactUpgraded message) => UpdatePower();

    private void If(GubRaceID race, Action update)
    {
        if (race == gubRaceId)
            update();
    }

    /// <summary>
    /// The level and the locked text take turns, and the mastery badge goes with the level.
    /// </summary>
    private void ShowLock(bool isLocked)
    {
        m_levelText.Object.SetActive(!isLocked);
        m_lockedText.Object.SetActive(isLocked);
        m_masteryProgressBar.ShowBadge(!isLocked);
        m_cover?.Alpha = isLocked ? 0.45f : 1;
    }

    private void UpdateMastery() => m_masteryProgressBar.SetValue(gubRaceId);

    private void UpdatePower()
    {
        var stats = GubFactory.GetBattleStats(gubRaceId);
        m_attackRating.Text = $"<sprite=6> {stats.attack}";
        m_defenceRating.Text = $"<sprite=7> {stats.defence}";
    }

    /// <summary>
    /// A Gub at its highest level shows the maximum text instead of the bar, and a locked one shows
    /// no bar.
    /// </summary>
    private void UpdateShards()
    {
        var isMax = Progress.IsGubAtMaxLevel(gubRaceId);
        var isShown = Progress.IsGubUnlocked(gubRaceId) && !isMax;
        m_maxLevelText.Object.SetActive(isMax);
        m_shards.Object.SetActive(isShown);
        // No extra shards, and the negative start amount makes the bar count what the player has.
        if (isShown)
            m_shards.Init(gubRaceId, 0, -1);
        // The bar is asked only when it was filled just above; for a hidden one the answer is
        // false without asking.
        m_visualSettings.SetUpgradeState(isShown && m_shards.ShowsReadyForUpgrade(), afterUpgrade: false);
    }
}
