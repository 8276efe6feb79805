namespace Mirelo;

/// <summary>Lies behind the display and hears of touches of the battlefield.</summary>
public class BattlefieldTouch : UiElement, IPointerDown, IPointerUp
{
    public Action m_onTouch = null!;
    public Action m_onRelease = null!;

    public void OnPointerDown(PointerEvent pointer) => m_onTouch();

    public void OnPointerUp(PointerEvent pointer) => m_onRelease();
}
