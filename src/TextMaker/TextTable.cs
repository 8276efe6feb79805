using System.Text.Json;
using System.Text.RegularExpressions;
using QModules.Localization;

namespace Mirelo.Texts;

/// <summary>
/// All texts of the game: a column for each language, which is a file of lines <c>IDENTIFIER "text"</c> in any order. English
/// says which texts there are; where a language has none yet, the English one stands in.
/// </summary>
public sealed partial class TextTable
{
    public const string Source = "English";

    private readonly Dictionary<string, Dictionary<string, string>> m_columns = [];

    private TextTable() { }

    public List<string> Faults { get; } = [];

    public IEnumerable<string> Languages => m_columns.Keys;

    private IEnumerable<string> Identifiers => m_columns[Source].Keys.Order(StringComparer.Ordinal);

    /// <summary>The second file lists what the player can choose.</summary>
    public static TextTable Read(string folder, string languagesFile)
    {
        var table = new TextTable();
        table.ReadColumn(Path.Combine(folder, Source + ".txt"));
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt").Order(StringComparer.Ordinal))
            if (Path.GetFileNameWithoutExtension(file) != Source)
                table.ReadColumn(file);
        table.CompareLanguages(languagesFile);
        return table;
    }

    /// <summary>The lines that a translator still has to write, with the English words.</summary>
    public IEnumerable<string> Missing(string language) =>
        Identifiers.Where(id => !m_columns[language].ContainsKey(id)).Select(id => $"{id} \"{m_columns[Source][id].Replace("\"", "\"\"")}\"");

    /// <summary>The identifiers that none of the sources names, so that nothing can show their texts.</summary>
    public List<string> Unused(IEnumerable<string> sources)
    {
        var words = sources.SelectMany(source => Word().Matches(source)).Select(match => match.Value).ToHashSet();
        words.Remove("MRL_STR_"); // says nothing: nearly all begin so
        return [.. Identifiers.Where(id => !IsNamed(id, words))];
    }

    /// <summary>Writes the files that the game reads: each a list of texts in the order of the identifiers.</summary>
    public void Write(string folder)
    {
        Directory.CreateDirectory(folder);
        WriteFile(folder, FileController.IDENTIFIERS_FILE_NAME, id => id);
        foreach (var language in Languages)
            WriteFile(folder, language, id => TextOf(language, id));
        WriteFile(folder, nameof(DebugMode.SOURCES), id => TextOf(Source, id));
        WriteFile(folder, nameof(DebugMode.EMPTY), _ => "");
        WriteFile(folder, nameof(DebugMode.LONGEST), id => Languages.Select(language => TextOf(language, id)).MaxBy(text => Tag().Replace(text, "").Length)!);
    }

    private string TextOf(string language, string id) => m_columns[language].GetValueOrDefault(id) ?? m_columns[Source][id];

    private void WriteFile(string folder, string name, Func<string, string> textOf)
    {
        var writer = new CsvWriter("\n");
        foreach (var id in Identifiers)
            writer.Write(textOf(id));
        File.WriteAllText(Path.Combine(folder, name + FileController.FILES_EXTENSION), writer.ToString());
    }

    private void ReadColumn(string file)
    {
        var column = m_columns[Path.GetFileNameWithoutExtension(file)] = [];
        var number = 0;
        foreach (var text in File.ReadLines(file))
        {
            number++;
            if (text.Length > 0 && FindFault(column, text) is { } fault)
                Faults.Add($"{file}({number}): error TEXT: {fault}");
        }
    }

    private void CompareLanguages(string file)
    {
        var offered = new CsvReader(File.ReadAllText(file)).ReadAll().Select(text => JsonSerializer.Deserialize<Language>(text)!.name).ToList();
        foreach (var language in Languages.Except(offered))
            Faults.Add($"{file}: error TEXT: {language} has texts but can't be chosen, since it isn't listed here");
        foreach (var language in offered.Except(Languages))
            Faults.Add($"{file}: error TEXT: {language} is listed here but has no texts");
    }

    /// <summary>Takes a line into the column, or says what is wrong with it.</summary>
    private string? FindFault(Dictionary<string, string> column, string text)
    {
        if (text.Contains('\uFFFD'))
            return "The file isn't saved as UTF-8";
        var line = Line().Match(text);
        if (!line.Success)
            return "A line is IDENTIFIER \"text\", with a doubled quote for one in the text";
        var id = line.Groups[1].Value;
        var words = line.Groups[2].Value.Replace("\"\"", "\"");
        if (!column.TryAdd(id, words))
            return $"{id} is there twice";
        if (!m_columns[Source].TryGetValue(id, out var source))
            return $"{id} isn't among the {Source} texts";
        if (Placeholder().Matches(words).Any(match => match.Value is "{" or "}"))
            return $"{id} has a single brace, at which the game would fail";
        var (wanted, found) = (PlaceholdersOf(source), PlaceholdersOf(words));
        if (wanted != found)
            return $"{id} needs [{wanted}] like the {Source} text, but has [{found}]";
        return words == "" && source != "" ? $"{id} has no text. Without its line the {Source} one stands in" : null;
    }

    /// <summary>Whole, or in two pieces. Where the first piece ends with an underscore, only the running game knows the second.</summary>
    private static bool IsNamed(string id, HashSet<string> words)
    {
        if (words.Contains(id))
            return true;
        for (var i = id.IndexOf('_'); i >= 0; i = id.IndexOf('_', i + 1))
            if (words.Contains(id[..(i + 1)]) || words.Contains(id[..i]) && words.Contains(id[i..]))
                return true;
        return false;
    }

    /// <summary>What isn't for reading: {0} and %NAME%, which the game fills in, tags, line breaks, and single braces.</summary>
    private static string PlaceholdersOf(string text) =>
        string.Join(' ', Placeholder().Matches(text).Select(match => match.Value).Distinct().Order(StringComparer.Ordinal));

    [GeneratedRegex("""^([A-Z0-9_]+) "((?:[^"]|"")*)"$""")]
    private static partial Regex Line();

    [GeneratedRegex(@"\{\d+[^}]*\}|[{}]|%[^%]+%|<[^>]+>|\\n")]
    private static partial Regex Placeholder();

    [GeneratedRegex(@"\b[A-Z0-9_]+\b")]
    private static partial Regex Word();

    [GeneratedRegex("<[^>]+>")]
    private static partial Regex Tag();
}
