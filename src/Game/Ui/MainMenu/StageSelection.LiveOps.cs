namespace Mirelo;

// The contest and the offers, as the menu tells of them.
public partial class StageSelection
{
    public string m_offerPopupName = "OfferSystemPopup";
    public string m_leaderboardPopupName = "LeaderboardPopup";
    public string m_leaderboardInfoPopupName = "LeaderboardInfoPopup";
    public string m_leaderboardWelcomePopupName = "LeaderboardInfoWelcomePopup";
    public string m_leaderboardFuturePopupName = "LeaderboardInfoNewEventPopup";
    public string m_leaderboardDailyTokensPopupName = "LeaderboardGetTokensPopup";

    private static bool s_hasToldOfMissingConnection;

    static StageSelection() => App.OnReset(() => s_hasToldOfMissingConnection = false);

    private static LeaderboardManager Leaderboard => LeaderboardManager.Instance;

    public void OnLeaderboardButtonPressed()
    {
        if (!ShowLeaderboardResult() && !ShowLeaderboardWelcome())
            ShowLeaderboardPopup();
    }

    /// <summary>The standings, or when the next contest begins.</summary>
    public void ShowLeaderboardPopup()
    {
        if (!Leaderboard.IsLeaderboardActive())
            ShowLeaderboardInfoPopup(InfoLeaderboardType.FutureEvent);
        else if (Settings.leaderboard.localLeaderboards || !TryShowNoConnectionPopUp())
            WithContestTime(() => LoadPopup<LeaderboardPopup>(m_leaderboardPopupName)?.Init());
    }

    public void ShowLeaderboardInfoPopup(InfoLeaderboardType type) => WithContestTime(() =>
    {
        if (type == InfoLeaderboardType.Welcome)
            Leaderboard.OnWelcomePopupShown();
        LoadPopup<LeaderboardInfoPopup>(type switch
        {
            InfoLeaderboardType.Welcome => m_leaderboardWelcomePopupName,
            InfoLeaderboardType.FutureEvent => m_leaderboardFuturePopupName,
            _ => m_leaderboardInfoPopupName,
        })?.Init();
    });

    /// <summary>What the menu offers when there is nothing else to tell; never over another popup.</summary>
    public void ShowOffers()
    {
        if (IsAnyPopupVisible)
            return;
        if (!GubPassOfferManager.NeedToShowOffer(true))
        {
            CheckOffersPopups();
            return;
        }
        // Only what the player sees counts.
        if (LacksConnectionForOffers() || !GubPassOffer.CanOpen)
            return;
        GubPassOfferManager.OnGubPassForced();
        ShowGubPassPopup("forced_menu");
    }

    public void CheckOffersPopups()
    {
        var offers = OffersManager.Instance;
        if (!offers.HasActiveOffers() || offers.GetCurrentFirstActiveOffer(forPopup: true) is not { } offer || LacksConnectionForOffers())
            return;
        LoadPopup<OfferPopup>(m_offerPopupName)?.Init(offer);
        offers.OnPopUpOfferShown(offer.id);
    }

    /// <summary>The player hasn't asked for anything, so it is said once until there is a connection again, and not on each visit.</summary>
    private bool LacksConnectionForOffers()
    {
        var isOffline = !Desktop.IsOnline;
        if (isOffline && !s_hasToldOfMissingConnection)
            TryShowNoConnectionPopUp();
        return s_hasToldOfMissingConnection = isOffline;
    }

    /// <summary>For developers: the first offer, whether its turn has come or not.</summary>
    public void ShowDebugOffer()
    {
        if (OffersManager.Instance.GetCurrentFirstActiveOffer(forPopup: false) is { } offer)
            LoadPopup<OfferPopup>(m_offerPopupName)?.Init(offer);
        else
            QDebug.LogError("no available offer");
    }

    private static bool ShowLeaderboardResult()
    {
        if (!Leaderboard.NeedToShowResult())
            return false;
        Leaderboard.ShowResultScene();
        return true;
    }

    private bool ShowLeaderboardWelcome()
    {
        if (!Leaderboard.NeedToShowWelcomePopup())
            return false;
        ShowLeaderboardInfoPopup(InfoLeaderboardType.Welcome);
        return true;
    }

    private bool ShowDailyTokens()
    {
        if (!TokenManager.ShouldGiveDailyTokens(out var amount))
            return false;
        if (!ProtectedTime.Instance.IsProtected)
        {
            // They are given by a trusted clock only. Without the server the player would be promised them after each match, in vain.
            ProtectedTime.Instance.Synchronise();
            return false;
        }
        LoadPopup<DailyTokensPopup>(m_leaderboardDailyTokensPopupName)?.m_tokensToGive = amount;
        return true;
    }

    /// <summary>The server's contests are of no use by a clock that may be wrong.</summary>
    private static void WithContestTime(Action show)
    {
        if (Settings.leaderboard.localLeaderboards)
            show();
        else
            ProtectedTimeUiHelper.PerformWithProtectedTimeAsync(show, showOverlay: true, "MRL_STR_CHECK_INTERNET");
    }
}
