namespace Mirelo;

/// <summary>Shows an arena as a whole in a window of a menu, alive but without players.</summary>
public class ArenaView : Component
{
    /// <summary>Of the arena's width. The rest keeps the walls at its sides out of the picture.</summary>
    private const float ShownWidth = 0.95f;

    /// <summary>Less than 1 shows more of what lies below.</summary>
    private const float ShownGround = 0.62f;

    public Camera m_camera = null!;

    private ArenaTemplate? m_next;
    private Arena? m_arena;

    /// <summary>From the next frame on; there is never more than one arena at a time. Null shows none.</summary>
    public void Show(ArenaTemplate? arena)
    {
        m_next = arena;
        m_arena.OrNull()?.Object.Destroy();
    }

    protected override void OnFrame()
    {
        m_camera.Enabled = m_arena.IsAlive();
        if (m_next == null || m_arena.IsAlive())
            return;
        m_arena = m_next.CreateArena(Object);
        m_next = null;
        var field = m_arena.ComputeFieldBounds();
        m_camera.HalfHeight = field.Width / 2 * ShownWidth / m_camera.Aspect;
        m_camera.Position = new Vector2(field.Center.X, field.Min.Y + m_camera.HalfHeight * ShownGround);
    }

    // An arena brings its own gravity.
    protected override void OnDestroyed() => Physics.Gravity = Physics.NormalGravity;
}
