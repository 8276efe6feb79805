/*
 * Turns stored JSON text into a PlayerProgressData even when parts of it can't be read. Read first
 * deserializes, cutting one value out of the text after each failure and trying again, then walks
 * the finished object by reflection and drops null elements from its arrays, lists and maps. Both
 * passes add to one count of faults, and a count above zero marks the document as damaged.
 * LacksRecords is a separate check that compares a text with the document read from it. The class
 * keeps no state between calls.
 */
using System.Collections;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Mirelo;

/// <summary>
/// Reads a damaged document as far as that goes: what can't be read, and gaps in lists, are left out and all the rest stays.
/// </summary>
public static partial class SavedDocument
{
    /// <summary>With more than these there is hardly anything left to save.</summary>
    private const int MostFaults = 50;

    /// <summary>Fails with a <see cref="JsonException"/> when the text is no document at all.</summary>
    public static PlayerProgressData Read(string text, out bool isDamaged)
    {
        var (document, faults) = ReadWithoutFaults(text);
        // A null inside a list deserializes without an exception, so these faults only show in the
        // finished object.
        faults += CloseGaps(document);
        isDamaged = faults > 0;
        return document;
    }

    /// <summary>Whether the text gives records or lists as null that the game never writes so. They begin anew.</summary>
    public static bool LacksRecords(string text, PlayerProgressData document) =>
        typeof(PlayerProgressData).GetFields().Any(field => field.GetValue(document) == null)
        || HasGaps(JsonElement.Parse(text), JsonElement.Parse(MireloJson.SerializeObject(document)));

    /// <summary>
    /// Walks both trees side by side. A stored null against {} or [] is a gap, against a number or
    /// another null it is none. Members that the document doesn't have are passed over, and Zip
    /// stops at the end of the shorter array.
    /// </summary>
    private static bool HasGaps(JsonElement stored, JsonElement read) => (stored.ValueKind, read.ValueKind) switch
    {
        (JsonValueKind.Null, JsonValueKind.Object or JsonValueKind.Array) => true,
        (JsonValueKind.Object, JsonValueKind.Object) => stored.EnumerateObject().Any(member => read.TryGetProperty(member.Name, out var other) && HasGaps(member.Value, other)),
        (JsonValueKind.Array, JsonValueKind.Array) => stored.EnumerateArray().Zip(read.EnumerateArray(), HasGaps).Any(isGap => isGap),
        _ => false,
    };

    private static (PlayerProgressData Document, int Faults) ReadWithoutFaults(string text)
    {
        // Ends only by the return or by an exception that the filter lets through: after 50 cuts
        // the next failure reaches the caller, as does one for which LeaveOut finds nothing to
        // remove.
        for (var faults = 0; ; faults++)
        {
            try
            {
                return (MireloJson.DeserializeObject<PlayerProgressData>(text), faults);
            }
            catch (JsonException error) when (faults < MostFaults && LeaveOut(text, error.Path) is { } rest)
            {
                QDebug.LogError($"A part of the saved progress can't be read and is left out: {error.Message}");
                text = rest;
            }
        }
    }

    /// <summary>The text without the value at this place, which looks like $.hexMap.cells[3].x; null when there is none.</summary>
    private static string? LeaveOut(string text, string? place)
    {
        JsonNode? node;
        try
        {
            node = JsonNode.Parse(text);
        }
        catch (JsonException)
        {
            // With null the filter in ReadWithoutFaults is false, so the caller gets the exception
            // of the deserializer.
            return null;
        }
        // The root is kept for writing the whole tree out again, while node moves down along the
        // path.
        var root = node;
        // $.hexMap.cells[3].x gives the steps hexMap, cells, 3 and x; the leading $ matches
        // nothing.
        var steps = PlaceStep().Matches(place ?? "").Select(step => step.Groups).ToList();
        for (var i = 0; i < steps.Count; i++)
        {
            var isLast = i == steps.Count - 1;
            var name = steps[i]["name"].Success ? steps[i]["name"].Value : steps[i]["quoted"].Value;
            // A step with a name has an empty index group, so TryParse fails and the step is tried
            // as a member of a record.
            if (node is JsonArray list && int.TryParse(steps[i]["index"].Value, out var index) && index < list.Count)
            {
                if (isLast)
                    list.RemoveAt(index);
                else
                    node = list[index];
            }
            else if (node is JsonObject record && record.ContainsKey(name))
            {
                if (isLast)
                    record.Remove(name);
                else
                    node = record[name];
            }
            else
                return null;
        }
        // A path without steps means the root itself failed. Returning the same text would only
        // make the loop fail again in the same way.
        return steps.Count > 0 ? root!.ToJsonString() : null;
    }

    [System.Text.RegularExpressions.GeneratedRegex(@"\[(?<index>\d+)\]|\['(?<quoted>[^']*)'\]|\.(?<name>[^.\[]+)")]
    private static partial System.Text.RegularExpressions.Regex PlaceStep();

    /// <summary>Takes empty places out of all lists and maps below a record, and counts them.</summary>
    public static int CloseGaps(object record)
    {
        var gaps = 0;
        // Private fields are included, which also reaches the values behind auto-properties.
        foreach (var field in record.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
        {
            var value = field.GetValue(record);
            // Arrays must be tested first, because they are IList too but throw on RemoveAt.
            // Elements of a value type can't be null.
            if (value is Array { Length: > 0 } array && !array.GetType().GetElementType()!.IsValueType)
                field.SetValue(record, CloseGaps(array, ref gaps));
            else if (value is IDictionary map)
                CloseGaps(map, ref gaps);
            else if (value is IList list)
                CloseGaps(list, ref gaps);
            else if (IsRecord(value))
                gaps += CloseGaps(value!);
        }
        return gaps;
    }

    private static Array CloseGaps(Array array, ref int gaps)
    {
        // The array can't shrink, so a growable copy is cleaned and turned back into an array of
        // the same element type, which the field requires.
        var whole = new ArrayList(array);
        CloseGaps(whole, ref gaps);
        return whole.ToArray(array.GetType().GetElementType()!);
    }

    private static void CloseGaps(IList list, ref int gaps)
    {
        // Goes backwards, so that a removal only moves elements already visited.
        for (var i = list.Count - 1; i >= 0; i--)
        {
            if (list[i] == null)
            {
                list.RemoveAt(i);
                gaps++;
            }
            else if (IsRecord(list[i]))
                gaps += CloseGaps(list[i]!);
        }
    }

    private static void CloseGaps(IDictionary map, ref int gaps)
    {
        // The keys are copied first, because entries are removed on the way.
        foreach (var key in map.Keys.Cast<object>().ToList())
        {
            if (map[key] == null)
            {
                map.Remove(key);
                gaps++;
            }
            else if (IsRecord(map[key]))
                gaps += CloseGaps(map[key]!);
        }
    }

    /// <summary>
    /// Only classes directly in this namespace are walked into; null, strings, structs and library
    /// types are not.
    /// </summary>
    private static bool IsRecord(object? value) => value?.GetType() is { IsClass: true, Namespace: nameof(Mirelo) };
}
