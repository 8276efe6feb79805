using System.Globalization;
using System.Reflection;

namespace Engine;

/// <summary>Reads the settings of a tone, like <c>wave=saw pitch=C4>C5 attack=0.01</c>, and the names of notes.</summary>
internal static class ToneText
{
    private static readonly Dictionary<string, PropertyInfo> s_settings =
        typeof(Tone).GetProperties().Where(setting => setting.CanWrite).ToDictionary(setting => setting.Name.ToLowerInvariant());

    public static Tone Read(IEnumerable<string> words)
    {
        var tone = new Tone();
        foreach (var word in words)
        {
            var parts = word.Split('=', 2);
            if (parts.Length < 2 || !s_settings.TryGetValue(parts[0], out var setting))
                throw new FormatException($"a tone has no '{word}'");
            setting.SetValue(tone, Value(setting.PropertyType, parts[1]));
        }
        return tone;
    }

    /// <summary>The instrument's tone at another pitch and length; how its pitch glides stays the same.</summary>
    public static Tone AtPitch(Tone instrument, float hertz, float length) => instrument with
    {
        Pitch = instrument.Pitch * (hertz / instrument.Pitch.From),
        Length = length,
    };

    /// <summary>A frequency, or a note like A4, F#3 or Bb5.</summary>
    public static float Hertz(string text)
    {
        // One sign for each half tone.
        var half = "C D EF G A B".IndexOf(text[0]);
        if (half < 0 || text[0] == ' ')
            return Number(text);
        var sharp = text.Length > 2 && text[1] is '#' or 'b';
        if (sharp)
            half += text[1] == '#' ? 1 : -1;
        var octave = int.Parse(text.AsSpan(sharp ? 2 : 1), CultureInfo.InvariantCulture);
        // A4 is 440 and stands 9 half tones over C4.
        return 440 * MathF.Pow(2, octave - 4 + (half - 9) / 12f);
    }

    private static object Value(Type type, string text)
    {
        if (type == typeof(Wave))
            return Enum.Parse<Wave>(text, ignoreCase: true);
        if (type == typeof(int))
            return int.Parse(text, CultureInfo.InvariantCulture);
        if (type == typeof(float))
            return Number(text);
        var ends = text.Split('>');
        return new Slide(Hertz(ends[0]), Hertz(ends[^1]));
    }

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
}
