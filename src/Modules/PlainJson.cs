using System.Diagnostics.CodeAnalysis;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace QModules;

/// <summary>
/// JSON of plain records: public fields by their exact names. Unknown keys are passed over, and what is missing
/// or null keeps the value that the record was made with.
/// </summary>
public static class PlainJson
{
    private static readonly JsonSerializerOptions s_options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { IgnoreNulls } },
    };

    public static string Write(object record) => JsonSerializer.Serialize(record, record.GetType(), s_options);

    /// <summary>Throws a <see cref="JsonException"/> when the text is broken.</summary>
    public static T Read<T>(string text) where T : class
    {
        var json = Encoding.UTF8.GetBytes(text);
        RefuseGapsInLists(json);
        return JsonSerializer.Deserialize<T>(json, s_options) ?? throw new JsonException($"The text holds no {typeof(T).Name}");
    }

    public static bool TryRead<T>(string text, [NotNullWhen(true)] out T? record) where T : class
    {
        try
        {
            record = Read<T>(text);
        }
        catch (JsonException)
        {
            record = null;
        }
        return record != null;
    }

    /// <summary>A missing member has its default; a missing element of a list would only be found by its first reader.</summary>
    private static void RefuseGapsInLists(ReadOnlySpan<byte> json)
    {
        var reader = new Utf8JsonReader(json);
        var before = JsonTokenType.None;
        while (reader.Read())
        {
            if (reader.TokenType == JsonTokenType.Null && before is not (JsonTokenType.None or JsonTokenType.PropertyName))
                throw new JsonException($"An element of a list is missing, {reader.TokenStartIndex} bytes from the start");
            before = reader.TokenType;
        }
    }

    private static void IgnoreNulls(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
        {
            if (member.Set is { } set)
                member.Set = (target, value) => { if (value != null) set(target, value); };
        }
    }
}
