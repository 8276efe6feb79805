namespace Mirelo;

/// <summary>Greets the player on the main menu, once in a game's life and not before the tutorial is over.</summary>
public class GreetingsController : Component
{
    public Template<SimplePopup> m_popupTemplate = null!;

    private SimplePopup? simplePopup;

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

    protected override void OnCreated()
    {
        if (ShouldShowPopup())
            ShowPopup();
    }
}
