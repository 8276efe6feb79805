/*
 * Checks which addresses Desktop.Open passes on to the system, and that Desktop.Notify does not
 * run a program of the expected name from the working folder.
 */
namespace Engine.Tests;

public class DesktopTests : EngineTest
{
    [Theory]
    [InlineData("https://example.org/help?a=b", true)]
    [InlineData("mailto:team@example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("/bin/sh", false)]
    [InlineData("example.org", false)]
    public void OnlyPagesAndMailsAreHandedOut(string address, bool expected)
    {
        var opened = false;
        // Stands in for the system's opener, so no browser starts and the flag shows whether Open
        // got that far. A refused address must both return false and leave the opener uncalled.
        Desktop.Opener = _ => opened = true;

        Assert.Equal((expected, expected), (Desktop.Open(address), opened));
    }

    [Fact]
    public void AMessageStartsNothingThatLiesInTheWorkingFolder()
    {
        if (OperatingSystem.IsWindows())
            return;
        // Where there is a real one, it shall find no desktop.
        Environment.SetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS", "unix:path=/nowhere");
        // Puts a script with the name of the system's tool into the working folder; if it is
        // started, it leaves a file ending in ".ran" beside itself.
        var trap = Path.GetFullPath(OperatingSystem.IsMacOS() ? "osascript" : "notify-send");
        File.WriteAllText(trap, "#!/bin/sh\ntouch \"$0.ran\"\n");
        File.SetUnixFileMode(trap, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        try
        {
            Desktop.Notify("title", "text");
            // The tool would run as a process of its own, so its trace could come late; a passing
            // test waits out the full half second.
            Assert.False(SpinWait.SpinUntil(() => File.Exists(trap + ".ran"), TimeSpan.FromSeconds(0.5)));
        }
        finally
        {
            File.Delete(trap);
            File.Delete(trap + ".ran");
        }
    }
}
