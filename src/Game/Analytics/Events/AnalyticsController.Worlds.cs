using QModules.Analytics;

namespace Mirelo;

// Events of the worlds and the map's islands.
public partial class AnalyticsController
{
    public void OnWorldSelected(WorldID worldId) => LogEvent("GAME_WORLD_SELECTED", ("world_id", Name(worldId)));

    /// <summary>Tells of the world that opened with it; after the last there is none.</summary>
    public void OnWorldCompleted(WorldID worldId)
    {
        var next = Metagame.WorldsData.GetNextWorldId(worldId);
        if (next == WorldID.Undefined)
            return;
        LogEvent("GAME_WORLD_UNLOCKED", ("world_id", Name(next)), ("games_took", Progress.GetGamesToUnlock(next)));
        SendWorldUnlockedEvent(Metagame.WorldsData.GetWorldIndex(next));
    }

    /// <summary>Three of the worlds are milestones for those who advertise.</summary>
    public void SendWorldUnlockedEvent(int worldIndex)
    {
        if (worldIndex is not (2 or 5 or 7))
            return;
        var parameters = Make();
        LogEvent($"GAME_WORLD_{worldIndex + 1}_UNLOCKED", parameters, ETrackingEndpoint.ADJUST);
        LogEvent($"GAME_WORLD_{worldIndex + 1}_UNLOCKED", parameters, ETrackingEndpoint.FIREBASE);
    }

    public void OnIslandUnlocked(string islandId, int matchesPlayed)
    {
        LogEvent("ISLAND_ISLAND_UNLOCKED", ("island_id", islandId), ("gamestook", matchesPlayed));
        SendWorldUnlockedEvent(Metagame.WorldsData.GetWorldIndex(HexMapProgress.GetIslandWorldId(islandId)));
    }

    public void OnIslandCompleted(string islandId) => LogEvent("ISLAND_ISLAND_COMPLETED", ("island_id", islandId));

    public void OnIslandRewardUnlocked(string islandId, string hexId, string rewardType, int rewardAmount) =>
        LogEvent("ISLAND_REWARD_UNLOCKED", ("island_id", islandId), ("hex_id", hexId), ("reward_type", rewardType), ("reward_amount", rewardAmount));

    public void OnIslandRewardCollected(string islandId, string hexId, string rewardType, int rewardAmount) =>
        LogEvent("ISLAND_REWARD_COLLECTED", ("island_id", islandId), ("hex_id", hexId), ("reward_type", rewardType), ("reward_amount", rewardAmount));

    public void OnPopupPrematchShown(string reason, string result, string difficulty, string enemyOneInfo, string enemyTwoInfo, string hexReward,
        string matchReward, string hexStatus, string islandId, string stageId, string hexProgress, string hexType, string gameMode) =>
        LogEvent("POPUP_PRE-MATCH_SHOWN",
            ("reason", reason), ("result", result), ("difficulty", difficulty), ("opponents_info_1", enemyOneInfo), ("opponents_info_2", enemyTwoInfo),
            ("hex_reward", hexReward), ("match_reward", matchReward), ("hex_status", hexStatus), ("hex_island_id", islandId), ("hex_stage_id", stageId),
            ("games_to_complete_hex", hexProgress), ("hex_type", hexType), ("game_mode", gameMode));

    public void OnPopupMigrationShown(string step) => LogEvent("POPUP_MIGRATION_SHOWN", ("step", step));
}
