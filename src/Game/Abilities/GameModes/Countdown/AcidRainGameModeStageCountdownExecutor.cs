using QModules.Localization;

namespace Mirelo;

/// <summary>A warning with a bar that fills until the rain begins.</summary>
public class AcidRainGameModeStageCountdownExecutor : GameModeStageCountdownExecutor
{
    public Label m_warningText = null!;
    public AcidRainGameModeStageCountdownProgressBar m_progressBar = null!;

    private int m_countdownSecondsInt;

    public override void Run(float countdownSeconds, float secondsAfterZeroCountdown)
    {
        m_warningText.Text = Localization.GetTranslation("MRL_STR_GAME_MODE_ACID_RAIN_WARNING_TEXT");
        m_countdownSecondsInt = int.MaxValue;
        m_progressBar.SetTotalCountdown(countdownSeconds);
        base.Run(countdownSeconds, secondsAfterZeroCountdown);
        ShowSecond();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (IsRunning)
            ShowSecond();
    }

    private void ShowSecond()
    {
        if (m_countdownSecondsInt <= 0)
            return;
        m_progressBar.SetCountdown(CountdownSeconds);
        var second = (int)MathF.Ceiling(CountdownSeconds);
        if (second >= m_countdownSecondsInt)
            return;
        m_countdownSecondsInt = second;
        m_progressBar.SetCountdownText(TimersManager.Format(second, 1));
    }
}
