/*
 * Takes loosely typed values out of backend dictionaries without throwing on a missing key or an
 * unexpected type. The parsers report failure by returning false, except the one for integers,
 * which returns the caller's default.
 */
using System.Diagnostics.CodeAnalysis;

namespace Mirelo;

public static partial class Helper
{
    /// <summary>Reads from the backend's dictionaries, whose values are texts, numbers, flags, lists and dictionaries.</summary>
    public static class ChilliConnect
    {
        private const string RacePrefix = "gub_";

        public static bool ParseString(
            IReadOnlyDictionary<string, object?> dictionary, string key, [NotNullWhen(true)] out string? value)
        {
            // A missing key and a value of another type both become null here, so both return
            // false; an empty text counts as found.
            value = dictionary.GetValueOrDefault(key) as string;
            return value != null;
        }

        /// <summary>
        /// Fractions are cut towards zero, so 2.9 gives 2. A number that arrives as text is not
        /// parsed and gives the default.
        /// </summary>
        public static int ParseIntOrDefault(IReadOnlyDictionary<string, object?> dictionary, string key, int defaultvalue) =>
            dictionary.GetValueOrDefault(key) switch
            {
                int number => number,
                long number => (int)number,
                float number => (int)number,
                double number => (int)number,
                _ => defaultvalue,
            };

        /// <summary>A hexadecimal colour without its mark.</summary>
        public static bool ParseColor(
            IReadOnlyDictionary<string, object?> dictionary, string key, [NotNullWhen(true)] out string? value)
        {
            // On failure value is null and must not be touched. "#ff8800" becomes "FF8800".
            if (ParseString(dictionary, key, out value))
                value = value.Replace("#", "").ToUpperInvariant();
            return value != null;
        }

        /// <summary>The backend calls a race "gub_" and its name in lower case.</summary>
        public static bool ParseGubRace(string? value, out GubRaceID raceId)
        {
            foreach (var race in Enum.GetValues<GubRaceID>())
            {
                // The given text is compared as it stands, so upper case in it matches no race.
                // Undefined is passed over and can never be the result.
                if (race == GubRaceID.Undefined || value != RacePrefix + race.ToString().ToLowerInvariant())
                    continue;
                raceId = race;
                return true;
            }
            // The out value needs some race even on failure; only the returned flag tells this
            // Origin from one that was really read.
            raceId = GubRaceID.Origin;
            return false;
        }
    }
}
