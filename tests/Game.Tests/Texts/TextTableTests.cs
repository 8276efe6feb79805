/*
 * Feeds small language files to TextTable and checks the faults it names, the files it writes and
 * the texts it finds unused. Write puts a language's lines into a temporary folder, then ReadTable
 * adds the list of offered languages and reads both. All files a test needs must therefore be
 * written before it calls ReadTable.
 */
using Mirelo.Texts;

namespace Mirelo.Tests;

/// <summary>What the build makes of the translators' files.</summary>
public sealed class TextTableTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test, so no test sees the files of another.
    /// </summary>
    private readonly string m_folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(m_folder, recursive: true);

    [Fact]
    public void EnglishStandsInForWhatIsNotTranslatedYet()
    {
        // B comes before A on purpose: the written files are expected in the order of the
        // identifiers, A first.
        Write("English", "B \"two \"\"doves\"\"\"", "A \"{0} of %N%\"");
        Write("German", "A \"%N%: {0}\"");

        var table = ReadTable("English", "German");
        var made = Path.Combine(m_folder, "made");
        table.Write(made);

        Assert.Empty(table.Faults);
        Assert.Equal(["B \"two \"\"doves\"\"\""], table.Missing("German"));
        Assert.Equal(["A", "B"], Read("IDENTIFIERS"));
        Assert.Equal(["%N%: {0}", "two \"doves\""], Read("German"));
        // For A the English text wins with 10 characters against the 8 of "%N%: {0}". B has only
        // its English text.
        Assert.Equal(["{0} of %N%", "two \"doves\""], Read("LONGEST"));
        Assert.Equal(["", ""], Read("EMPTY"));

        string[] Read(string file) => new CsvReader(File.ReadAllText(Path.Combine(made, file + ".txt"))).ReadAll();
    }

    /// <summary>
    /// Each case breaks one rule and must give exactly one fault. Identifiers that German leaves
    /// out aren't faults, so a case needs only the line it is about. The tags and placeholders of a
    /// text are compared with the English ones as a sorted list, which is why "&lt;/b&gt;" is named
    /// before "&lt;b&gt;".
    /// </summary>
    [Theory]
    [InlineData("A \"<b>one</b>\"", "has [</b> <b>]")]
    [InlineData("A \"<b>{0}}</b>\"", "A has a single brace")]
    [InlineData("A \"<b>{0}<b/>\"", "has [<b/> <b> {0}]")]
    [InlineData("A \"<b>{0}</b>\\n\"", "has [</b> <b> \\n {0}]")]
    [InlineData("C \"\"", "C has no text")]
    [InlineData("B \"two\"", "isn't among")]
    [InlineData("A \"say \"hi\" {0}\"", "A line is")]
    [InlineData("C \"one\"\nC \"two\"", "twice")]
    public void AFaultyLineIsNamedWithItsPlace(string lines, string fault)
    {
        Write("English", "A \"<b>{0}</b> things\"", "C \"word\"");
        Write("German", lines);

        var found = Assert.Single(ReadTable("English", "German").Faults);
        Assert.Contains(fault, found);
        Assert.Contains("German.txt(", found);
    }

    [Fact]
    public void ASingleBraceIsNamedInTheEnglishTextToo()
    {
        Write("English", "A \"{0 things\"");

        Assert.Contains("English.txt(1)", Assert.Single(ReadTable("English").Faults));
    }

    [Fact]
    public void ALanguageNeedsBothItsTextsAndItsPlaceInTheList()
    {
        Write("English", "A \"one\"");
        Write("Dutch", "A \"een\"");

        // Collection asks for exactly these two faults in this order: a file without an entry in
        // the list, then an entry without a file.
        Assert.Collection(
            ReadTable("English", "German").Faults,
            fault => Assert.Contains("Dutch has texts but", fault),
            fault => Assert.Contains("German is listed", fault));
    }

    /// <summary>
    /// A literal counts when it is the whole identifier, or when an interpolation or a
    /// concatenation can produce it. A mere beginning, such as "MRL_STR_CHEST" alone, or a longer
    /// name doesn't count.
    /// </summary>
    [Theory]
    [InlineData("Say(\"MRL_STR_CHEST_SMALL\")", true)]
    [InlineData("Say($\"MRL_STR_CHEST_{size}\")", true)]
    [InlineData("Say(\"MRL_STR_CHEST\" + \"_SMALL\")", true)]
    [InlineData("Say(\"MRL_STR_CHEST\")", false)]
    [InlineData("Say(\"MRL_STR_CHEST_SMALLER\")", false)]
    [InlineData("id.StartsWith(\"MRL_STR_\")", false)]
    public void ATextIsUsedWhenTheCodeNamesItWholeOrPutsItTogether(string code, bool isUsed)
    {
        Write("English", "MRL_STR_CHEST_SMALL \"Small chest\"");

        Assert.Equal(isUsed ? [] : ["MRL_STR_CHEST_SMALL"], ReadTable("English").Unused([code]));
    }

    private TextTable ReadTable(params string[] offered)
    {
        var list = Path.Combine(m_folder, "list");
        // Each line is one quoted value holding a JSON object, so the quotes inside are doubled.
        // With three dollar signs only triple braces insert the name, and the single braces of the
        // JSON stay as they are.
        File.WriteAllLines(list, offered.Select(name => $$$"""
            "{""name"": ""{{{name}}}"", ""code"": ""xx""}"
            """));
        return TextTable.Read(m_folder, list);
    }

    private void Write(string language, params string[] lines) => File.WriteAllLines(Path.Combine(m_folder, language + ".txt"), lines);
}
