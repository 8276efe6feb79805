namespace Mirelo;

/// <summary>Finds the right moment to ask whether the player likes the game.</summary>
public static partial class RateMe
{
    public static void TriggerEvent(string eventName)
    {
    }

    public static bool canBeShown => false;

    public static Task TryShowPopupAsync() => Task.CompletedTask;
}
