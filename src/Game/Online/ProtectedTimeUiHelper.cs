using System.Collections;

namespace Mirelo;

/// <summary>Waits for the synchronised clock in the player's name.</summary>
public static class ProtectedTimeUiHelper
{
    private const float LongestWait = 5;

    /// <summary>
    /// Calls back exactly once: at once when the clock is synchronised, else when the synchronisation ended or after
    /// five seconds. The answer says whether the clock may be trusted.
    /// </summary>
    public static void PerformWithProtectedTimeAsync(Action<bool, IProtectedTime> callback)
    {
        if (ProtectedTime.Instance.IsProtected)
            callback(true, ProtectedTime.Instance);
        else
            AppRoutines.Start("Wait for the clock", WaitAndCall(callback));
    }

    private static IEnumerator WaitAndCall(Action<bool, IProtectedTime> callback)
    {
        var isOver = false;
        EventManager.EventDelegate<ProtectedTimeSyncEvent> onSynchronised = _ => isOver = true;
        EventManager.Instance.AddListener(onSynchronised);
        var end = Time.UnscaledNow + LongestWait;
        yield return Wait.Until(() => isOver || ProtectedTime.Instance.IsProtected || Time.UnscaledNow >= end);
        EventManager.Instance.RemoveListener(onSynchronised);
        callback(ProtectedTime.Instance.IsProtected, ProtectedTime.Instance);
    }
}
