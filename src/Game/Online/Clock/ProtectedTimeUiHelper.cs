using System.Collections;

namespace Mirelo;

/// <summary>Waits for the synchronised clock in the player's name, five seconds at most.</summary>
public static class ProtectedTimeUiHelper
{
    private const float LongestWait = 5;

    /// <summary>Does it once the clock can be trusted; when it can't, the player is told why not.</summary>
    public static void PerformWithProtectedTimeAsync(Action callback, bool showOverlay, string errorMessageId) =>
        PerformWithProtectedTimeAsync((IProtectedTime _) => callback(), showOverlay, errorMessageId);

    public static void PerformWithProtectedTimeAsync(Action<IProtectedTime> callback, bool showOverlay, string errorMessageId) =>
        PerformWithProtectedTimeAsync((isProtected, clock) =>
        {
            if (isProtected)
                callback(clock);
            else
                SimpleTextPopup.Create("MRL_STR_ERROR", errorMessageId, PopupCanvas.Front);
        }, showOverlay);

    /// <summary>
    /// Calls back exactly once: at once when the clock is synchronised, else when the synchronisation ended or time is up.
    /// The answer says whether the clock may be trusted.
    /// </summary>
    public static void PerformWithProtectedTimeAsync(Action<bool, IProtectedTime> callback, bool showOverlay)
    {
        var clock = ProtectedTime.Instance;
        if (clock.IsProtected)
            callback(true, clock);
        else
            RoutineHelper.Instance.Run(WaitAndCall(clock, callback, showOverlay));
    }

    private static IEnumerator WaitAndCall(IProtectedTime clock, Action<bool, IProtectedTime> callback, bool showOverlay)
    {
        var isOver = false;
        EventManager.EventDelegate<ProtectedTimeSyncEvent> onSynchronised = _ => isOver = true;
        EventManager.Instance.AddListener(onSynchronised);
        if (showOverlay)
            WaitingOverlay.Instance.Show();
        var end = Time.UnscaledNow + LongestWait;
        clock.Synchronise();
        while (!isOver && Time.UnscaledNow < end)
            yield return Wait.EndOfFrame;
        Log.Info($"PerformWithProtectedTimeAsync - {clock.IsProtected}");
        if (showOverlay)
            WaitingOverlay.Instance.Hide();
        EventManager.Instance.RemoveListener(onSynchronised);
        callback(clock.IsProtected, clock);
    }

    /// <summary>Lives through scene loads, as the waits have to.</summary>
    private class RoutineHelper : Singleton<RoutineHelper>;
}
