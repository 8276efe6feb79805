using System.Diagnostics.CodeAnalysis;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace QModules;

/// <summary>
/// JSON of plain records: public fields, and others that are marked <see cref="JsonIncludeAttribute"/>, by their exact names in
/// the order of their declaration, those of the base class first. A missing text is written as "". Unknown keys are passed
/// over, and what is missing or null keeps the value that the record was made with. A record may prepare itself before it is
/// written (<see cref="IJsonOnSerializing"/>) and after it was read (<see cref="IJsonOnDeserialized"/>), and read what earlier
/// versions wrote under <see cref="FormerNameAttribute"/>.
/// </summary>
public static class PlainJson
{
    private static readonly JsonSerializerOptions s_options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { PutBaseFirst, WriteMissingTextsEmpty, TakeNullAsLacking, ReadFormerNames } },
        Converters = { new WholeNumberConverter<int>(), new WholeNumberConverter<long>() },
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

    /// <summary>For any reader of records: a null keeps the value that the record was made with.</summary>
    public static void TakeNullAsLacking(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
            if (member.Set is { } set && !member.PropertyType.IsValueType)
                member.Set = (record, value) =>
                {
                    if (value != null)
                        set(record, value);
                };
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

    private static void PutBaseFirst(JsonTypeInfo type)
    {
        var order = 0;
        foreach (var member in type.Properties.OrderBy(DepthOfDeclaration).ToList())
            member.Order = order++;
    }

    private static int DepthOfDeclaration(JsonPropertyInfo member)
    {
        var depth = 0;
        for (var type = (member.AttributeProvider as MemberInfo)?.DeclaringType; type != null; type = type.BaseType)
            depth++;
        return depth;
    }

    private static void WriteMissingTextsEmpty(JsonTypeInfo type)
    {
        foreach (var member in type.Properties)
            if (member.PropertyType == typeof(string) && member.Get is { } get)
                member.Get = record => get(record) ?? "";
    }

    private static void ReadFormerNames(JsonTypeInfo type)
    {
        foreach (var member in type.Properties.ToList())
            foreach (var former in member.AttributeProvider?.GetCustomAttributes(typeof(FormerNameAttribute), false) ?? [])
            {
                var alias = type.CreateJsonPropertyInfo(member.PropertyType, ((FormerNameAttribute)former).Name);
                alias.Set = member.Set;
                type.Properties.Add(alias);
            }
    }
}

/// <summary>A name under which earlier versions of the program stored a field of a record.</summary>
[AttributeUsage(AttributeTargets.Field, AllowMultiple = true)]
public sealed class FormerNameAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
