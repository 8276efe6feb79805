namespace Mirelo;

/// <summary>Lets the back key press the buttons of its object. The one that was enabled last has the key.</summary>
public class BackButton : Component, ITakesBackKey
{
    /// <summary>Off: it keeps the key after a press. On a popup each keeps it until that closes, which it may refuse.</summary>
    public bool m_removeOnPress = true;

    /// <summary>True when something was pressed and the key goes to the next one.</summary>
    public bool Press()
    {
        var pressed = false;
        foreach (var button in Object.Components.OfType<Button>().Where(button => button.IsActiveAndEnabled && button.Interactable && !Control.IsHeldBack(Object)).ToList())
        {
            button.Click();
            pressed = true;
        }
        return pressed && m_removeOnPress && GetInParents<SimplePopup>() == null;
    }

    protected override void OnEnabled() => BackButtonListener.Push(this);

    protected override void OnDisabled() => BackButtonListener.Remove(this);
}
