namespace Mirelo;

/// <summary>Tells before the match what is special about its mode.</summary>
public class GameModePrematchPopup : Component
{
    /// <summary>Raised when it was shown and has gone again.</summary>
    public event Action? PopupShown;

    public void SetGameMode(GameModeType gameMode)
    {
    }

    public void Show() => PopupShown?.Invoke();
}
