namespace Mirelo;

/// <summary>What must have happened before an offer is made for the first time.</summary>
public partial class OnlineOfferTrigger
{
    public string id = "";
    public int NUM;
    public string? STR;
    public string? GUB;

    private TriggerType? m_type;

    /// <summary>Named like the ids, but for <see cref="unknown"/>, which never happens.</summary>
    public enum TriggerType
    {
        won_NUM_matches,
        lost_NUM_matches,
        played_NUM_matches,
        won_NUM_matches_GUB_gub,
        lost_NUM_matches_GUB_gub,
        played_NUM_matches_GUB_gub,
        won_streak_NUM_matches,
        lost_streak_NUM_matches,
        opened_GUB_gub,
        unlocked_NUM_world,
        unlocked_NUM_island,
        unknown,
    }

    public TriggerType GetTriggerType() => m_type ??= OfferKinds.Parse(id, TriggerType.unknown, "Trigger");

    /// <summary>Origin when none is named.</summary>
    public GubRaceID GetGubRace() => OfferKinds.ParseRace(GUB);

    public override string ToString() => $"Type: {GetTriggerType()}, Gub: {GetGubRace()}, Num: {NUM}";

    /// <summary>The readable ones in their order; null when it is no list.</summary>
    public static List<OnlineOfferTrigger>? FromJsonDictionaryList(MultiTypeDictionary json, string key) =>
        json.TryGetDictionaries(key, out var entries) ? [.. entries.Select(FromJsonDictionary).OfType<OnlineOfferTrigger>()] : null;

    public static OnlineOfferTrigger? FromJsonDictionary(MultiTypeDictionary json) =>
        OnlineOfferCondition.FromJsonDictionary(json) is { } read ? new OnlineOfferTrigger { id = read.id, NUM = read.NUM, STR = read.STR, GUB = read.GUB } : null;
}
