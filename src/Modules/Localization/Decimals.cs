using System.Globalization;

namespace QModules.Localization;

/// <summary>Writes figures for the player: English has a point before the fraction, the other languages have a comma.</summary>
public static class Decimals
{
    private static readonly NumberFormatInfo s_withComma = new() { NumberDecimalSeparator = "," };

    public static string Write(IFormattable value, string format = "G7") =>
        value.ToString(format, Localization.language.code == "en" ? NumberFormatInfo.InvariantInfo : s_withComma);
}
