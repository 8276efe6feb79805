/*
 * Reports the start and the end of a battle and counts battles played and won in the player's
 * record. OnMatchFinished builds one dictionary in steps: Describe makes it with the common
 * figures, AddArtefacts and AddMode extend it, and then come the leaderboard values and the
 * consumed resources. All steps write by key into the same dictionary, so a key used twice would
 * silently keep the later value. The report is only read, never changed.
 */
using System.Globalization;

namespace Mirelo;

// Events of a battle.
public partial class AnalyticsController
{
    public void OnMatchStarted(GubRaceID gubRaceId, string mapId, string respawnId, int playerGubLevel, int playerMMR)
    {
        var world = Metagame.GetWorldOfMatch();
        var index = Metagame.WorldsData.GetWorldIndex(world);
        // The comparison must come before the new index is stored; the other way round the two
        // would always be equal and OnWorldSelected would not be called.
        if (index != Metagame.GetLastSelectedWorldIndex())
            OnWorldSelected(world);
        Metagame.SetLastSelectedWorldIndex(index);
        LogEvent("GAME_MATCH_STARTED",
            ("gub_id", Name(gubRaceId)), ("map_id", mapId), ("respawn_id", respawnId), ("gub_level", playerGubLevel),
            ("player_mmr", playerMMR), ("world_id", Name(world)));
    }

    /// <summary>Counts only.</summary>
    public void OnMatchPlayed(bool isTutorial)
    {
        // Sends no event. Tutorial battles are left out, as they are from matchesWon, so the two
        // counters cover the same kind of battle.
        if (!isTutorial)
            Progress.GetAnalyticsData().matchesPlayed++;
    }

    public void OnMatchFinished(MatchReport report)
    {
        // Only the exact string "win" counts, and the pattern also turns away a null report.
        if (report is { result: "win", isTutorial: false })
            Progress.GetAnalyticsData().matchesWon++;
        var parameters = Describe(report);
        AddArtefacts(parameters, report);
        AddMode(parameters, report);
        // Both keys are missing from the event when no leaderboard is active, so their absence
        // differs from a score of 0, which stands for a battle without a reward or without such
        // points.
        if (Contest.IsLeaderboardActive())
        {
            parameters["leaderboard_score_multiplier"] = Contest.GetMultiplierForWinstreak(Contest.GetWinstreak());
            parameters["leaderboard_score"] = report.matchReward?.GetCurrency(CurrencyType.LeaderboardPoint) ?? 0;
        }
        // Each resource becomes a parameter of its own, the resource followed by "_consumed". The
        // amount is text with two decimals and a point in every locale: 12.5 becomes "12.50".
        foreach (var (resource, amount) in report.consumption)
            parameters[resource + "_consumed"] = amount.ToString("0.00", CultureInfo.InvariantCulture);
        LogEvent("GAME_MATCH_COMPLETED", parameters);
    }

    /// <summary>
    /// Not everything comes from the report: the world is asked of Metagame again and the energy
    /// cost is read from the settings, so both tell the state at the end of the battle, not at its
    /// start.
    /// </summary>
    private static Dictionary<string, object?> Describe(MatchReport report)
    {
        // Mastery info may be null, and so may the reward; ranks and trophies are then sent as 0
        // instead of being left out.
        var mastery = MasteryManager.GetMasteryInfo(report.gubRaceId);
        return Make(
            ("result", report.result),
            ("result_reason", report.resultReason),
            ("rank", report.rank),
            ("points", report.points),
            ("spells_usage", report.spellUsage),
            ("unique_spells_used", report.uniqueSpellsUsed),
            ("trophies_gained", report.matchReward?.trophies ?? 0),
            ("gub_max_available_rank", mastery?.maxLevel ?? 0),
            ("gub_current_rank", mastery?.maxReachedLevel ?? 0),
            ("spells_used", report.spellsUsed),
            ("match_time", report.matchTime),
            ("gubs_spawned", report.gubsSpawned),
            ("gubs_destroyed", report.gubsDestroyed),
            ("opponents_defeated", report.opponentsDefeated),
            ("opponents_engaged", report.opponentsEngaged),
            ("gub_id", Name(report.gubRaceId)),
            ("map_id", report.mapId),
            ("respawn_id", report.respawnId),
            ("gub_level", report.gubLevel),
            ("player_mmr", report.playerMMR),
            ("spells_available", report.availableSpellsAmount),
            ("avg_AI_mmr", report.enemiesAverageMMR),
            ("opponents_info", report.enemiesJSONInfo),
            ("world_id", Name(Metagame.GetWorldOfMatch())),
            ("gubs_lost", report.gubsLost),
            ("avg_fps", report.trackedAvg),
            ("fps", report.fpsTrack),
            ("total_gubs", report.gubTrack),
            ("min_fps", report.minFps),
            ("spent_energy", Settings.energy.matchEnergyCost),
            ("nightmare_mode", report.nightmareParticipated),
            ("sudden_death_active", report.suddenDeathStarted));
    }

    /// <summary>
    /// Writes each key whatever its value, also for an opponent without artefacts, so the event
    /// keeps the same set of artefact columns from battle to battle.
    /// </summary>
    private static void AddArtefacts(Dictionary<string, object?> parameters, MatchReport report)
    {
        parameters["active_artefact"] = report.activeArtefactId;
        parameters["active_artefact_level"] = report.activeArtefactLevel;
        parameters["active_artefact_usage"] = report.activeArtefactUsage;
        parameters["artefacts_equipped"] = report.artefactsEquippedNum;
        parameters["artefacts_equipped_description"] = report.artefactsEquippedDescription;
        parameters["artefacts_slot_available"] = report.artefactSlotsAvailable;
        parameters["opponent_1_active_artefact"] = report.enemyOneActiveArtefactId;
        parameters["opponent_2_active_artefact"] = report.enemyTwoActiveArtefactId;
        parameters["opponent_1_active_artefact_level"] = report.enemyOneActiveArtefactLevel;
        parameters["opponent_2_active_artefact_level"] = report.enemyTwoActiveArtefactLevel;
        parameters["opponent_1_active_artefact_usage"] = report.enemyOneActiveArtefactUsage;
        parameters["opponent_2_active_artefact_usage"] = report.enemyTwoActiveArtefactUsage;
        parameters["opponent_1_artefact_equipped"] = report.enemyOneTotalArtefactsEquipped;
        parameters["opponent_2_artefact_equipped"] = report.enemyTwoTotalArtefactsEquipped;
        parameters["opponent_1_artefact_equipped_description"] = report.enemyOneArtefactsEquippedDescr;
        parameters["opponent_2_artefact_equipped_description"] = report.enemyTwoArtefactsEquippedDescr;
    }

    /// <summary>
    /// The mode and hex_completed are sent for every battle, the two figures below only in their
    /// own mode. The mode's name is compared exactly, capitals included, so a mode renamed
    /// elsewhere would lose its figure without an error.
    /// </summary>
    private static void AddMode(Dictionary<string, object?> parameters, MatchReport report)
    {
        parameters["game_mode"] = report.gameMode;
        parameters["hex_completed"] = report.hexCompleted;
        if (report.gameMode == "Fast_mana")
            parameters["faster_max_multiplier"] = report.fasterModeMaxMultiplier;
        if (report.gameMode == "Macedonia")
            parameters["macedonia_fruit_consumed"] = report.macedoniaFruitConsumed;
    }

    /// <summary>
    /// One of several overloads of Name, chosen by the type of the argument; the others take a
    /// world or a currency.
    /// </summary>
    private static string Name(GubRaceID race) => Metagame.GubsData.GetAnalyticsName(race);

    private static string Name(WorldID world) => Metagame.WorldsData.GetAnalyticsKey(world);
}
