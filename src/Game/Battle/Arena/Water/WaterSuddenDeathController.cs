namespace Mirelo;

/// <summary>
/// The water at the bottom of the arena. It rises in sudden death, and before it when a mode or an artefact wants it to.
/// Who can't swim drowns once covered. The surface, its collider and what swims on it hang below this object, which rises.
/// </summary>
public class WaterSuddenDeathController : SuddenDeathController
{
    private static readonly AppWide<WaterSuddenDeathController> s_instance = new();

    private const float m_floatingForcePerSpeed = 1300;
    private const float ShortestRise = 0.000001f;

    /// <summary>Water beyond both sides, where wide screens still see it.</summary>
    private const float ExtraWidth = 76;

    /// <summary>What the surface takes of a Gub's speed in each frame in which it breaks through.</summary>
    private const float SplashPart = 0.15f;

    public WaterSurface m_water = null!;

    /// <summary>On the surface's object; its upper edge is the water level.</summary>
    public BoxCollider m_collider = null!;
    public Anchor[] m_AnchoredElements = [];

    private readonly List<Rise> m_forcedRises = [];
    private readonly List<Gub> m_drowningGubBuffer = [];
    private float m_waterRisingPauseSeconds;
    private float m_waterLevelPausedSeconds;
    private bool m_manualWaterCheck;

    /// <summary>Null when the configuration knows no sudden death.</summary>
    public static WaterSuddenDeathController? Instance => s_instance.Current;

    /// <summary>How strongly the water lifts those who swim: it takes them along as it rises.</summary>
    public static float floatingForce =>
        ((Instance?.m_forcedRises.Sum(static rise => rise.Speed) ?? 0) + Settings.general.suddenDeathRisingVelocity) * m_floatingForcePerSpeed;

    public bool WaterLevelIsPaused => m_waterLevelPausedSeconds > 0;

    /// <summary>Makes a body of water of this size whose surface lies at the bottom.</summary>
    public void SetBounds(float left, float right, float bottom, float top)
    {
        var (width, height) = (right - left, top - bottom);
        m_water.Object.Position = new Vector2(left + width / 2, bottom - height / 2);
        m_water.Size = m_collider.Size = new Vector2(width + ExtraWidth, height);
        foreach (var anchor in m_AnchoredElements)
            anchor.transform.LocalPosition = anchor.offset + new Vector2(anchor.horizontalAlignment * width, anchor.verticalAlignment * height) / 2;
    }

    /// <summary>Rises by an amount within a time, on top of other rises.</summary>
    public void ForceIncreaseWaterLevel(float duration, float levelDelta)
    {
        if (duration > ShortestRise)
            m_forcedRises.Add(new Rise { Speed = levelDelta / duration, SecondsLeft = duration });
    }

    public void PauseWaterRising(float pauseSeconds)
    {
        m_waterLevelPausedSeconds = pauseSeconds;
        m_waterRisingPauseSeconds = MathF.Max(m_waterRisingPauseSeconds, pauseSeconds);
    }

    public Rect GetWaterBodyBounds() => m_collider.Bounds;

    /// <summary>Whether Gubs swim and drown.</summary>
    public void ChekWaterLevelAllFrames(bool manualWaterCheck) => m_manualWaterCheck = manualWaterCheck;

    protected override void OnCreated() => s_instance.Current = this;

    protected override void OnStart()
    {
        if (Settings.general.suddenDeathEnabled)
            base.OnStart();
        else
            Object.Destroy();
    }

    protected override void OnFrame()
    {
        if (m_manualWaterCheck)
            CheckGubs();
        if (GameManager.Instance is { GameHasEnded: true })
            return;
        m_waterRisingPauseSeconds -= Time.Delta;
        m_waterLevelPausedSeconds -= Time.Delta;
        // A forced rise goes on meanwhile without lifting anything: what is held back doesn't come later.
        var forced = AdvanceForcedRises();
        if (m_waterRisingPauseSeconds > 0)
            return;
        var way = m_started ? Settings.general.suddenDeathRisingVelocity * Time.Delta : forced;
        if (way != 0)
            Object.Position += new Vector2(0, way);
    }

    /// <summary>How far they lift the water in this frame; one that ends within it only lifts its rest.</summary>
    private float AdvanceForcedRises()
    {
        var way = 0f;
        foreach (var rise in m_forcedRises)
        {
            way += rise.Speed * MathF.Min(rise.SecondsLeft, Time.Delta);
            rise.SecondsLeft -= Time.Delta;
        }
        m_forcedRises.RemoveAll(static rise => rise.SecondsLeft <= 0);
        return way;
    }

    private void CheckGubs()
    {
        if (GameManager.Instance is not { } game)
            return;
        var level = m_collider.Bounds.Max.Y;
        foreach (var player in game.GetPlayerManagerList())
            foreach (var gub in player.GetAliveGubs())
                CheckGub(gub, level);
        // Only now, so that no list changes while it is walked.
        foreach (var gub in m_drowningGubBuffer)
            gub.KillByDrowning();
        m_drowningGubBuffer.Clear();
    }

    private void CheckGub(Gub gub, float level)
    {
        var bounds = gub.GetPhysics.GetBounds();
        if (level > bounds.Max.Y)
        {
            if (!gub.TryFloating(this))
                m_drowningGubBuffer.Add(gub);
        }
        else if (level > bounds.Min.Y)
        {
            gub.TryFloating(this);
            m_water.Splash(bounds.Center.X, gub.GetPhysics.Body.Velocity.Y * SplashPart, bounds.Width / 2);
        }
        else if (gub.isFloating)
        {
            gub.StopFloating();
        }
    }

    private sealed class Rise
    {
        public float Speed;
        public float SecondsLeft;
    }

    /// <summary>Something that swims at a side or corner of the water; the alignments go from -1 to 1.</summary>
    public class Anchor
    {
        public required SceneObject transform;
        public Vector2 offset;
        public float verticalAlignment;
        public float horizontalAlignment;
    }
}
