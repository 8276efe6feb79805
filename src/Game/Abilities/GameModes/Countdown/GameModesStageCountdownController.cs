/*
 * Picks the executor that belongs to a game mode, runs it and moves the container around it in and
 * out. Announce selects the executor and shows it; when the executor reports its end,
 * OnCountdownCompleted passes that on and hides everything through Show(false). OnFrame times the
 * container's clip itself, and the end of the clip raises Appeared or Disappeared. Clear breaks
 * off at any point and raises none of these events.
 */
namespace Mirelo;

/// <summary>Announces the stages of a mode on the battle's display, with a countdown that differs from mode to mode.</summary>
public class GameModesStageCountdownController : Component
{
    public ClipPlayer m_containerAnimation = null!;
    public Clip m_containerAppearAnimationClip = null!;
    public Clip m_containerDisappearAnimationClip = null!;
    public ClipPlayer m_flashAnimation = null!;
    public Clip m_flashAnimationClip = null!;
    public List<GameModeStageCountdown> m_listGameModeStageCoutndown = [];

    private GameModeStageCountdownExecutor? m_currentGameModeStageCountdownExecutor;
    /// <summary>
    /// Kept from SetCurrentStageCountdown until Show hands them to the executor, so a second
    /// Show(true) starts again from the same numbers.
    /// </summary>
    private float m_currentCountdownSeconds;
    private float m_currentSecondsAfterZeroCountdown;
    private Clip? m_currentAnimationClip;
    private float m_secondsCurrentAnimationClip;
    /// <summary>
    /// True while the container's clip moves; false while a pause holds it or no clip is being
    /// timed.
    /// </summary>
    private bool m_playingClip;

    public event Action? Appeared;
    public event Action? Disappeared;
    public event Action? CountdownCompleted;

    public IPauseGameProcessor? m_pauseGameProcessor { get; set; }

    public void Setup(IPauseGameProcessor pauseGameProcessor) => m_pauseGameProcessor = pauseGameProcessor;

    /// <summary>Shows the mode's countdown until it is complete.</summary>
    public void Announce(GameModeType gameMode, float countdownSeconds, float secondsAfterZeroCountdown)
    {
        SetCurrentStageCountdown(gameMode, countdownSeconds, secondsAfterZeroCountdown);
        Show(true);
    }

    /// <summary>Null when the mode has no countdown.</summary>
    public GameModeStageCountdownExecutor? SetCurrentStageCountdown(GameModeType gameMode, float countdownSeconds, float secondsAfterZeroCountdown)
    {
        (m_currentCountdownSeconds, m_currentSecondsAfterZeroCountdown) = (countdownSeconds, secondsAfterZeroCountdown);
        // Unsubscribes before the field gets its new value. Otherwise an executor chosen twice
        // would report its end twice.
        ForgetExecutor();
        m_currentGameModeStageCountdownExecutor = m_listGameModeStageCoutndown.Find(entry => entry.gameModeType == gameMode)?.gameModeStageCountdownExecutor;
        if (m_currentGameModeStageCountdownExecutor is { } executor)
            executor.CountdownCompleted += OnCountdownCompleted;
        return m_currentGameModeStageCountdownExecutor;
    }

    public void Show(bool show)
    {
        // Clear may have switched the object off.
        Object.SetActive(true);
        if (show && m_currentGameModeStageCountdownExecutor is { } executor)
        {
            m_flashAnimation.Play(m_flashAnimationClip);
            executor.Run(m_currentCountdownSeconds, m_currentSecondsAfterZeroCountdown);
        }
        else
        {
            m_currentGameModeStageCountdownExecutor?.Stop();
        }
        PlayContainer(show ? m_containerAppearAnimationClip : m_containerDisappearAnimationClip);
    }

    public void Clear()
    {
        // Stopped first, because ForgetExecutor empties the field.
        m_currentGameModeStageCountdownExecutor?.Stop();
        ForgetExecutor();
        m_containerAnimation.Stop();
        // The flash ends by itself; stopped half way it would stay over the picture like a veil.
        ForgetClip();
        Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        // The local variable still tells which clip has ended after ForgetClip has emptied the
        // field. The field is emptied before the event, so that a handler can start another clip
        // without losing it.
        if (m_currentAnimationClip is not { } clip)
            return;
        // Without a processor the game counts as running.
        var isPaused = m_pauseGameProcessor is { IsPaused: true };
        // The two values are normally opposites. Both true means that the game has just been
        // paused, both false that it has just resumed, so SetPlaying runs once for each change.
        if (isPaused == m_playingClip)
            SetPlaying(!isPaused);
        if (isPaused)
            return;
        m_secondsCurrentAnimationClip += Time.Delta;
        if (m_secondsCurrentAnimationClip < clip.Length)
            return;
        // The clip may need another frame to end; stopped now it would leave the container half way.
        ForgetClip();
        (clip == m_containerAppearAnimationClip ? Appeared : Disappeared)?.Invoke();
    }

    private void PlayContainer(Clip clip)
    {
        m_containerAnimation.Stop();
        m_secondsCurrentAnimationClip = 0;
        m_currentAnimationClip = clip;
        m_containerAnimation.Play(clip);
        // A pause during the previous clip may have left the speed at 0.
        m_containerAnimation.Speed = 1;
        // If the game is paused right now, the next OnFrame notices the mismatch and holds the
        // clip.
        m_playingClip = true;
    }

    /// <summary>
    /// Speed 0 holds the clip where it is, so it goes on from there later; the executor is held and
    /// released together with it.
    /// </summary>
    private void SetPlaying(bool play)
    {
        m_playingClip = play;
        m_containerAnimation.Speed = play ? 1 : 0;
        if (play)
            m_currentGameModeStageCountdownExecutor?.Resume();
        else
            m_currentGameModeStageCountdownExecutor?.Pause();
    }

    private void OnCountdownCompleted()
    {
        // Listeners hear of it while the executor is still shown; Show(false) then stops it and
        // starts the disappearing clip.
        CountdownCompleted?.Invoke();
        Show(false);
    }

    private void ForgetExecutor()
    {
        if (m_currentGameModeStageCountdownExecutor is { } executor)
            executor.CountdownCompleted -= OnCountdownCompleted;
        m_currentGameModeStageCountdownExecutor = null;
    }

    private void ForgetClip()
    {
        m_currentAnimationClip = null;
        m_secondsCurrentAnimationClip = 0;
        m_playingClip = false;
    }
}

/// <summary>
/// One row of the list in which SetCurrentStageCountdown looks up the executor; the first row for a
/// mode wins.
/// </summary>
public class GameModeStageCountdown
{
    public GameModeType gameModeType;
    public GameModeStageCountdownExecutor gameModeStageCountdownExecutor = null!;
}
