/*
 * Keeps an on/off state and shows the objects that belong to it. Init and Set change the state
 * silently; only Toggle, which OnButton leads to, also calls the handler given to Init.
 */
namespace Mirelo;

/// <summary>A button with two looks, one of which shows.</summary>
public class ToggleButton : Component
{
    public SceneObject? m_activeState;
    public SceneObject? m_inactiveState;
    public Button m_button = null!;
    public Graphic? m_activeVisual;
    public Graphic? m_inactiveVisual;

    private Action? m_onToggle;

    public bool IsOn { get; private set; }

    public void Init(bool isOn, Action? onToggle)
    {
        Set(isOn);
        m_onToggle = onToggle;
    }

    public void Set(bool isOn)
    {
        IsOn = isOn;
        m_activeState?.SetActive(isOn);
        m_inactiveState?.SetActive(!isOn);
        m_button.TargetGraphic = isOn ? m_activeVisual : m_inactiveVisual;
    }

    public void OnButton() => Toggle();

    public void Toggle()
    {
        // Changed before the handler runs, so the handler reads the new IsOn.
        Set(!IsOn);
        m_onToggle?.Invoke();
    }
}
