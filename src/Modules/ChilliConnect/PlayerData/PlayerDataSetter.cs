/*
 * Writes player data entries to the backend by turning them into JSON that travels as the
 * request's extra data. The handler hears only of a failure, since ParseData has nothing to pass
 * on.
 */
using System.Text.Json.Nodes;

namespace QModules.ChilliConnect;

public interface IPlayerDataSetterHandler
{
    Task HandleFailure();
}

public class PlayerDataSetter(IPlayerDataSetterHandler handler, IEnumerable<PlayerDataDTO> entries) : ACloudDataSetter
{
    public override string methodName => "PLAYER_DATA";
    public override string returnObjectData => "playerData";
    /// <summary>
    /// Converted on construction, so entries added to the sequence later aren't sent.
    /// </summary>
    public override Dictionary<string, JsonNode> extraData { get; } = new() { ["playerData"] = ConvertToChilliFormat(entries) };

    public static JsonArray ConvertToChilliFormat(IEnumerable<PlayerDataDTO> entries) => new([.. entries.Select(Convert)]);

    public override Task HandleFailure() => handler.HandleFailure();

    public override Task ParseData(MultiTypeDictionary data) => Task.CompletedTask;

    private static JsonNode Convert(PlayerDataDTO entry)
    {
        var converted = new JsonObject { ["key"] = entry.key, ["value"] = entry.json };
        // A blank attachment is left out: key "a" with blank json and no attachment gives only key
        // "a" and value "{}".
        if (!string.IsNullOrWhiteSpace(entry.attachment))
            converted["attachment"] = entry.attachment;
        return converted;
    }
}
