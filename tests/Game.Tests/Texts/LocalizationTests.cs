/*
 * Checks which language the game speaks, how it writes fractions, and how texts reach labels and
 * listeners. The later tests go below Localization: to the Translator that fills in variables, the
 * FileController that prefers fetched files to built-in ones, and the CsvReader that cuts a file
 * into values. Refused input is expected to be logged, so several tests count the entries in
 * Errors.
 */
namespace Mirelo.Tests;

public class LocalizationTests : GameTest
{
    /// <summary>
    /// Portuguese without a region becomes the Brazilian one, and Japanese, which has no match,
    /// falls back to English.
    /// </summary>
    [Theory]
    [InlineData("de", "German")]
    [InlineData("pt", "Portuguese, Brazilian")]
    [InlineData("ja", "English")]
    public void TheFirstStartSpeaksTheDevicesLanguage(string code, string language)
    {
        Desktop.Language = code;
        Assert.Equal(language, Localization.language.name);
    }

    [Theory]
    [InlineData("English", 16.666f, "0.##", "16.67")]
    [InlineData("German", 16.666f, "0.##", "16,67")]
    [InlineData("Russian", 1.5f, "G7", "1,5")]
    [InlineData("Portuguese, Brazilian", -2f, "0.0", "-2,0")]
    public void FractionsAreWrittenAsTheLanguageDoes(string language, float value, string format, string text)
    {
        Localization.SetLanguage(language);
        Assert.Equal(text, Decimals.Write(value, format));
    }

    [Fact]
    public void AChosenLanguageIsHeardAtOnceAndRemembered()
    {
        var changes = 0;
        Localization.onLanguageChanged += () => changes++;

        // Part of a name is enough to choose a language. The unknown name after it leaves the
        // choice as it is and raises no event, hence one change and one error.
        Localization.SetLanguage("port");
        Localization.SetLanguage("Klingon");

        Assert.Equal("Portuguese, Brazilian", Localization.language.name);
        Assert.Equal("Portuguese, Brazilian", Preferences.GetString("Localization/Language"));
        Assert.Equal(1, changes);
        Assert.Contains("\"Klingon\" is not a supported language", Assert.Single(Errors));
    }

    [Fact]
    public void ALabelFollowsTheLanguageWhileItIsSwitchedOn()
    {
        var label = new SceneObject("Label").Add<Label>();
        var text = label.Object.Add<LocalizedText>(made => made.identifier = "MRL_STR_PLAY");
        Assert.Equal(Localization.GetTranslation("MRL_STR_PLAY"), label.Text);

        Localization.StartDebugMode(DebugMode.IDENTIFIERS);
        Assert.Equal("MRL_STR_PLAY", label.Text);

        // A label whose LocalizedText is switched off no longer follows, so it keeps the
        // identifier when debug mode ends.
        text.Enabled = false;
        Localization.StopDebugMode();
        Assert.Equal("MRL_STR_PLAY", label.Text);
        Assert.Empty(Errors);
    }

    [Fact]
    public void VariablesReachEveryListenerOfTheirTexts()
    {
        var heard = new List<string>();
        var translator = new Translator();
        translator.Learn("WINS", "Win %COUNT% games, 100\\%");
        // The listener hears the current text at once, with the bare name COUNT in place of the
        // variable that has no value yet.
        translator.StartListeningForChanges("WINS", heard.Add);
        translator.SetVariable("COUNT", "3");
        // Setting the same value again is silent. So is the change to 4 below, because "Enough" no
        // longer contains the variable; five calls from here back to the listening leave three
        // texts.
        translator.SetVariable("COUNT", "3");
        translator.Learn("WINS", "Enough");
        translator.SetVariable("COUNT", "4");

        Assert.Equal(["Win COUNT games, 100\\%", "Win 3 games, 100\\%", "Enough"], heard);
    }

    [Fact]
    public void FetchedFilesReplaceTheBuiltInOnesAndStayInTheirFolder()
    {
        var files = new FileController();
        // Only the first name is accepted. The other two would lead out of the folder, so each is
        // refused with an error, which makes the two counted below.
        files.SaveFiles("live", new Dictionary<string, string> { ["English.txt"] = "\"Hi\"", ["../Preferences.json"] = "gone", ["/etc/x"] = "" });

        Assert.True(files.TryLoad("English", "live", out var texts));
        Assert.Equal(["Hi"], texts);
        // Nothing was saved under "other", so the built-in file answers, known by its more than
        // 700 texts.
        Assert.True(files.TryLoad("English", "other", out texts));
        Assert.True(texts.Length > 700);
        Assert.Null(AppFiles.Read("Localization/../Preferences.json"));
        Assert.Equal(2, Errors.Count());
    }

    /// <summary>
    /// Whatever stands outside quotes is skipped, a doubled quote inside them is one quote, and a
    /// value that is never closed runs to the end of the text.
    /// </summary>
    [Theory]
    [InlineData("\"a\",\"b\"\"c\",", "a|b\"c")]
    [InlineData("x\"a\"y z\"b\"", "a|b")]
    [InlineData("\"a\"\"b\"", "a\"b")]
    [InlineData("A \"x\" B \"open", "x|open")]
    [InlineData("nothing", "")]
    public void ValuesAreReadFromBetweenTheQuotes(string text, string values) =>
        Assert.Equal(values, string.Join('|', new CsvReader(text).ReadAll()));
}
