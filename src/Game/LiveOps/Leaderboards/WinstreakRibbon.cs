namespace Mirelo;

/// <summary>The wins in a row and the steps of the multiplier they lead to. After a match a frame moves to the new step.</summary>
public class WinstreakRibbon : Component
{
    private const float MoveTime = 0.6f;

    public Label m_wins = null!;
    public SceneObject m_victoryImage = null!;
    public SceneObject m_lossImage = null!;
    public Label m_nextWins = null!;

    /// <summary>Its name stands in the text for the number of wins.</summary>
    public LocalizationVariable m_nextWinsVar = null!;

    public UiRect m_multipliersContainer = null!;
    public Template<Label> m_multiplierTemplate = null!;
    public UiRect m_frame = null!;

    private readonly List<Label> m_multipliers = [];
    private int m_previousIndex;
    private int m_currentIndex;
    private bool m_isEndMatch;

    private static LeaderboardManager Leaderboard => LeaderboardManager.Instance;

    public void Init(bool showVictory, bool isEndMatchScreen)
    {
        m_isEndMatch = isEndMatchScreen;
        AddSteps();
        var (previous, current) = (Leaderboard.GetPreviousWinstreak(), Leaderboard.GetWinstreak());
        var shown = showVictory ? current : previous;
        m_wins.Text = shown.ToString();
        UpdateIcon(showVictory);
        UpdateNextWins(shown, defeat: !showVictory);
        UpdateIndexes(Leaderboard.GetIndexForWinstreak(previous), Leaderboard.GetIndexForWinstreak(current));
        SelectMultiplierByIndex();
    }

    public void UpdateIcon(bool showVictory)
    {
        m_victoryImage.SetActive(showVictory);
        m_lossImage.SetActive(!showVictory);
    }

    public void UpdateNextWins(int winstreak, bool defeat)
    {
        if (!defeat && Leaderboard.IsMaximumWinstreakMultiplier(winstreak))
        {
            m_nextWins.Text = "<color=#B95DE2>" + Localization.GetTranslation("MRL_STR_MAX");
            return;
        }
        var missing = defeat
            ? Leaderboard.GetNextMultiplierWinsAmount(0)
            : Leaderboard.GetNextMultiplierWinsAmount(Leaderboard.GetWinstreak()) - winstreak;
        m_nextWins.Word(() => Localization.GetTranslation("MRL_STR_WIN_STREAK_NEXT_WINS").Replace(m_nextWinsVar.name, missing.ToString()));
    }

    public void UpdateIndexes(int previousIndex, int currentIndex) => (m_previousIndex, m_currentIndex) = (previousIndex, currentIndex);

    public void SelectMultiplierByIndex()
    {
        Layout.Rebuild(Object);
        if (m_currentIndex >= m_multipliers.Count)
        {
            QDebug.LogError($"Index out of range! {m_currentIndex} while list count {m_multipliers.Count}");
            return;
        }
        var goal = PlaceOf(m_currentIndex);
        m_frame.AnchoredPosition = m_isEndMatch ? PlaceOf(m_previousIndex) : goal;
        if (m_isEndMatch)
            Tween.Position(m_frame.Object, goal, MoveTime, Ease.InOutCubic).Delay = MoveTime;
    }

    private void AddSteps()
    {
        if (m_multipliers.Count > 0)
            return;
        foreach (var step in Settings.leaderboard.winstreakMultipliers)
        {
            var text = m_multiplierTemplate.Instantiate(m_multipliersContainer.Object);
            text.Text = FormattableString.Invariant($"x {step.multiplierValue}");
            m_multipliers.Add(text);
        }
    }

    private Vector2 PlaceOf(int index)
    {
        var step = m_multipliers[index].Object;
        return m_frame.Object.Parent!.ToLocal(step.ToWorld(step.UiRect!.Rect.Center));
    }
}
