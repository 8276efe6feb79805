using System.Collections;

namespace Mirelo;

// From the end of the match to its result.
public partial class GUIManager
{
    private const float Pause = 0.5f;

    /// <summary>Shows the winner, then the popup that leads on to the result.</summary>
    /// <param name="humanPlayerRank">0 is the first place.</param>
    /// <param name="byAmount">Somebody has reached the number of Gubs that wins.</param>
    public void OnGameEnd(int humanPlayerRank, bool byAmount, bool byFruits)
    {
        // Whoever still aims lets go.
        Input.CancelPointers();
        Object.GetInChildren<PauseGamePopup>()?.Close();
        Run(EndRoutine(humanPlayerRank, byAmount, byFruits));
    }

    private IEnumerator EndRoutine(int humanPlayerRank, bool byAmount, bool byFruits)
    {
        if (!MatchInfo.instance.forfeitedGame)
            yield return ShowWinner(humanWon: humanPlayerRank == 0);
        if (GetPlayedTutorial() is { ignoreResultScreen: true })
        {
            Scenes.Load("BootScene");
            yield break;
        }
        var popup = (humanPlayerRank == 0 ? m_winPopup : m_losePopup).Instantiate(Object);
        popup.AddCloseOrOkClickedAction(() => Scenes.Load("ResultScene"));
        popup.StartAnimationRoutine(humanPlayerRank, byAmount, byFruits);
    }

    private IEnumerator ShowWinner(bool humanWon)
    {
        var winner = StopGrowthAndFindWinner(humanWon);
        var camera = Game.CameraControllerGame;
        HideUI();
        m_pauseGameButton.SetActive(false);
        // A spell pressed on its way out would only be refused.
        m_slidingParts.BlocksInput = false;
        camera?.SetControlsBlocked(true);
        yield return Wait.Seconds(Pause);
        if (winner.GetAliveGubs().Count > 0)
            camera?.AnimateTo(winner.MedianGubsPosition with { Y = camera.HeightToSee(winner.MedianGubsPosition.Y) }, useCurve: true);
        yield return Wait.Seconds(Pause);
        winner.reproductionActive = false;
        yield return Wait.Seconds(Pause);
    }

    /// <summary>The first of the ranking, as the result will tell it: in some matches others have more Gubs. Lessons aren't ranked.</summary>
    private static PlayerManager StopGrowthAndFindWinner(bool humanWon)
    {
        Game.GetPlayerManagerList().ForEach(player => player.reproductionActive = false);
        var winner = MatchInfo.instance.playersInfos!.Find(info => info.human == humanWon);
        return winner == null ? Game.HumanPlayer! : Game.GetPlayerManager(winner.index)!;
    }

    /// <summary>The stage just played. After the tutorial the last stage stays the previous one, so the arena has to tell.</summary>
    private static TutorialSettings? GetPlayedTutorial()
    {
        if (GameManager.Instance is not { IsTutorial: true })
            return null;
        var entry = MetagameInfo.Instance.PreviousTutorialEntry;
        if (entry == null)
            QDebug.LogError($"tutorial index {MetagameInfo.Instance.CurrentTutorialStage - 1}, count {GubAssetsDatabase.Instance.tutorialDatabase.tutorials.Length}");
        return entry;
    }
}
