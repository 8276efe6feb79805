/*
 * Runs the script that a request names, for a player who is already logged in. The two data
 * scripts share Answer, which goes through the names in the request and has Read or Write make one
 * member of the output for each. Configuration, catalog and texts don't travel in the output:
 * Package publishes them as an archive and gives its address and checksum, and the client fetches
 * it with another request. What a script changes in the player is saved before it answers.
 * Failures leave as a ServerError or as the exception of a bad parameter, and GameServer turns
 * both into answers.
 */
namespace Mirelo.Server;

/// <summary>The scripts that players run: reading and writing their data, storing their profile, asking about an offer.</summary>
internal sealed class Scripts(Packages packages, string baseAddress)
{
    /// <summary>
    /// Null means the built-in one. It is looked up at each GAME_CONFIG, so a change shows with the
    /// next request.
    /// </summary>
    public string? Configuration { get; set; }

    public JsonObject Run(string key, Player player, JsonObject parameters) => key switch
    {
        "GET_DATA_INTERFACE" => Answer(parameters, "dataToGet", (name, extra) => Read(player, name, extra)),
        "SET_DATA_INTERFACE" => Answer(parameters, "dataToSet", (name, extra) => Write(player, name, extra)),
        "STORE_PROFILE" => StoreProfile(player, parameters),
        "CHECK_OFFER" => CheckOffer(parameters),
        _ => throw new ServerError(ServerError.ScriptNotFound, $"There is no script '{key}'"),
    };

    private static JsonObject Answer(JsonObject parameters, string listName, Func<string, JsonObject, (string Member, JsonObject Answer)> answerTo)
    {
        var output = new JsonObject { ["apiCalls"] = 1 };
        // Must be there even if no name needs it, as with CATALOG alone; without it the request
        // counts as unreadable.
        var extra = parameters["extraData"]!.AsObject();
        // The names are handled in their order, and Write saves after each. If the second one
        // fails, the first stays saved although the sender gets only the error.
        foreach (var name in parameters[listName]!.AsArray())
        {
            var (member, answer) = answerTo(name!.GetValue<string>(), extra);
            answer["apiCalls"] = 1;
            output[member] = answer;
        }
        return output;
    }

    /// <summary>
    /// PLAYER_DATA gives only the entries whose keys the request lists in extraData, while
    /// PLAYER_PROPERTIES gives the whole stored text, as a string and not as an object.
    /// </summary>
    private (string, JsonObject) Read(Player player, string name, JsonObject extra) => name switch
    {
        "GAME_CONFIG" => ("gameConfig", Package("gameConfig", "config", [new("content", Configuration ?? Resources.LoadText("Configs/GameConfig")!)])),
        "CATALOG" => ("catalog", Package("catalog", "catalog", ServerCatalog.At(Time.DeviceUtc).Select(document => KeyValuePair.Create($"{document.Type}_{document.Key}.json", document.Text)))),
        "LOCALIZATION" => ("localization", Package("localization", "localization", Texts())),
        "PLAYER_DATA" => ("playerData", new JsonObject { ["data"] = Entries(player, extra["playerData"]!.AsArray()) }),
        "PLAYER_PROPERTIES" => ("playerProperties", new JsonObject { ["data"] = player.Properties }),
        _ => throw new ServerError(ServerError.ScriptFailed, $"There is no data '{name}'"),
    };

    private static (string, JsonObject) Write(Player player, string name, JsonObject extra)
    {
        var answer = name switch
        {
            "SAVEGAME" => ("savegame", SavegameDesk.Take(player, extra["savegame"]!.GetValue<string>())),
            "PLAYER_DATA" => ("playerData", WriteEntries(player, extra["playerData"]!.AsArray())),
            "PLAYER_PROPERTIES" => ("playerProperties", WriteProperties(player, extra["playerProperties"]!.GetValue<string>())),
            _ => throw new ServerError(ServerError.ScriptFailed, $"There is no data '{name}'"),
        };
        // Reached only if the change went through. After a conflict over a saved game it writes
        // the record with the old save still in it.
        player.Save();
        return answer;
    }

    /// <summary>
    /// If the third entry is unreadable, the first two aren't kept either: the exception passes by
    /// the Save in Write, and the changed Player object goes with the request.
    /// </summary>
    private static JsonObject WriteEntries(Player player, JsonArray entries)
    {
        foreach (var entry in entries)
            player.SetData(entry!["key"]!.GetValue<string>(), entry["value"]!.GetValue<string>(), entry["attachment"]?.GetValue<string>());
        return [];
    }

    /// <summary>
    /// Replaces the stored properties as a whole and doesn't merge them with the old ones.
    /// </summary>
    private static JsonObject WriteProperties(Player player, string properties)
    {
        player.Properties = properties;
        return new JsonObject { ["rejected"] = "[]", ["data"] = properties };
    }

    /// <summary>
    /// For member "gameConfig" and kind "config" this gives "gameConfigUrl", ending in
    /// "/packages/config-CHECKSUM.zip", and "gameConfigChecksum". Publishing comes first, as the
    /// address contains the checksum of the finished archive.
    /// </summary>
    private JsonObject Package(string member, string kind, IEnumerable<KeyValuePair<string, string>> texts)
    {
        var checksum = packages.Publish(kind, texts);
        return new JsonObject { [member + "Url"] = baseAddress + Packages.PathOf(kind, checksum), [member + "Checksum"] = checksum };
    }

    /// <summary>
    /// Turns a path such as "Localization/English" into the entry "English.txt" and leaves out
    /// whatever doesn't load as text.
    /// </summary>
    private static IEnumerable<KeyValuePair<string, string>> Texts() =>
        from path in Resources.PathsIn("Localization")
        let text = Resources.LoadText(path)
        where text != null
        select KeyValuePair.Create(path["Localization/".Length..] + ".txt", text);

    /// <summary>
    /// Keys that the player doesn't have are left out, so the answer can be shorter than the list
    /// that was asked for.
    /// </summary>
    private static JsonArray Entries(Player player, JsonArray keys) =>
        new([.. keys.Select(key => key!.GetValue<string>()).Where(player.Data.ContainsKey).Select(key => Entry(key, player.Data[key]!))]);

    /// <summary>
    /// Tells only whether there is an attachment; its text has to be fetched with
    /// GetPlayerDataAttachment.
    /// </summary>
    private static JsonNode Entry(string key, JsonNode stored) =>
        new JsonObject { ["key"] = key, ["value"] = stored["value"]!.DeepClone(), ["hasAttachment"] = stored["attachment"] != null };

    private static JsonObject StoreProfile(Player player, JsonObject parameters)
    {
        player.SetProfile(parameters["profile"]);
        player.Save();
        return new JsonObject { ["player_shortcode_set"] = true, ["messages"] = new JsonArray() };
    }

    /// <summary>
    /// Looks in the catalog as it stands at this moment, so an offer that has left it since the
    /// player's download is refused. The type must begin with "OFFER", or another document with the
    /// same key could be taken. The data goes out parsed, as JSON inside the answer and not as a
    /// string.
    /// </summary>
    private static JsonObject CheckOffer(JsonObject parameters)
    {
        var id = parameters["offerId"]!.GetValue<string>();
        var offer = ServerCatalog.At(Time.DeviceUtc).Find(document => document.Key == id && document.Type.StartsWith("OFFER", StringComparison.Ordinal))
            ?? throw new ServerError(ServerError.ScriptFailed, $"There is no offer '{id}'");
        return new JsonObject { ["OfferData"] = new JsonObject { ["Key"] = id, ["Data"] = JsonNode.Parse(offer.Data) } };
    }
}
