/*
 * Stores a MissionKey in JSON as its bare number, or as the digits of that number where it is the
 * key of a dictionary, since JSON property names must be text.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mirelo;

/// <summary>Saved maps name their missions by the number of the key.</summary>
public class MissionKeyTypeConverter : JsonConverter<MissionKey>
{
    public override MissionKey Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => new(reader.GetInt32());

    public override void Write(Utf8JsonWriter writer, MissionKey key, JsonSerializerOptions options) => writer.WriteNumberValue(key.id);

    /// <summary>
    /// Parses what ToString wrote, in the same invariant culture. A name that isn't a whole number
    /// fails as JsonException.
    /// </summary>
    public override MissionKey ReadAsPropertyName(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        int.TryParse(reader.GetString(), NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) ? new(id) : throw new JsonException();

    public override void WriteAsPropertyName(Utf8JsonWriter writer, MissionKey key, JsonSerializerOptions options) => writer.WritePropertyName(key.ToString());
}
