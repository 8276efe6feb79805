using Engine;
using QModules.ChilliConnect;

namespace QModules.Savegames;

/// <summary>Makes a saved game of what the server keeps, and tells the server that this device has it now.</summary>
internal class SavegameDownloadHandler<TSavegame, TSummary>(SavegameSystem<TSavegame, TSummary> system, ISavegameDownloadHandler<TSavegame, TSummary> handler) : IPlayerDataParser
    where TSavegame : class
    where TSummary : class, ISummaryClass, new()
{
    public Task HandleFailure() => handler.HandleFailure();

    public async Task ParseData(List<PlayerDataDTO> entries)
    {
        // A copy whose text didn't come through isn't a broken one.
        if (entries is [{ attachment: null or "" }, ..])
        {
            await handler.HandleFailure();
            return;
        }
        var (savegame, summary) = entries.Count > 0 ? Read(entries[0]) : (null, null);
        if (savegame != null && summary != null)
            await system.SolveConflictKeepLocal(savegame, summary, null);
        await handler.HandleSavegame(savegame, summary);
    }

    private (TSavegame?, TSummary?) Read(PlayerDataDTO entry)
    {
        if (!PlainJson.TryRead<SavegameDTO<TSummary>>(entry.json, out var header) || header.summary == null)
            return (null, null);
        try
        {
            return (system.ParseSavegame(header.version != "" ? header.version : header.summary.GetVersion(), entry.attachment!), header.summary);
        }
        catch (Exception error)
        {
            // Whatever an unknown text does to its reader, the player's own progress goes on.
            Log.Error($"The cloud's saved game can't be read: {error}");
            return (null, header.summary);
        }
    }
}
