namespace Mirelo;

/// <summary>One thing that server content grants: an id of the server's own grammar and an amount.</summary>
public partial class OnlineReward
{
    public string id = "";
    public int amount;

    /// <summary>Null without an id. Here, unlike in the catalog, a missing amount is one.</summary>
    public static OnlineReward? FromJsonDictionary(MultiTypeDictionary json) =>
        json.TryGet<string>("id", out var id) ? new OnlineReward { id = id, amount = Helper.ChilliConnect.ParseIntOrDefault(json, "amount", 1) } : null;

    /// <summary>The readable ones in their order; null when it is no list.</summary>
    public static List<OnlineReward>? FromJsonDictionaryList(MultiTypeDictionary json, string key) =>
        json.TryGetDictionaries(key, out var entries) ? [.. entries.Select(FromJsonDictionary).OfType<OnlineReward>()] : null;

    public override string ToString() => $"{id}:{amount}";
}
