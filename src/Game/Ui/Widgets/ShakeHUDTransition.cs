/*
 * Moves its element sideways along the shared shake curve while the flag is set. StartShaking
 * notes the resting place, OnFrame sets the offset from it, and StopShaking puts the element back
 * there.
 */
namespace Mirelo;

/// <summary>Shakes its element sideways until it is told to stop.</summary>
public class ShakeHUDTransition : UiElement
{
    /// <summary>How far it goes to each side.</summary>
    public float m_offset;

    private float m_timer;
    private bool m_isShaking;
    private Vector2 m_anchoredPosition;

    public bool IsShaking => m_isShaking;

    public void StartShaking()
    {
        m_anchoredPosition = UiRect.AnchoredPosition;
        m_isShaking = true;
    }

    public void StopShaking()
    {
        m_isShaking = false;
        UiRect.AnchoredPosition = m_anchoredPosition;
    }

    protected override void OnFrame()
    {
        if (!m_isShaking)
            return;
        var curve = TransitionSettings.GetShakeCurve();
        // Counted from the resting place and not from the last frame, so the offsets don't add up.
        UiRect.AnchoredPosition = m_anchoredPosition + new Vector2(curve.Evaluate(m_timer) * m_offset, 0);
        m_timer += Time.Delta;
        // Starts the curve again for as long as the shaking lasts.
        if (m_timer >= curve.Duration)
            m_timer = 0;
    }
}
