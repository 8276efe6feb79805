/*
 * Builds the row from the saved place in it and lets the player open the chest whose turn it is. A
 * press goes through OnWatchClick to OpenNext, which either gives the chest at once or starts a
 * video, whose end comes back through Pay. Both ways lead to AddGacha, which opens the chest and
 * saves the next place; OnChestOpened then redraws the row. The index m_activeChest decides the
 * chest, its placement and the state of its neighbours, so it must be up to date before any of
 * them is asked for.
 */
using static QModules.Localization.Localization;

namespace Mirelo;

/// <summary>
/// A row of free chests, opened one after another with a pause between them. The last one is the big one; after it and a
/// longer pause the row begins anew.
/// </summary>
public partial class ChestsCardPopup : VideoPopup
{
    public Label m_description = null!;
    public SceneObject m_chestsContainer = null!;
    public TimerElement m_timer = null!;
    public SceneObject m_timerTitle = null!;
    public Button m_watchButton = null!;
    public Clip? m_watchButtonAnimation;
    public BackButton m_backButton = null!;

    // The first of the row, those in between, and the last.
    public Template<ChestCardItem> m_firstChest = null!;
    public Template<ChestCardItem> m_regularChest = null!;
    public Template<ChestCardItem> m_bigChest = null!;

    private readonly List<ChestCardItem> chests = [];
    private ChestCardItem? activeChest;
    private int m_activeChest;
    private int m_chestsCount;
    private Routine? m_press;
    private bool m_waitingForAdWatch;

    protected override AdsManager.Placement Placement => GetPlacement(m_activeChest);

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public void OnWatchClick()
    {
        // After the big chest there is no active one, so a press while the popup is closing does
        // nothing.
        if (activeChest != null)
            this.DoAfterPress(ref m_press, m_watchButtonAnimation, OpenNext);
    }

    public void OnTimer(TimerFired message)
    {
        if (message.timerId == TimerId.FreeChest)
            UpdateState();
    }

    public string GetGachaId(int index) => IsBig(index) ? Settings.FreeGacha.bigChestId : Settings.FreeGacha.smallChestId;

    public AdsManager.Placement GetPlacement(int index) => IsBig(index) ? AdsManager.Placement.MultiChestBig : AdsManager.Placement.MultiChestSmall;

    /// <summary>
    /// Counted from 1 for the small chests, so index 0 gives "1"; the big one has no number.
    /// </summary>
    public string GetPlacementId(int index) => IsBig(index) ? "" : $"{index + 1}";

    public void UpdateState()
    {
        // The pause and the button exclude each other: while seconds are left only the timer
        // shows, and its firing brings the button back through OnTimer.
        var isPausing = TimersManager.Instance.SecondsLeft(TimerId.FreeChest) > 0;
        m_timer.Object.SetActive(isPausing);
        m_timerTitle.SetActive(isPausing);
        m_watchButton.Object.SetActive(!isPausing);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        this.Hear<TimerFired>(OnTimer);
    }

    protected override void OnStart()
    {
        base.OnStart();
        m_chestsCount = Settings.FreeGacha.chstsCount;
        // Count and place must both be known before the chests are added, since they decide each
        // one's template, id and state.
        m_activeChest = Progress.GetActiveChestIdInChestCard();
        // The row may have become shorter.
        if (m_activeChest < 0 || m_activeChest >= m_chestsCount)
            Progress.UpdateActiveChestIdInChestCard(m_activeChest = 0);
        SetChestDescription();
        for (var i = 0; i < m_chestsCount; i++)
            AddChest(i);
        m_watchButton.Clicked += OnWatchClick;
        m_timer.Init();
        UpdateState();
    }

    protected override bool PaysFor(AdsManager.Placement placement) =>
        placement is AdsManager.Placement.MultiChestSmall or AdsManager.Placement.MultiChestBig;

    protected override void Pay()
    {
        if (m_waitingForAdWatch)
            AddGacha();
        else
            Log.Warning("Got ad callback in shop, but wasn't expecting it.");
    }

    /// <summary>
    /// In a row of five, index 4 is the big one. In a row of one, the only chest is big, as
    /// AddChest asks this before it looks for the first.
    /// </summary>
    private bool IsBig(int index) => index >= m_chestsCount - 1;

    private void AddChest(int index)
    {
        var template = IsBig(index) ? m_bigChest : index == 0 ? m_firstChest : m_regularChest;
        var chest = template.Instantiate(m_chestsContainer);
        chest.SetId(GetGachaId(index));
        chests.Add(chest);
        SetChestState(index);
    }

    private void SetChestState(int index)
    {
        if (index < m_activeChest)
            chests[index].SetShownState();
        else if (index > m_activeChest)
            chests[index].SetLockState();
        else
            (activeChest = chests[index]).SetActiveState();
    }

    /// <summary>
    /// Counts the chests after the current one, the big one included: with five chests and index 1
    /// it says 3, at the big one 0.
    /// </summary>
    private void SetChestDescription() =>
        m_description.Word(() => string.Format(GetTranslation("MRL_STR_FREE_CHEST_DESCRIPTION"), m_chestsCount - m_activeChest - 1));

    private void OpenNext()
    {
        // Closed in the moment of the press, it would be gone when the video is to be paid.
        if (IsClosing)
            return;
        // Set before either way to the chest, because Pay gives nothing without it. AddGacha
        // clears it again, so a second callback for the same video only logs a warning.
        m_waitingForAdWatch = true;
        if (!Settings.ads.shopFreeGachaBoxActive)
        {
            AddGacha();
            return;
        }
        var id = GetPlacementId(m_activeChest);
        Log.Info($"Showing rewarded ads {Placement}_{id}");
        Watch(id);
    }
}
