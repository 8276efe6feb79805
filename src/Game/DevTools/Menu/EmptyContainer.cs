namespace Mirelo;

/// <summary>A block within a section.</summary>
public class EmptyContainer : Component
{
    public SceneObject content = null!;
}

/// <summary>A block that shows while a condition holds and takes no room otherwise.</summary>
public class EmptyContainerIf : EmptyContainer
{
    public LayoutItem layoutElement = null!;
    public Func<bool>? condition;

    private bool m_isActive = true;

    protected override void OnStart()
    {
        m_isActive = content.ActiveSelf;
        layoutElement.Ignored = !m_isActive;
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (condition == null || condition() == m_isActive)
            return;
        m_isActive = !m_isActive;
        content.SetActive(m_isActive);
        layoutElement.Ignored = !m_isActive;
    }
}
