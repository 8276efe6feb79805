namespace Mirelo;

/// <summary>How many fruits a player's Gubs have eaten, on its status bar.</summary>
public class MacedoniaPlayerStatusBar : Component
{
    public Label m_macedoniaText = null!;
    public ScaleTween m_tweenAnimation = null!;

    /// <summary>Fills up with the fruits.</summary>
    public Slider? m_slider;

    public void SetMacedoniaItems(int fruits, int total)
    {
        m_macedoniaText.Text = $"<sprite=31> {fruits} / {total}";
        if (m_slider != null)
            m_slider.Value = total > 0 ? Math.Clamp(fruits / (float)total, 0, 1) : 0;
        m_tweenAnimation.Play();
    }
}
