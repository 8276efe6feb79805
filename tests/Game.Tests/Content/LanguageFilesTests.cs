using System.Text.RegularExpressions;
using QModules.Localization;

namespace Mirelo.Tests;

/// <summary>
/// A language file holds its texts in the order of IDENTIFIERS. Each line names its identifier before the quotes,
/// which the game passes over and these tests don't.
/// </summary>
public partial class LanguageFilesTests
{
    [Fact]
    public void EveryLanguageSaysEverythingInTheRightOrder()
    {
        var identifiers = Read("IDENTIFIERS").ReadAll();
        Assert.Equal(identifiers.Order(StringComparer.Ordinal).Distinct(), identifiers);

        foreach (var language in Languages())
        {
            Assert.Equal(identifiers, Label().Matches(Resources.LoadText("Localization/" + language)!).Select(match => match.Groups[1].Value));
            Assert.Equal(identifiers.Length, Read(language).ReadAll().Length);
        }
    }

    [Fact]
    public void ADoubledQuoteIsOneAndTheRestBetweenValuesIsPassedOver()
    {
        var reader = new CsvReader("""A "x ""y"" z", "", B "open""");

        Assert.Equal(["x \"y\" z", "", "open"], reader.ReadAll());
        Assert.True(reader.hasReachedEnd);
        Assert.Null(reader.Read());
    }

    private static IEnumerable<string> Languages() =>
        Read("Languages").ReadAll().Select(text => Regex.Match(text, "\"name\": \"(.*?)\"").Groups[1].Value);

    private static CsvReader Read(string file) => new(Resources.LoadText("Localization/" + file)!);

    [GeneratedRegex("^([A-Z0-9_]+) \"", RegexOptions.Multiline)]
    private static partial Regex Label();
}
