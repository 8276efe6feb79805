namespace Mirelo;

/// <summary>What must hold for an offer to be reachable: a kind by its id, and up to three values for it.</summary>
public partial class OnlineOfferCondition
{
    public string id = "";
    public int NUM;
    public string? STR;
    public string? GUB;

    private ConditionType? m_type;

    /// <summary>Named like the ids, but for <see cref="unknown"/>, which never holds.</summary>
    public enum ConditionType
    {
        own_GUB_gub,
        not_own_GUB_gub,
        has_GUB_gub_at_level_he_NUM,
        has_GUB_gub_at_level_le_NUM,
        leaderboards_active_STR,
        maxUsdSpent_he_NUM,
        maxUsdSpent_le_NUM,
        totalUsdSpent_he_NUM,
        totalUsdSpent_le_NUM,
        unknown,
    }

    public ConditionType GetConditionType() => m_type ??= OfferKinds.Parse(id, ConditionType.unknown, "Condition");

    /// <summary>Origin when none is named.</summary>
    public GubRaceID GetGubRace() => OfferKinds.ParseRace(GUB);

    public override string ToString() => $"Type: {GetConditionType()}, Gub: {GetGubRace()}, Num: {NUM}";

    /// <summary>The readable ones in their order; null when it is no list.</summary>
    public static List<OnlineOfferCondition>? FromJsonDictionaryList(MultiTypeDictionary json, string key) =>
        json.TryGetDictionaries(key, out var entries) ? [.. entries.Select(FromJsonDictionary).OfType<OnlineOfferCondition>()] : null;

    public static OnlineOfferCondition? FromJsonDictionary(MultiTypeDictionary json)
    {
        if (!json.TryGet<string>("id", out var id))
            return null;
        json.TryGet<string>("STR", out var text);
        json.TryGet<string>("GUB", out var gub);
        return new OnlineOfferCondition { id = id, NUM = Helper.ChilliConnect.ParseIntOrDefault(json, "NUM", 1), STR = text, GUB = gub };
    }
}

/// <summary>The kinds of conditions and triggers are known by their ids.</summary>
internal static class OfferKinds
{
    public static T Parse<T>(string id, T unknown, string what) where T : struct, Enum
    {
        if (Enum.IsDefined(typeof(T), id))
            return Enum.Parse<T>(id);
        Log.Error($"[offers] {what} {id} couldn't be parsed");
        return unknown;
    }

    public static GubRaceID ParseRace(string? name)
    {
        Helper.ChilliConnect.ParseGubRace(name, out var race);
        return race;
    }
}
