/*
 * Assembles the players of a battle and works out the ratings behind them. Prepare takes the
 * human's rating from saved progress, has MMRManager.CreateEnemies pick opponents, turns them into
 * entries with GetPlayerInfos, computes the battle figures and stores the roster in
 * MatchInfo.instance. GetPowerRange goes a similar way for the extreme enemies, but returns only
 * their power. Both must call BeginColors before GetPlayerInfos, because the colour choice reads a
 * list that outlives the call.
 */
namespace Mirelo;

/// <summary>Makes the roster of the next match, the human first, and answers what ratings the human has.</summary>
public static partial class MatchPreparer
{
    // Where old versions kept the rating.
    public const string playerSkillKey = "mmr_player_skill";
    public const string playerMatchesHistoryKey = "mmr_player_matches_history";

    // One letter for each match in the history.
    public const char victoryMarker = 'V';
    public const char defeatMarker = 'D';

    /// <summary>Which strength of opponent is asked for.</summary>
    public enum MinMaxSelection
    {
        RegularStats,
        MinStats,
        MaxStats,
        ByIndex,
    }

    private static MetagameInfo Metagame => MetagameInfo.Instance;

    /// <summary>
    /// A profile without rating data counts as 0.
    /// </summary>
    public static float playerSkill => Metagame.PlayerProgress.GetMMRData()?.playerSkill ?? 0;

    /// <summary>Wins among the last matches.</summary>
    public static int playerVictories => Metagame.PlayerProgress.GetMMRData()?.matchesHistory?.Count(marker => marker == victoryMarker) ?? 0;

    public static void Prepare()
    {
        var match = Metagame.MatchSettingsOverride;
        // Without match settings, or with -1 in them, the configured default applies.
        var enemiesCount = match is { numEnemies: not -1 } ? match.numEnemies : Settings.general.defaultEnemiesAmount;
        var human = GetHumanMMRInfo();
        Log.Info($"[matchmaking] Player settings elo {human.eloInfo.elo}, range [{human.eloInfo.opponentLowRange}-{human.eloInfo.opponentHighRange}], gub level {human.gubLevel}");
        var enemies = MMRManager.CreateEnemies(human, enemiesCount, Metagame.GetHighestUnlockedWorldId(),
            WorldProgress.GetCurrentWorldInfo().currentLocalValue, match, minMax: false, MMRManager.NightmareTreatment.Normal);
        var roster = new List<MatchInfo.PlayerInfo> { GetPlayerMatchData(human, match) };
        // The human's colours are taken first, so that enemies get hues away from them.
        BeginColors(roster[0].gubColorPreset);
        roster.AddRange(GetPlayerInfos(enemies, match, MinMaxSelection.RegularStats));
        CalculateBattleStats(roster);
        // Stored only once the figures are complete, so the roster never appears there half made.
        MatchInfo.instance.playersInfos = roster;
        MatchInfo.instance.forfeitedGame = false;
    }

    /// <summary>
    /// Grows in a straight line with the Gub's level: a base of 100 and a growth of 10 give 150 at
    /// level 5.
    /// </summary>
    public static float CalcUpgradeRating(GubRaceID race) =>
        Metagame.GubsData.GetUpgradeRatingBase(race) + Metagame.GubsData.GetUpgradeRatingGrowth(race) * Metagame.PlayerProgress.GetGubLevel(race);

    public static float GetPlayerEquipmentRating(GubRaceID race) => CalcUpgradeRating(race);

    public static float GetCurrentPlayerEquipmentRating() => GetPlayerEquipmentRating(Metagame.PlayerGubSelected);

    /// <summary>
    /// The appended 0 keeps Max from throwing when no Gub is unlocked.
    /// </summary>
    public static float GetMaxPlayerEquipmentRating() =>
        Metagame.PlayerProgress.GetUnlockedGubs().Select(GetPlayerEquipmentRating).Append(0).Max();

    /// <summary>
    /// Leaves bakedMMR at 0, which makes elo the sum of skill and upgrades instead of a fixed
    /// rating.
    /// </summary>
    public static MMRManager.EloInfo GetPlayerEloInfo() => new()
    {
        skill = playerSkill,
        victories = playerVictories,
        upgrades = CalcUpgradeRating(Metagame.PlayerGubSelected),
    };

    public static MMRManager.MMRInfo GetHumanMMRInfo() => new()
    {
        gubLevel = Metagame.PlayerProgress.GetGubLevel(Metagame.PlayerGubSelected),
        gubRaceId = Metagame.PlayerGubRace,
        eloInfo = GetPlayerEloInfo(),
    };

    /// <summary>All figures first, then the passive artefacts that change them.</summary>
    public static void CalculateBattleStats(List<MatchInfo.PlayerInfo> playerInfos)
    {
        foreach (var info in playerInfos)
            info.battleSettings = Metagame.GubsData.GetGubBattleSettings(info.mmrInfo.gubRaceId, info.mmrInfo.gubLevel, info.mmrInfo.isNightmare);
        foreach (var info in playerInfos)
            PassiveArtefactEffectManager.ApplyPassiveEffects(info);
    }

    /// <summary>The least and the most power that enemies of a match could have, in the selected cell of the hex map or in another.</summary>
    public static (float Min, float Max) GetPowerRange(HexMapCellConfig? cell = null)
    {
        // ForceOff only stops the replacement by a drawn nightmare; a race that is on offer still
        // counts as one.
        var (min, max) = GetPowerRange(MMRManager.NightmareTreatment.ForceOff, cell);
        if (!NightmareMode.CanUseNightmareMode)
            return (min, max);
        var nightmare = GetPowerRange(MMRManager.NightmareTreatment.ForceOn, cell);
        // Joins both ranges: 80 to 200 and 120 to 260 give 80 to 260.
        return (Math.Min(min, nightmare.Min), Math.Max(max, nightmare.Max));
    }

    private static (float Min, float Max) GetPowerRange(MMRManager.NightmareTreatment nightmare, HexMapCellConfig? cell)
    {
        BeginColors(GubLoadingInfo.GetHumanColorPreset(Metagame.PlayerGubSelected));
        // With minMax the enemy count plays no part, and the world given here is replaced by the
        // cell's when there is a cell.
        var ends = MMRManager.CreateEnemies(GetHumanMMRInfo(), 2, WorldID.Undefined, -1, null, minMax: true, nightmare, cell);
        // The enemies come as weakest and strongest of one level, side by side. Each pair goes
        // through GetPlayerInfos separately, so that ByIndex sees positions 0 and 1; passing the
        // whole list would make all but the first MaxStats.
        var infos = ends.Chunk(2).SelectMany(race => GetPlayerInfos([.. race], null, MinMaxSelection.ByIndex)).ToList();
        CalculateBattleStats(infos);
        // Needs at least one enemy, as Min and Max throw on an empty list.
        return (infos.Min(info => info.battleSettings.power), infos.Max(info => info.battleSettings.power));
    }
}
