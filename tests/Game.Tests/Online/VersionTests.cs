/*
 * Checks how the game's own version is judged against the newest and oldest ones that a server
 * names, and that a suggested update can be put off. App.Version is static, so the constructor
 * remembers it and Dispose puts it back for the tests that follow.
 */
using Mirelo.Server;
using QModules;
using QModules.VersionChecker;

namespace Mirelo.Tests;

public class VersionTests : GameTest
{
    private readonly GameServer m_server;
    private readonly string m_version = App.Version;

    public VersionTests() => m_server = new GameServer(ServerAddress.Inside);

    public override void Dispose()
    {
        App.Version = m_version;
        base.Dispose();
    }

    /// <summary>
    /// A missing part sorts below zero, as in System.Version, so 1.2 is older than 1.2.0 and
    /// already too old. A minimum that is no version gives ERROR.
    /// </summary>
    [Theory]
    [InlineData("1.4.0", "1.4.0", "1.2", EVersionStatus.UP_TO_DATE)]
    [InlineData("1.3.9", "1.4.0", "1.2", EVersionStatus.UPDATE_AVAILABLE)]
    [InlineData("1.1", "1.4.0", "1.2", EVersionStatus.DEPRECATED)]
    [InlineData("1.2", "1.4.0", "1.2.0", EVersionStatus.DEPRECATED)]
    [InlineData("1.2", "1.4.0", "soon", EVersionStatus.ERROR)]
    public async Task AVersionIsJudgedByTheNewestAndTheOldest(string own, string last, string min, EVersionStatus status)
    {
        App.Version = own;
        m_server.Versions = (last, min);
        Assert.Equal(status, await VersionChecker.GetVersionStatusAsync());
    }

    [Fact]
    public void ASuggestionCanBePutOff()
    {
        Frame();
        var flow = VersionChecker.DoDefaultFlowAsync(EVersionStatus.UPDATE_AVAILABLE);
        var player = new ScriptedPlayer();
        player.Run(0.5f);
        Assert.False(flow.IsCompleted);
        player.Tap("Later");
        player.Run(0.1f);

        Assert.True(flow.IsCompleted);
        Assert.False(ScriptedPlayer.Sees("Later"));
    }
}
