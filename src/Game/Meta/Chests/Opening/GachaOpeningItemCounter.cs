namespace Mirelo;

/// <summary>How many things are still in the chest.</summary>
public class GachaOpeningItemCounter : Component
{
    private const string ChangeAnimation = "ItemsCounterChange";

    public Label m_itemCounterText = null!;

    /// <summary>Its clip changes the number somewhere on its way by <see cref="OnShouldUpdateNumber"/>.</summary>
    public ClipPlayer m_animation = null!;

    private int m_nextValue;

    /// <summary>Nothing is shown for 0.</summary>
    public void Show(int value, bool animated)
    {
        m_nextValue = value;
        Object.SetActive(value > 0);
        if (!animated || !m_animation.Play(ChangeAnimation))
            OnShouldUpdateNumber();
    }

    public void OnShouldUpdateNumber() => m_itemCounterText.Text = $"{m_nextValue}";
}
