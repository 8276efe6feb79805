/*
 * Paints three graphics of a tab by whether it is selected. A press changes nothing here by
 * itself: other code has to set isSelected.
 */
namespace Mirelo;

/// <summary>One button of a tab bar. It begins idle.</summary>
public class ButtonTab : Component
{
    public Label m_text = null!;
    public Graphic m_topEdge = null!;
    public Graphic m_back = null!;
    public Graphic m_bottomEdge = null!;
    public Color m_selectedColorBack;
    public Color m_selectedColorTopEdge;
    public Color m_selectedColorBottomEdge;
    public Color m_idleColorBack;
    public Color m_idleColorTopEdge;
    public Color m_idleColorBottomEdge;
    public Button m_button = null!;

    /// <summary>
    /// Starts true so that the false set in OnCreated counts as a change and paints the idle
    /// colours.
    /// </summary>
    private bool m_isSelected = true;

    public bool isSelected
    {
        get => m_isSelected;
        set
        {
            // Setting the same value paints nothing, so colours changed meanwhile show only after
            // the next real switch.
            if (m_isSelected == value)
                return;
            m_isSelected = value;
            m_topEdge.Color = value ? m_selectedColorTopEdge : m_idleColorTopEdge;
            m_bottomEdge.Color = value ? m_selectedColorBottomEdge : m_idleColorBottomEdge;
            m_back.Color = value ? m_selectedColorBack : m_idleColorBack;
        }
    }

    public void SetText(string text) => m_text.Text = text;

    public Button GetButton() => m_button;

    protected override void OnCreated() => isSelected = false;
}
