namespace Mirelo;

/// <summary>Lies behind the display and gives touches of the battlefield to the camera.</summary>
public class BattlefieldTouch : UiElement, IPointerDown, IPointerUp
{
    public GUIManager m_gui = null!;

    public void OnPointerDown(PointerEvent pointer) => m_gui.OnBGTouch();

    public void OnPointerUp(PointerEvent pointer) => m_gui.OnBGTouchUp();
}
