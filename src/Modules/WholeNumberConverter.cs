/*
 * Reads a JSON number by way of decimal, so that 10.0 passes and 10.5 doesn't, and reports what it
 * refuses as a JsonException.
 */
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace QModules;

/// <summary>Also takes whole numbers that another program wrote as fractions: 10.0 or 1e3.</summary>
internal sealed class WholeNumberConverter<T> : JsonConverter<T> where T : struct, IBinaryInteger<T>
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        // A number beyond the range of decimal fails here too and ends in the same error as 10.5
        // or a string.
        if (reader.TokenType == JsonTokenType.Number && reader.TryGetDecimal(out var number) && number == decimal.Truncate(number))
        {
            try
            {
                // Checked, so that 300 for a byte throws instead of wrapping round to 44.
                return T.CreateChecked(number);
            }
            catch (OverflowException)
            {
                throw new JsonException($"{number} is too large");
            }
        }
        throw new JsonException("A whole number is expected");
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => writer.WriteNumberValue(long.CreateChecked(value));
}
