namespace Mirelo;

/// <summary>Flies once from the lower edge of the view through its middle, and far beyond it.</summary>
public class HexMapDecorationSeagull : Component
{
    private const float m_maxDeviationFromVerticalAxis = 45;

    /// <summary>Called at the end of the flight; without it the seagull switches itself off.</summary>
    public Action<HexMapDecorationSeagull>? onFnishedDelegate;

    /// <summary>World units per second.</summary>
    public Vector2 m_travellingSpeedRange = new(0.8f, 2.5f);

    private Vector2 m_velocity;
    private float m_travellingTime;
    private float m_travellingTimer;

    public void SetupSeagull(Camera mapCamera, float scale)
    {
        var deviation = Rng.Range(-m_maxDeviationFromVerticalAxis, m_maxDeviationFromVerticalAxis);
        var way = new Vector2(MathF.Tan(deviation.ToRadians()), 1) * mapCamera.HalfHeight;
        Object.Position = mapCamera.Position - way;
        Object.Rotation = -deviation;
        Object.LocalScale = new Vector2(scale);
        var speed = Rng.Range(m_travellingSpeedRange.X, m_travellingSpeedRange.Y);
        m_velocity = way.Normalized() * speed;
        m_travellingTime = 3 * way.Length() / speed;
        m_travellingTimer = 0;
    }

    protected override void OnFrame()
    {
        m_travellingTimer += Time.Delta;
        Object.Position += m_velocity * Time.Delta;
        if (m_travellingTimer < m_travellingTime)
            return;
        if (onFnishedDelegate == null)
            Object.SetActive(false);
        else
            onFnishedDelegate(this);
    }
}
