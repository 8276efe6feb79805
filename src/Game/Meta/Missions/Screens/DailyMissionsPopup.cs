/*
 * Fills a scrolling column with plates and keeps it up to date while open. Messages about
 * missions, the pass, the timer and the app's return lead to Refresh, which updates the timer at
 * once and mostly leaves the plates to OnLateFrame. RefreshPlates then goes through the missions
 * in order, reusing plates from m_plates and making more only when they run out.
 * DailyMissionPopupShown goes out at the end of OnStart, and DailyMissionPopupClosed once, on
 * closing or destruction.
 */
namespace Mirelo;

/// <summary>All missions: those of the pass, the normal ones, and those that more worlds will bring.</summary>
public class DailyMissionsPopup : SimplePopup
{
    /// <summary>Between two plates.</summary>
    public float m_gap = 20;

    /// <summary>Grows with the plates.</summary>
    public UiRect m_container = null!;

    public Template<DailyMissionPlate> m_dailyMissionPlateTemplate = null!;
    public Label m_timeNextText = null!;
    public Label m_timerText = null!;
    public int m_newMissionsInIconIdx = 3;
    public SceneObject m_bottomTimerPanel = null!;

    /// <summary>
    /// In order from the top. Plates stay here once made; those not needed are only hidden.
    /// </summary>
    private readonly List<DailyMissionPlate> m_plates = [];
    private bool m_isGubPassAvailable;
    /// <summary>
    /// Set by the first TellOfClosing, since closing and the later destruction both call it.
    /// </summary>
    private bool m_closed;
    private bool m_mustRefreshPlates;

    private static DailyMissionsManager Missions => DailyMissionsManager.instance;

    public override void CloseOrOkClicked()
    {
        TellOfClosing();
        base.CloseOrOkClicked();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        this.Hear<GubPassPremiumChanged>(OnPremiumChanged);
        App.Resumed += OnResumed;
        // App.Resumed is a plain event that would hold on to the popup, so the handler is taken
        // off again when it is disabled.
        WhenDisabled(() => App.Resumed -= OnResumed);
    }

    protected override void OnStart()
    {
        // Must precede the first Refresh, which hands it to the plates.
        m_isGubPassAvailable = GubPassManager.HaveGubPassPurchased();
        AnalyticsController.Instance.OnDailyMissionPopupShown();
        // Must come before DailyMissionPopupShown is raised: DailyMissionsButton answers that
        // message by asking whether the missions were introduced, and would otherwise go on
        // counting all of them.
        Missions.DailyMissionsAreIntroduced();
        m_bottomTimerPanel.SetActive(false);
        base.OnStart();
        // AddMissionPlate uses the height as the place of the next plate, so it has to start from
        // 0.
        m_container.Size = m_container.Size with { Y = 0 };
        Refresh(instant: true);
        this.HearAlways<TimerSecondsChanged>(OnSecondsChanged);
        this.HearAlways<TimerFired>(OnTimerFired);
        this.HearAlways<DailyMissionCollected>(OnCollected);
        this.HearAlways<DailyMissionRefreshed>(OnRefreshed);
        this.HearAlways<DailyMissionCompleted>(OnCompleted);
        EventManager.Instance.Raise(new DailyMissionPopupShown());
    }

    /// <summary>Once a frame, however much has changed in it.</summary>
    protected override void OnLateFrame()
    {
        if (!m_mustRefreshPlates)
            return;
        m_mustRefreshPlates = false;
        RefreshPlates();
    }

    protected override void OnDestroyed() => TellOfClosing();

    private void OnPremiumChanged(GubPassPremiumChanged message)
    {
        // Only gaining the pass changes the plates; on any other message they keep what they show.
        if (!message.hasPremium)
            return;
        m_isGubPassAvailable = GubPassManager.HaveGubPassPurchased();
        Refresh(instant: false);
    }

    private void OnSecondsChanged(TimerSecondsChanged message)
    {
        if (message.timerId == TimerId.DailyMissionsReset)
            RefreshTexts();
    }

    private void OnTimerFired(TimerFired message)
    {
        if (message.timerId == TimerId.DailyMissionsReset)
            Refresh(instant: false);
    }

    /// <summary>New missions may have come meanwhile.</summary>
    private void OnResumed() => Refresh(instant: false);

    private void OnCollected(DailyMissionCollected message) => Refresh(instant: false);

    private void OnRefreshed(DailyMissionRefreshed message) => Refresh(instant: false);

    /// <summary>
    /// The message goes out before the record tells of the completion, so the plates are not read
    /// here but in OnLateFrame.
    /// </summary>
    private void OnCompleted(DailyMissionCompleted message) => Refresh(instant: false);

    private void Refresh(bool instant)
    {
        if (Missions.IsMissionTimerActivated())
        {
            // The panel's own state tells whether the heading has been set, so that happens once.
            if (!m_bottomTimerPanel.ActiveSelf)
                ShowTimer();
            RefreshTexts();
        }
        if (instant)
            RefreshPlates();
        else
            m_mustRefreshPlates = true;
    }

    private void ShowTimer()
    {
        m_timeNextText.Word(() => $"{Localization.GetTranslation("MRL_STR_NEW_MISSIONS_IN")} <sprite={m_newMissionsInIconIdx}> ");
        m_bottomTimerPanel.SetActive(true);
    }

    private void RefreshTexts() => m_timerText.Text = TimersManager.Format(Missions.GetResetSeconds(), 3);

    private void RefreshPlates()
    {
        var active = Missions.GetActiveMissions(sorted: true);
        var index = 0;
        foreach (var key in active.gubPassMissions)
            AddMissionPlate(index++).SetupUnlocked(key, isGubPass: true, m_isGubPassAvailable);
        foreach (var key in active.normalMissions)
            AddMissionPlate(index++).SetupUnlocked(key, isGubPass: false, m_isGubPassAvailable);
        var (data, worlds) = (MetagameInfo.Instance.MissionsData, DailyMissionsManager.GetUnlockedWorldsForMissions());
        // Mission numbers count from 1. With 3 normal missions active and 6 in all, numbers 4 to 6
        // are tried, and each gets a locked plate only if its world is beyond those unlocked.
        for (var number = active.normalMissions.Count + 1; number <= data.GetNormalMissionsAmount(); number++)
            // The tutorial's set has fewer than the worlds would bring.
            if (data.GetWorldForMission(number) > worlds)
                AddMissionPlate(index++).SetupLocked(number);
        // Hides plates left over from a longer list.
        for (var i = 0; i < m_plates.Count; i++)
            m_plates[i].Object.SetActive(i < index);
    }

    /// <summary>
    /// Gives the plate at this index, making it when the index is just past the end, so callers
    /// must count up without gaps. A new one goes below the rest: with plates 100 high and a gap of
    /// 20, the first sits at 0 and the second at -120, and the container grows to 120, then 240.
    /// </summary>
    private DailyMissionPlate AddMissionPlate(int index)
    {
        if (index < m_plates.Count)
            return m_plates[index];
        var plate = m_dailyMissionPlateTemplate.Instantiate(m_container.Object);
        var (rect, height) = (plate.Object.UiRect!, m_container.Size.Y);
        rect.AnchoredPosition = rect.AnchoredPosition with { Y = -height };
        m_container.Size = m_container.Size with { Y = height + rect.Size.Y + m_gap };
        m_plates.Add(plate);
        return plate;
    }

    private void TellOfClosing()
    {
        if (m_closed)
            return;
        // Set before raising, so a handler that closes the popup again can't cause a second
        // message.
        m_closed = true;
        EventManager.Instance.Raise(new DailyMissionPopupClosed());
    }
}
