/*
 * Remembers that sudden death began, for subclasses and callers to query.
 */
namespace Mirelo;

/// <summary>Something that begins with sudden death.</summary>
public class SuddenDeathController : Component
{
    protected bool m_started;
    private bool m_enableSuddenDeath;

    public void EnableSuddenDeath(bool enable) => m_enableSuddenDeath = enable;

    public bool IsStarted() => m_started;

    protected override void OnStart() => this.Hear<SuddenDeathStarted>(OnSuddenDeathStarted);

    /// <summary>
    /// Or-ing latches the flag: a message heard while disabled neither sets nor clears it.
    /// </summary>
    private void OnSuddenDeathStarted(SuddenDeathStarted message) => m_started |= m_enableSuddenDeath;
}
