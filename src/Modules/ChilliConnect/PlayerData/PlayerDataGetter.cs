using System.Text.Json.Nodes;

namespace QModules.ChilliConnect;

/// <summary>Something the backend keeps for the player: a JSON value, and a longer text beside it.</summary>
public record PlayerDataDTO(string key, string json, string? attachment)
{
    public string json { get; } = string.IsNullOrWhiteSpace(json) ? "{}" : json;
}

public interface IPlayerDataParser
{
    Task ParseData(List<PlayerDataDTO> entries);

    Task HandleFailure();
}

/// <summary>Fetches entries by their keys, then the texts beside them one after another.</summary>
public class PlayerDataGetter(IPlayerDataParser parser, IEnumerable<string> keys) : ACloudDataGetter
{
    public override string methodName => "PLAYER_DATA";
    public override string returnObjectData => "playerData";
    public override Dictionary<string, JsonNode> extraData { get; } = new() { ["playerData"] = new JsonArray([.. keys]) };

    public override Task HandleFailure() => parser.HandleFailure();

    public override async Task ParseData(MultiTypeDictionary data)
    {
        var entries = new List<PlayerDataDTO>();
        foreach (var entry in data.GetDictionaries("data"))
        {
            var key = entry.GetString("key");
            var attachment = entry.GetBool("hasAttachment") ? await ChilliConnectModule.GetPlayerDataAttachmentAsync(key) : "";
            entries.Add(new PlayerDataDTO(key, entry.GetString("value"), attachment));
        }
        await parser.ParseData(entries);
    }
}
