/*
 * Builds the bars from the match's list of players and keeps them by player index. Setup has to
 * run first; after that Refresh passes each player's count of Gubs to the bar with the same index.
 * The animations start the bars one after another, and the tooltip below them hides itself when
 * its time is up.
 */
namespace Mirelo;

/// <summary>One bar for each player, one below the other, and a hint under them.</summary>
public class PlayerStatusBarPanel : Component
{
    public Template<PlayerStatusBar> m_statusBarPrefab = null!;
    public float m_statusBarSpace = 10;

    /// <summary>So much later each bar follows the one above it.</summary>
    public float m_animationsDelay = 0.2f;

    /// <summary>Stands below the last bar.</summary>
    public Tooltip m_tooltipStatusBar = null!;
    public float m_tooltipSpace = 30;

    private readonly Dictionary<int, PlayerStatusBar> m_statusBars = [];
    private Tween? m_tooltipTween;

    public void Setup()
    {
        foreach (var player in MatchInfo.instance.playersInfos!)
        {
            var bar = m_statusBarPrefab.Instantiate(Object);
            // The count is read before this bar is added, so the first stands at 0. With a height
            // of 60 and a space of 10 the next ones are at -70 and -140.
            bar.UiRect.AnchoredPosition = new Vector2(0, -(bar.UiRect.Size.Y + m_statusBarSpace) * m_statusBars.Count);
            bar.SetupColor(player.gubColorPreset.bodyColor);
            bar.SetupFace(player.mmrInfo.gubRaceId, player.gubColorPreset);
            bar.m_ownMark?.SetActive(player.human);
            bar.LessGubsToWin = player.lessGubsToWin;
            m_statusBars[player.index] = bar;
            // Moved again for each bar, so the last one decides where the tooltip ends up.
            PutTooltipBelow(bar.UiRect);
        }
        // Only now, because UpdateValue needs each bar's LessGubsToWin for its goal.
        Refresh();
    }

    /// <summary>Shows the numbers of Gubs anew. Those that decided the match stay, whoever dies in the same moment.</summary>
    public void Refresh()
    {
        if (GameManager.Instance is { GameHasEnded: true })
            return;
        foreach (var player in MatchInfo.instance.playersInfos!)
        {
            if (FindStatusBar(player.index) is { } bar)
                bar.UpdateValue(GameManager.Instance!.GetPlayerManager(player.index)!.gubsCount);
            else
                Log.Warning("An attempt to update the gubs number for an unknown player");
        }
    }

    public PlayerStatusBar? GetStatusBar(int playerIndex)
    {
        var bar = FindStatusBar(playerIndex);
        if (bar == null)
            Log.Warning("Unknown player!");
        return bar;
    }

    /// <summary>The same for those who can do without.</summary>
    public PlayerStatusBar? FindStatusBar(int playerIndex) => m_statusBars.GetValueOrDefault(playerIndex);

    public void PlayShowAnimations() => PlayInTurn((bar, delay) => bar.PlayIn(delay));

    public void PlayHideAnimations() => PlayInTurn((bar, delay) => bar.PlayOut(delay));

    public void ShowToolTipText(string identifierText, float duration, bool showAnimation)
    {
        // The timer of an earlier text would otherwise hide the new one too soon.
        ClearTooltipTween();
        m_tooltipStatusBar.SetCaption(identifierText);
        m_tooltipTween = Tween.After(duration, HideTooltip, realTime: true);
        m_tooltipStatusBar.Object.SetActive(true);
        if (showAnimation)
            m_tooltipStatusBar.Get<ScaleTween>()?.Play();
    }

    public void HideTooltip()
    {
        ClearTooltipTween();
        m_tooltipStatusBar.Object.SetActive(false);
    }

    public void ClearTooltipTween()
    {
        m_tooltipTween?.Kill();
        m_tooltipTween = null;
    }

    /// <summary>
    /// A timer still running would call HideTooltip on a panel that is gone.
    /// </summary>
    protected override void OnDestroyed() => ClearTooltipTween();

    private void PutTooltipBelow(UiRect bar)
    {
        // Below a bar at -140 with a height of 60, a space of 30 puts the tooltip at -230.
        if (m_tooltipStatusBar.OrNull()?.Object.UiRect is { } tooltip)
            tooltip.AnchoredPosition = tooltip.AnchoredPosition with { Y = bar.AnchoredPosition.Y - bar.Size.Y - m_tooltipSpace };
    }

    private void PlayInTurn(Action<InOutHUDTransition, float> play)
    {
        // With a delay of 0.2 the bars start at 0, 0.2 and 0.4 seconds.
        var delay = 0f;
        foreach (var bar in m_statusBars.Values)
        {
            play(bar.Get<InOutHUDTransition>()!, delay);
            delay += m_animationsDelay;
        }
    }
}
