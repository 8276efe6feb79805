/*
 * Shows each whole second as a number with a change animation, and at zero lets the final word
 * follow.
 */
namespace Mirelo;

/// <summary>A big number for each second, and a word at zero.</summary>
public class FasterGameModeStageCountdownExecutor : GameModeStageCountdownExecutor
{
    public Label m_counterText = null!;
    public Label m_finalText = null!;
    public ClipPlayer m_counterAnimation = null!;
    public Clip m_counterChangeClip = null!;
    public Clip m_counterFinalTextAppearClip = null!;
    public Clip m_counterDisappearClip = null!;

    protected override void ShowSecond(int second)
    {
        m_counterText.Text = second.ToString();
        m_counterAnimation.Play(m_counterChangeClip);
        if (second > 0)
            return;
        m_finalText.Say("MRL_STR_GAME_MODE_FASTER_COUNTDOWN_FINAL_TEXT");
        // Queued behind the change clip that has just begun for the zero: first the number goes,
        // then the word comes.
        m_counterAnimation.Queue(m_counterDisappearClip);
        m_counterAnimation.Queue(m_counterFinalTextAppearClip);
    }
}
