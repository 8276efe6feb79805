using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>
/// Reads configuration documents. Keys are the names of the fields, letter for letter; unknown ones are
/// passed over, and what is missing or null keeps its empty value. A broken text throws a <see cref="JsonException"/>.
/// </summary>
public static class ConfigJson
{
    private static readonly JsonSerializerOptions s_options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { IgnoreNulls } },
    };

    public static T Read<T>(string text) where T : class =>
        JsonSerializer.Deserialize<T>(text, s_options) ?? throw new JsonException("The text holds no document");

    private static void IgnoreNulls(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            if (member.Set is { } set)
                member.Set = (target, value) => { if (value != null) set(target, value); };
        }
    }
}
