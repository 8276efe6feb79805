namespace Mirelo;

/// <summary>What must hold for an offer to be reachable: a kind by its id, and up to three values for it.</summary>
public partial class OnlineOfferCondition
{
    public string id = "";
    public int NUM;
    public string? STR;
    public string? GUB;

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
