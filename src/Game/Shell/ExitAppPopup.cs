namespace Mirelo;

/// <summary>Asks whether the player really wants to leave the game.</summary>
public class ExitAppPopup : SimplePopup
{
    public void ContinueGame() => CloseOrOkClicked();

    public void ForfeitGame()
    {
        AddCloseOrOkClickedAction(OnForfeit);
        CloseOrOkClicked();
    }

    public void OnForfeit() => App.Quit();
}
