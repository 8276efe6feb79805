/*
 * Fills a carousel with the collection and treats the Gub in its middle as the selected one, which
 * the buttons act on. Index changes arrive in OnCarouselIndexChanged, which records the choice,
 * refreshes the cards and lets ShowButtons decide what is offered. Cards reach the screen through
 * the shared instance. Whatever leaves for another scene checks IsLeaving first, so one departure
 * can't start a second.
 */
namespace Mirelo;

/// <summary>The screen of the player's collection. From here a Gub is chosen for play, looked at closely, equipped and trained.</summary>
public class GubSelectionController : Component
{
    public GubSelectCarousel m_carousel = null!;

    /// <summary>Where the popups of this screen open.</summary>
    public UiRect m_popupsCanvas = null!;
    public Template<UpgradeGubPopup> m_spellUnlockPopup = null!;
    public Template? m_comingSoonTemplate;

    // They stand in a row that keeps what is offered in the middle.
    public SceneObject m_detailsButton = null!;
    public SceneObject m_upgradeButton = null!;
    public SceneObject m_selectButton = null!;

    public Label m_upgradeCostText = null!;
    public Template<PopupGubArtefacts> m_popupGubArtefacts = null!;

    /// <summary>A card beside the middle comes there first.</summary>
    public bool m_scrollOnTap = true;
    public Label m_gubAmountTitle = null!;
    public LocalizationVariable m_unlockedGubsStrVar = null!;
    public LocalizationVariable m_totalGubsStrVar = null!;

    private static readonly AppWide<GubSelectionController> s_instance = new();

    /// <summary>
    /// Keeps the last real Gub while the coming-soon item is in the middle, so whoever acts on it
    /// has to check m_comingSoonSelected too.
    /// </summary>
    private GubRaceID m_selectedGubRaceId;
    /// <summary>
    /// Null lets the screen open on the Gub that plays.
    /// </summary>
    private GubRaceID? m_customGubSelection;
    private bool m_comingSoonSelected;
    private bool m_goingToStageSelection;
    private SceneLoad? gubInfoSceneLoading;

    public static GubSelectionController? instance => s_instance.Current;

    private static MetagameInfo Hub => MetagameInfo.Instance;

    private IEnumerable<GubSelectionCard> Cards => m_carousel.items.OfType<GubCardCarouselProxy>().Select(item => item.m_card);

    private bool IsLeaving => m_goingToStageSelection || gubInfoSceneLoading != null || Scenes.AreBeingReplaced;

    /// <summary>Call it before the screen starts.</summary>
    public void SelectGubOnStart(GubRaceID race) => m_customGubSelection = race;

    public void SelectLastSelectedGub() => SelectGubOnStart(Hub.LastSelectedGub);

    public void OnPopupButtonClicked() => Hub.WelcomePopupShown = true;

    public void OnCardTapped(GubRaceID race, int carouselIndex)
    {
        // The && binds first: the coming-soon state scrolls to the tapped card whatever
        // m_scrollOnTap says. Otherwise a tap on the selected Gub opens its page.
        if (m_scrollOnTap && race != m_selectedGubRaceId || m_comingSoonSelected)
            m_carousel.SelectItem(carouselIndex, animated: true);
        else
            ShowGubInfoScreen();
    }

    public void OnArtefactsContainerPressed(GubRaceID race) =>
        m_popupGubArtefacts.Instantiate(m_popupsCanvas.Object).Init(race, m_popupsCanvas.Object);

    public void OnDetailsButtonPressed() => ShowGubInfoScreen();

    public void ShowGubInfoScreen()
    {
        if (m_goingToStageSelection)
            return;
        EventManager.Instance.Raise(new GubCardClicked());
        if (IsLeaving)
            return;
        // Copied because the callback below runs later, when the selection may have moved on.
        var race = m_selectedGubRaceId;
        gubInfoSceneLoading = ScreenChange.GoTo("GubInfoScene", Object.Scene, () =>
        {
            // The page must learn its Gub before it starts; otherwise it falls back to the one
            // that plays.
            Scenes.FindComponent<GubInfoScreen>()!.SetupRaceId(race);
            AnalyticsController.Instance.OnGubsInfoPopupShown(race);
        });
    }

    public void OnSelectButtonPressed()
    {
        if (IsLeaving || !Hub.PlayerProgress.IsGubUnlocked(m_selectedGubRaceId) || m_comingSoonSelected)
            return;
        m_goingToStageSelection = true;
        // Stored before the scene is loaded, because the stage screen reads who plays when it
        // starts.
        Hub.PlayerGubSelected = m_selectedGubRaceId;
        EventManager.Instance.Raise(new GubSelected { gubRaceId = m_selectedGubRaceId });
        Scenes.Load("StageSelectScene");
    }

    public void OnUpgradeButtonPressed()
    {
        var race = m_selectedGubRaceId;
        // TryBuy comes last since it spends: the checks before it must be able to stop the
        // purchase. It returns null when nothing was bought or the new level has no entry, and
        // then no popup opens.
        if (IsLeaving || m_comingSoonSelected || GubLevelUp.TryBuy(race) is not { } entry)
            return;
        GubLevelUp.Celebrate(race, entry, m_spellUnlockPopup, m_popupsCanvas.Object);
        // The price and the shards have changed, so the upgrade button may have to go and its text
        // needs the next price.
        ShowButtons();
    }

    public void GoToStageSelectionButton()
    {
        if (IsLeaving)
            return;
        m_goingToStageSelection = true;
        EventManager.Instance.Raise(new GubSelectionClosed());
        Scenes.Load("StageSelectScene");
    }

    protected override void OnCreated()
    {
        // The first screen keeps the place; a second one destroys its own object.
        if (instance != null)
            Object.Destroy();
        else
            s_instance.Current = this;
    }

    protected override void OnStart()
    {
        AnalyticsController.Instance.OnGubsScreenShown();
        // Subscribed before Setup, so that an index reported while the carousel is being filled
        // isn't missed.
        m_carousel.Subscribe(OnCarouselIndexChanged);
        m_carousel.Setup(Hub.GubsData.GetGubsCount(), FindFirstIndex, m_comingSoonTemplate);
        Hub.LastGubsNumSeenInGubSelectionScreen = Hub.PlayerProgress.NumUnlockedGubs;
        m_gubAmountTitle.Word(() => Localization.GetTranslation("MRL_STR_GUB_SELECTION_TITLE")
            .Replace(m_unlockedGubsStrVar.name, Hub.PlayerProgress.NumUnlockedGubs.ToString())
            .Replace(m_totalGubsStrVar.name, Hub.GubsData.GetGubsCount().ToString()));
        if (Hub.CurrentTutorialEntry is { tutorialProcessor: { } processor } entry && entry.IsGubSelectionTutorial())
            processor.Instantiate(Object).Init();
    }

    /// <summary>Keys pressed while a popup is open are not meant for what lies behind it.</summary>
    protected override void OnFrame()
    {
        // Both arrows together cancel out to 0 and nothing moves.
        var step = (Input.IsKeyDown(Key.Right) ? 1 : 0) - (Input.IsKeyDown(Key.Left) ? 1 : 0);
        if (step != 0 && Scenes.FindComponent<SimplePopup>() == null)
            m_carousel.Step(step);
    }

    /// <summary>
    /// Looks through the cards, so they must already know their races. A race that isn't found
    /// gives -1, which becomes 0, the first card.
    /// </summary>
    private int FindFirstIndex()
    {
        var race = m_customGubSelection ?? Hub.PlayerGubSelected;
        return Math.Max(0, Cards.ToList().FindIndex(card => card.gubRaceId == race));
    }

    private void OnCarouselIndexChanged(int index, bool isComingSoon)
    {
        m_comingSoonSelected = isComingSoon;
        if (!isComingSoon)
        {
            // The index is used only for a real Gub, as Cards leaves out items that aren't Gub
            // cards.
            Hub.LastSelectedGub = m_selectedGubRaceId = Cards.ElementAt(index).gubRaceId;
            // All of them, because a card's answer depends on which index is in the middle now.
            foreach (var card in Cards)
                card.RefreshStatusVisual();
        }
        ShowButtons();
    }

    /// <summary>A locked Gub can only be looked at; what is coming not even that.</summary>
    private void ShowButtons()
    {
        var race = m_selectedGubRaceId;
        m_detailsButton.SetActive(!m_comingSoonSelected);
        m_selectButton.SetActive(!m_comingSoonSelected && Hub.PlayerProgress.IsGubUnlocked(race));
        m_upgradeButton.SetActive(!m_comingSoonSelected && GubLevelUp.IsPossible(race) && GubLevelUp.HasShards(race));
        m_upgradeCostText.Word(() => GubLevelUp.SayPrice(race));
    }
}
