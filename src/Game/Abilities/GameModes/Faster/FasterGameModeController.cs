/*
 * Sets how fast the players' mana regenerates: at a common rate between the stages and at the
 * stage's own rate during one. Run applies the common rate and starts the stages, whose callbacks
 * then announce, change and restore it. SetRate remembers the rate and passes it to the mana bar
 * and the players. Clear gives the players a multiplier of 1 again.
 */
namespace Mirelo;

/// <summary>In announced stages everybody's mana comes back faster.</summary>
public class FasterGameModeController : StagedGameModeController<FasterStage>
{
    /// <summary>A stage that ends so shortly before the next one lasts until then.</summary>
    private const float ShortestGap = 1;

    /// <summary>
    /// Null without a GUI; the rates still reach the players then.
    /// </summary>
    private IFasterGameModeManaBarController? m_fasterGameModeManaBarController;
    private float m_currentStageRegenerationRate;

    /// <summary>How fast mana comes back now.</summary>
    public float CurrentRate => m_currentStageRegenerationRate;

    private FasterGameModeStats Stats => (FasterGameModeStats)GameModeStats;

    protected override void Run()
    {
        if (GUIManager.instance is { } gui)
        {
            m_fasterGameModeManaBarController = gui.m_manaBar.FasterGameModeManaBarController;
            m_fasterGameModeManaBarController.Setup(gui.m_manaBar, gui.m_manaBar.Object, pauseGameProcessor!);
        }
        // Comes after the bar's Setup, so that the bar learns the first rate too.
        SetRate(Stats.commonManaRegenerationRate);
        StartStages(Stats.listFasterStages, Stats.secondsToWarnFasterStage);
    }

    protected override void Clear()
    {
        SetManaRegenerationMultiplier(1);
        StopStages();
        m_fasterGameModeManaBarController?.Clear();
        m_fasterGameModeManaBarController = null;
    }

    /// <summary>The one in force now, without its decimals.</summary>
    protected override int GetMaxManaMultiplier() => (int)m_currentStageRegenerationRate;

    protected override void OnStageAnnounced(FasterStage stage) =>
        StageCountdown?.Announce(GameModeType.Faster, SecondsToNextStage, Stats.secondsToWarnAfterZeroCountdown);

    protected override void OnStageBegun(FasterStage stage)
    {
        // Set before the bar is shown, so that the multiplier appears with the new number.
        SetRate(stage.manaRegenerationRate);
        m_fasterGameModeManaBarController?.Show(true);
    }

    protected override void OnStageEnded()
    {
        // If the next stage is 0.8 seconds away, the rate and the bar stay as they are.
        // OnStageBegun then changes the number on a bar that is already visible.
        if (IsStageAwaited && SecondsToNextStage <= ShortestGap)
            return;
        // Hidden before the rate changes: a disappearing multiplier ignores new numbers, so the
        // common rate isn't seen on it.
        m_fasterGameModeManaBarController?.Show(false);
        SetRate(Stats.commonManaRegenerationRate);
    }

    private void SetRate(float rate)
    {
        m_currentStageRegenerationRate = rate;
        SetManaRegenerationMultiplier(rate);
    }

    private void SetManaRegenerationMultiplier(float multiplier)
    {
        m_fasterGameModeManaBarController?.SetFasterMultiplier(multiplier);
        foreach (var player in playerManagersProvider!.GetPlayerManagerList())
            player.SetExternalManaRegenerationMultiplier(multiplier);
    }
}
