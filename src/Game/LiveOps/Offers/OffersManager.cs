using System.Collections;

namespace Mirelo;

/// <summary>
/// Turns the offers of the server's catalog into those made to this player. Each has a saved record of its state. Whatever may
/// change one (a match, a new Gub, a contest, an end of time, a purchase) leads to <see cref="EvaluateOffersStatus"/>, which looks at
/// all of them again; afterwards the subscribers hear of it. Until there is a catalog nothing happens and nothing is offered.
/// </summary>
public partial class OffersManager : Singleton<OffersManager>
{
    public static readonly DateTime BaseTime = DateTime.UnixEpoch;

    private readonly List<Action> m_offersUpdateActions = [];

    private OnlineConfig? m_currentConfig;
    private List<OnlineOffer> m_currentOffersInConfig = [];

    /// <summary>The best is the first.</summary>
    private readonly List<OnlineOffer> m_currentActiveOffers = [];

    // These three are the document's own.
    private List<SmartOfferData> m_currentOffersStatus = [];
    private List<string> m_cachedActiveOffers = [];
    private OfferSaveData m_offerSaveData = new();

    private SmartOfferConditionsLogic m_conditionsLogic = new();
    private ConnectionState m_state;

    private int m_maxOffersActive;
    private int m_maxOffersActivePerType;
    private int m_offerPopupShowMatchFrame;
    private int m_offerPopupShownLimit;
    private int m_offerPurchaseCachedMatchesAmount = 3;

    /// <summary>For so many more matches everything stays as it was at a purchase.</summary>
    private int m_currentOfferCachedMatches;

    public enum ConnectionState
    {
        DISABLED,
        CONNECTED,
    }

    /// <summary>The clock that offers live by: seconds on the device's own.</summary>
    internal static double PreciseClock => Time.DeviceLocalSeconds;

    private static long Clock => (long)PreciseClock;

    public bool IsDisabled() => m_state == ConnectionState.DISABLED;

    /// <summary>At the start, when the player's document is there.</summary>
    public void Init()
    {
        var progress = MetagameInfo.Instance.PlayerProgress;
        m_conditionsLogic = new SmartOfferConditionsLogic();
        m_currentConfig = null;
        m_currentOffersInConfig = [];
        m_currentActiveOffers.Clear();
        m_currentOffersStatus = progress.GetCurrentOffersStatus();
        m_cachedActiveOffers = progress.GetCachedActiveOffers();
        m_currentOfferCachedMatches = progress.GetCurrentCachedOffersMatches();
        m_offerSaveData = progress.GetOfferSaveData() ?? new OfferSaveData();
        m_maxOffersActive = Settings.general.maxOffersTotal;
        m_maxOffersActivePerType = Settings.general.maxOffersPerType;
        m_offerPopupShowMatchFrame = Settings.general.offerPopupShowMatchFrame;
        m_offerPopupShownLimit = Settings.general.offerPopupShownLimit;
        m_offerPurchaseCachedMatchesAmount = Settings.general.offerCacheAfterPurchaseMatchesAmount;
        m_state = ConnectionState.DISABLED;
    }

    /// <summary>Takes up what the server's catalog brought, before each main menu.</summary>
    public IEnumerator UpdateConfigRoutine()
    {
        if (OnlineController.Instance.HasUpdatedConfig || m_currentConfig == null)
            m_currentConfig = OnlineController.Instance.m_currentConfig;
        if (m_currentConfig == null)
        {
            Log.Warning("[offers] No current config from OnlineController! Offers disabled");
            yield break;
        }
        m_state = ConnectionState.CONNECTED;
        m_currentOffersInConfig = m_currentConfig.GetOffers();
        ValidateOffersData();
    }

    /// <summary>Forgets what the catalog no longer has.</summary>
    public void ValidateOffersData()
    {
        m_currentOffersStatus.RemoveAll(record => FindOffer(record.OfferId) == null);
        m_cachedActiveOffers.RemoveAll(id => FindOffer(id) == null);
        EvaluateOffersStatus();
    }

    public void SaveStatus()
    {
        if (!IsDisabled())
            MetagameInfo.Instance.PlayerProgress.UpdateCurrentOffersStatus(
                m_currentOffersStatus, m_cachedActiveOffers, m_currentOfferCachedMatches, m_offerSaveData);
    }

    /// <summary>Called after each evaluation.</summary>
    public void SubscribeToOffersUpdate(Action action)
    {
        if (IsDisabled())
            return;
        if (m_offersUpdateActions.Contains(action))
            Log.Info("[offers] Action already subscribed!");
        else
            m_offersUpdateActions.Add(action);
    }

    public void UnsubscribeToOffersUpdate(Action action)
    {
        if (!m_offersUpdateActions.Remove(action) && !IsDisabled())
            Log.Info("[offers] Action wasn't subscribed!");
    }

    protected override void OnEnabled()
    {
        this.Hear<GubUnlocked>(OnGubUnlocked);
        this.Hear<GubUpgraded>(OnGubUpgraded);
        this.Hear<ArtefactUnlocked>(OnArtefactUnlocked);
        this.Hear<TimerFired>(OnTimerFired);
        this.Hear<MatchPlayed>(OnMatchPlayed);
        this.Hear<LeaderboardStarted>(OnLeaderboardStarted);
        this.Hear<LeaderboardEnded>(OnLeaderboardEnded);
    }

    private void OnGubUnlocked(GubUnlocked message)
    {
        if (IsDisabled())
            return;
        m_conditionsLogic.UpdateUnlockedGubList(message.gubRaceId);
        EvaluateOffersStatus();
    }

    private void OnGubUpgraded(GubUpgraded message) => EvaluateOffersStatus();

    private void OnArtefactUnlocked(ArtefactUnlocked message) => EvaluateOffersStatus();

    private void OnLeaderboardStarted(LeaderboardStarted message) => EvaluateOffersStatus();

    private void OnLeaderboardEnded(LeaderboardEnded message) => EvaluateOffersStatus();

    private void OnTimerFired(TimerFired message)
    {
        if (message.timerId == TimerId.SmartOfferExpire)
            EvaluateOffersStatus();
    }

    /// <summary>All cooldowns of offers count matches, not time.</summary>
    private void OnMatchPlayed(MatchPlayed message)
    {
        if (IsDisabled())
            return;
        m_currentOfferCachedMatches = Math.Max(0, m_currentOfferCachedMatches - 1);
        foreach (var record in m_currentOffersStatus)
        {
            if (record is { MustCheckMatches: true, Status: SmartOfferStatus.Active or SmartOfferStatus.Staged })
                record.WasShownMatchesAgoAmount++;
            record.retriggerMatchesCooldown = Math.Max(0, record.retriggerMatchesCooldown - 1);
        }
        m_offerSaveData.OnMatchFinished();
        EvaluateOffersStatus();
    }

    private OnlineOffer? FindOffer(string id) => m_currentOffersInConfig.Find(offer => offer.id == id);
}
