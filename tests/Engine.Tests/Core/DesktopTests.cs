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
        Desktop.Opener = _ => opened = true;

        Assert.Equal((expected, expected), (Desktop.Open(address), opened));
    }
}
