/*
 * Checks that two servers working on the same folder do not overwrite each other's changes. Each
 * copy of the game has its own address and server, but both log in with the same device id and so
 * share one player. Each writes the numbers 1 to 30 under its own key at the same time as the
 * other, and both last values must be there in the end.
 */
using System.Text.Json.Nodes;
using Mirelo.Server;

namespace Mirelo.Tests;

public class SharedServerTests : GameTest
{
    private readonly string m_folder = Directory.CreateTempSubdirectory().FullName;

    public override void Dispose()
    {
        base.Dispose();
        Directory.Delete(m_folder, recursive: true);
    }

    [Fact]
    public async Task TwoCopiesOfTheGameThatSaveAtOnceKeepWhatBothWrite()
    {
        AppFiles.Open(m_folder);
        var copies = new[] { "http://one.inside", "http://other.inside" }.Select(address =>
        {
            _ = new GameServer(address);
            return Task.Run(() => WriteNumbers(address));
        }).ToArray();
        await Task.WhenAll(copies);

        var players = Directory.GetFiles(m_folder, "*.json", SearchOption.AllDirectories);
        // One file shows that both logins found the same player. A lost change could leave a key
        // missing or below 30.
        var data = JsonNode.Parse(AppFiles.Read(Assert.Single(players))!)!["data"]!;
        Assert.Equal(("30", "30"), ((string?)data["http://one.inside"]!["value"], (string?)data["http://other.inside"]!["value"]));
    }

    private static async Task WriteNumbers(string address)
    {
        var login = await Ask("LogInUsingMobileDeviceId", new JsonObject { ["DeviceId"] = "device", ["CreatePlayer"] = true });
        for (var i = 1; i <= 30; i++)
        {
            var entry = new JsonObject { ["key"] = address, ["value"] = $"{i}" };
            var parameters = new JsonObject { ["dataToSet"] = new JsonArray("PLAYER_DATA"), ["extraData"] = new JsonObject { ["playerData"] = new JsonArray(entry) } };
            // A JsonNode can have only one parent, so the token is cloned for each request.
            await Ask("RunScript", new JsonObject { ["SessionToken"] = login["SessionToken"]!.DeepClone(), ["Key"] = "SET_DATA_INTERFACE", ["Params"] = parameters });
        }

        async Task<JsonNode> Ask(string operation, JsonObject parameters)
        {
            var reply = await Http.Post($"{address}/api/{operation}", parameters.ToJsonString());
            Assert.True(reply.IsSuccess, reply.Failure + reply.Text);
            return JsonNode.Parse(reply.Text)!;
        }
    }
}
