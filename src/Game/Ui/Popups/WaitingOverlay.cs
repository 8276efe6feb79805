namespace Mirelo;

/// <summary>Covers the screen while the player has to wait for an answer from outside.</summary>
public class WaitingOverlay : Singleton<WaitingOverlay>
{
    private SceneObject? m_overlay;

    public void Init(Template template)
    {
        if (m_overlay.IsAlive())
            return;
        m_overlay = template.Instantiate(Object);
        m_overlay.SetActive(false);
        // It has no buttons, so while it shows the back key does nothing.
        m_overlay.GetOrAdd<BackButton>();
    }

    public bool IsShown() => m_overlay.IsAlive() && m_overlay.ActiveSelf;

    /// <summary>Not counted: one Hide ends any number of these.</summary>
    public void Show() => m_overlay.OrNull()?.SetActive(true);

    public void Hide() => m_overlay.OrNull()?.SetActive(false);

    protected override void OnCreated() => App.Resumed += AppearAnew;

    protected override void OnDestroyed() => App.Resumed -= AppearAnew;

    /// <summary>The answer mostly comes right after the other program's window has gone, and it would flash up between the two.</summary>
    private void AppearAnew()
    {
        if (!IsShown())
            return;
        Hide();
        Show();
    }
}
