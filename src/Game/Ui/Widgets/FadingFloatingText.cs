namespace Mirelo;

/// <summary>A word that rises, fades and is gone.</summary>
public class FadingFloatingText : Component
{
    public Label m_text = null!;
    public float m_fadingDuration = 1;
    public float m_visibilityTime = 1;

    /// <summary>Its height over time.</summary>
    public AnimationCurve m_animationCurve = AnimationCurve.Constant(0);

    private float m_timer;
    private Vector2 _origPos;

    /// <summary>It rises from where it is now.</summary>
    public void Initialize(string text)
    {
        m_text.Text = text;
        m_timer = 0;
        _origPos = Object.Position;
    }

    protected override void OnFrame()
    {
        m_timer += Time.Delta;
        Object.Position = _origPos + new Vector2(0, m_animationCurve.Evaluate(m_timer));
        var fading = (m_timer - m_visibilityTime) / m_fadingDuration;
        m_text.Color = m_text.Color.WithAlpha(Math.Clamp(1 - fading, 0, 1));
        if (fading > 1)
            Object.Destroy();
    }
}
