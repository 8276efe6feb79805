using Engine;

namespace QModules.Outside;

/// <summary>Base of the stand-ins' panels: another program lies over the game as long as one is open.</summary>
public abstract class OutsidePanel : Component
{
    private IDisposable? m_pause;

    protected static T Show<T>(string path) where T : OutsidePanel
    {
        var panel = Resources.Require<Template<T>>(path).Instantiate();
        panel.Object.KeepAcrossScenes();
        return panel;
    }

    protected override void OnCreated() => m_pause = App.Pause();

    protected override void OnDestroyed() => m_pause?.Dispose();

    protected override void OnFrame()
    {
        if (!Input.Back)
            return;
        Input.UseUpBack();
        GoBack();
    }

    /// <summary>The back key.</summary>
    protected abstract void GoBack();

    /// <summary>The game goes on first, as it would when the other program has gone, and then hears the answer.</summary>
    protected void Close(Action answer)
    {
        if (!Object.ActiveSelf)
            return;
        Object.SetActive(false);
        Object.Destroy();
        m_pause?.Dispose();
        answer();
    }
}
