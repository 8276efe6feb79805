using QModules.Analytics;

namespace Mirelo;

/// <summary>The one door through which the game reports what happens. Nothing is sent anywhere yet.</summary>
public partial class AnalyticsController
{
    private static readonly AppWide<AnalyticsController> s_instance = new(() => new AnalyticsController());

    public static AnalyticsController Instance => s_instance.Value;

    public static Task InitializeAnalytics()
    {
        _ = Instance;
        return Task.CompletedTask;
    }

    public void LogEvent(string eventName, Dictionary<string, object?>? parameters, ETrackingEndpoint endpoint = ETrackingEndpoint.AMPLITUDE)
    {
    }

    /// <summary>What is known of the player now, by the keys of the analytics.</summary>
    public Dictionary<string, object?> GetGlobalProperties() => [];

    /// <summary>The same, with what the modules know.</summary>
    public IReadOnlyDictionary<string, object?> GetAllUserData() => GetGlobalProperties();

    public void OnTutorialStepStarted(string stepId, bool isArtefactsTutorial) =>
        LogEvent("TUTORIAL_STEP_STARTED", ("step", stepId), Stage(isArtefactsTutorial));

    public void OnTutorialStepFinished(string stepId, bool isArtefactsTutorial) =>
        LogEvent("TUTORIAL_STEP_COMPLETED", ("step", stepId), Stage(isArtefactsTutorial));

    public void OnTutorialFinished(bool isArtefactsTutorial) =>
        LogEvent("TUTORIAL_TUTORIAL_COMPLETED", Stage(isArtefactsTutorial));

    public void OnStageScreenShown() =>
        LogEvent("STAGE_SCREEN_SHOWN");

    public void OnMatchStarted(GubRaceID gubRaceId, string mapId, string respawnId, int playerGubLevel, int playerMMR) =>
        LogEvent("GAME_MATCH_STARTED", ("gub_id", gubRaceId), ("map_id", mapId), ("respawn_id", respawnId), ("gub_level", playerGubLevel), ("player_mmr", playerMMR));

    public void OnWorldSelected(WorldID worldId) =>
        LogEvent("GAME_WORLD_SELECTED", ("world_id", worldId));

    public void SendWorldUnlockedEvent(int worldIndex)
    {
    }

    public void OnWorldCompleted(WorldID worldId) =>
        LogEvent("GAME_WORLD_UNLOCKED", ("world_id", worldId));

    public void OnIslandUnlocked(string islandId, int matchesPlayed) =>
        LogEvent("ISLAND_ISLAND_UNLOCKED", ("island_id", islandId), ("gamestook", matchesPlayed));

    public void OnIslandCompleted(string islandId) =>
        LogEvent("ISLAND_ISLAND_COMPLETED", ("island_id", islandId));

    public void OnIslandRewardUnlocked(string islandId, string hexId, string rewardType, int rewardAmount) =>
        LogEvent("ISLAND_REWARD_UNLOCKED", ("island_id", islandId), ("hex_id", hexId), ("reward_type", rewardType), ("reward_amount", rewardAmount));

    public void OnIslandRewardCollected(string islandId, string hexId, string rewardType, int rewardAmount) =>
        LogEvent("ISLAND_REWARD_COLLECTED", ("island_id", islandId), ("hex_id", hexId), ("reward_type", rewardType), ("reward_amount", rewardAmount));

    public void OnPopupPrematchShown(string reason, string result, string difficulty, string enemyOneInfo, string enemyTwoInfo, string hexReward,
        string matchReward, string hexStatus, string islandId, string stageId, string hexProgress, string hexType, string gameMode) =>
        LogEvent("POPUP_PRE-MATCH_SHOWN", ("reason", reason), ("result", result));

    public void OnPopupMigrationShown(string step) =>
        LogEvent("POPUP_MIGRATION_SHOWN", ("step", step));

    public void OnGubUnlocked(GubRaceID gubRaceId, string reason) =>
        LogEvent("GUBS_GUB_UNLOCKED", ("gub_id", gubRaceId), ("reason", reason));

    public void OnGubSelected(GubRaceID gubRaceId) =>
        LogEvent("GUBS_GUB_SELECTED", ("gub_id", gubRaceId));

    public void OnGubUpgraded(GubRaceID gubRaceId) =>
        LogEvent("GUBS_GUB_UPGRADED", ("gub_id", gubRaceId));

    public void OnGubsScreenShown() =>
        LogEvent("GUBS_SCREEN_SHOWN");

    public void OnGubsInfoPopupShown(GubRaceID gubRaceId) =>
        LogEvent("GUBINFO_SCREEN_SHOWN", ("gub_id", gubRaceId));

    public void OnShardsGained(GubRaceID gubRaceId, int value, string reason) =>
        LogEvent("SHARDS_SHARDS_GAINED", ("gub_id", gubRaceId), ("value", value), ("reason", reason));

    public void OnShardsSpent(GubRaceID gubRaceId, int value, int level) =>
        LogEvent("SHARDS_SHARDS_SPENT", ("gub_id", gubRaceId), ("value", value), ("level", level));

    public void OnMasteredPopupShown(GubRaceID gubRaceId) =>
        LogEvent("MASTERED_SCREEN_SHOWN", ("gub_id", gubRaceId));

    public void OnNoRewardPopupShown(bool accepted, GubRaceID gubRaceId) =>
        LogEvent("NOREWARD_SCREEN_SHOWN", ("result", accepted ? "accept" : "close"), ("gub_id", gubRaceId));

    /// <summary>The season pass counts its battle points by this report.</summary>
    public void OnCurrencyGained(CurrencyType currencyType, int value, string reason, string purchaseType, string subreason)
    {
        LogEvent("CURRENCY_CURRENCY_GAINED", ("currency_type", currencyType), ("value", value), ("reason", reason), ("type", purchaseType), ("subreason", subreason));
        if (currencyType == CurrencyType.BattlePoint)
            GubPassManager.OnBPsEarned(value);
    }

    public void OnCurrencyPurchaseSucceded(CurrencyType currencyType, string reason, int value, string type, string subreason) =>
        LogEvent("CURRENCY_CURRENCY_SPENT", ("currency_type", currencyType), ("reason", reason), ("value", value), ("type", type), ("subreason", subreason));

    public void OnCurrencyPurchaseLacked(CurrencyType currencyType, string reason) =>
        LogEvent("CURRENCY_CURRENCY_LACK", ("currency_type", currencyType), ("reason", reason));

    public void OnEnergyGained(int value, string reason) =>
        LogEvent("ENERGY_ENERGY_GAINED", ("value", value), ("reason", reason));

    public void OnEnergyPopupShown() =>
        LogEvent("ENERGY_POPUP_SHOWN");

    public void OnEnergyPopupPressed(string result) =>
        LogEvent("ENERGY_POPUP_PRESSED", ("result", result));

    public void OnAdsOffered(AdsManager.Placement placement) =>
        LogEvent("ADS_AD_OFFERED", ("placement", placement));

    public void OnArtefactSelected(string artefactId) =>
        LogEvent("ARTEFACT_ARTEFACT_SELECTED", ("artefact_id", artefactId));

    public void OnArtefactUnlocked(string artefactId, string reason) =>
        LogEvent("ARTEFACT_ARTEFACT_UNLOCKED", ("artefact_id", artefactId), ("reason", reason));

    public void OnArtefactUpgraded(string artefactId, int newLevel) =>
        LogEvent("ARTEFACT_ARTEFACT_UPGRADED", ("artefact_id", artefactId), ("level", newLevel + 1));

    public void OnArtefactShardsGained(string artefactId, int value, string reason) =>
        LogEvent("ARTEFACT_SHARDS_GAINED", ("artefact_id", artefactId), ("value", value), ("reason", reason));

    public void OnArtefactShardsSpent(string artefactId, int value, int level) =>
        LogEvent("ARTEFACT_SHARDS_SPENT", ("artefact_id", artefactId), ("value", value), ("level", level + 1));

    private void LogEvent(string eventName, params (string Key, object? Value)[] parameters) =>
        LogEvent(eventName, parameters.ToDictionary(parameter => parameter.Key, parameter => parameter.Value));

    private static (string, object?) Stage(bool isArtefactsTutorial) =>
        ("stage", isArtefactsTutorial ? "artefacts" : "core_gameplay");
}
