namespace QModules.Savegames;

/// <summary>What the game tells the module about its saved game.</summary>
public interface SavegameParser<TSavegame> where TSavegame : class
{
    /// <summary>Null when the text holds none.</summary>
    TSavegame? Parse(string text);

    string ToString(TSavegame savegame);

    string GenerateHash(TSavegame savegame, string text);
}

/// <summary>Reads a text that another version of the game wrote.</summary>
public interface SavegameConverter<TSavegame> where TSavegame : class
{
    TSavegame? Convert(string version, string text);
}

/// <summary>A few figures by which the player tells two saved games apart.</summary>
public interface ISummaryClass
{
    /// <summary>The version under which the saved game was written.</summary>
    string GetVersion();
}

/// <summary>Hears how an upload ended: one of the two is called.</summary>
public interface ISavegameSetterHandler<TSummary> where TSummary : class, ISummaryClass, new()
{
    Task ParseReturn(SavegameResponse<TSummary> response);

    Task HandleFailure();
}

/// <summary>Hears how the download of the cloud's copy ended: one of the two is called.</summary>
public interface ISavegameDownloadHandler<TSavegame, TSummary>
{
    /// <summary>The copy didn't arrive; it may the next time.</summary>
    Task HandleFailure();

    /// <summary>
    /// Null is what could not be found or read. True when the game goes on with this copy and has stored it: only then the device
    /// may be noted as one that knows it.
    /// </summary>
    Task<bool> HandleSavegame(TSavegame? savegame, TSummary? summary);
}
