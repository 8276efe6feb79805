namespace QModules.ChilliConnect;

/// <summary>A document of the server's catalog: its type, its key within that, and the whole of it as text.</summary>
public class CatalogEntry
{
    public string type = "";
    public string key = "";
    public string value = "";
}

/// <summary>Reads the documents of one type.</summary>
public interface ICatalogParser
{
    string type { get; }

    Task ParseData(IReadOnlyList<CatalogEntry> entries);

    Task HandleFailure();
}

/// <summary>The form in which the catalog is kept on the device.</summary>
public class SerializableCatalog
{
    private const string TypeDefinitions = "TypeDefinitions";

    /// <summary>Many times what any document needs. To show a longer text takes seconds, and one of an archive's full length all memory.</summary>
    private const int LongestDocument = 100_000;

    public List<CatalogEntry> entries = [];

    /// <summary>What can't be read is told and left out.</summary>
    public static SerializableCatalog FromPackage(IReadOnlyDictionary<string, string> package)
    {
        var catalog = new SerializableCatalog();
        foreach (var (name, text) in package)
        {
            if (name.StartsWith(TypeDefinitions, StringComparison.Ordinal))
                continue;
            if (text.Length <= LongestDocument && PlainJson.TryRead<CatalogBaseEntryDTO>(text, out var document))
                catalog.entries.Add(new CatalogEntry { type = document.Type, key = document.Key, value = text });
            else
                Engine.Log.Error("Could not parse catalog entry " + (name.EndsWith(".json", StringComparison.Ordinal) ? name[..^5] : name));
        }
        return catalog;
    }
}

public class CatalogBaseEntryDTO
{
    public string Type = "";
    public string Key = "";
}
