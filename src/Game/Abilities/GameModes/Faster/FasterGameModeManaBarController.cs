/*
 * Plays the multiplier's display at the mana bar as a small state machine. Show(true) leads from
 * Hidden through Appearing to Blinking, a new multiplier from Blinking through Changing and back,
 * and Show(false) through Disappearing to Hidden. The timed steps of a transition lie in one
 * TweenSequence; Begin kills the previous one, so two transitions never run together. Setup has to
 * come before Show, which needs the nodes and the bar, and Clear undoes its subscriptions.
 */
namespace Mirelo;

public enum FasterGameModeManaBarState { Hidden, Appearing, Changing, Disappearing, Blinking }

/// <summary>When a stage begins, a light runs over the mana bar, the bar swells, and the multiplier appears beside it.</summary>
public class FasterGameModeManaBarController : Component, IFasterGameModeManaBarController
{
    public Label m_multiplierText = null!;
    public ClipPlayer m_multiplierAnimation = null!;
    public Clip m_multiplierAppearAnimationClip = null!;
    public Clip m_multiplierDisappearAnimationClip = null!;

    /// <summary>The text changes at its first event, or in its middle.</summary>
    public Clip m_multiplierChangeAnimationClip = null!;
    public Clip m_multiplierBlinkAnimationClip = null!;
    public float m_secondsNextNodeGlows;
    public float m_secondsNodeGlowing;
    public float m_scaleFactorAppearingManaBar;
    public float m_secondsScaleAppearingManaBar;

    private FasterGameModeManaBarState m_state;
    private IManaBarNodesProvider? m_manaBarNodesProvider;
    private SceneObject? m_manaBar;
    private IPauseGameProcessor? m_pauseGameProcessor;
    private TweenSequence? m_currentSequence;
    /// <summary>
    /// Null before the first SetFasterMultiplier and after Clear; UpdateText then leaves the label
    /// alone.
    /// </summary>
    private float? m_multiplier;

    public void Setup(IManaBarNodesProvider manaBarNodesProvider, SceneObject manaBar, IPauseGameProcessor pauseGameProcessor)
    {
        (m_manaBarNodesProvider, m_manaBar, m_pauseGameProcessor) = (manaBarNodesProvider, manaBar, pauseGameProcessor);
        // Clear removes these handlers. A second Setup on the same processor without it would
        // subscribe them twice.
        pauseGameProcessor.GamePaused += OnGamePaused;
        pauseGameProcessor.GameResumed += OnGameResumed;
    }

    public void Clear()
    {
        KillSequence();
        m_multiplier = null;
        m_state = FasterGameModeManaBarState.Hidden;
        m_multiplierAnimation.Object.SetActive(false);
        // Nothing is subscribed before Setup or after an earlier Clear.
        if (m_pauseGameProcessor is not { } pause)
            return;
        pause.GamePaused -= OnGamePaused;
        pause.GameResumed -= OnGameResumed;
        m_pauseGameProcessor = null;
    }

    public void SetFasterMultiplier(float multiplier)
    {
        m_multiplier = multiplier;
        // Only a blinking number is exchanged with an animation. Hidden, appearing or changing, it
        // is simply rewritten. While it disappears it keeps the old number, and Appear writes the
        // stored one later.
        if (m_state == FasterGameModeManaBarState.Blinking)
            Change();
        else if (m_state != FasterGameModeManaBarState.Disappearing)
            UpdateText();
    }

    public void Show(bool show)
    {
        // Disappearing counts as gone, so a new stage can interrupt it. Repeated calls with the
        // same value do nothing.
        var isGone = m_state is FasterGameModeManaBarState.Hidden or FasterGameModeManaBarState.Disappearing;
        if (show && isGone)
            Appear();
        else if (!show && !isGone)
            Disappear();
    }

    private void Appear()
    {
        Object.SetActive(true);
        // It may still be visible if a disappearance was interrupted.
        m_multiplierAnimation.Object.SetActive(false);
        UpdateText();
        var sequence = Begin(FasterGameModeManaBarState.Appearing);
        var time = RunLight(sequence);
        sequence.Call(time, () => GlowAll(true));
        // The bar grows in the first half and returns to its normal size in the second, while all
        // its nodes glow.
        var half = m_secondsScaleAppearingManaBar / 2;
        sequence.Insert(time, Tween.Scale(m_manaBar!, m_scaleFactorAppearingManaBar, half));
        sequence.Insert(time + half, Tween.Scale(m_manaBar!, 1, half));
        time += m_secondsScaleAppearingManaBar;
        sequence.Call(time, () =>
        {
            GlowAll(false);
            m_multiplierAnimation.Object.SetActive(true);
            m_multiplierAnimation.Play(m_multiplierAppearAnimationClip);
        });
        // Blinking waits until the appearing clip has run its full length.
        sequence.Call(time + m_multiplierAppearAnimationClip.Length, Blink);
    }

    /// <summary>From node to node; gives the time when the last one is dark again.</summary>
    private float RunLight(TweenSequence sequence)
    {
        var time = 0f;
        foreach (var node in m_manaBarNodesProvider!.ListManaBarNode)
        {
            sequence.Call(time, () => Glow(node, true));
            sequence.Call(time + m_secondsNodeGlowing, () => Glow(node, false));
            time += m_secondsNextNodeGlows;
        }
        // The loop has gone one step past the last node, so that step is taken back. Three nodes
        // 0.1 apart that glow for 0.2 give 0.3 - 0.1 + 0.2 = 0.4. Without nodes, Max prevents a
        // negative time and only the glowing time remains.
        return MathF.Max(0, time - m_secondsNextNodeGlows) + m_secondsNodeGlowing;
    }

    private void Disappear()
    {
        // Begin also ends a half-finished appearance, so no node keeps glowing and the bar isn't
        // left swollen.
        var sequence = Begin(FasterGameModeManaBarState.Disappearing);
        m_multiplierAnimation.Play(m_multiplierDisappearAnimationClip);
        sequence.Call(m_multiplierDisappearAnimationClip.Length, () =>
        {
            m_multiplierAnimation.Object.SetActive(false);
            m_state = FasterGameModeManaBarState.Hidden;
        });
    }

    private void Change()
    {
        var clip = m_multiplierChangeAnimationClip;
        var sequence = Begin(FasterGameModeManaBarState.Changing);
        m_multiplierAnimation.Play(clip);
        // The number changes while the clip is under way: in a clip of 0.6 seconds without events,
        // at 0.3.
        sequence.Call(clip.Events.Count > 0 ? clip.Events[0].Time : clip.Length / 2, UpdateText);
        sequence.Call(clip.Length, Blink);
    }

    private void Blink()
    {
        // Only the two transitions that end in blinking may start it.
        if (m_state is not (FasterGameModeManaBarState.Appearing or FasterGameModeManaBarState.Changing))
            return;
        // This call was the sequence's last step, so nothing is left to pause or kill.
        m_currentSequence = null;
        m_state = FasterGameModeManaBarState.Blinking;
        m_multiplierAnimation.Play(m_multiplierBlinkAnimationClip);
    }

    private void UpdateText()
    {
        // With this format 2 is written without decimals, and 1.5 keeps its one.
        if (m_multiplier is { } multiplier)
            m_multiplierText.Text = Decimals.Write(multiplier, "0.#");
    }

    private TweenSequence Begin(FasterGameModeManaBarState state)
    {
        // Killed before the state changes, so that no step of the old transition acts on the new
        // one.
        KillSequence();
        m_state = state;
        return m_currentSequence = new TweenSequence(Object);
    }

    private void KillSequence()
    {
        // Without a sequence there is no glow or scale to undo. This also lets Clear run before
        // Setup, when the nodes and the bar are still null.
        if (m_currentSequence == null)
            return;
        m_currentSequence.Kill();
        m_currentSequence = null;
        // It may have been cut off while the light ran over the bar.
        GlowAll(false);
        // The scaling tween may have been cut off before the bar was back at its normal size.
        m_manaBar!.LocalScale = Vector2.One;
    }

    private void GlowAll(bool glow)
    {
        foreach (var node in m_manaBarNodesProvider!.ListManaBarNode)
            Glow(node, glow);
    }

    // A bar that held more than fits may lose nodes meanwhile.
    private static void Glow(ManaBarNode node, bool glow)
    {
        if (node.IsAlive())
            node.Glow(glow);
    }

    /// <summary>
    /// Holds the steps still to come, so that they keep their distances when the game resumes.
    /// </summary>
    private void OnGamePaused() => m_currentSequence?.Pause();

    private void OnGameResumed() => m_currentSequence?.Play();
}
