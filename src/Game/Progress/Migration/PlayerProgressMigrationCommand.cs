/*
 * Execute takes one PlayerProgressData through a fixed series of steps, most of them guarded by
 * comparing currentVersion with the version that made the step necessary. currentVersion stays the
 * same throughout, so each guard judges by the version that wrote the document. The order matters:
 * the old limits of the Gubs are collected before levels are converted, and missing records are
 * created before the steps that write into them. The other parts of the class hold the longer
 * conversions, for levels, mastery points and single keys.
 */
using static Mirelo.AppConfig;

namespace Mirelo;

/// <summary>
/// Brings a saved document from the version that wrote it to the current one. Every step changes only the given document
/// and may run again on it without harm, because a downloaded document passes here more than once.
/// </summary>
public partial class PlayerProgressMigrationCommand(string currentVersion, PlayerProgressData progressData, bool fromRemote)
{
    /// <summary>
    /// Looked up at each use, so MetagameInfo.Instance must be ready before Execute is called.
    /// </summary>
    private static GubsDataProxy Gubs => MetagameInfo.Instance.GubsData;

    private static WorldsDataProxy Worlds => MetagameInfo.Instance.WorldsData;

    public void Execute()
    {
        // An unknown version is only logged. It then counts as older than all, so each step with a
        // plain IsOlderThan guard runs.
        CheckIfVersionIsCorrect(currentVersion);

        // Comes before the steps that go through the worlds, ReadLegacyKeys and
        // MigrateToMasterySystem.
        if (IsOlderThan(MireloVersion1_3))
            progressData.WorldProgressEntries = [.. PlayerProgressManager.BuildWorldProgressEntries()];
        // A missing record is no loss here, because AddRecordsOfPlayer creates a first one below.
        if (IsOlderThan(MireloVersion2_0) && progressData.mmrData != null)
            MMRManager.ResetPlayerMMR(progressData.mmrData);

        // Has to run before the conversion, since it overwrites the stored limits and only its
        // result still knows them.
        var oldLimits = TakeOverGubLimits();
        // Holds from 2.1.1 up to 2.9: a save from "2.2sl" is converted, one from "2.0sl" or
        // "2.9.1" isn't.
        if (IsOlderThan(MireloVersion2_9_1) && !IsOlderThan(MireloVersion2_1_1))
            MigrateFromAlternativeProgressToDefault(progressData, oldLimits);

        // From here on the records of the player exist, and the steps below use them without
        // checking for null.
        AddRecordsOfPlayer();
        if (IsOlderThan(MireloVersion2_6))
            ReadLegacyKeys();
        if (IsOlderThan(MireloVersion2_2))
            DailyMissionsManager.MigrateFrom22(progressData.dailyMissionsData);
        // Relies on TakeOverGubLimits having given every race an entry that can take a share of
        // the points.
        if (IsOlderThan(MireloVersion1_8))
            MigrateToMasterySystem(progressData);
        if (IsOlderThan(MireloVersion1_9))
        {
            FinishTutorial(silently: false);
            progressData.turorialChestIndex = EngagementChestsSettings.GetTutorialChestAmount();
        }
        // Saves from before 1.9 come through here too, after the call above that isn't silent.
        if (IsOlderThan(MireloVersion2_9_1))
            FinishTutorial(silently: true);
        if (!fromRemote)
            RenewMissions();
        if (IsOlderThan(MireloVersion1_13))
        {
            Preferences.SetInt(PreferenceKeys.OffersReceived, 0);
            Preferences.SetInt(PreferenceKeys.OffersPurchased, 0);
        }

        // CheckSeason, MigrateOfferData and MigrateEnergy work on records that this call creates,
        // so they have to follow it.
        AddRecordsOfFeatures();
        CheckSeason();
        if (IsOlderThan(MireloVersion2_5_2))
            OffersManager.MigrateOfferData(progressData.currentOffersStatus);
        // Has no guard here, so documents of every version are passed on.
        HexMapMigrationController.CheckMigration(progressData);
        if (IsOlderThan(MireloVersion2_5_2))
            progressData.hexMap.multipleBattlesPopupShown = true;
        if (IsOlderThan(MireloVersion2_6))
            EnergyManager.MigrateEnergy(progressData);
    }

    /// <summary>
    /// These work on the document in use. A downloaded one only gets there when the player has chosen it, and passes here again then.
    /// </summary>
    private void RenewMissions()
    {
        // A save from before 1.9 goes through both steps in this order, one from "1.9sl" only
        // through the second.
        if (IsOlderThan(MireloVersion1_9))
            DailyMissionsManager.MigrateProgressBeforeTutorialMissions();
        if (IsOlderThan(MireloVersion1_10))
            DailyMissionsManager.MigrateProgressBeforeGubPass();
    }

    /// <summary>
    /// Strictly older: a document written by 2.6 itself skips the steps guarded with 2.6.
    /// </summary>
    private bool IsOlderThan(string version) => VersionIsLess(currentVersion, version);

    private void FinishTutorial(bool silently) => PlayerProgressManager.ForceSkipTutorial(progressData, dontPostAnalytics: silently);

    /// <summary>
    /// Gives every race an entry with the limits of today's catalogue, and returns those that were stored, under which the
    /// levels and shards had been earned.
    /// </summary>
    private Dictionary<GubRaceID, GubLimits> TakeOverGubLimits()
    {
        var stored = new Dictionary<GubRaceID, GubLimits>();
        var entries = (progressData.gubProgressEntries ?? []).ToList();
        // The values include Undefined, so that gets an entry as well, which is why
        // ClampValuesToMinMax is not called for it.
        foreach (var race in Enum.GetValues<GubRaceID>())
        {
            var entry = entries.Find(entry => entry?.gubRaceId == race);
            if (entry == null)
            {
                entries.Add(PlayerProgressManager.CreateLockedGub(race));
                continue;
            }
            // The price is for the level as stored. If the level is scaled later,
            // MigrateAlternativeShards replaces the price with the one for the new level.
            var limits = new GubLimits(Gubs.GetMaxLevel(race), Gubs.GetNextLevelUpgradePrice(race, entry.gubLevel).shards);
            // Documents from before the limits were stored have none to convert from.
            stored[race] = entry.currentMaxLevel == 0 ? limits : new GubLimits(entry.currentMaxLevel, entry.currentShardsForNextLevel);
            ReportChange(race, stored[race], limits);
            // With a stored limit of 20 and 10 in the catalogue, the result keeps 20 and the entry
            // gets 10. A second pass then finds 10 on both sides and has nothing to scale down
            // again.
            entry.currentMaxLevel = limits.MaxLevel;
            entry.currentShardsForNextLevel = limits.ShardsForNextLevel;
        }
        progressData.gubProgressEntries = [.. entries];
        return stored;
    }

    /// <summary>
    /// Only reports; the caller replaces the limits. Entries without stored limits stay quiet,
    /// since their old limits were set equal to the new ones.
    /// </summary>
    private static void ReportChange(GubRaceID race, GubLimits old, GubLimits now)
    {
        if (old.MaxLevel != now.MaxLevel)
            Log.Error($"Gub Max level migration needed! Gub: {race}, old max level: {old.MaxLevel}, new: {now.MaxLevel}");
        if (old.ShardsForNextLevel != now.ShardsForNextLevel)
            Log.Error($"Gub Shard for Next Level migration needed! Gub: {race}, old max level: {old.ShardsForNextLevel}, new: {now.ShardsForNextLevel}");
    }

    /// <summary>
    /// Records that exist are kept, which lets this run again. The hex map is the exception: an
    /// existing one goes through MaybeFixProgressData in each pass.
    /// </summary>
    private void AddRecordsOfPlayer()
    {
        progressData.simpleProgressData ??= new PlayerSimpleProgressData();
        progressData.analyticsData ??= new AnalyticsData();
        progressData.currencyData ??= new CurrencyData();
        progressData.mmrData ??= MMRManager.MakeFirstMMR();
        progressData.dailyMissionsData ??= new DailyMissionsData();
        progressData.piggyBankData ??= new PiggyBankData();
        if (progressData.hexMap != null)
            HexMapProgress.MaybeFixProgressData(progressData.hexMap);
        else
            progressData.hexMap = HexMapProgress.InitProgressData();
    }

    private void AddRecordsOfFeatures()
    {
        progressData.gachaStoredValues ??= new GachaStoredValues();
        progressData.gubPassStoredValues ??= new GubPassStoredValues();
        // Done in every pass, also for rewards that were stored long ago.
        foreach (var reward in progressData.gubPassStoredValues.uncollectedRewards ?? [])
            reward.OnValidated();
        progressData.currentOffersStatus ??= [];
        // The threshold belongs to the list of cached offers, so it is reset only together with a
        // new list.
        if (progressData.cachedActiveOffers == null)
        {
            progressData.cachedActiveOffers = [];
            progressData.currentCachedOffersMatchesThreshold = 0;
        }
        progressData.leaderboard ??= new LeaderboardProgressData();
        // Checked separately, because a stored leaderboard may lack its bots.
        progressData.leaderboard.bots ??= new LeaderboardBotsGroup();
        progressData.artefacts ??= ArtefactManager.InitProgressData();
        progressData.gachaProgress ??= new GachaProgress();
        progressData.offerSaveData ??= new OfferSaveData();
        progressData.energyData ??= new EnergyData();
        progressData.onlinePersistentData ??= new OnlinePersistentData();
    }

    /// <summary>A season that the configuration no longer has gives way to the first one it has.</summary>
    private void CheckSeason()
    {
        // The configured seasons must come first, since allowed[0] is the replacement: with
        // seasons A and B, a stored C becomes A. An empty season and the tutorial are accepted as
        // they are, and a null counts as empty.
        List<string> allowed = [.. Settings.PossibleGubPassSeasons, "", GubPassFullConfig.GetTutorialId()];
        var pass = progressData.gubPassStoredValues;
        var old = pass.currentConfig ?? "";
        if (allowed.Contains(old))
            return;
        pass.currentConfig = allowed[0];
        Log.Warning($"Current gub pass season '{old}' is not present in config! This may indicate a setup problem. "
            + $"Force-migrated it to another season - '{allowed[0]}'.");
    }

    /// <summary>
    /// As a struct its default is 0 and 0 rather than null, which stands for no old limits.
    /// </summary>
    private readonly record struct GubLimits(int MaxLevel, int ShardsForNextLevel);
}
