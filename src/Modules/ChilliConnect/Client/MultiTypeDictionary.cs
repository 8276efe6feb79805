using System.Diagnostics.CodeAnalysis;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace QModules.ChilliConnect;

/// <summary>
/// A JSON object from the backend. The Get methods throw when a key is missing or holds another type; TryGet answers false
/// in both cases.
/// </summary>
public class MultiTypeDictionary(JsonObject json)
{
    private readonly JsonObject m_json = json;

    /// <summary>Writing it once finds what else only its first reader would stumble over, like half a letter.</summary>
    public static MultiTypeDictionary Parse(string text)
    {
        var json = JsonNode.Parse(text, documentOptions: new JsonDocumentOptions { AllowDuplicateProperties = false })!.AsObject();
        _ = json.ToJsonString();
        return new MultiTypeDictionary(json);
    }

    public bool ContainsKey(string key) => m_json.ContainsKey(key);

    public string GetString(string key) => Get(key).GetValue<string>();

    public int GetInt(string key) => Get(key).GetValue<int>();

    public bool GetBool(string key) => Get(key).GetValue<bool>();

    public MultiTypeDictionary GetDictionary(string key) => new(Get(key).AsObject());

    /// <summary>The elements that are objects.</summary>
    public List<MultiTypeDictionary> GetDictionaries(string key) => DictionariesOf(Get(key).AsArray());

    public bool TryGet<T>(string key, [NotNullWhen(true)] out T? value)
    {
        value = default;
        return m_json[key] is JsonValue entry && entry.TryGetValue(out value);
    }

    public bool TryGetDictionary(string key, [NotNullWhen(true)] out MultiTypeDictionary? value)
    {
        value = m_json[key] is JsonObject entry ? new MultiTypeDictionary(entry) : null;
        return value != null;
    }

    /// <summary>True for a list; gives those of its elements that are objects.</summary>
    public bool TryGetDictionaries(string key, [NotNullWhen(true)] out List<MultiTypeDictionary>? value)
    {
        value = m_json[key] is JsonArray entries ? DictionariesOf(entries) : null;
        return value != null;
    }

    public override string ToString() => m_json.ToJsonString();

    private static List<MultiTypeDictionary> DictionariesOf(JsonArray entries) =>
        [.. entries.OfType<JsonObject>().Select(entry => new MultiTypeDictionary(entry))];

    private JsonNode Get(string key) => m_json[key] ?? throw new KeyNotFoundException($"There is no '{key}'");
}
