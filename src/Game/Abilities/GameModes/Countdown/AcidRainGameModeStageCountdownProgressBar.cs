/*
 * Turns the remaining seconds into a slider position between two configured ends, and shows a text
 * with it.
 */
namespace Mirelo;

public class AcidRainGameModeStageCountdownProgressBar : Component
{
    public Label m_progressBarText = null!;
    public Slider m_progressBarSlider = null!;
    public float m_percentStartValue;
    public float m_percentEndValue = 1;

    private float m_totalCountdown;
    private float m_totalPercentValues;

    public void SetTotalCountdown(float totalCountdown)
    {
        m_totalCountdown = totalCountdown;
        m_totalPercentValues = m_percentEndValue - m_percentStartValue;
    }

    public void SetCountdown(float countdown)
    {
        // With a total of 10 and 4 left, passed is 0.6. A total of zero counts as fully passed, so
        // nothing is divided by it.
        var passed = m_totalCountdown > 0 ? 1 - countdown / m_totalCountdown : 1;
        m_progressBarSlider.Value = m_percentStartValue + m_totalPercentValues * passed;
    }

    public void SetCountdownText(string text) => m_progressBarText.Text = text;
}
