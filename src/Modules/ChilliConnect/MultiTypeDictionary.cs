using System.Diagnostics.CodeAnalysis;
using System.Text.Json.Nodes;

namespace QModules.ChilliConnect;

/// <summary>A JSON object from the backend. Reading a key that is missing or of another type throws.</summary>
public class MultiTypeDictionary(JsonObject json)
{
    private readonly JsonObject m_json = json;

    public static MultiTypeDictionary Parse(string text) => new(JsonNode.Parse(text)!.AsObject());

    public bool ContainsKey(string key) => m_json.ContainsKey(key);

    public string GetString(string key) => Get(key).GetValue<string>();

    public int GetInt(string key) => Get(key).GetValue<int>();

    /// <summary>False when the key is missing or holds another type.</summary>
    public bool TryGet<T>(string key, [NotNullWhen(true)] out T? value)
    {
        value = default;
        return m_json[key] is JsonValue entry && entry.TryGetValue(out value);
    }

    public MultiTypeDictionary GetDictionary(string key) => new(Get(key).AsObject());

    private JsonNode Get(string key) => m_json[key] ?? throw new KeyNotFoundException($"There is no '{key}'");
}
