namespace Mirelo;

/// <summary>
/// Chooses the computer opponents of a match and tunes them to the human's rating: first the races that can reach the
/// range (MMRManager.Candidates.cs), then one race and one target rating for each enemy, then its level, artefacts and
/// speed of growth (MMRManager.Fitting.cs).
/// </summary>
public static partial class MMRManager
{
    /// <summary>Whether enemies may come as nightmares.</summary>
    public enum NightmareTreatment
    {
        Normal,
        ForceOn,
        ForceOff,
    }

    private static GubsDataProxy Gubs => MetagameInfo.Instance.GubsData;

    /// <param name="currentWorldProgress">Trophies won within the world.</param>
    /// <param name="minMax">The two ends of each race that could come, instead of a draw.</param>
    /// <param name="nightmare">For the two ends only; a draw goes by the configured chance.</param>
    /// <param name="cell">Where on the hex map; null stands for the selected cell.</param>
    public static List<MMRInfo> CreateEnemies(MMRInfo humanMMRInfo, int enemiesCount, WorldID worldId, int currentWorldProgress,
        MatchSettings? overrideMatchSettings, bool minMax, NightmareTreatment nightmare, HexMapCellConfig? cell = null)
    {
        var rating = humanMMRInfo.eloInfo;
        cell ??= GetSelectedCell();
        if (cell != null)
        {
            worldId = cell.worldId;
            rating = new EloInfo { bakedMMR = MatchComplexityHelper.GetCellMMR(cell) };
        }
        var forced = overrideMatchSettings?.enemiesPool is { Count: > 0 } pool ? pool : null;
        var potential = GetPotentialEnemies(rating, worldId, currentWorldProgress, forced, cell);
        return minMax ? ChooseMinMaxEnemies(potential, nightmare) : ChooseMatchEnemies(enemiesCount, overrideMatchSettings, potential);
    }

    public static List<MMRInfo> ChooseMatchEnemies(
        int enemiesCount, MatchSettings? overrideMatchSettings, Dictionary<GubRaceID, PreAdjustedGubInfo> potentialEnemies)
    {
        var enemies = new List<MMRInfo>();
        NightmareMode.OutputNightmareValues();
        var races = potentialEnemies.ToList();
        var nightmareChosen = false;
        for (var enemyId = enemiesCount - 1; enemyId >= 0; enemyId--)
        {
            var position = Rng.Range(0, races.Count);
            var (race, info) = races[position];
            if (overrideMatchSettings is { forceUniqueRaces: true } && races.Count > 1)
                races.RemoveAt(position);
            var target = Rng.Range(info.lowBound, info.highBound);
            var enemy = GetEnemyMMRInfo(enemyId, race, target, overrideMatchSettings, nightmareChosen, NightmareTreatment.Normal);
            enemies.Add(enemy);
            nightmareChosen |= enemy.isNightmare;
        }
        return enemies;
    }

    /// <summary>
    /// Each race in pairs of its weakest and its strongest on each level. Rarity doesn't tell who has more power: a common one may be the more trained.
    /// </summary>
    public static List<MMRInfo> ChooseMinMaxEnemies(Dictionary<GubRaceID, PreAdjustedGubInfo> potentialEnemies, NightmareTreatment nightmare) =>
        [.. potentialEnemies.SelectMany(enemy => GetEndsOfLevels(enemy.Key, enemy.Value.lowBound, enemy.Value.highBound)
            .Select((target, i) => GetEnemyMMRInfo(i % 2, enemy.Key, target, null, nightmareChosen: false, nightmare)))];

    /// <summary>An enemy of a race as near to a rating as it gets, unless a developer or a nightmare changes the race.</summary>
    public static MMRInfo GetEnemyMMRInfo(int enemyId, GubRaceID race, float targetEnemyMMR,
        MatchSettings? overrideMatchSettings, bool nightmareChosen, NightmareTreatment nightmare)
    {
        Log.Info($"[matchmaking] selected target MMR for {race} {targetEnemyMMR}");
        var (wanted, isDrawnNightmare) = (race, false);
        if (overrideMatchSettings is not { forceUniqueRaces: true })
            (race, isDrawnNightmare) = ReplaceRace(enemyId, race, nightmareChosen, nightmare);
        var isNightmare = isDrawnNightmare || NightmareMode.IsNightmareModeEnabledFor(race);
        var mark = isDrawnNightmare ? "(nightmare)"
            : (race == wanted ? "" : "(forced)") + (isNightmare ? "(happened to be a nightmare)" : "");

        var (level, record, reproduction, passive) = AdjustGubToElo(race, targetEnemyMMR, isNightmare);
        Log.Info($"[matchmaking] chose enemy {race}{mark}, elo {record.elo}, level {level}, reproduction {reproduction}");
        return new MMRInfo
        {
            gubLevel = level,
            gubRaceId = race,
            eloInfo = record,
            reproductionRateMultiplier = reproduction,
            isNightmare = isNightmare,
            preNightmareMmr = isNightmare ? targetEnemyMMR : record.elo,
            passiveArtefactsNumber = passive,
        };
    }

    /// <summary>A developer's choice goes before a nightmare.</summary>
    private static (GubRaceID Race, bool IsDrawnNightmare) ReplaceRace(int enemyId, GubRaceID race, bool nightmareChosen, NightmareTreatment nightmare)
    {
        if (MetagameInfo.Instance.ShouldForceGubRace(enemyId))
            return (MetagameInfo.Instance.TryUseForcedEnemyRace(enemyId, race), false);
        return DrawNightmare(nightmare, nightmareChosen) ? (NightmareMode.ChooseNightmareGub(), true) : (race, false);
    }

    /// <summary>What a new player begins with.</summary>
    public static MMRData MakeFirstMMR()
    {
        var data = new MMRData();
        ResetPlayerMMR(data);
        return data;
    }

    public static void ResetPlayerMMR(MMRData data)
    {
        data.playerSkill = Settings.matchMaking.startingPlayerSkill;
        data.matchesHistory = "";
    }

    private static bool DrawNightmare(NightmareTreatment treatment, bool nightmareChosen) => treatment switch
    {
        NightmareTreatment.ForceOn => NightmareMode.CanUseNightmareMode,
        NightmareTreatment.Normal => !nightmareChosen && NightmareMode.ShouldUseNightmareGub(),
        _ => false,
    };

    private static HexMapCellConfig? GetSelectedCell() => HexMapSettings.IsEnabled ? HexMapProgress.GetSelectedMapConfig() : null;
}
