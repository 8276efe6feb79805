/*
 * Carries a save to the server and its answer back. SavegameSetter sends the document as JSON and
 * makes a SavegameResponse of what returns; SavegameSystem hands it a SavegameSystemSetterHandler,
 * which tells the game's optional handler and then stores the confirmed hashes.
 */
using System.Text.Json.Nodes;
using QModules.ChilliConnect;

namespace QModules.Savegames;

internal class SavegameSetter<TSummary>(SavegameDTO<TSummary> savegame, ISavegameSetterHandler<TSummary> handler) : ACloudDataSetter
    where TSummary : class, ISummaryClass, new()
{
    public override string methodName => "SAVEGAME";
    public override string returnObjectData => "savegame";
    /// <summary>
    /// Written while the setter is constructed: SavegameSystem adds the new hash to the same list
    /// right afterwards, and that hash must not be in what is sent.
    /// </summary>
    public override Dictionary<string, JsonNode> extraData { get; } = new() { ["savegame"] = PlainJson.Write(savegame) };

    public override Task HandleFailure() => handler.HandleFailure();

    public override Task ParseData(MultiTypeDictionary data) => handler.ParseReturn(SavegameResponse<TSummary>.FromChilliConnectResponse(data));
}

/// <summary>Notes what the server has confirmed, after the game has heard of it.</summary>
internal class SavegameSystemSetterHandler<TSavegame, TSummary>(SavegameSystem<TSavegame, TSummary> system, ISavegameSetterHandler<TSummary>? handler) : ISavegameSetterHandler<TSummary>
    where TSavegame : class
    where TSummary : class, ISummaryClass, new()
{
    public Task ParseReturn(SavegameResponse<TSummary> response)
    {
        var told = handler?.ParseReturn(response) ?? Task.CompletedTask;
        // A conflict leaves the remembered hashes as they are, so the device doesn't pass for one
        // that knows the other copy.
        if (!response.isConflict && response.data != null)
            system.ConfirmSavegame(response.data.lastConfirmedHashes);
        return told;
    }

    public Task HandleFailure() => handler?.HandleFailure() ?? Task.CompletedTask;
}
