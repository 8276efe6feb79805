namespace Mirelo;

/// <summary>What must have happened before an offer is made for the first time.</summary>
public partial class OnlineOfferTrigger
{
    public string id = "";
    public int NUM;
    public string? STR;
    public string? GUB;

    /// <summary>The readable ones in their order; null when it is no list.</summary>
    public static List<OnlineOfferTrigger>? FromJsonDictionaryList(MultiTypeDictionary json, string key) =>
        json.TryGetDictionaries(key, out var entries) ? [.. entries.Select(FromJsonDictionary).OfType<OnlineOfferTrigger>()] : null;

    public static OnlineOfferTrigger? FromJsonDictionary(MultiTypeDictionary json) =>
        OnlineOfferCondition.FromJsonDictionary(json) is { } read ? new OnlineOfferTrigger { id = read.id, NUM = read.NUM, STR = read.STR, GUB = read.GUB } : null;
}
