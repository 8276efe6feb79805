/*
 * Counts down five seconds on a panel and reports how it ended. Play opens the panel and stores
 * both callbacks, OnFrame adds up the time and redraws, and Finish closes the panel and passes the
 * outcome on.
 */
using Engine;

namespace QModules.Outside;

/// <summary>The made-up advertisement. It can be closed after some seconds, and skipped before.</summary>
public sealed class TestAdPanel : OutsidePanel
{
    public const float Length = 5;

    public Label m_countdown = null!;
    public Slider m_progress = null!;

    /// <summary>There before the end, and after it.</summary>
    public SceneObject m_skipButton = null!;
    public SceneObject m_closeButton = null!;

    private Action m_clicked = null!;
    private Action<End> m_ended = null!;
    private float m_watched;

    public enum End
    {
        Watched,
        Skipped,
        Failed,
    }

    public static void Play(Action clicked, Action<End> ended)
    {
        var panel = Show<TestAdPanel>("Outside/AdPanel");
        (panel.m_clicked, panel.m_ended) = (clicked, ended);
    }

    public void Click() => m_clicked();

    public void Finish(End end) => Close(() => m_ended(end));

    protected override void OnStart() => ShowTime();

    protected override void OnFrame()
    {
        base.OnFrame();
        // Unscaled time keeps the countdown independent of the game's time scale.
        m_watched += Time.UnscaledDelta;
        ShowTime();
    }

    protected override void GoBack()
    {
        // Going back does nothing before the end; from then on it counts as watched.
        if (m_watched >= Length)
            Finish(End.Watched);
    }

    private void ShowTime()
    {
        var left = MathF.Max(0, Length - m_watched);
        // Rounds up, so 4.2 seconds left show as 5, and the last number shown is 1.
        m_countdown.Text = left > 0 ? MathF.Ceiling(left).ToString("0") : "";
        m_progress.Value = 1 - left / Length;
        m_skipButton.SetActive(left > 0);
        m_closeButton.SetActive(left <= 0);
    }
}
