namespace Engine;

/// <summary>A switch. Shows one object while it is on and another while it is off; either may be missing.</summary>
public sealed class Toggle : Control, IPointerClick
{
    private bool m_isOn;

    /// <summary>Hears of the player's and the code's changes, not of <see cref="SetWithoutNotify"/>.</summary>
    public event Action<bool>? Changed;

    public SceneObject? OnLook { get; set; }

    public SceneObject? OffLook { get; set; }

    public bool IsOn
    {
        get => m_isOn;
        set
        {
            if (m_isOn == value)
                return;
            SetWithoutNotify(value);
            Changed?.Invoke(value);
        }
    }

    public void SetWithoutNotify(bool isOn)
    {
        m_isOn = isOn;
        Show();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!CanBeUsed)
            return;
        IsOn = !IsOn;
        RaiseUsed(); // only now, or the switch of the sound couldn't be heard turning it on
    }

    protected override void OnCreated() => Show();

    private void Show()
    {
        OnLook?.SetActive(m_isOn);
        OffLook?.SetActive(!m_isOn);
    }
}
