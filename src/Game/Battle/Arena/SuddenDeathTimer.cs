/*
 * Holds the configured sudden-death time, which ForceSuddenDeath sets to zero, and offers the most
 * recently created timer through Instance until the app resets.
 */
namespace Mirelo;

/// <summary>Counts down to the moment when the water rises.</summary>
public class SuddenDeathTimer : Component
{
    private float m_timer = Settings.general.suddenDeathTimer;

    static SuddenDeathTimer() => App.OnReset(() => Instance = null);

    public static SuddenDeathTimer? Instance { get; private set; }

    /// <summary>
    /// Clamped, so callers don't see negative time.
    /// </summary>
    public float secondsLeft => MathF.Max(0, m_timer);

    public float secondsTotal => Settings.general.suddenDeathTimer;

    public void EnableSuddenDeath(bool enable)
    {
    }

    public void ForceSuddenDeath() => m_timer = 0;

    protected override void OnCreated() => Instance = this;
}
