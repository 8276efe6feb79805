namespace QModules.Savegames;

/// <summary>
/// One step from a version to the next, in a chain of as many as it takes: a text of the version that it starts from is read
/// directly, an older one goes through the steps before.
/// </summary>
public abstract class SavegameConverterExplicit<TSavegame, TPrevious>(string versionTo, SavegameParser<TPrevious> previousParser, SavegameConverter<TPrevious>? previousConverter)
    : SavegameConverter<TSavegame>
    where TSavegame : class
    where TPrevious : class
{
    public TSavegame? Convert(string version, string text)
    {
        var previous = version == versionTo ? previousParser.Parse(text) : previousConverter?.Convert(version, text);
        return previous == null ? null : ConvertSavegame(previous);
    }

    protected abstract TSavegame ConvertSavegame(TPrevious previous);
}
