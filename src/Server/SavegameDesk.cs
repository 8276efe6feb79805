namespace Mirelo.Server;

/// <summary>
/// Takes saved games. A device says which of the server's copies it has seen; a copy that it hasn't seen belongs to another
/// device, and then the player decides.
/// </summary>
internal static class SavegameDesk
{
    private const string Key = "auto_savegame";

    /// <param name="document">The saved game with its summary and hashes, as JSON.</param>
    public static JsonObject Take(Player player, string document)
    {
        var sent = JsonNode.Parse(document)!.AsObject();
        var hash = sent["hash"]!.GetValue<string>();
        var stored = player.Data[Key] is { } entry ? JsonNode.Parse(entry["value"]!.GetValue<string>())!.AsObject() : null;
        if (stored != null && ConflictWith(stored, sent, hash, player.MustTakeCloud) is { } conflict)
            return new JsonObject { ["conflict"] = Describe(stored, conflict).ToJsonString() };

        var text = sent["savegame"]!.GetValue<string>();
        sent.Remove("savegame");
        player.SetData(Key, sent.ToJsonString(), text);
        player.MustTakeCloud = false;
        return new JsonObject { ["data"] = new JsonObject { ["lastConfirmedHashes"] = new JsonArray(hash) }.ToJsonString() };
    }

    private static string? ConflictWith(JsonObject stored, JsonObject sent, string hash, bool mustTakeCloud)
    {
        if (sent["ignoreConflicts"]!.GetValue<bool>())
            return null;
        if (mustTakeCloud)
            return "FORCED_SUPPORT";
        var storedHash = stored["hash"]!.GetValue<string>();
        var isKnown = storedHash == hash || sent["lastConfirmedHashes"]!.AsArray().Any(known => known!.GetValue<string>() == storedHash);
        return isKnown ? null : "DIFFERENT_PROGRESS";
    }

    private static JsonObject Describe(JsonObject stored, string type) => new()
    {
        ["version"] = stored["version"]!.DeepClone(),
        ["summary"] = stored["summary"]!.DeepClone(),
        ["conflictType"] = type,
        ["lastConfirmedHashes"] = new JsonArray(stored["hash"]!.DeepClone()),
        ["key"] = Key,
    };
}
