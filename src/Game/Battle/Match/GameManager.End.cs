/*
 * Ends a match once and settles what follows from it. OnGameEnd stops the mode, then registers the
 * result, shows it, books the reward and reports, and finally tells listeners and clears the mark
 * of an unfinished match. The steps run through Settle and depend on their order, since later ones
 * read what earlier ones have stored. The methods that kill or force a result only change Gubs and
 * their counts; they don't call OnGameEnd themselves.
 */
namespace Mirelo;

// The end of a match and all that hangs on it, in a fixed order.
public partial class GameManager
{
    private bool m_playerWon;

    /// <summary>
    /// A forfeit written here before the end makes OnMatchCompleted cut the reward. Null goes into
    /// the report as an empty text.
    /// </summary>
    public string? ResultReason { get; set; }

    public void OnGameEnd(bool won, bool byAmount, bool byFruits, int fasterModeMaxMultiplier)
    {
        if (GameHasEnded)
        {
            Log.Info($"Game trying to finish again, omitting this result. Won? {won}");
            return;
        }
        // Set before the steps run, so that a second call is turned away even if one of them
        // causes it.
        GameHasEnded = true;
        m_playerWon = won;
        MatchInfo.instance.isTutorial = IsTutorial;
        var metagame = MetagameInfo.Instance;
        Settle(GameModeController.Stop);
        if (won && !IsTutorial)
            Settle(() => metagame.winStreak++);
        if (metagame.IsLeaderboardMatch())
            Settle(() => LeaderboardManager.Instance.OnLeaderboardMatchEnded(won));
        if (!IsTutorial)
        {
            Settle(() => CountForRateMe(won));
            // Must come before the rank is read below. A tutorial registers no result.
            Settle(() => RegisterResult(won));
        }
        var rank = MatchInfo.instance.GetHumanPlayerRank();
        Settle(() => GUIManager.instance?.OnGameEnd(rank, byAmount, byFruits));
        Settle(() => Scenes.FindComponent<BaseTutorialBattleProcessor>()?.OnPlayerWin());
        if (HexMapSettings.IsEnabled)
            Settle(() => HexMapProgress.OnMatchPlayed(won));
        // Books the reward before it reports, and needs m_playerWon from above.
        Settle(() => SendCompleteEvent(fasterModeMaxMultiplier));
        // A lost streak is cleared only here, so the leaderboard, the reward and the report still
        // ran with the old one, while a win was counted before them.
        if (!won)
            Settle(() => metagame.winStreak = 0);
        Settle(() => metagame.PlayerProgress.GetHexMapProgressData().islandMatchesPlayed++);
        Settle(() => TellMatchPlayed(won, rank));
        Settle(GubPassOfferManager.OnMatchFinished);
        Settle(() => metagame.PlayerProgress.SetMatchUnfinishedFlag(false));
    }

    public void KillPlayer(PlayerManager player)
    {
        // Goes through a copy, so that a death which changes the player's list can't break the
        // loop.
        foreach (var gub in player.GetAliveGubs().ToArray())
            gub.Kill();
    }

    public void KillHumanPlayer() => GetHumans().ForEach(KillPlayer);

    public void KillEnemies() => GetEnemyList().ForEach(KillPlayer);

    /// <summary>Lets the number of Gubs decide, without making any.</summary>
    public void ForceWinByAmount() => GetHumans().ForEach(human => human.gubsCount = gubsVictoryAmount);

    /// <summary>
    /// One enemy with enough Gubs will do, so the first is raised and the others keep their counts.
    /// Without enemies nothing happens.
    /// </summary>
    public void ForceLoseByAmount()
    {
        if (GetEnemyList().FirstOrDefault() is { } enemy)
            enemy.gubsCount = gubsVictoryAmount;
    }

    /// <summary>One in a match, one at most in the sandbox, which has no <see cref="HumanPlayer"/>.</summary>
    private List<PlayerManager> GetHumans() => m_playerManagers.FindAll(player => player.playerInfo.human);

    /// <summary>One step of the end. Where one fails the others still count, and the player gets on.</summary>
    private static void Settle(Action step) => Attempt.To("settle a step of the match's end", step);

    private static void CountForRateMe(bool won)
    {
        RateMe.TriggerEvent("RATE ME PLAY");
        if (won)
            RateMe.TriggerEvent("RATE ME WIN");
    }

    private void RegisterResult(bool won)
    {
        // Fruits count in one mode and are 0 in the others; likewise HasEnoughGubs can be true
        // only in a mode that is won by number.
        var mode = GameModeManager.Instance.CurrentGameMode;
        var results = m_playerManagers
            .Select(player => new PlayerResult(player.index, player.gubsCount, player.DeadTicks, mode == GameModeType.Macedonia ? player.Fruits : 0,
                HasEnoughGubs: GameModeController.GameModeStats.winByGubsQuantity && player.gubsCount >= player.GubsToWin))
            .ToList();
        MatchInfo.instance.RegisterMatchResult(results, MatchInfo.instance.forfeitedGame, mode, won);
    }

    /// <summary>
    /// The human's count is raised by the handicap: 7 Gubs with 3 fewer needed are told as 10. The
    /// enemies' counts are told as they are.
    /// </summary>
    private void TellMatchPlayed(bool won, int rank) => EventManager.Instance.Announce(new MatchPlayed
    {
        victory = won,
        humanPlayerRank = rank,
        isTutorial = IsTutorial,
        // Who needs fewer to win could never have as many as others.
        gubsAmount = HumanPlayer!.gubsCount + HumanPlayer.playerInfo.lessGubsToWin,
        enemiesGubsAmount = [.. m_playerManagers.Where(player => player != HumanPlayer).Select(player => player.gubsCount)],
        playersDamaged = HumanPlayer.PlayersDamaged.Count,
        gubRaceId = HumanPlayer.GubRaceID,
    });
}
