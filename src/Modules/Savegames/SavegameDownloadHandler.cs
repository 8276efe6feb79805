using Engine;
using QModules.ChilliConnect;

namespace QModules.Savegames;

/// <summary>Makes a saved game of what the server keeps. Once the game has taken it, the server hears that this device has it now.</summary>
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
        var header = entries.Count > 0 && PlainJson.TryRead<SavegameDTO<TSummary>>(entries[0].json, out var read) && read.summary != null ? read : null;
        var savegame = header == null ? null : Parse(header, entries[0].attachment!);
        if (!await handler.HandleSavegame(savegame, header?.summary) || savegame == null)
            return;
        // Also when the server doesn't hear of it now, there is nothing to ask the player the next time.
        system.GetPreviousHashes().Add(header!.hash);
        await system.SolveConflictKeepLocal(savegame, header.summary!, null);
    }

    private TSavegame? Parse(SavegameDTO<TSummary> header, string text)
    {
        try
        {
            return system.ParseSavegame(header.version != "" ? header.version : header.summary!.GetVersion(), text);
        }
        catch (Exception error)
        {
            // Whatever an unknown text does to its reader, the player's own progress goes on.
            Log.Error($"The cloud's saved game can't be read: {error}");
            return null;
        }
    }
}
