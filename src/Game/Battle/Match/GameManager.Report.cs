/*
 * Gathers the figures of a match into one MatchReport and hands it to the analytics. At a regular
 * end SendCompleteEvent books the reward first, builds the report from the state that results,
 * sends it and stops the frame rate samples. ReportBreak uses the same MakeReport for a match that
 * is cut off, and overwrites what has no meaning there. MakeReport needs a HumanPlayer, and
 * ReportArtefacts adds the artefacts of the human and of up to two enemies.
 */
using System.Globalization;
using System.Text.Json;

namespace Mirelo;

// The report of a finished match.
public partial class GameManager
{
    /// <summary>
    /// A player without an AI agent has no behaviour, and that null is what marks a human.
    /// </summary>
    public static string AIBehaviourString(PlayerManager player) => player.AIAgent?.behaviour switch
    {
        null => "human",
        AIBehaviour.Aggressive => "AI_aggressive",
        AIBehaviour.Passive => "AI_passive",
        AIBehaviour.Mixed => "AI_mixed",
        _ => "AI_unknown",
    };

    /// <summary>Id, level and uses of the active artefact; number and ids of all.</summary>
    public static (string, int, int, int, string) GetPlayerArtefactAnalyticsData(PlayerManager player)
    {
        var equipped = player.playerInfo.installedArtefacts;
        // Should several be active, the last in the list is reported.
        var active = equipped.FindLast(artefact => artefact.isActive);
        // Levels go out one higher than they are stored, which leaves 0 for having no active
        // artefact: a stored 0 becomes 1, and null + 1 stays null and becomes 0.
        return (active?.artefactId ?? "", active?.level + 1 ?? 0, player.ArtefactsUsed,
            equipped.Count, JsonSerializer.Serialize(equipped.Select(artefact => artefact.artefactId)));
    }

    /// <summary>
    /// One object for each enemy, with numbers written as text too, because the dictionary holds
    /// strings. Without enemies the result is an empty array.
    /// </summary>
    public string GetEnemiesJSONInfo() => JsonSerializer.Serialize(GetEnemyList().Select(player => new Dictionary<string, string>
    {
        ["gub_id"] = MetagameInfo.Instance.GubsData.GetAnalyticsName(player.GubRaceID),
        ["gub_level"] = player.playerInfo.mmrInfo.gubLevel.ToString(),
        ["mmr"] = Nearest(player.playerInfo.mmrInfo.eloInfo.elo).ToString(),
        ["AI_type"] = AIBehaviourString(player),
        ["score"] = player.gubsCount.ToString(),
    }));

    /// <summary>For a match that the player leaves by closing the game. Nothing else comes of it. In the sandbox there is none.</summary>
    public void ReportBreak()
    {
        // Before the start there is nothing to report, and after the end the full report has gone
        // out already. The reward is set to null because none was booked for this match, and the
        // cache could still hold an earlier one.
        if (GameHasStarted && !GameHasEnded && !Sandbox.instance.IsAlive())
            AnalyticsController.Instance.OnMatchFinished(MakeReport(0) with { result = "break", resultReason = "break", matchReward = null });
    }

    private void SendCompleteEvent(int fasterModeMaxMultiplier)
    {
        AnalyticsController.Instance.OnMatchPlayed(IsTutorial);
        // Both ways save the reward that MakeReport reads back through GetCachedReward. Reported
        // first, the match would carry the reward of an earlier one.
        if (IsTutorial)
            OnTutorialMatchCompleted();
        else
            OnMatchCompleted(MatchInfo.instance.GetHumanPlayerRank(), ResultReason == ResultReasonTypes.FORFEIT);
        AnalyticsController.Instance.OnMatchFinished(MakeReport(fasterModeMaxMultiplier));
        // Only after the report, so that samples are taken up to it. Switching off keeps the list.
        if (FPSController.Instance is { } meter)
            meter.TrackingEnabled = false;
    }

    private MatchReport MakeReport(int fasterModeMaxMultiplier)
    {
        var (human, metagame) = (HumanPlayer!, MetagameInfo.Instance);
        // At a regular end the progress has taken in the reward by now, so the level below is the
        // one after the match, not the one it was played with.
        var (race, progress) = (metagame.PlayerGubSelected, metagame.PlayerProgress);
        var level = progress.GetGubLevel(race);
        var slots = metagame.GubsData.GetArtefactStats(race, level, false, false);
        // Without a meter the list is empty. DefaultIfEmpty then makes the minimum 0, where Min
        // alone would throw.
        var frameRates = FPSController.Instance?.FPSTracking ?? [];
        // Fractions are written with the invariant culture: a decimal comma would look like the
        // comma between two samples. 59.5 and 60 give "59.5,60" on any device.
        var report = new MatchReport
        {
            result = m_playerWon ? "win" : "lose",
            resultReason = ResultReason ?? "",
            rank = MatchInfo.instance.GetHumanPlayerRank(),
            points = human.gubsCount,
            spellUsage = human.SpellUsage,
            uniqueSpellsUsed = human.UniqueSpellsUsed,
            spellsUsed = human.SpellsUsed,
            trackedAvg = FPSController.Instance?.TrackedAverage ?? 0,
            minFps = frameRates.DefaultIfEmpty().Min(),
            matchTime = (Time.DeviceUtc - m_startMatchTime).TotalSeconds.ToString("0.00", CultureInfo.InvariantCulture),
            gubsSpawned = human.SpawnedGubs,
            gubsDestroyed = human.KillCount,
            opponentsDefeated = human.PlayersKilled.Count,
            opponentsEngaged = human.PlayersEngaged.Count,
            consumption = m_consumption,
            gubRaceId = race,
            mapId = m_arena?.m_arenaID ?? "",
            respawnId = m_humanSpawnSpot?.Name ?? "",
            isTutorial = IsTutorial,
            gubLevel = level,
            playerMMR = Nearest(human.playerInfo.mmrInfo.eloInfo.elo),
            availableSpellsAmount = human.playerConfiguration.GetSpellIds().Count,
            enemiesAverageMMR = Nearest(MatchInfo.instance.GetEnemiesAverageElo()),
            enemiesJSONInfo = GetEnemiesJSONInfo(),
            gubsLost = human.GubsDeadCount,
            fpsTrack = string.Join(",", frameRates.Select(rate => rate.ToString(CultureInfo.InvariantCulture))),
            gubTrack = string.Join(",", m_totalGubsTracking),
            matchReward = metagame.GetCachedReward(),
            nightmareParticipated = m_playerManagers.Exists(player => player.playerInfo.mmrInfo.isNightmare),
            suddenDeathStarted = WaterSuddenDeathController.Instance?.IsStarted() == true,
            artefactSlotsAvailable = slots.unlockedPassiveSlots + slots.unlockedActiveSlots,
            gameMode = GameModeManager.Instance.CurrentGameModeAnalyticId,
            hexCompleted = HexMapProgress.GetCellData(progress.GetHexMapProgressData().lastSelectedCell).isCompleted,
            macedoniaFruitConsumed = human.Fruits,
            fasterModeMaxMultiplier = fasterModeMaxMultiplier,
        };
        // Done apart from the initializer, because each call of GetPlayerArtefactAnalyticsData
        // fills five members at once.
        ReportArtefacts(report);
        return report;
    }

    private void ReportArtefacts(MatchReport report)
    {
        (report.activeArtefactId, report.activeArtefactLevel, report.activeArtefactUsage,
            report.artefactsEquippedNum, report.artefactsEquippedDescription) = GetPlayerArtefactAnalyticsData(HumanPlayer!);
        // Enemies are taken by their order in the list. With one, the second group keeps its
        // defaults; with two or more, the second group describes the last enemy.
        var enemies = GetEnemyList();
        if (enemies.Count > 0)
            (report.enemyOneActiveArtefactId, report.enemyOneActiveArtefactLevel, report.enemyOneActiveArtefactUsage,
                report.enemyOneTotalArtefactsEquipped, report.enemyOneArtefactsEquippedDescr) = GetPlayerArtefactAnalyticsData(enemies[0]);
        if (enemies.Count > 1)
            (report.enemyTwoActiveArtefactId, report.enemyTwoActiveArtefactLevel, report.enemyTwoActiveArtefactUsage,
                report.enemyTwoTotalArtefactsEquipped, report.enemyTwoArtefactsEquippedDescr) = GetPlayerArtefactAnalyticsData(enemies[^1]);
    }

    /// <summary>
    /// Halves go to the even neighbour: 1000.5 gives 1000, and 1001.5 gives 1002.
    /// </summary>
    private static int Nearest(float value) => (int)MathF.Round(value);
}
