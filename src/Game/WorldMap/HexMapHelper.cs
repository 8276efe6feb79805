namespace Mirelo;

/// <summary>What a battle in a cell of the hex map is like: where it is fought, against whom, and what it brings.</summary>
public static class HexMapHelper
{
    public record struct PowerRange(int min, int max);

    public static HexMapMatchData GenerateMatchData(HexMapCellConfig cell)
    {
        var record = HexMapProgress.GetCellData(cell.position);
        var data = new HexMapMatchData
        {
            cellConfig = cell,
            difficulty = MatchComplexityHelper.GetMatchDifficulty(cell),
            playerData = MatchPreparer.GetPlayerMatchData(),
            unlocked = record.isAvailable,
            enemiesKnown = Settings.general.hexMapPredefineOpponents,
            hexReward = GetHexReward(cell, record, forGiving: false),
            matchRewards = GetMatchReward(),
            rewardSpread = GetMatchRewardSpread(),
        };
        if (data.enemiesKnown)
        {
            Log.Error("specific enemies not implemented");
            data.enemiesData = GetPredefinedEnemies(cell);
        }
        else
        {
            data.possibleEnemies = GetPotentialEnemies(cell);
            (data.minPower, data.maxPower) = GetPowerRange(cell);
        }
        return data;
    }

    /// <summary>Whether the player can be told how hard the battle of a cell is. All of an island are rated together, or each when it opens.</summary>
    public static bool IsBattleRated(HexMapCellConfig cell) =>
        cell.contentType == HexMapCellContentType.Battle && HexMapProgress.IslandIsUnlocked(cell.island!)
        && (HexMapSettings.ShouldBakeIslandMMR || HexMapProgress.IsCellAvailable(cell.position));

    /// <summary>The cell's own arenas, or those of its world in the classic mode; null leaves the choice to its mode.</summary>
    public static List<string>? GetArenas(HexMapCellConfig cell)
    {
        if (HexMapRegistry.FindHexArenasOverride(cell.arenasOverrideId) is { } own)
            return own.arenaIds;
        return cell.gameMode == GameModeType.Classic ? MetagameInfo.Instance.WorldsData.GetArenasForWorld(cell.worldId) : null;
    }

    /// <summary>The cell's own enemies, or those of its world and whoever can come as a nightmare.</summary>
    public static List<GubRaceID> GetPotentialEnemies(HexMapCellConfig cell)
    {
        if (HexMapRegistry.FindHexEnemiesOverride(cell.enemiesOverrideId) is { } own)
            return [.. own.enemyIds];
        var world = MetagameInfo.Instance.WorldsData.GetEnemiesPool(cell.worldId);
        return NightmareMode.CanUseNightmareMode ? [.. world.Union(NightmareMode.GetAllNightmareGubs())] : [.. world];
    }

    /// <summary>
    /// The cell's prize as this player gets it: what can't be given, or shown, is replaced by what the season pass would give
    /// instead. Null when there is none or it was collected.
    /// </summary>
    public static Reward? GetHexReward(HexMapCellConfig cell, HexMapCellProgressData record, bool forGiving)
    {
        if (record is { isCompleted: true, wasRewardReceived: true } || !HexMapRegistry.HexRewardExists(cell))
            return null;
        var reward = cell.reward!;
        if (!(forGiving ? CanGiveReward(reward) : CanShowReward(reward)))
            reward = GubPassFullConfig.GetFallbackSettings()?.GetSubstituteReward(reward) ?? reward;
        if (record.rewardMultiplier <= 0)
            return reward;
        reward = reward.Clone();
        reward.Multiply(record.rewardMultiplier);
        return reward;
    }

    /// <summary>Else the player sees what comes instead.</summary>
    public static bool CanShowReward(Reward reward) => reward.CanGiveFullReward()
        is Reward.RewardAvailabilityStatus.CAN_GIVE
        or Reward.RewardAvailabilityStatus.SHARDS_FOR_MISSING_GUB
        or Reward.RewardAvailabilityStatus.SHARDS_FOR_MISSING_ARTEFACT
        or Reward.RewardAvailabilityStatus.ARTEFACT_FEATURE_LOCKED;

    /// <summary>The number of different worlds on the open islands.</summary>
    public static int GetWorldsUnlocked() => HexMapProgress.GetUnlockedIslandWorlds();

    private static PowerRange GetPowerRange(HexMapCellConfig cell)
    {
        var (min, max) = MatchPreparer.GetPowerRange(cell);
        var (low, high) = ((int)MathF.Round(min), (int)MathF.Round(max));
        return new PowerRange(Math.Min(low, high), Math.Max(low, high));
    }

    /// <summary>Stand-ins for opponents that are fixed for a cell.</summary>
    private static List<MatchInfo.PlayerInfo> GetPredefinedEnemies(HexMapCellConfig cell)
    {
        var races = GetPotentialEnemies(cell);
        if (races.Count == 0)
            return [];
        return [Enemy(2, power: 600), Enemy(1, power: 500)];

        MatchInfo.PlayerInfo Enemy(int number, int power) => new()
        {
            nickname = $"enemy {number}",
            mmrInfo = new MMRManager.MMRInfo { gubRaceId = races[Rng.Range(0, races.Count)] },
            battleSettings = new GubBattleSettings { power = power },
        };
    }

    private static List<Reward> GetMatchReward()
    {
        var reward = MetagameInfo.Instance.TutorialStagesFinished
            ? GameManager.GetMatchReward(0, forfeitedGame: false, prematch: true)
            : GameManager.GetTutorialRewards();
        return reward.SplitSorted();
    }

    private static GameManager.RewardSpread? GetMatchRewardSpread() =>
        MetagameInfo.Instance.TutorialStagesFinished ? GameManager.GetMatchRewardSpread(0, forfeitedGame: false, prematch: true) : null;

    private static bool CanGiveReward(Reward reward) => reward.CanGiveFullReward() == Reward.RewardAvailabilityStatus.CAN_GIVE;
}
