/*
 * Decides from the settings and the shop's current offers whether enemies may be nightmares, and
 * which races. MMRManager asks ShouldUseNightmareGub for a draw and then ChooseNightmareGub for
 * the race, while IsNightmareModeEnabledFor also marks a normally chosen race that is on offer.
 */
namespace Mirelo;

/// <summary>Stronger enemies of the races that the shop offers just now.</summary>
public static class NightmareMode
{
    public static bool IsNightmareModeEnabled => Settings.general.nightmareGubsEnabled;

    public static bool CanUseNightmareMode => IsNightmareModeEnabled && OffersManager.Instance.HasGubOffered();

    /// <summary>
    /// The debug switch stands in for an offer, but not for the general setting.
    /// </summary>
    public static bool IsNightmareModeEnabledFor(GubRaceID race) =>
        IsNightmareModeEnabled && (DebugSettings.ForceNightmare() || OffersManager.Instance.IsGubOffered(race));

    /// <summary>Draws.</summary>
    public static bool ShouldUseNightmareGub() => CanUseNightmareMode && Rng.Value <= Settings.general.nightmareGubsProbability;

    /// <summary>
    /// Call it only when CanUseNightmareMode holds, as MMRManager does, so that there is an offer
    /// to pick from.
    /// </summary>
    public static GubRaceID ChooseNightmareGub() => OffersManager.Instance.GetRandomOfferedGub();

    public static HashSet<GubRaceID> GetAllNightmareGubs() => OffersManager.Instance.GetAllOfferedGubs(onlyHighestPriority: false);

    public static void OutputNightmareValues()
    {
        if (App.IsDevelopmentBuild && CanUseNightmareMode)
            Log.Info($"[matchmaking] nightmare mode gubs {string.Join(", ", GetAllNightmareGubs())}, chance to get {Settings.general.nightmareGubsProbability}");
    }

    /// <summary>The offered races for the analytics.</summary>
    public static string GetCurrentNightmareState() =>
        CanUseNightmareMode ? string.Join(",", GetAllNightmareGubs().Select(MetagameInfo.Instance.GubsData.GetAnalyticsName)) : "";
}
