namespace Mirelo;

/// <summary>Each press opens a new popup on the scene's canvas for popups.</summary>
public class ShowPopupButton : Component
{
    public Button m_button = null!;
    public Template m_popup = null!;

    private PopupCanvas? m_canvas;

    protected override void OnStart()
    {
        m_canvas = PopupCanvas.Instance;
        m_button.Clicked += () =>
        {
            if (m_canvas.IsAlive())
                m_popup.Instantiate(m_canvas.Object);
        };
    }
}
