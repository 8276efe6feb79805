/*
 * Works out what a match or a stage of the tutorial earns, and books it. SendCompleteEvent calls
 * one of the two completion methods, which get a reward, save it in the cache for the report and
 * pass the same one to the player's progress. GetMatchReward rolls the trophies anew at each call,
 * so the booked result must be read from the cache and not worked out again. GetMatchRewardSpread
 * gives the ends of that roll without rolling.
 */
namespace Mirelo;

// What a match earns.
public partial class GameManager
{
    /// <summary>The fewest and the most trophies that a result can bring.</summary>
    public record struct RewardSpread(int trophiesMin, int trophiesMax);

    /// <param name="playerRank">0 is the first place.</param>
    /// <param name="prematch">Only to show what could be won.</param>
    public static Reward GetMatchReward(int playerRank, bool forfeitedGame, bool prematch)
    {
        var won = playerRank == 0;
        var metagame = MetagameInfo.Instance;
        var (trophies, spread) = GetResultTrophies(won);
        // The upper end of the range is left out, hence the + 1: 30 trophies with a spread of 2
        // roll 28 to 32. The mastery adjusts the rolled number, not the base.
        trophies = MasteryManager.GetAdjustedPoints(metagame.PlayerGubSelected, trophies + Rng.Range(-spread, spread + 1));
        var world = HexMapSettings.IsEnabled ? HexMapProgress.GetMaxUnlockedWorldId() : metagame.GetHighestUnlockedWorldId();

        var reward = new Reward();
        // Forfeiting takes away a gain but not a loss: 25 becomes 0, and -10 stays -10.
        reward.AddTrophies(forfeitedGame ? Math.Min(0, trophies) : trophies);
        reward.SetCurrency(CurrencyType.Soft, forfeitedGame ? 0 : metagame.WorldsData.GetEarningsSoftCurrency(world, playerRank));
        // At the end of a match OnGameEnd has told the leaderboard the result before this, so the
        // streak is read after that step. A preview leaves these points out.
        if (!prematch && metagame.IsLeaderboardMatch())
            reward.SetCurrency(CurrencyType.LeaderboardPoint,
                LeaderboardManager.Instance.GetPointsForWinstreak(won, LeaderboardManager.Instance.GetWinstreak()));
        return reward;
    }

    public static RewardSpread GetMatchRewardSpread(int playerRank, bool forfeitedGame, bool prematch)
    {
        var race = MetagameInfo.Instance.PlayerGubSelected;
        var (trophies, spread) = GetResultTrophies(playerRank == 0);
        // Spread first, then adjusted, in the same order as the roll, so that both ends fit it: 30
        // with a spread of 2 adjusts 28 and 32.
        return new RewardSpread(MasteryManager.GetAdjustedPoints(race, trophies - spread), MasteryManager.GetAdjustedPoints(race, trophies + spread));
    }

    /// <summary>What the stage of the tutorial gives that was completed last.</summary>
    public static Reward GetTutorialRewards()
    {
        var reward = new Reward();
        // With no stage completed before, the reward stays empty.
        if (MetagameInfo.Instance.PreviousTutorialEntry is not { } stage)
            return reward;
        reward.SetCurrency(CurrencyType.Soft, stage.forcedSoftCurrencyWon);
        reward.AddTrophies(stage.forcedTrophiesWon);
        return reward;
    }

    private static (int Trophies, int Spread) GetResultTrophies(bool won)
    {
        // A race without mastery info counts as level -1.
        var mastery = MasteryManager.GetMasteryInfo(MetagameInfo.Instance.PlayerGubSelected)?.maxReachedLevel ?? -1;
        return (RewardMasterySettings.GetResultTrophies(mastery, won), RewardMasterySettings.GetSpread());
    }

    private void OnMatchCompleted(int playerRank, bool forfeitedGame)
    {
        GubPassSeasonManager.OnMatchCompleted();
        var reward = GetMatchReward(playerRank, forfeitedGame, prematch: false);
        MetagameInfo.Instance.SaveCachedReward(reward);
        // A forfeited match is never booked as a win, whatever m_playerWon says.
        MetagameInfo.Instance.PlayerProgress.OnMatchCompleted(reward, m_playerWon && !forfeitedGame, isTutorial: false);
    }

    private void OnTutorialMatchCompleted()
    {
        var reward = GetTutorialRewards();
        MetagameInfo.Instance.SaveCachedReward(reward);
        MetagameInfo.Instance.PlayerProgress.OnMatchCompleted(reward, m_playerWon, isTutorial: true);
    }
}
