namespace Mirelo;

// The end of a match: who came first, and what it does to the human's rating.
public partial class MatchInfo
{
    public PlayerInfo? GetHumanPlayerInfo() => playersInfos?.Find(info => info.human);

    /// <summary>By position in the roster, which is the player's index until the match has ended.</summary>
    public PlayerInfo GetPlayerInfo(int index) => playersInfos![index];

    /// <summary>0 for the first place.</summary>
    public int GetHumanPlayerRank()
    {
        var rank = playersInfos?.FindIndex(info => info.human) ?? -1;
        if (rank >= 0)
            return rank;
        Log.Warning("An attempt to get a human player's rank when a human player's info is absent");
        return int.MaxValue;
    }

    /// <summary>Ranks the roster and moves the human's skill.</summary>
    /// <param name="humanWon">How the mode decided. A match may be won with fewer Gubs than others have, and lost with
    /// more; the ranking then follows the decision. Without it the numbers alone count.</param>
    public void RegisterMatchResult(List<PlayerResult> playerResults, bool forfeitedGame, GameModeType gameModeType, bool? humanWon = null)
    {
        if (playersInfos is not { Count: > 0 })
            return;
        var results = playerResults.ToDictionary(result => result.PlayerIndex);
        playersInfos.Sort((a, b) => Compare(ResultOf(a), ResultOf(b), gameModeType));
        this.forfeitedGame = forfeitedGame;
        if (forfeitedGame)
            SwapHumanToTheEnd();
        else if (humanWon != null)
            FollowDecision(humanWon.Value);
        UpdateRating();

        PlayerResult ResultOf(PlayerInfo info) => results.GetValueOrDefault(info.index) ?? new PlayerResult(info.index, 0, 0, 0);
    }

    public float GetEnemiesAverageElo()
    {
        var enemies = (playersInfos ?? []).Where(info => !info.human).Select(info => info.mmrInfo.preNightmareMmr).ToList();
        if (enemies.Count == 0)
            return 0;
        var average = enemies.Sum() / enemies.Count;
        Log.Info($"[matchmaking] MMR for adjusting player result: enemies {string.Join(", ", enemies)}, avg {average}");
        return average;
    }

    /// <summary>The change of skill: larger the more surprising the result, and the wider the two ratings lie apart.</summary>
    public static float CalculateSkillDelta(bool victory, float playerElo, float enemiesAverageElo, float mmrDiffScale)
    {
        var settings = Settings.matchMaking;
        var difference = playerElo - enemiesAverageElo;
        var odds = MathF.Pow(10, difference / mmrDiffScale);
        var expected = 1 - settings.defaultWinninfProbabilityDivisor / (settings.defaultWinninfProbabilityDividend + odds);
        var delta = MathF.Abs(difference) * (victory ? 1 - expected : -expected) * settings.mmrSpeedMultiplier;
        return MathF.Abs(delta) > settings.mmrDeltaCap ? MathF.CopySign(settings.mmrDeltaCap, delta) : delta;
    }

    private static int Compare(PlayerResult a, PlayerResult b, GameModeType gameModeType)
    {
        // Fewer may be enough for one player than for another, and they win where fruits count too.
        if (a.HasEnoughGubs != b.HasEnoughGubs)
            return a.HasEnoughGubs ? -1 : 1;
        if (gameModeType == GameModeType.Macedonia)
        {
            if (a.Gubs > 0 != b.Gubs > 0)
                return a.Gubs > 0 ? -1 : 1;
            if (a.Fruits != b.Fruits)
                return b.Fruits.CompareTo(a.Fruits);
        }
        return a.Gubs != b.Gubs ? b.Gubs.CompareTo(a.Gubs) : b.DeadTicks.CompareTo(a.DeadTicks);
    }

    private void FollowDecision(bool humanWon)
    {
        var rank = playersInfos!.FindIndex(info => info.human);
        if (rank < 0 || humanWon == (rank == 0) || playersInfos.Count == 1)
            return;
        var human = playersInfos[rank];
        playersInfos.RemoveAt(rank);
        playersInfos.Insert(humanWon ? 0 : 1, human);
    }

    private void SwapHumanToTheEnd()
    {
        var rank = playersInfos!.FindIndex(info => info.human);
        if (rank >= 0)
            (playersInfos[rank], playersInfos[^1]) = (playersInfos[^1], playersInfos[rank]);
    }

    private void UpdateRating()
    {
        var progress = MetagameInfo.Instance.PlayerProgress;
        if (progress.GetMMRData() is not { } rating || GetHumanPlayerInfo() is not { } human)
            return;
        var victory = playersInfos![0].human;
        rating.matchesHistory += victory ? MatchPreparer.victoryMarker : MatchPreparer.defeatMarker;
        var kept = Math.Max(0, Settings.matchMaking.winstreakMatches);
        if (rating.matchesHistory.Length > kept)
            rating.matchesHistory = rating.matchesHistory[^kept..];

        // Without enemies there is nothing to compare with, and the skill stays.
        var elo = human.mmrInfo.eloInfo;
        var delta = playersInfos.Count > 1
            ? CalculateSkillDelta(victory, elo.elo, GetEnemiesAverageElo(), Settings.matchMaking.mmrDiffScale)
            : 0;
        rating.playerSkill = elo.skill + (float.IsFinite(delta) ? delta : 0);
        progress.SaveToPrefs(false);
    }
}
