namespace Mirelo.Server;

/// <summary>One document of the catalog: its type, its name within that, and its data as JSON.</summary>
public sealed record CatalogDocument(string Type, string Key, string Data)
{
    public string Text => new JsonObject { ["Type"] = Type, ["Key"] = Key, ["Data"] = JsonNode.Parse(Data) }.ToJsonString();
}

/// <summary>The offers and contests that the server announces. Content fills it, at the path "Server/Catalog".</summary>
public sealed class ServerCatalog : SettingsAsset
{
    public const string Path = "Server/Catalog";

    /// <summary>What stands in the catalog at a moment (UTC). What is the same costs the players no download.</summary>
    public required Func<DateTime, IEnumerable<CatalogDocument>> Documents { get; init; }

    internal static List<CatalogDocument> At(DateTime now) => [.. Resources.Load<ServerCatalog>(Path)?.Documents(now) ?? []];
}
