/*
 * Gathers the figures that describe a saved game, both for the server and for the player's choice
 * between two copies. FromTrackingData walks the public fields by reflection, looks up a property
 * under each field's name and lets Convert fit the value to the field's type. Name, total trophies
 * and time of saving are then set directly. SavegameManager puts its own time in before it sends
 * the summary.
 */
using System.Collections;
using System.Reflection;
using QModules.Savegames;

namespace Mirelo;

/// <summary>
/// What a saved game of the cloud holds, in figures. They are the properties of the player's profile with the same names; the
/// server keeps them in this order.
/// </summary>
public class MireloSavegameSummary : ISummaryClass
{
    /// <summary>
    /// Field names are the lookup keys of FromTrackingData, so renaming one leaves it at its
    /// default without any error. Texts and lists start empty instead of null, and stay so when no
    /// property fits.
    /// </summary>
    public string player_name = "";
    public string config_variant = "";
    public string gub_levels = "";
    public string gubs_info = "";
    public string current_nightmare = "";
    public string gubpass_season_identifier = "";
    public string player_shortcode = "";
    public string start_version = "";
    public string app_version = "";
    public List<string> list_offers_shown = [];
    public List<string> list_offers_purchased = [];
    /// <summary>
    /// Whole figures may arrive as any number type that Convert accepts; they are cut to int on the
    /// way in.
    /// </summary>
    public int total_soft_spent;
    public int total_soft_got;
    public int current_soft;
    public int matches_played;
    public int matches_won;
    public int gubs_unlocked;
    public int worlds_unlocked;
    public int current_hard;
    public int total_hard_spent;
    public int total_hard_got;
    public int current_bp;
    public int total_bp_got;
    public int bp_required_for_chest;
    public int missions_available;
    public int missions_collected;
    public int missions_completed;
    public int offers_purchased;
    public int offers_received;
    public int current_piggy_percentage;
    public int current_piggy_mrl;
    public int current_piggy_tier;
    public int current_energy;
    public int spent_energy_overall;
    public int gained_energy_overall;
    public int max_energy;
    public int current_mastery_trophies;
    public int max_mastery_rank;
    public int current_win_streak;
    public int current_lose_streak;
    public int current_total_trophies;
    public bool free_chest_available;
    public int gubpass_season_days;
    public int gubpass_season_days_left;
    public int gubpass_days_total;
    public int gubpass_current_tier;
    public bool leaderboard_active;
    public int current_leaderboard_trophies;
    public int current_leaderboard_position;
    public int total_tokens_gained;
    public int total_tokens_spent;
    public int artefacts_unlocked;
    public int current_magic_dust;
    public int total_magic_dust_got;
    public int total_magic_dust_spent;
    public bool player_shortcode_set;
    public int money_spent;
    public int biggest_purchase;
    public int active_days_after_install;
    public int number_of_purchases;
    public int session;
    public bool gubpass_active;
    public int islands_unlocked;
    /// <summary>
    /// Unix seconds. FromTrackingData enters the current time, and SaveGameAsync replaces it with
    /// the noted time of the last play if that can be read.
    /// </summary>
    public long last_save_timestamp;

    /// <summary>By the server's clock, once it is known: between devices whose own clocks disagree, the older progress would look like the newer.</summary>
    internal static long Now => ProtectedTime.Instance is { IsProtected: true } clock ? clock.UtcNow.ToMs() / 1000 : new DateTimeOffset(Time.DeviceUtc).ToUnixTimeSeconds();

    /// <summary>A property that is missing or of another kind leaves its figure empty.</summary>
    public static MireloSavegameSummary FromTrackingData(IReadOnlyDictionary<string, object> properties)
    {
        var summary = new MireloSavegameSummary();
        // Only public instance fields are visited, so a new public field takes part without
        // further code. When Convert gives null, the field is skipped and keeps its initial value.
        foreach (var field in typeof(MireloSavegameSummary).GetFields(BindingFlags.Public | BindingFlags.Instance))
            if (properties.TryGetValue(field.Name, out var value) && Convert(value, field.FieldType) is { } fitting)
                field.SetValue(summary, fitting);
        // These three come after the loop so that they win over properties of the same name.
        summary.player_name = MetagameInfo.Instance.PlayerProgress.GetPlayerNickname();
        summary.current_total_trophies = 0;
        summary.last_save_timestamp = Now;
        return summary;
    }

    public string GetVersion() => app_version;

    /// <summary>
    /// Gives a boxed value that the field accepts, or null when the value doesn't fit. Nothing is
    /// parsed: the text "12" never fills a number, and the number 12 never fills a text.
    /// </summary>
    private static object? Convert(object value, Type type)
    {
        if (type == typeof(string))
            return value as string;
        // A string is itself a sequence of characters and has to be kept out, or "ab" would become
        // the list a, b. Null items turn into empty texts.
        if (type == typeof(List<string>))
            return value is IEnumerable items and not string ? items.Cast<object?>().Select(item => item?.ToString() ?? "").ToList() : null;
        if (value is not (bool or int or long or float or double))
            return null;
        // Going through double treats all accepted types alike: 3.9 becomes 3, true becomes 1 in a
        // number field, and 0.5 becomes true in a bool field. The boxed int also suits a long
        // field, because reflection widens it.
        var number = System.Convert.ToDouble(value);
        return type == typeof(bool) ? number != 0 : (int)number;
    }
}
