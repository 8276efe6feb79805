namespace Mirelo;

/// <summary>Asks whether the player likes the game. Nothing opens it yet, so nobody has said no.</summary>
public class RateMePopup : SimplePopup
{
    /// <summary>The player has said so, and isn't asked again.</summary>
    public static bool DidntLikeTheGame => false;
}
