using System.Collections;

namespace Mirelo;

/// <summary>Victory or defeat: which place the human took, and how the match was decided.</summary>
public class EndGamePopup : SimplePopup
{
    public Clip m_entryClip = null!;
    public Clip m_showButtonsClip = null!;
    public Clip m_idleClip = null!;
    public Clip m_hideClip = null!;
    public Label m_labelText = null!;
    public Label m_descriptionText = null!;

    /// <summary>Stands in the texts for the number of Gubs that wins. The tutorial gives it a value too.</summary>
    public LocalizationVariable m_victoryAmountGubs = null!;

    public void StartAnimationRoutine(int humanPlayerRank, bool byAmount, bool byFruits)
    {
        m_labelText.Text = PlaceTitles.Get(humanPlayerRank);
        m_descriptionText.Text = GetDescription(humanPlayerRank == 0, byAmount, byFruits);
        m_closeAnimationName = m_hideClip.Name;
        Run(ShowRoutine());
    }

    private string GetDescription(bool won, bool byAmount, bool byFruits)
    {
        if (byAmount)
        {
            m_victoryAmountGubs.value = FindGoal(won).ToString();
            return Localization.GetTranslation(won ? "MRL_STR_VICTORY_GUBS" : "MRL_STR_DEFEAT_GUBS");
        }
        var human = GameManager.Instance!.HumanPlayer!;
        return Localization.GetTranslation((won, byFruits) switch
        {
            (true, true) => "MRL_STR_GAME_MODE_MACEDONIA_VICTORY_FRUITS",
            // Battles of the tutorial count as won however they end. In others poison may have taken the winner's last Gub since.
            (true, false) => MatchInfo.instance.isTutorial && human.gubsCount == 0 ? "MRL_STR_VICTORY_LESSON" : "MRL_STR_VICTORY_KILL",
            (false, true) => "MRL_STR_GAME_MODE_MACEDONIA_DEFEAT_FRUITS",
            (false, false) when MatchInfo.instance.forfeitedGame => "MRL_STR_DEFEAT_FORFEIT",
            (false, false) => human.HasDrowned ? "MRL_STR_DEFEAT_WATER" : "MRL_STR_DEFEAT_KILL",
        });
    }

    /// <summary>What the winner needed, which may be less than others do. By now it may have fewer.</summary>
    private static int FindGoal(bool won)
    {
        var game = GameManager.Instance!;
        var winner = won ? game.HumanPlayer : game.GetPlayerManager(MatchInfo.instance.playersInfos![0].index);
        return winner?.GubsToWin ?? game.gubsVictoryAmount;
    }

    private IEnumerator ShowRoutine()
    {
        Animate(m_entryClip.Name);
        yield return Wait.Seconds(m_entryClip.Length);
        yield return Wait.EndOfFrame;
        Animate(m_showButtonsClip.Name);
        yield return Wait.Seconds(m_showButtonsClip.Length);
        yield return Wait.EndOfFrame;
        m_okButton!.Interactable = true;
        // Not earlier: the back key presses buttons that can't be clicked yet.
        m_okButton.Object.Add<BackButton>();
        Animate(m_idleClip.Name);
        yield return Wait.EndOfFrame;
        OnShowFinished();
    }
}
