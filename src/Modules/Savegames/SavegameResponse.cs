using QModules.ChilliConnect;

namespace QModules.Savegames;

/// <summary>The server's answer to a save: it was taken, or it is in conflict with another.</summary>
public class SavegameResponse<TSummary> where TSummary : class
{
    public SavegameResponseDataDTO? data;
    public SavegameResponseConflictDTO<TSummary>? conflict;

    public bool isConflict => conflict != null;

    public static SavegameResponse<TSummary> FromChilliConnectResponse(MultiTypeDictionary answer) => new()
    {
        data = answer.TryGet<string>("data", out var data) ? PlainJson.Read<SavegameResponseDataDTO>(data) : null,
        conflict = answer.TryGet<string>("conflict", out var conflict) ? PlainJson.Read<SavegameResponseConflictDTO<TSummary>>(conflict) : null,
    };
}
