/*
 * Reads and writes the player properties as one JSON text, which goes to and from the parser or
 * handler without being interpreted here. Getter and setter share the method name and the answer's
 * key.
 */
using System.Text.Json.Nodes;

namespace QModules.ChilliConnect;

public interface IPlayerPropertiesParser
{
    Task ParseData(string json);

    Task HandleFailure();
}

/// <summary>Fetches what the backend sorts players by.</summary>
public class PlayerPropertiesGetter(IPlayerPropertiesParser parser) : ACloudDataGetter
{
    public override string methodName => "PLAYER_PROPERTIES";
    public override string returnObjectData => "playerProperties";

    public override Task HandleFailure() => parser.HandleFailure();

    /// <summary>
    /// The properties must be a string under "data"; a nested object there would make GetString
    /// throw.
    /// </summary>
    public override Task ParseData(MultiTypeDictionary data) => parser.ParseData(data.GetString("data"));
}

public interface IPlayerPropertiesSetterHandler
{
    Task ParseReturn(string json);

    Task HandleFailure();
}

public class PlayerPropertiesSetter(IPlayerPropertiesSetterHandler handler, string json) : ACloudDataSetter
{
    public override string methodName => "PLAYER_PROPERTIES";
    public override string returnObjectData => "playerProperties";
    /// <summary>
    /// The string becomes a JSON string value, so its quotes are escaped and it isn't nested as an
    /// object.
    /// </summary>
    public override Dictionary<string, JsonNode> extraData { get; } = new() { ["playerProperties"] = json };

    public override Task HandleFailure() => handler.HandleFailure();

    public override Task ParseData(MultiTypeDictionary data) => handler.ParseReturn(data.GetString("data"));
}
