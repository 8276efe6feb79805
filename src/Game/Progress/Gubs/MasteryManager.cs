using System.Text.Encodings.Web;
using System.Text.Json;

namespace Mirelo;

/// <summary>
/// The points (trophies) won with each Gub and the mastery levels they reach. The Gub's own level limits how far its
/// mastery may climb.
/// </summary>
public static partial class MasteryManager
{
    private static readonly JsonSerializerOptions s_plainLetters = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private static GubsDataProxy Gubs => MetagameInfo.Instance.GubsData;

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public static int GetGubMasteryPoints(GubRaceID race) => Progress.GetGubMasteryPoints(race);

    /// <summary>For the given points, or for those it has when they are negative.</summary>
    public static GubsDataProxy.MasteryRangeInfo? GetMasteryInfo(GubRaceID race, int points = -1) =>
        Gubs.GetMasteryInfo(race, points < 0 ? GetGubMasteryPoints(race) : points);

    public static int GetGubMasteryLevel(GubRaceID race) => GetMasteryInfo(race)?.currentLevel ?? 0;

    public static GubsDataProxy.MasteryRangeInfo? GetMasteryInfoForLevel(GubRaceID race, int masteryLevel) =>
        Gubs.GetMasteryInfoForLevel(race, masteryLevel);

    /// <summary>The level below the given one, or below the current one for 0; none below the first.</summary>
    public static GubsDataProxy.MasteryRangeInfo? GetMasteryInfoForPreviousLevel(GubRaceID race, int masteryLevel)
    {
        if (masteryLevel <= 0)
            masteryLevel = GetGubMasteryLevel(race);
        return masteryLevel <= 0 ? null : GetMasteryInfoForLevel(race, masteryLevel - 1);
    }

    /// <summary>The mastery that a Gub of some level may reach; a negative level stands for the current one.</summary>
    public static int GetMaxMasteryLevel(GubRaceID race, int forcedGubLevel = -1) =>
        Gubs.GetMaxMasteryLevel(race, forcedGubLevel < 0 ? Progress.GetGubLevel(race) : forcedGubLevel);

    public static int GetMaxMasteryPoints(GubRaceID race, int forcedGubLevel = -1) =>
        Gubs.GetTopLimitForMasteryLevel(race, GetMaxMasteryLevel(race, forcedGubLevel));

    public static int GetMaxPotentialMasteryPoints(GubRaceID race) => Gubs.GetMasteryTopLimitForGub(race);

    public static int GetMaxPotentialMasteryPoints() => Gubs.GetGubsIDs().Sum(GetMaxPotentialMasteryPoints);

    public static int GetTotalMasteryPoints() => Gubs.GetGubsIDs().Sum(GetGubMasteryPoints);

    /// <summary>The part of a change that fits between 0 and the limit. Points above a lowered limit come down to it.</summary>
    public static int GetAdjustedPoints(GubRaceID race, int change)
    {
        var points = GetGubMasteryPoints(race);
        return change switch
        {
            > 0 => Math.Min(GetMaxMasteryPoints(race) - points, change),
            < 0 => Math.Max(-points, change),
            _ => 0,
        };
    }

    public static void AddGubMasteryPoints(GubRaceID race, int change)
    {
        var adjusted = GetAdjustedPoints(race, change);
        var before = Progress.GetMaxReachedLevel(race);
        Progress.AddGubMasteryPoints(race, adjusted);
        var after = Progress.GetMaxReachedLevel(race);
        if (before < after)
            Log.Info($"[mastery] gub {race} went from {before} to {after} mastery level");
        MetagameInfo.Instance.SetNeedShowGubLeveledUp(before < after);
        ArtefactTutorialController.OnMasteryPointsChanged();
        EventManager.Instance.Announce(new MastryPointsChanged { gubRace = race, change = adjusted });
        Log.Info($"[mastery] gub {race} receives {adjusted} mastery");
    }

    /// <summary>It earns nothing more before its level rises.</summary>
    public static bool IsGubMaxMastery(GubRaceID race) => GetGubMasteryPoints(race) == GetMaxMasteryPoints(race);

    public static bool IsGubMaxPossibleMastery(GubRaceID race) => GetGubMasteryPoints(race) == GetMaxPotentialMasteryPoints(race);

    /// <summary>This Gub would win no trophies, and the player can do something about it: train it, or play another one.</summary>
    public static bool IsWorthChangingGub(GubRaceID race) => IsGubMaxMastery(race) && Progress.GetUnlockedGubs().Exists(own => !IsGubMaxPossibleMastery(own));

    /// <summary>The mastery level that a new Gub level makes possible, or -1.</summary>
    public static int NewMasteryLevelUnlock(GubRaceID race, int newGubLevel)
    {
        var allowed = Gubs.GetMaxMasteryLevel(race, newGubLevel);
        return allowed > Gubs.GetMaxMasteryLevel(race, newGubLevel - 1) ? allowed : -1;
    }

    public static int MaxPlayerRank() => Gubs.GetGubsIDs().Select(Progress.GetMaxReachedLevel).Append(0).Max();

    /// <summary>The owned Gubs as text for analytics.</summary>
    public static string GetGubsInfo() => JsonSerializer.Serialize(
        Progress.GetUnlockedGubs().Select(race => new
        {
            id = Gubs.GetAnalyticsName(race),
            level = (Progress.GetGubLevel(race) + 1).ToString(),
            shards = ShardManager.GetGubShards(race).ToString(),
        }),
        s_plainLetters);
}
