using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using QModules;

namespace Mirelo;

/// <summary>
/// Reads and writes saved records. A record is a plain class: its public fields become members in declaration
/// order, then its public properties. What the text lacks, or gives as null, keeps the value that the record's constructor gave it.
/// Text that does not fit the record throws a <see cref="JsonException"/>.
/// </summary>
public static class MireloJson
{
    private static IList<JsonConverter>? s_converters;
    private static readonly JsonSerializerOptions s_options = CreateOptions();

    public static string SerializeObject<T>(T value) => JsonSerializer.Serialize(value, s_options);

    public static T DeserializeObject<T>(string text) =>
        JsonSerializer.Deserialize<T>(text, s_options) ?? throw new JsonException($"The text holds no {typeof(T).Name}");

    public static IList<JsonConverter> GetProjectCustomConverters() =>
        s_converters ??= [new FloatConverter<float>(), new FloatConverter<double>()];

    private static JsonSerializerOptions CreateOptions()
    {
        var options = new JsonSerializerOptions
        {
            IncludeFields = true,
            PropertyNameCaseInsensitive = true,
            PreferredObjectCreationHandling = JsonObjectCreationHandling.Populate,
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
            TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { PutFieldsFirst, PlainJson.TakeNullAsLacking } },
        };
        foreach (var converter in GetProjectCustomConverters())
            options.Converters.Add(converter);
        return options;
    }

    private static void PutFieldsFirst(JsonTypeInfo type)
    {
        var order = 0;
        foreach (var member in type.Properties.OrderBy(p => p.AttributeProvider is FieldInfo ? 0 : 1).ToList())
            member.Order = order++;
    }
}
