namespace Mirelo;

/// <summary>A word that rises, fades and is gone.</summary>
public class FadingFloatingText : Component
{
    public Label m_text = null!;
    public float m_fadingDuration = 1;
    public float m_visibilityTime = 1;

    /// <summary>Its height over time.</summary>
    public AnimationCurve m_animationCurve = AnimationCurve.Constant(0);

    /// <summary>How much of the view's height it leaves free above it, where the clock stands.</summary>
    public float m_freeAbove;

    private float m_timer;
    private Vector2 _origPos;

    /// <summary>It rises from where it is now.</summary>
    public void Initialize(string text)
    {
        m_text.Text = text;
        m_timer = 0;
        _origPos = KeptInView(Object.Position);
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

    /// <summary>The nearest place from which all of it can be read while it rises. Far beside the view it stays where it is.</summary>
    private Vector2 KeptInView(Vector2 place)
    {
        if (Camera.Main is not { } camera || MathF.Abs(place.X - camera.Position.X) > camera.HalfWidth)
            return place;
        var half = m_text.TextSize * m_text.Object.WorldScale / 2;
        var rise = m_animationCurve.Evaluate(m_visibilityTime + m_fadingDuration);
        var room = new Vector2(camera.HalfWidth, camera.HalfHeight * (1 - 2 * m_freeAbove) - rise) - half;
        var away = place - camera.Position;
        return camera.Position + new Vector2(Math.Clamp(away.X, -MathF.Max(0, room.X), MathF.Max(0, room.X)), MathF.Min(away.Y, room.Y));
    }
}
