using System.Collections;

namespace Mirelo;

/// <summary>Slides its element out of the screen and back. Each slide begins at its far end, wherever the element is.</summary>
public class InOutHUDTransition : UiElement
{
    private Routine? m_slide;
    private Vector2 m_inPosition;
    private Vector2 m_outPosition;

    public void SetPositions(Vector2 inPosition, Vector2 outPosition) => (m_inPosition, m_outPosition) = (inPosition, outPosition);

    public void PlayIn(float delay) => Play(m_outPosition, m_inPosition, delay);

    public void PlayOut(float delay) => Play(m_inPosition, m_outPosition, delay);

    /// <summary>Leaves the element where it is.</summary>
    public void Stop()
    {
        m_slide?.Stop();
        m_slide = null;
    }

    private void Play(Vector2 from, Vector2 to, float delay)
    {
        Stop();
        m_slide = Run(Slide(from, to, delay));
    }

    private IEnumerator Slide(Vector2 from, Vector2 to, float delay)
    {
        yield return Wait.Seconds(delay);
        var curve = TransitionSettings.GetInOutCurve();
        for (var timer = 0f; timer < curve.Duration;)
        {
            yield return Wait.EndOfFrame;
            timer += Time.Delta;
            UiRect.AnchoredPosition = Vector2.Lerp(from, to, Math.Clamp(curve.Evaluate(timer), 0, 1));
        }
        UiRect.AnchoredPosition = to;
    }
}
