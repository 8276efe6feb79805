/*
 * Checks the opening of web pages from the game. The constructor puts a delegate in the place of
 * the desktop's browser, which notes each address and reports success or failure by m_hasBrowser;
 * the tests then close the page as a player would, by button or key.
 */
using QModules.LinkOpener;

namespace Mirelo.Tests;

public class LinkTests : GameTest
{
    private readonly List<string> m_opened = [];
    private bool m_hasBrowser = true;

    public LinkTests() => Desktop.Opener = address =>
    {
        m_opened.Add(address.AbsoluteUri);
        return m_hasBrowser;
    };

    [Fact]
    public void OnePageAtATimeIsOpen()
    {
        var events = new List<string>();
        InAppBrowser.onOpened += () => events.Add("opened");
        InAppBrowser.onClosed += () => events.Add("closed");
        // The spaces around the address must be gone when it reaches the opener, and the second
        // page is dropped because the first is still open.
        InAppBrowser.Open("  https://gubs.example/terms ");
        InAppBrowser.Open("https://gubs.example/privacy");
        Assert.True(InAppBrowser.isOpen);
        ClosePage();

        Assert.False(InAppBrowser.isOpen);
        Assert.Equal(["https://gubs.example/terms"], m_opened);
        Assert.Equal(["opened", "closed"], events);
    }

    [Fact]
    public void APageThatCannotBeOpenedSaysSoUntilTheBackKeyClosesIt()
    {
        m_hasBrowser = false;
        InAppBrowser.Open("https://gubs.example/terms");
        Assert.Equal(Localization.GetTranslation("MRL_STR_WEB_PAGE_FAILED"), Scenes.FindComponent<WebPanel>()!.m_message.Text);
        var player = new ScriptedPlayer();
        player.Run(0.2f);
        player.PressKey(Key.Escape);
        Assert.False(InAppBrowser.isOpen);
    }

    private static void ClosePage()
    {
        var player = new ScriptedPlayer();
        // Lets frames pass before and after the tap, so that the button is there and the closing
        // is done.
        player.Run(0.2f);
        player.Tap("Continue");
        player.Run(0.2f);
    }
}
