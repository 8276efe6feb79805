/*
 * Keeps a fixed number of seagulls and starts one each time a random interval has passed. OnStart
 * makes them all and puts them into the queue through GiveBack, which each seagull also calls at
 * the end of its flight. Nothing runs while the hex map is disabled in its settings.
 */
namespace Mirelo;

/// <summary>Sends a seagull over the map now and then.</summary>
public class HexMapSeagullInstantiator : Component
{
    public Camera m_mapCamera = null!;
    public HexMapDecorSettings m_seagullSettings = null!;
    public int m_poolSize;
    public Vector2 m_spawnIntervalRange = new(3, 10);
    public Vector2 m_scaleRange = new(0.3f, 1);

    private readonly Queue<HexMapDecorationSeagull> m_seagullPool = [];
    private float m_seagullScale;
    private float m_spawnInterval;
    private float m_spawnTimer;

    protected override void OnStart()
    {
        if (!HexMapSettings.IsEnabled)
            return;
        for (var i = 0; i < m_poolSize; i++)
        {
            // The template has to carry a HexMapDecorationSeagull, for the result is used without
            // a check.
            var seagull = m_seagullSettings.GetDecoration().Instantiate(Object).Get<HexMapDecorationSeagull>()!;
            seagull.onFnishedDelegate = GiveBack;
            GiveBack(seagull);
        }
        DrawNext();
    }

    protected override void OnFrame()
    {
        if (!HexMapSettings.IsEnabled)
            return;
        m_spawnTimer += Time.Delta;
        if (m_spawnTimer < m_spawnInterval)
            return;
        // When all are in flight, this turn is skipped and a whole new interval begins.
        if (m_seagullPool.TryDequeue(out var seagull))
        {
            // Placed before it is switched on, so that it doesn't appear where its last flight
            // ended.
            seagull.SetupSeagull(m_mapCamera, m_seagullScale);
            seagull.Object.SetActive(true);
        }
        DrawNext();
    }

    private void GiveBack(HexMapDecorationSeagull seagull)
    {
        m_seagullPool.Enqueue(seagull);
        seagull.Object.SetActive(false);
    }

    private void DrawNext()
    {
        m_spawnInterval = Rng.Range(m_spawnIntervalRange.X, m_spawnIntervalRange.Y);
        m_seagullScale = Rng.Range(m_scaleRange.X, m_scaleRange.Y);
        m_spawnTimer = 0;
    }
}
