/*
 * Feeds the base class's countdown into a warning and a bar: the remaining time moves the bar, and
 * each new whole second rewrites the text on it.
 */
namespace Mirelo;

/// <summary>A warning with a bar that fills until the rain begins.</summary>
public class AcidRainGameModeStageCountdownExecutor : GameModeStageCountdownExecutor
{
    public Label m_warningText = null!;
    public AcidRainGameModeStageCountdownProgressBar m_progressBar = null!;

    public override void Run(float countdownSeconds, float secondsAfterZeroCountdown)
    {
        m_warningText.Say("MRL_STR_GAME_MODE_ACID_RAIN_WARNING_TEXT");
        // Set before base.Run, which draws the bar at once and needs the total for that.
        m_progressBar.SetTotalCountdown(countdownSeconds);
        base.Run(countdownSeconds, secondsAfterZeroCountdown);
    }

    protected override void ShowCountdown(float seconds) => m_progressBar.SetCountdown(seconds);

    protected override void ShowSecond(int second) => m_progressBar.SetCountdownText(TimersManager.Format(second, 1));
}
