namespace Mirelo;

public static partial class Helper
{
    /// <summary>Reads what the backend sends, where a missing or odd value is no failure.</summary>
    public static class ChilliConnect
    {
        private const string RacePrefix = "gub_";

        public static bool ParseString(MultiTypeDictionary dictionary, string key, [NotNullWhen(true)] out string? value) =>
            dictionary.TryGet(key, out value);

        public static int ParseIntOrDefault(MultiTypeDictionary dictionary, string key, int defaultvalue) =>
            dictionary.TryGet<double>(key, out var number) ? (int)number : defaultvalue;

        /// <summary>A hexadecimal colour without its mark.</summary>
        public static bool ParseColor(MultiTypeDictionary dictionary, string key, [NotNullWhen(true)] out string? value)
        {
            if (ParseString(dictionary, key, out value))
                value = value.Replace("#", "").ToUpperInvariant();
            return value != null;
        }

        /// <summary>The backend calls a race "gub_" and its name in lower case.</summary>
        public static bool ParseGubRace(string? value, out GubRaceID raceId)
        {
            foreach (var race in Enum.GetValues<GubRaceID>())
            {
                if (race == GubRaceID.Undefined || value != RacePrefix + race.ToString().ToLowerInvariant())
                    continue;
                raceId = race;
                return true;
            }
            raceId = GubRaceID.Origin;
            return false;
        }
    }
}
