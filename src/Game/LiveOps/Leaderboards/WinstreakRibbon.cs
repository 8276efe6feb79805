/*
 * Shows the streak, the wins missing to the next step and a frame around the step that counts.
 * Init creates the steps once, turns the previous and the current streak into step indexes and
 * then places the frame. On the end screen the frame travels from the previous step to the current
 * one; elsewhere it stands on the current one at once. UpdateIndexes has to come before
 * SelectMultiplierByIndex, which reads the stored indexes.
 */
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
    public Template<LeaderboardWinstreakMultiplier> m_multiplierTemplate = null!;
    public UiRect m_frame = null!;

    /// <summary>The line between two steps.</summary>
    public Template m_separatorTemplate = null!;

    private readonly List<LeaderboardWinstreakMultiplier> m_multipliers = [];
    private Tween? m_frameMove;
    private int m_previousIndex;
    private int m_currentIndex;
    private bool m_isEndMatch;

    private static LeaderboardManager Leaderboard => LeaderboardManager.Instance;

    public void Init(bool showVictory, bool isEndMatchScreen)
    {
        m_isEndMatch = isEndMatchScreen;
        AddSteps();
        var (previous, current) = (Leaderboard.GetPreviousWinstreak(), Leaderboard.GetWinstreak());
        // After a defeat the streak that was lost is shown: with 4 before and 0 now, the label
        // says 4.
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
        // A defeat skips this check even if the lost streak was at the maximum, because counting
        // starts from 0 again.
        if (!defeat && Leaderboard.IsMaximumWinstreakMultiplier(winstreak))
        {
            m_nextWins.Text = "<color=#B95DE2>" + Localization.GetTranslation("MRL_STR_MAX");
            return;
        }
        // After a defeat the whole way from 0 is missing. Otherwise, if the next step needs 5 wins
        // and the streak is 3, 2 are missing. The step is looked up by the stored streak, so
        // winstreak should equal it, as it does when Init shows a victory.
        var missing = defeat
            ? Leaderboard.GetNextMultiplierWinsAmount(0)
            : Leaderboard.GetNextMultiplierWinsAmount(Leaderboard.GetWinstreak()) - winstreak;
        m_nextWins.Word(() => Localization.GetTranslation("MRL_STR_WIN_STREAK_NEXT_WINS").Replace(m_nextWinsVar.name, missing.ToString()));
    }

    public void UpdateIndexes(int previousIndex, int currentIndex) => (m_previousIndex, m_currentIndex) = (previousIndex, currentIndex);

    public void SelectMultiplierByIndex()
    {
        // PlaceOf reads the rectangles of the steps, which are not laid out yet when AddSteps has
        // just made them.
        Layout.Rebuild(Object);
        // An index past the last step leaves the frame, the lit step and any running move as they
        // are.
        if (m_currentIndex >= m_multipliers.Count)
        {
            QDebug.LogError($"Index out of range! {m_currentIndex} while list count {m_multipliers.Count}");
            return;
        }
        // An earlier move would go on pulling the frame away from the place set next.
        m_frameMove?.Kill();
        var start = m_isEndMatch ? m_previousIndex : m_currentIndex;
        m_frame.AnchoredPosition = PlaceOf(start);
        Light(start);
        if (!m_isEndMatch)
            return;
        // The old step stays lit during the move, and the new one lights up only on arrival.
        m_frameMove = Tween.Position(m_frame.Object, PlaceOf(m_currentIndex), MoveTime, Ease.InOutCubic).OnEnd(() => Light(m_currentIndex));
        // The wait is as long as the move, so the frame arrives 1.2 after this call, having stood
        // still for the first 0.6.
        m_frameMove.Delay = MoveTime;
    }

    private void Light(int index)
    {
        for (var i = 0; i < m_multipliers.Count; i++)
            m_multipliers[i].SetActive(i == index);
    }

    private void AddSteps()
    {
        // Init may run again on the same ribbon; without this the steps would be added twice.
        if (m_multipliers.Count > 0)
            return;
        foreach (var step in Settings.leaderboard.winstreakMultipliers)
        {
            // Every step but the first gets a line before it, so four steps have three lines.
            if (m_multipliers.Count > 0)
                m_separatorTemplate.Instantiate(m_multipliersContainer.Object);
            var multiplier = m_multiplierTemplate.Instantiate(m_multipliersContainer.Object);
            foreach (var text in multiplier.Object.GetAllInChildren<Label>(includeInactive: true))
                text.Word(() => "x " + Decimals.Write(step.multiplierValue));
            m_multipliers.Add(multiplier);
        }
    }

    /// <summary>
    /// Goes through world coordinates, since a step's centre is given in its own space while the
    /// frame is placed in that of its parent. The index must be that of an existing step.
    /// </summary>
    private Vector2 PlaceOf(int index)
    {
        var step = m_multipliers[index].Object;
        return m_frame.Object.Parent!.ToLocal(step.ToWorld(step.UiRect!.Rect.Center));
    }
}
