/*
 * Reports what happens to Gubs and their shards, and which of their screens are shown. Each event
 * names the Gub by its analytics name, through the Name overload for GubRaceID. OnGubUnlocked also
 * keeps a counter in the player's record, and OnGubUpgraded gathers its figures from mastery,
 * progress and the Gub data at the moment of the call.
 */
namespace Mirelo;

// Events of the Gubs, their levels and shards.
public partial class AnalyticsController
{
    /// <summary>
    /// Called by the GubUnlocked listener that the constructor registers, so raising that message
    /// is enough; a direct call on top of it would count the Gub twice.
    /// </summary>
    public void OnGubUnlocked(GubRaceID gubRaceId, string reason)
    {
        Progress.GetAnalyticsData().gubsUnlocked++;
        LogEvent("GUBS_GUB_UNLOCKED",
            ("gub_id", Name(gubRaceId)), ("rarity", Metagame.GubsData.GetGubRarity(gubRaceId)), ("reason", reason), ("class", Tribe(gubRaceId)));
    }

    public void OnGubSelected(GubRaceID gubRaceId) => LogEvent("GUBS_GUB_SELECTED", ("gub_id", Name(gubRaceId)));

    public void OnGubUpgraded(GubRaceID gubRaceId)
    {
        // The level is read from the stored progress, not passed in, so the upgrade must be stored
        // before this call for the new level to be reported. Without mastery info both ranks are
        // sent as 0.
        var (mastery, level) = (MasteryManager.GetMasteryInfo(gubRaceId), Progress.GetGubLevel(gubRaceId));
        var slots = Metagame.GubsData.GetArtefactStats(gubRaceId, level, false, false);
        LogEvent("GUBS_GUB_UPGRADED",
            ("gub_id", Name(gubRaceId)), ("gub_max_available_rank", mastery?.maxLevel ?? 0), ("gub_current_rank", mastery?.maxReachedLevel ?? 0),
            ("level", level), ("max_level", Metagame.GubsData.GetMaxLevel(gubRaceId)), ("class", Tribe(gubRaceId)),
            ("available_slots", slots.unlockedPassiveSlots + slots.unlockedActiveSlots));
    }

    public void OnGubsScreenShown() => LogEvent("GUBS_SCREEN_SHOWN");

    public void OnGubsInfoPopupShown(GubRaceID gubRaceId) => LogEvent("GUBINFO_SCREEN_SHOWN", ("gub_id", Name(gubRaceId)));

    public void OnShardsGained(GubRaceID gubRaceId, int value, string reason) =>
        LogEvent("SHARDS_SHARDS_GAINED", ("gub_id", Name(gubRaceId)), ("value", value), ("reason", reason));

    /// <summary>
    /// The level goes out just as given, unlike that of the artefacts, which is raised by one.
    /// </summary>
    public void OnShardsSpent(GubRaceID gubRaceId, int value, int level) =>
        LogEvent("SHARDS_SHARDS_SPENT", ("gub_id", Name(gubRaceId)), ("value", value), ("level", level));

    public void OnMasteredPopupShown(GubRaceID gubRaceId) => LogEvent("MASTERED_SCREEN_SHOWN", ("gub_id", Name(gubRaceId)));

    public void OnNoRewardPopupShown(bool accepted, GubRaceID gubRaceId) =>
        LogEvent("NOREWARD_SCREEN_SHOWN", ("result", accepted ? "accept" : "close"), ("gub_id", Name(gubRaceId)));

    /// <summary>
    /// Only the tribe is taken from these stats; no real level is at hand, so -1 is passed in its
    /// place.
    /// </summary>
    private static string Tribe(GubRaceID race) => Metagame.GubsData.GetArtefactStats(race, -1, false, false).tribe;
}
