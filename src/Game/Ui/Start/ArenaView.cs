namespace Mirelo;

/// <summary>Shows an arena as a whole behind a menu, alive but without players.</summary>
public class ArenaView : Component
{
    public Camera m_camera = null!;

    /// <summary>The part of the screen's height that the menu covers from below.</summary>
    public float m_coveredBelow = 0.3f;

    /// <summary>Of the arena's width. The rest keeps the walls at its sides out of the picture.</summary>
    private const float ShownWidth = 0.95f;

    private ArenaTemplate? m_next;
    private Arena? m_arena;

    /// <summary>From the next frame on; there is never more than one arena at a time.</summary>
    public void Show(ArenaTemplate arena)
    {
        m_next = arena;
        m_arena.OrNull()?.Object.Destroy();
    }

    protected override void OnFrame()
    {
        if (m_next == null || m_arena.IsAlive())
            return;
        m_arena = m_next.CreateArena(Object);
        m_next = null;
        var bounds = m_arena.ComputeArenaBounds();
        var (left, right) = (bounds.Min.X + m_arena.m_auxLeftCamLimitThreshold, bounds.Max.X + m_arena.m_auxRightCamLimitThreshold);
        m_camera.HalfHeight = (right - left) / 2 * ShownWidth / m_camera.Aspect;
        var bottom = bounds.Min.Y + m_arena.m_auxBottomCamLimitThreshold;
        m_camera.Position = new Vector2((left + right) / 2, bottom + m_camera.HalfHeight * (1 - 2 * m_coveredBelow));
    }

    protected override void OnDestroyed() => Physics.Gravity = Physics.NormalGravity;
}
