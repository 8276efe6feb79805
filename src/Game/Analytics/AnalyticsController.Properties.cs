/*
 * Gathers a snapshot of the player for the analytics: balances, progress, missions, energy,
 * leaderboards and more. A static table pairs each key with a function, and GetGlobalProperties
 * runs them all anew on each call, so the values are those of that moment. A new property needs
 * only a new row; its function may return null or throw, and then just its own key is missing. The
 * currency rows go through Balance, Earnt and Spent, which need the currency manager to be there.
 */
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Mirelo;

// What is known of the player, told with every event.
public partial class AnalyticsController
{
    private static readonly JsonSerializerOptions s_plainLetters = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>One that gives null has nothing to tell now, and isn't there.</summary>
    private static readonly (string Key, Func<object?> Get)[] s_globalProperties =
    [
        ("config_variant", () => Settings.variant),
        ("current_soft", () => Balance(CurrencyType.Soft)),
        ("total_soft_got", () => Earnt(CurrencyType.Soft)),
        ("total_soft_spent", () => Spent(CurrencyType.Soft)),
        ("current_hard", () => Balance(CurrencyType.Hard)),
        ("total_hard_got", () => Earnt(CurrencyType.Hard)),
        ("total_hard_spent", () => Spent(CurrencyType.Hard)),
        ("current_bp", () => Balance(CurrencyType.BattlePoint)),
        ("total_bp_got", () => Earnt(CurrencyType.BattlePoint)),
        ("bp_required_for_chest", () => EngagementChestsSettings.GetCurrentChestPrice()),

        ("matches_played", () => Progress.GetAnalyticsData().matchesPlayed),
        ("matches_won", () => Progress.GetAnalyticsData().matchesWon),
        ("gubs_unlocked", () => Progress.GetAnalyticsData().gubsUnlocked),
        ("max_purchase", () => Progress.GetAnalyticsData().maxPurchase),
        ("gub_levels", DescribeGubLevels),
        ("worlds_unlocked", () => Progress.GetWorldsUnlockedNumber()),

        ("missions_available", () => DailyMissionsManager.HasInstance ? DailyMissionsManager.instance.GetTotalAvailableMissions() : null),
        ("missions_collected", () => DailyMissionsManager.HasInstance ? DailyMissionsManager.instance.GetTotalCollectedMissions() : null),
        ("missions_completed", () => DailyMissionsManager.HasInstance ? DailyMissionsManager.instance.GetTotalCompletedMissions() : null),
        ("offers_received", () => Progress.GetAnalyticsData().offersReceived),
        ("offers_purchased", () => Progress.GetAnalyticsData().offersPurchased),
        ("number_active_offers", () => OffersManager.Instance.GetAllCurrentActiveOffersNumber()),
        ("current_energy", () => EnergyManager.HasInstance ? EnergyManager.Instance.currentEnergy : Progress.GetEnergyData().currentEnergy),
        ("spent_energy_overall", () => Progress.GetAnalyticsData().energySpentOverall),
        ("gained_energy_overall", () => Progress.GetAnalyticsData().energyGainedOverall),
        ("max_energy", () => Settings.energy.maxEnergy),
        ("chilliconnect_id", () => OnlineController.Instance.GetRandomPlayerString()),
        ("player_shortcode", () => OnlineController.Instance.GetRandomPlayerString()),

        ("gubs_info", MasteryManager.GetGubsInfo),
        ("current_mastery_trophies", () => MasteryManager.GetTotalMasteryPoints()),
        ("max_mastery_rank", () => MasteryManager.MaxPlayerRank()),
        ("max_trophies", () => Progress.PlayerProgressData.MaxReachedMasteryPoints),
        ("current_win_streak", () => Progress.GetWinstreak()),
        ("current_lose_streak", () => Progress.GetLosestreak()),
        ("free_chest_available", () => GachaManager.IsFreeBoxReady()),
        ("current_nightmare", NightmareMode.GetCurrentNightmareState),

        ("gubpass_season_days", () => GubPassSeasonManager.HasInstance ? GubPassSeasonManager.GetDaysData().daysPassed : null),
        ("gubpass_season_days_left", () => GubPassSeasonManager.HasInstance ? GubPassSeasonManager.GetDaysData().daysLeft : null),
        ("gubpass_days_total", () => GubPassSeasonManager.HasInstance ? GubPassSeasonManager.GetDaysData().daysTotal : null),
        ("gubpass_season_identifier", GubPassSeasonManager.CurrentConfigId),
        ("gubpass_active", () => GubPassManager.HaveGubPassPurchased()),
        ("gubpass_current_tier", () => GubPassManager.GetCurrentTier()),

        ("leaderboard_active", () => Contest.IsLeaderboardActive()),
        ("current_leaderboard_trophies", () => Balance(CurrencyType.LeaderboardPoint)),
        ("current_leaderboard_position", () => Contest.GetPlayerPosition() + 1),
        ("total_tokens_gained", () => Earnt(CurrencyType.LeaderboardToken)),
        ("number_of_leaderboards_played", () => Progress.GetLeaderboard()?.totalLeaderboardsBeingPlayed ?? 0),
        ("total_tokens_spent", () => Spent(CurrencyType.LeaderboardToken) - (Progress.GetLeaderboard()?.allConvertedTokens ?? 0)),
        ("leaderboard_days_left", () => Contest.IsLeaderboardActive() ? Contest.GetDaysLeft() : null),
        ("current_tokens", () => Contest.IsLeaderboardActive() ? Balance(CurrencyType.LeaderboardToken) : null),
        ("contest_id", () => Contest.IsLeaderboardActive() ? Contest.GetCurrentLeaderboardID() : null),
        ("leaderboards_start_week_day", () => Contest.IsLeaderboardActive() ? Contest.GetCurrentLeaderboardStartWeekday() : null),

        ("artefacts_unlocked", () => ArtefactManager.Instance.GetNumberOfUnlockedArtefacts()),
        ("active_artefacts_unlocked", () => ArtefactManager.Instance.GetNumberOfUnlockedActiveArtefacts()),
        ("current_magic_dust", () => Balance(CurrencyType.MagicCurrency)),
        ("total_magic_dust_got", () => Earnt(CurrencyType.MagicCurrency)),
        ("total_magic_dust_spent", () => -Spent(CurrencyType.MagicCurrency)),

        ("islands_unlocked", () => HexMapProgress.GetUnlockedIslands()),
        ("number_hex_completed", () => HexMapProgress.GetCompletedCells()),
        ("current_island_id", () => HexMapRegistry.FindHexMapCell(Progress.GetHexMapProgressData().lastSelectedCell)?.islandId ?? "NotFound"),
        ("current_gub", () => Metagame.PlayerGubSelected),
        ("current_gub_games_played", () => Progress.GetGubTotalMatches(Metagame.PlayerGubSelected)),
        ("current_gub_level", () => Progress.GetGubLevel(Metagame.PlayerGubSelected) + 1),
        ("current_gub_shards", () => Progress.GetGubShardCount(Metagame.PlayerGubSelected)),
        ("total_chests_opened", () => Progress.GetGachaProgressData()?.totalChestsOpened),
        ("total_free_chests_opened", () => Progress.GetGachaProgressData()?.totalFreeChestOpened),
    ];

    /// <summary>
    /// Keys that have failed at least once, kept for the life of this controller. It only silences
    /// repeated warnings: a key in here is still tried on each call and is told again as soon as
    /// its function works.
    /// </summary>
    private readonly HashSet<string> m_failedProperties = [];

    /// <summary>
    /// Looked up at each use. The table is built once and holds only functions, so it doesn't hold
    /// on to a manager from that time.
    /// </summary>
    private static LeaderboardManager Contest => LeaderboardManager.Instance;

    /// <summary>
    /// What is known of the player now, by the keys of the analytics. Events come before and after everything, so what can't be
    /// told yet is left out.
    /// </summary>
    public Dictionary<string, object?> GetGlobalProperties()
    {
        // A new dictionary per call, so a caller may add to it without touching the next snapshot.
        // The table's length is the most it can need.
        var properties = new Dictionary<string, object?>(s_globalProperties.Length);
        // Before the metagame is up the result is empty, not null. Without this check the currency
        // rows would throw on the missing manager, and each would use up its only warning on an
        // ordinary early event. HasInstance is asked first, so the manager isn't read when there
        // is no instance.
        if (!MetagameInfo.HasInstance || Metagame.CurrencyManager == null)
            return properties;
        foreach (var (key, get) in s_globalProperties)
        {
            // The try sits inside the loop so that one failing function costs one key and the rows
            // after it still run.
            try
            {
                // Only null is dropped. Values are boxed, so 0 and false count as something to
                // tell: a balance of 0 goes out as 0, while the days left of an inactive
                // leaderboard are missing.
                if (get() is { } value)
                    properties[key] = value;
            }
            catch (Exception error)
            {
                // Add returns true only the first time, so a property that fails with every event
                // warns once instead of flooding the log.
                if (m_failedProperties.Add(key))
                    Log.Warning($"The property '{key}' can't be told: {error.Message}");
            }
        }
        return properties;
    }

    /// <summary>
    /// Like the two below, it doesn't check for a missing manager; GetGlobalProperties does that
    /// before it runs the table.
    /// </summary>
    private static int Balance(CurrencyType currency) => Metagame.CurrencyManager.GetStoredAmount(currency);

    private static int Earnt(CurrencyType currency) => Metagame.CurrencyManager.GetTotalEarnt(currency);

    /// <summary>Never above 0.</summary>
    private static int Spent(CurrencyType currency) => Metagame.CurrencyManager.GetTotalSpent(currency);

    /// <summary>
    /// Gives one JSON array with an entry for each unlocked Gub; locked ones are left out. With
    /// none unlocked it is "[]", which isn't null and so is still told.
    /// </summary>
    private static string DescribeGubLevels() => JsonSerializer.Serialize(
        from race in Metagame.GubsData.GetGubsIDs()
        where Progress.IsGubUnlocked(race)
        select new
        {
            // The member names become the JSON keys, so renaming one changes what is sent. The
            // numbers go out as text, and the level as it is stored: a stored 4 is "4" here, while
            // current_gub_level adds 1 and tells 5.
            gub_id = Metagame.GubsData.GetAnalyticsName(race),
            level = Progress.GetGubLevel(race).ToString(),
            max_level = Metagame.GubsData.GetMaxLevel(race).ToString(),
            rarity = Metagame.GubsData.GetGubRarity(race).ToString(),
        }, s_plainLetters);
}
