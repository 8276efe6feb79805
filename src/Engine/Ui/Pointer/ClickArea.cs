namespace Engine;

/// <summary>An invisible area that is clicked: the background behind a popup, a line of a list.</summary>
public sealed class ClickArea : UiElement, IPointerClick
{
    public event Action? Clicked;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (CanvasGroup.Allows(Object) && !Control.IsHeldBack(Object))
            Clicked?.Invoke();
    }
}
