using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mirelo;

/// <summary>Writes the shortest text that reads back to the same value and still looks like a fraction: 1500 is "1500.0".</summary>
internal sealed class FloatConverter<T> : JsonConverter<T> where T : struct, IBinaryFloatingPointIeee754<T>
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.Number)
            return T.CreateTruncating(typeof(T) == typeof(float) ? reader.GetSingle() : reader.GetDouble());
        if (reader.TokenType == JsonTokenType.String && T.TryParse(reader.GetString(), CultureInfo.InvariantCulture, out var value))
            return value;
        throw new JsonException();
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
    {
        var text = value.ToString(null, CultureInfo.InvariantCulture);
        if (!T.IsFinite(value))
            writer.WriteStringValue(text); // JSON has no number for these
        else
            writer.WriteRawValue(text.AsSpan().IndexOfAny('.', 'E') < 0 ? text + ".0" : text, skipInputValidation: true);
    }
}
