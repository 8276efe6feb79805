namespace Mirelo;

/// <summary>Asks whether the player wants to go on or to give up.</summary>
public class PauseGamePopup : SimplePopup
{
    public void ContinueGame() => CloseOrOkClicked();

    public void Close() => CloseOrOkClicked();

    public void ForfeitGame()
    {
        AddCloseOrOkClickedAction(OnForfeit);
        CloseOrOkClicked();
    }

    public void OnForfeit() => GameManager.Instance?.ForfeitGame();
}
