using Engine;

namespace QModules.VersionChecker;

/// <summary>Tells of a new version. Which of its two operations the buttons offer is up to the template.</summary>
public class NotifyUpdatePopup : Component
{
    private readonly TaskCompletionSource m_taskCompletion = new();

    /// <summary>Ends when the player closes it.</summary>
    public Task OpenAsync() => m_taskCompletion.Task;

    public void Close() => m_taskCompletion.TrySetResult();

    /// <summary>The popup stays open, for the player comes back with the same version.</summary>
    public void OpenStore() => Desktop.Open($"{VersionChecker.settings.m_storeAddress}/store/apps/details?id={Uri.EscapeDataString(App.Name)}");

    // Whoever waits for a popup that is gone would wait for ever.
    protected override void OnDestroyed() => Close();
}
