/*
 * Turns a ConfigData into JSON text. Write lays out the outer object by hand and lets the
 * serializer make only the single rows, which keeps each row on one line. Tables finds the array
 * fields by reflection, so a new one is written without a change here. The serializer options send
 * row types through LeaveOutEmptyValues, which asks IsEmpty about each value.
 */
using System.Collections;
using System.Reflection;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using QModules.GameConfiguration.ConfigLoader;
using QModules.GameConfiguration.SpecialTypes;

namespace Mirelo.Content;

/// <summary>Writes a configuration with one row a line and without empty values, so that changes are easy to read.</summary>
public static class GameConfigFile
{
    public const string Path = "src/Content/Resources/Configs/GameConfig.json";

    private static readonly JsonSerializerOptions s_options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutEmptyValues } },
    };

    public static string Write(ConfigData config)
    {
        var text = new StringBuilder($"{{\n  \"variant\": \"{config.variant}\"");
        foreach (var table in Tables())
        {
            // A null table throws here, so each one needs at least an empty array.
            var rows = ((Array)table.GetValue(config)!).Cast<object>().Select(row => "    " + JsonSerializer.Serialize(row, s_options)).ToList();
            text.Append($",\n  \"{table.Name}\": [");
            if (rows.Count > 0)
                text.Append('\n').AppendJoin(",\n", rows).Append("\n  ");
            text.Append(']');
        }
        return text.Append("\n}\n").ToString();
    }

    public static IEnumerable<FieldInfo> Tables() => typeof(ConfigData).GetFields().Where(field => field.FieldType.IsArray);

    private static void LeaveOutEmptyValues(JsonTypeInfo type)
    {
        // The small records inside a row stay whole: there a 0 names a currency or a race.
        if (!type.Type.IsAssignableTo(typeof(ABaseConfigClass)))
            return;
        foreach (var member in type.Properties)
            member.ShouldSerialize = (_, value) => member.Set != null && !IsEmpty(value);
        // Other members have order 0 by default, so -1 puts the id first.
        if (type.Properties.FirstOrDefault(member => member.Name == "id") is { } id)
            id.Order = -1;
    }

    /// <summary>
    /// A constant matches only its own boxed type: an int 0 is empty, a long 0 or an enum's zero is
    /// kept.
    /// </summary>
    private static bool IsEmpty(object? value) =>
        value is null or "" or 0 or 0f or false or ICollection { Count: 0 } or Duration { secondsValue: 0 };
}
