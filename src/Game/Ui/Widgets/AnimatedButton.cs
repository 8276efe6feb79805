namespace Mirelo;

/// <summary>A button that plays its press to the end before anything happens, and can't be pressed meanwhile.</summary>
public class AnimatedButton : Component
{
    public Button m_button = null!;
    public ClipPlayer? m_animation;
    public string m_pressAnimationName = "ButtonCombinedBasePress";

    private bool m_isAnimating;

    public event Action? AnimationFinished;

    public void OnPress()
    {
        if (m_animation == null)
            return;
        m_animation.Play(m_pressAnimationName);
        m_button.Interactable = false;
        m_isAnimating = true;
    }

    protected override void OnCreated() => m_button.Clicked += OnPress;

    protected override void OnFrame()
    {
        if (!m_isAnimating || m_animation!.IsPlaying)
            return;
        m_isAnimating = false;
        m_button.Interactable = true;
        AnimationFinished?.Invoke();
    }
}
