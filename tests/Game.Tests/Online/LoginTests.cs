/*
 * Checks that a player is created once, recognised by the stored id and secret, and replaced only
 * when the server refuses them. The tests log in against a server inside the process, whose Calls
 * and Trouble show and disturb the traffic.
 */
using Mirelo.Server;
using QModules;
using QModules.ChilliConnect;

namespace Mirelo.Tests;

/// <summary>The login of players who have an id and a secret in the place of a device.</summary>
public class LoginTests : GameTest
{
    private readonly GameServer m_server;

    public LoginTests() => m_server = new GameServer(ServerAddress.Inside);

    [Fact]
    public async Task APlayerIsMadeOnceAndKnownLater()
    {
        var first = await LogIn();
        var second = await LogIn();

        Assert.True(first.wasSuccessful);
        Assert.Equal(first.chilliConnectId, second.chilliConnectId);
        // The first login creates the player and then logs in; the second needs only the login.
        Assert.Equal(["CreatePlayer", "LogInUsingChilliConnect", "LogInUsingChilliConnect"], m_server.Calls.Select(call => call.Split('/')[^1]));
    }

    [Theory]
    [InlineData("0123456789abcdef01234567")]
    [InlineData("../../Preferences")]
    public async Task WhoeverIsRefusedBecomesANewPlayer(string id)
    {
        Preferences.SetString(ChilliConnectStandaloneLogin.CHILLI_USER_ID_KEY, id);
        Preferences.SetString(ChilliConnectStandaloneLogin.CHILLI_USER_SECRET_KEY, "secret");
        var result = await LogIn();

        Assert.True(result.wasSuccessful);
        Assert.NotEqual(id, result.chilliConnectId);
        Assert.Contains("will create a new user :: PlayerNotFound", Assert.Single(Errors));
    }

    /// <summary>
    /// Being unreachable differs from being refused: the login fails, but the stored id must
    /// survive it.
    /// </summary>
    [Fact]
    public async Task ABackendThatIsAwayTakesNobodysPlayer()
    {
        var known = await LogIn();
        m_server.Trouble = new ServerTrouble { At = "LogIn", IsOffline = true };
        Assert.False((await LogIn()).wasSuccessful);
        m_server.Trouble = null;

        Assert.Equal(known.chilliConnectId, (await LogIn()).chilliConnectId);
    }

    /// <summary>
    /// Login object and SDK are new each time, so a player is recognised only by what is stored
    /// outside them.
    /// </summary>
    private static Task<LoginResult> LogIn() => new ChilliConnectStandaloneLogin(new ChilliConnectSdk("")).Login();
}
