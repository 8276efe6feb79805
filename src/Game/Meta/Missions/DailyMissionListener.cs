/*
 * Subscribes to game events and passes each on as one or more steps of mission progress. The
 * constructor registers the handlers, which all end in ApplyProgress; that builds the mission's
 * key and leaves it to DailyMissionsManager whether the step counts. The class keeps no state of
 * its own.
 */
using static Mirelo.DailyMissionsSettings;

namespace Mirelo;

/// <summary>Turns what happens in the game into progress of the missions.</summary>
public class DailyMissionListener
{
    public DailyMissionListener()
    {
        var events = EventManager.Instance;
        events.AddListener<GubEaten>(_ => ApplyProgress(DailyMissionId.EatGubs));
        events.AddListener<MatchPlayed>(OnMatchPlayed);
        events.AddListener<GubUnlocked>(message => ApplyProgress(DailyMissionId.UnlockGub, 1, message.gubRaceId));
        events.AddListener<GubUpgraded>(message => ApplyProgress(DailyMissionId.BuyGubsUpgrades, 1, message.gubRaceId));
        events.AddListener<TreeOrBushEaten>(message =>
        {
            // One event can serve two missions: the general one without a race and the one tied to
            // the Gub that was used.
            ApplyProgress(DailyMissionId.EatTreesBushes);
            ApplyProgress(DailyMissionId.EatTreesBushesWithGub, 1, message.gubRaceId);
        });
        events.AddListener<GubSpawned>(message =>
        {
            ApplyProgress(DailyMissionId.SpawnGubs);
            ApplyProgress(DailyMissionId.SpawnGubsWithGub, 1, message.gubRaceId);
        });
        // Progress here is the sum spent, not the number of purchases.
        events.AddListener<CoinsSpent>(message => ApplyProgress(DailyMissionId.SpendCoins, message.amount));
        events.AddListener<ChestOpened>(_ => ApplyProgress(DailyMissionId.OpenChests));
        events.AddListener<RewardedVideoRewarded>(_ => ApplyProgress(DailyMissionId.WatchAds));
    }

    private static void OnMatchPlayed(MatchPlayed match)
    {
        ApplyProgress(DailyMissionId.PlayMatches);
        ApplyProgress(DailyMissionId.PlayMatchesWithGub, 1, match.gubRaceId);
        if (match.victory)
        {
            ApplyProgress(DailyMissionId.WinMatches);
            ApplyProgress(DailyMissionId.WinMatchesWithGub, 1, match.gubRaceId);
            // Reached only after a victory; exactly the configured amount is already enough.
            if (match.gubsAmount >= Settings.general.gubsVictoryAmount)
                ApplyProgress(DailyMissionId.WinMatchesMaxGubs);
        }
        if (match.enemiesGubsAmount.Sum() == 0)
            ApplyProgress(DailyMissionId.WinMatchesAteAllEnemies);
        // Adds the number of players damaged in this match, so 3 of them give 3 steps at once.
        if (match.playersDamaged != 0)
            ApplyProgress(DailyMissionId.EatDistinctEnemies, match.playersDamaged);
    }

    /// <summary>
    /// The race is part of the key, so progress with one Gub doesn't count for a mission that asks
    /// for another. Missions without a Gub use Undefined.
    /// </summary>
    private static void ApplyProgress(DailyMissionId mission, int delta = 1, GubRaceID race = GubRaceID.Undefined) =>
        DailyMissionsManager.instance.ApplyProgressIfNeeded(new MissionKey(mission, race), delta);
}
