/*
 * Smooths the time between frames into FPS and, while tracking is on, adds that value to a list at
 * a fixed interval. The opening of a match switches tracking on, which empties the list; the end
 * switches it off after the report has read the samples, which stay until the next start.
 */
namespace Mirelo;

/// <summary>Measures the frame rate, and keeps a sample every few seconds while a match is played.</summary>
public class FPSController : Component
{
    private const float Smoothing = 0.1f;

    public float m_trackingInterval = 3;

    private static readonly AppWide<FPSController> m_instance = new();
    private bool m_trackingEnabled;
    private float m_deltaTime;
    private float m_trackingTimer;

    public static FPSController? Instance => m_instance.Current;

    public float FPS { get; private set; }

    public List<float> FPSTracking { get; private set; } = [];

    public float TrackedAverage => FPSTracking.Count == 0 ? 0 : FPSTracking.Average();

    /// <summary>Starting forgets the samples of the last time.</summary>
    public bool TrackingEnabled
    {
        get => m_trackingEnabled;
        set
        {
            if (value)
                ResetTracking();
            m_trackingEnabled = value;
        }
    }

    /// <summary>
    /// A new list instead of clearing the old one, so whoever holds the old one keeps its samples.
    /// </summary>
    public void ResetTracking() => FPSTracking = [];

    protected override void OnCreated()
    {
        if (Instance is { } other && other != this)
            Object.Destroy();
        else
            m_instance.Current = this;
    }

    protected override void OnFrame()
    {
        // Each frame closes a tenth of the gap: from 0.020, a frame of 0.030 gives 0.021, or about
        // 48 a second. One slow frame hardly shows.
        m_deltaTime += (Time.UnscaledDelta - m_deltaTime) * Smoothing;
        FPS = 1 / m_deltaTime;
        if (!m_trackingEnabled)
            return;
        m_trackingTimer -= Time.Delta;
        if (m_trackingTimer > 0)
            return;
        FPSTracking.Add(FPS);
        // Added, not set, so that lateness doesn't pile up: a timer at -0.01 goes on from 2.99.
        m_trackingTimer += m_trackingInterval;
    }
}
