using System.Text.Json;
using System.Text.RegularExpressions;
using Engine;

namespace QModules.Localization;

/// <summary>Gives every text by its identifier. A text may hold variables, written %NAME%.</summary>
public static partial class Localization
{
    private static readonly Dictionary<string, string> s_texts = Load("English");
    private static readonly Dictionary<string, string> s_variables = [];

    static Localization() => App.OnReset(s_variables.Clear);

    /// <summary>All that can be chosen, in the order in which the settings offer them.</summary>
    public static IReadOnlyList<Language> languages { get; } =
        [.. ReadFile("Languages").Select(text => JsonSerializer.Deserialize<Language>(text, JsonSerializerOptions.Web)!)];

    public static Language language => languages[0];

    public static void Initialize()
    {
    }

    /// <summary>An identifier that is not known stands for itself, and so does the name of a variable without a value.</summary>
    public static string GetTranslation(string identifier) =>
        s_texts.TryGetValue(identifier, out var text)
            ? VariableToken().Replace(text, token => s_variables.GetValueOrDefault(token.Groups[1].Value, token.Groups[1].Value))
            : identifier;

    public static void SetVariable(string name, string value)
    {
        s_variables[name] = value;
        Translation.Changed();
    }

    private static Dictionary<string, string> Load(string language)
    {
        var identifiers = ReadFile("IDENTIFIERS");
        var texts = ReadFile(language);
        return identifiers.Zip(texts).ToDictionary(pair => pair.First, pair => pair.Second);
    }

    private static string[] ReadFile(string name) => new CsvReader(Resources.LoadText("Localization/" + name) ?? "").ReadAll();

    [GeneratedRegex("%([A-Z0-9_]+)%")]
    private static partial Regex VariableToken();
}
