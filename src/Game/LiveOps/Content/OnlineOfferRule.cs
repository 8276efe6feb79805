namespace Mirelo;

/// <summary>One demand of an offer: its kind by its id, and up to three values for it.</summary>
public abstract class OnlineOfferRule
{
    public string id = "";
    public int NUM;
    public string? STR;
    public string? GUB;

    /// <summary>Origin when none is named.</summary>
    public GubRaceID GetGubRace()
    {
        Helper.ChilliConnect.ParseGubRace(GUB, out var race);
        return race;
    }

    protected static T? Read<T>(MultiTypeDictionary json) where T : OnlineOfferRule, new()
    {
        if (!json.TryGet<string>("id", out var id))
            return null;
        json.TryGet<string>("STR", out var text);
        json.TryGet<string>("GUB", out var gub);
        return new T { id = id, NUM = Helper.ChilliConnect.ParseIntOrDefault(json, "NUM", 1), STR = text, GUB = gub };
    }

    /// <summary>The readable ones in their order; null when it is no list.</summary>
    protected static List<T>? ReadList<T>(MultiTypeDictionary json, string key) where T : OnlineOfferRule, new() =>
        json.TryGetDictionaries(key, out var entries) ? [.. entries.Select(Read<T>).OfType<T>()] : null;

    protected string Describe<TKind>(TKind kind) => $"Type: {kind}, Gub: {GetGubRace()}, Num: {NUM}";

    /// <summary>The kinds are named like the ids.</summary>
    protected TKind ParseKind<TKind>(TKind unknown, string what) where TKind : struct, Enum
    {
        if (Enum.IsDefined(typeof(TKind), id))
            return Enum.Parse<TKind>(id);
        Log.Error($"[offers] {what} {id} couldn't be parsed");
        return unknown;
    }
}
