namespace Mirelo;

/// <summary>
/// Greets the player on the main menu, once in a game's life. The visit in which the tutorial ends leads on to other things, so the
/// greeting waits for the next one.
/// </summary>
public class GreetingsController : Component
{
    public Template<SimplePopup> m_popupTemplate = null!;

    private SimplePopup? simplePopup;

    /// <summary>Since this visit began.</summary>
    public bool IsDue { get; private set; }

    public bool ShouldShowPopup() =>
        Settings.popups.isGreetingsActive
        && !MetagameInfo.Instance.PlayerProgress.GetGreetingShown()
        && MetagameInfo.Instance.IsTutorialFinished;

    public void ShowPopup()
    {
        simplePopup = m_popupTemplate.Instantiate(PopupCanvas.Front);
        simplePopup.OnClosed += PopupOnOnClosed;
    }

    public void PopupOnOnClosed()
    {
        simplePopup!.OnClosed -= PopupOnOnClosed;
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
    }

    protected override void OnCreated() => IsDue = ShouldShowPopup();
}
