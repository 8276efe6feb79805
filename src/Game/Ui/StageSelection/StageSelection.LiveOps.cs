/*
 * Chooses which contest, token or offer popup the menu shows, on a button press, a message or the
 * opening of the menu. On opening, OnStart asks ShowContestNews first and, if no gachas or rewards
 * wait, ShowDailyTokens and then ShowOffer; each returns true once it has taken the turn, so
 * nothing after it is asked. The contest popups go through WithContestTime, which either shows
 * them at once or leaves the call to ProtectedTimeUiHelper.
 */
namespace Mirelo;

// The contest and the offers, as the menu tells of them.
public partial class StageSelection
{
    private const string PopupsPath = "Popups/StageSelection/";

    private static LeaderboardManager Leaderboard => LeaderboardManager.Instance;

    public void OnLeaderboardButtonPressed()
    {
        // A result goes before the welcome, and the welcome before the standings. Unlike
        // ShowContestNews, a press falls through to the standings when there is no news.
        if (Leaderboard.NeedToShowResult())
            Leaderboard.ShowResultScene();
        else if (Leaderboard.NeedToShowWelcomePopup())
            ShowLeaderboardInfoPopup(InfoLeaderboardType.Welcome);
        else
            ShowLeaderboardPopup();
    }

    /// <summary>The standings, or when the next contest begins.</summary>
    public void ShowLeaderboardPopup()
    {
        if (Leaderboard.IsLeaderboardActive())
            WithContestTime(() => LoadPopup<LeaderboardPopup>("LeaderboardPopup").Init());
        else
            ShowLeaderboardInfoPopup(InfoLeaderboardType.FutureEvent);
    }

    public void ShowLeaderboardInfoPopup(InfoLeaderboardType type) => WithContestTime(() =>
    {
        LoadPopup<LeaderboardInfoPopup>(type switch
        {
            InfoLeaderboardType.Welcome => "LeaderboardInfoWelcomePopup",
            InfoLeaderboardType.FutureEvent => "LeaderboardInfoNewEventPopup",
            _ => "LeaderboardInfoPopup",
        }).Init();
        // Reported from within the callback, after the popup is made, so a welcome whose callback
        // hasn't run isn't counted as shown.
        if (type == InfoLeaderboardType.Welcome)
            Leaderboard.OnWelcomePopupShown();
    });

    /// <summary>At most one thing at a time; the others wait for the next visit. False when there is nothing.</summary>
    private bool ShowContestNews()
    {
        // True means that the turn is taken, even if the welcome popup still waits in
        // WithContestTime.
        if (Leaderboard.NeedToShowResult())
            Leaderboard.ShowResultScene();
        else if (Leaderboard.NeedToShowWelcomePopup())
            ShowLeaderboardInfoPopup(InfoLeaderboardType.Welcome);
        else
            return false;
        return true;
    }

    private bool ShowDailyTokens()
    {
        if (!TokenManager.ShouldGiveDailyTokens(out var amount))
            return false;
        LoadPopup<DailyTokensPopup>("LeaderboardGetTokensPopup").m_tokensToGive = amount;
        return true;
    }

    private bool ShowOffer()
    {
        // The offer itself is fetched last, once there are active offers and a connection; a null
        // offer also passes the turn on.
        if (!OffersManager.Instance.HasActiveOffers() || !Desktop.IsOnline || OffersManager.Instance.GetCurrentFirstActiveOffer(forPopup: true) is not { } offer)
            return false;
        LoadPopup<OfferPopup>("OfferSystemPopup").Init(offer);
        OffersManager.Instance.OnPopUpOfferShown(offer.id);
        return true;
    }

    private void OnShouldShowLeaderboard(ShouldShowLeaderboardPopup message) => ShowLeaderboardPopup();

    private void OnShowLeaderboardInfo(ShowLeaderboardInfoPopup message) => ShowLeaderboardInfoPopup(InfoLeaderboardType.Info);

    /// <summary>
    /// T has to fit the template stored under the name; callers leave out the folder.
    /// </summary>
    private T LoadPopup<T>(string name) where T : SimplePopup => Resources.Require<Template<T>>(PopupsPath + name).Instantiate(m_popupContainer);

    /// <summary>The server's contests are of no use by a clock that may be wrong.</summary>
    private static void WithContestTime(Action show)
    {
        // Local contests show before this method returns. Otherwise the helper holds the callback,
        // so callers can't count on the popup being there afterwards.
        if (Settings.leaderboard.localLeaderboards)
            show();
        else
            ProtectedTimeUiHelper.PerformWithProtectedTimeAsync(show, showOverlay: true, "MRL_STR_CHECK_INTERNET");
    }
}
