namespace Mirelo;

/// <summary>How many fruits a player's Gubs have eaten, on its status bar.</summary>
public class MacedoniaPlayerStatusBar : Component
{
    public Label m_macedoniaText = null!;
    public ScaleTween m_tweenAnimation = null!;

    public void SetMacedoniaItems(int fruits, int total)
    {
        m_macedoniaText.Text = $"<sprite=31> {fruits} / {total}";
        m_tweenAnimation.Play();
    }
}
