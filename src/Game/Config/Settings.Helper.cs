namespace Mirelo;

public partial class Settings
{
    /// <summary>Turns the names that the configuration holds into values of enumerations.</summary>
    public static class Helper
    {
        /// <summary>The name has to be exact; any other text, digits too, is an error.</summary>
        public static T EnumFromValue<T>(string value) where T : struct, Enum =>
            FindEnum<T>(value) ?? throw new ArgumentException($"'{value}' is no {typeof(T).Name}");

        /// <summary>Null unless the name is exact.</summary>
        public static T? FindEnum<T>(string? value) where T : struct, Enum =>
            value != null && Enum.IsDefined(typeof(T), value) ? Enum.Parse<T>(value) : null;

        public static List<T> EnumsFromArray<T>(IEnumerable<string> array) where T : struct, Enum =>
            [.. array.Select(EnumFromValue<T>)];

        /// <summary>Takes the name in any letter case.</summary>
        public static bool TryParseEnum<T>(string? value, out T result) where T : struct, Enum
        {
            result = default;
            var name = Enum.GetNames<T>().FirstOrDefault(name => name.Equals(value, StringComparison.OrdinalIgnoreCase));
            return name != null && Enum.TryParse(name, out result);
        }
    }
}
