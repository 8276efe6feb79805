namespace Mirelo;

/// <summary>Covers the screen while a word of help is open, and catches the touch that closes it.</summary>
public class TooltipHelpBlocker : Component
{
    public event Action? OnClosed;

    public void OnButtonClicked() => OnClosed?.Invoke();

    protected override void OnFrame()
    {
        if (Input.Touches.Count > 0 || Input.AnyKeyDown)
            OnClosed?.Invoke();
    }
}

/// <summary>Hands the events of clips on to the message they belong to.</summary>
public class TooltipHelpMessageDelegate : Component
{
    public TooltipHelpMessage m_tooltip = null!;

    public void OnAppearanceAnimationEnded() => m_tooltip.OnAppearanceAnimationEnded();

    public void OnDisappearanceAnimationEnded() => m_tooltip.OnDisappearanceAnimationEnded();
}
