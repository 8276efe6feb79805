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

    public void OnForfeit()
    {
        // The match may have been decided while the popup was open.
        if (GameManager.Instance is { GameHasEnded: false } game)
            game.ForfeitGame();
    }
}
