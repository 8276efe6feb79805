/*
 * Shows the place reached in a contest and pays for it when the player claims. Init fills the
 * screen and enters the LeaderboardResult step, which is left through OnLeaderboardClaim. The
 * claim turns leftover tokens into coins, gives the reward, and then either leaves the scene or
 * goes on in it with the first chest won. Further chests are queued and follow once that one is
 * finished.
 */
using static QModules.Localization.Localization;

namespace Mirelo;

// The place in a finished contest and what it brings.
public partial class GachaOpeningScene
{
    private const string LeaderboardReason = AnalyticsKeys.PurchaseReasons.LeaderboardReward;

    public SceneObject m_leaderboardScreenVisual = null!;
    public Label m_leaderboardYourPlaceText = null!;
    public RewardCommonVisual m_leaderboardRewardWithTokens = null!;
    public RewardCommonVisual m_leaderboardRewardNoTokens = null!;
    public SceneObject m_leaderboardRewardNothing = null!;
    public Label m_leaderboardTopText = null!;
    public Label m_leaderboardBottomText = null!;

    private LeaderboardManager.LeaderboardResultInfo? m_leaderboardResultInfo;

    public void Init(LeaderboardManager.LeaderboardResultInfo result)
    {
        m_leaderboardResultInfo = result;
        LeaderboardManager.Instance.OnResultShown();
        // Neither the back key nor the time limit in OnFrame ends this step, so the result stays
        // until it is claimed.
        Enter(Step.LeaderboardResult);
        m_leaderboardScreenVisual.SetActive(true);
        // Places count from 0, so a resultPlace of 0 reads #1.
        m_leaderboardYourPlaceText.Text = $"#{result.resultPlace + 1}";
        ShowResultReward(result);
        m_leaderboardTopText.Text = GetTranslation(result.reward != null ? "MRL_STR_LEADERBOARD_YOUR_REWARD" : "MRL_STR_LEADERBOARD_REWARD_TRY_BETTER");
        // Tokens are tested first: with tokens left and no reward, the text tells of the coins and
        // not that there is nothing.
        m_leaderboardBottomText.Text = result switch
        {
            { remainingTokens: > 0 } =>
                string.Format(GetTranslation("MRL_STR_LEADERBOARD_TOKENS_CONVERTED"), TokenManager.ConvertTokensToCoins(result.remainingTokens)),
            { reward: null } => GetTranslation("MRL_STR_LEADERBOARD_NO_REWARD_NO_TOKENS"),
            _ => "",
        };
    }

    public void OnLeaderboardClaim()
    {
        if (m_step != Step.LeaderboardResult || m_leaderboardResultInfo is not { } result)
            return;
        // First, so that nothing is paid again by another press, whatever fails here.
        Enter(Step.Idle);
        LeaderboardManager.Instance.OnRewardsClaimed(result);
        PayRemainingTokens(result.remainingTokens);
        // This comes back empty both for no reward and for one without chests; either way nothing
        // is left to show here.
        var chests = GiveResultReward(result.reward);
        if (chests.Count == 0)
        {
            Leave();
            return;
        }
        // The first chest opens here, each other one after it.
        GachaManager.QueueGachasForShowing(chests[1..], GachaManager.ShowQueuedGachas, LeaderboardReason, addToProfile: true);
        // Noted as unopened before it is shown. With chests A, B and C, A opens here while B and C
        // wait in the queue, which Leave resumes by calling ShowQueuedGachas as the chest's
        // onFinished.
        GachaManager.SaveUnopenedGacha(chests[0], LeaderboardReason);
        Try(() => Init(new GachaManager.GachaOpeningInfo(chests[0], GachaManager.ShowQueuedGachas, LeaderboardReason)));
    }

    private void ShowResultReward(LeaderboardManager.LeaderboardResultInfo result)
    {
        // The two reward pictures differ in whether there are tokens too; with no reward both are
        // hidden and m_leaderboardRewardNothing stands in.
        var hasTokens = result.remainingTokens > 0;
        m_leaderboardRewardWithTokens.Object.SetActive(result.reward != null && hasTokens);
        m_leaderboardRewardNoTokens.Object.SetActive(result.reward != null && !hasTokens);
        m_leaderboardRewardNothing.SetActive(result.reward == null);
        (hasTokens ? m_leaderboardRewardWithTokens : m_leaderboardRewardNoTokens).Init(result.reward);
    }

    private static void PayRemainingTokens(int tokens)
    {
        if (tokens <= 0)
            return;
        var hub = MetagameInfo.Instance;
        hub.CurrencyManager.IncreaseBalance(
            CurrencyType.Soft, TokenManager.ConvertTokensToCoins(tokens), AnalyticsKeys.PurchaseReasons.TokensConversion, AnalyticsKeys.PurchaseTypes.Free, "");
        // Adds up the tokens, not the coins they became, and is saved right after.
        hub.PlayerProgress.GetLeaderboard()!.allConvertedTokens += tokens;
        hub.PlayerProgress.SaveToPrefs(false);
    }

    /// <summary>Gives everything but the chests, and returns those.</summary>
    private static List<string> GiveResultReward(Reward? reward)
    {
        if (reward == null)
            return [];
        // A random Gub is chosen now. The result itself stays as it was saved.
        var given = reward.Clone();
        given.Resolve(null);
        given.Apply(LeaderboardReason, AnalyticsKeys.PurchaseTypes.Free, "", sendVisualEvent: false);
        // Read from the resolved copy, so the chests returned belong to the same choice that was
        // just applied.
        return given.GetGachas();
    }
}
