namespace QModules.Savegames;

/// <summary>What is sent with every save.</summary>
public class SavegameDTO<TSummary> where TSummary : class
{
    public string version = "";
    public string savegame = "";
    public TSummary? summary;
    public string hash = "";

    /// <summary>The copies that this device has seen on the server or sent there.</summary>
    public List<string> lastConfirmedHashes = [];

    /// <summary>The player has decided for this copy.</summary>
    public bool ignoreConflicts;
}

/// <summary>What the device remembers of its saves.</summary>
public class SavegameSystemPersistentDTO
{
    public List<string> lastHashes = [];
}

public class SavegameResponseDataDTO
{
    public List<string> lastConfirmedHashes = [];
}

/// <summary>The server holds a copy that this device hasn't seen.</summary>
public class SavegameResponseConflictDTO<TSummary> where TSummary : class
{
    public string version = "";
    public TSummary? summary;
    public string conflictType = "";
    public List<string> lastConfirmedHashes = [];
    public string key = "";
}
