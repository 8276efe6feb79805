/*
 * Runs a small state machine that shows or hides the arrow as the count crosses zero.
 * SetCounterFruits starts the entrance or the exit, PlayAnimation restarts the clock for the
 * chosen clip, and OnFrame moves on once that clip's length has passed: an exit ends in Clear,
 * anything else in the idle clip. Clear also deactivates the object, so it has to be activated
 * again before an entrance.
 */
namespace Mirelo;

public enum MacedoniaUISideIndicatorState { Hidden, Showing, Idle, Hiding }

/// <summary>An arrow with the number of fruits beyond one edge of the screen; gone when there are none.</summary>
public class MacedoniaUISideIndicator : Component
{
    public Label m_counterText = null!;
    public ClipPlayer m_animation = null!;
    public Clip m_appearAnimation = null!;
    public Clip m_disappearAnimation = null!;
    public Clip m_idleAnimation = null!;

    private MacedoniaUISideIndicatorState m_state;
    private Clip? m_currentAnimationClip;
    private float m_secondsCurrentAnimation;

    public void SetCounterFruits(int count)
    {
        m_counterText.Text = $"<sprite=31> {count}";
        // Hiding counts as gone, so a fruit that turns up during the exit starts the entrance at
        // once. A change from 2 to 3 alters only the text.
        var isGone = m_state is MacedoniaUISideIndicatorState.Hidden or MacedoniaUISideIndicatorState.Hiding;
        if (count > 0 && isGone)
        {
            Object.SetActive(true);
            PlayAnimation(MacedoniaUISideIndicatorState.Showing);
        }
        else if (count <= 0 && !isGone)
        {
            PlayAnimation(MacedoniaUISideIndicatorState.Hiding);
        }
    }

    public void Clear()
    {
        m_state = MacedoniaUISideIndicatorState.Hidden;
        (m_currentAnimationClip, m_secondsCurrentAnimation) = (null, 0);
        Object.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (m_currentAnimationClip is not { } clip)
            return;
        m_secondsCurrentAnimation += Time.Delta;
        if (m_secondsCurrentAnimation < clip.Length)
            return;
        // Idle passes here too: when its clip ends it is started again, which keeps it looping.
        if (m_state == MacedoniaUISideIndicatorState.Hiding)
            Clear();
        else
            PlayAnimation(MacedoniaUISideIndicatorState.Idle);
    }

    private void PlayAnimation(MacedoniaUISideIndicatorState state)
    {
        m_state = state;
        m_currentAnimationClip = state switch
        {
            MacedoniaUISideIndicatorState.Showing => m_appearAnimation,
            MacedoniaUISideIndicatorState.Hiding => m_disappearAnimation,
            _ => m_idleAnimation,
        };
        m_secondsCurrentAnimation = 0;
        m_animation.Stop();
        m_animation.Play(m_currentAnimationClip);
    }
}
