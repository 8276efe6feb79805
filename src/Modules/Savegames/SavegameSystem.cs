using Engine;
using QModules.ChilliConnect;

namespace QModules.Savegames;

/// <summary>
/// Keeps a saved game in the cloud. The server compares what the device has seen with what it holds; when another device has
/// saved meanwhile it answers with a conflict, and the game says which copy stays. One save at a time is the caller's business.
/// </summary>
public class SavegameSystem<TSavegame, TSummary>
    where TSavegame : class
    where TSummary : class, ISummaryClass, new()
{
    public const string CloudKey = "auto_savegame";

    private const string PersistentKey = "SavegameSystemPersistentDTO";

    private readonly string m_currentSaveVersion;
    private readonly SavegameParser<TSavegame> m_currentParser;
    private readonly SavegameConverter<TSavegame> m_converter;
    private SavegameSystemPersistentDTO m_persistentData = new();

    public SavegameSystem(string currentSaveVersion, SavegameParser<TSavegame> currentParser, SavegameConverter<TSavegame> converter)
    {
        (m_currentSaveVersion, m_currentParser, m_converter) = (currentSaveVersion, currentParser, converter);
        LoadPersistentData();
    }

    public Task SaveOnChilliConnect(TSavegame savegame, TSummary summary, ISavegameSetterHandler<TSummary>? resultHandler) =>
        SaveOnChilliConnect(savegame, summary, forceLocal: false, resultHandler);

    /// <summary>Ends when the server has answered and the handler was told.</summary>
    public Task SaveOnChilliConnect(TSavegame savegame, TSummary summary, bool forceLocal, ISavegameSetterHandler<TSummary>? resultHandler)
    {
        var text = m_currentParser.ToString(savegame);
        var document = new SavegameDTO<TSummary>
        {
            version = m_currentSaveVersion,
            savegame = text,
            summary = summary,
            hash = m_currentParser.GenerateHash(savegame, text),
            lastConfirmedHashes = m_persistentData.lastHashes,
            ignoreConflicts = forceLocal,
        };
        var setter = new SavegameSetter<TSummary>(document, new SavegameSystemSetterHandler<TSavegame, TSummary>(this, resultHandler));
        // Noted before it is sent: should the answer get lost, this copy is still known as our own.
        m_persistentData.lastHashes.Add(document.hash);
        SavePersistentData();
        return ChilliConnectModule.SetCloudDataAsync(setter);
    }

    public Task SolveConflictKeepLocal(TSavegame savegame, TSummary summary, ISavegameSetterHandler<TSummary>? resultHandler) =>
        SaveOnChilliConnect(savegame, summary, forceLocal: true, resultHandler);

    public Task SolveConflictKeepRemote(ISavegameDownloadHandler<TSavegame, TSummary> downloadHandler) =>
        ChilliConnectModule.GetCloudDataAsync(new PlayerDataGetter(new SavegameDownloadHandler<TSavegame, TSummary>(this, downloadHandler), [CloudKey]));

    public TSavegame? ParseSavegame(string version, string text) =>
        version == m_currentSaveVersion ? m_currentParser.Parse(text) : m_converter.Convert(version, text);

    public List<string> GetPreviousHashes() => m_persistentData.lastHashes;

    /// <summary>The server's word on which copies this device knows.</summary>
    public void ConfirmSavegame(List<string> hashes)
    {
        m_persistentData.lastHashes = hashes;
        SavePersistentData();
    }

    public void LoadPersistentData() =>
        m_persistentData = PlainJson.TryRead<SavegameSystemPersistentDTO>(Preferences.GetString(PersistentKey), out var stored) ? stored : new SavegameSystemPersistentDTO();

    public void SavePersistentData()
    {
        Preferences.SetString(PersistentKey, PlainJson.Write(m_persistentData));
        Preferences.Save();
    }
}
