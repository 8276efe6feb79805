using System.Collections;

namespace Mirelo;

// From the play button into the battle.
public partial class StageSelection
{
    public Template<OutOfEnergyPopup> m_energyPopup = null!;
    public Template<MaxMasteryPopup> m_maxMasteryPopup = null!;

    public void OnPlayClick() => WhenTheMapIsReady(Play);

    public void StartGameDelayed(float delay)
    {
        m_playButton.PlayAnimation();
        Run(StartGame(delay));
    }

    private void Play()
    {
        // What was just played back may have selected a prize.
        if (!m_playButton.m_button.Interactable)
            return;
        if (EnergyManager.Instance.currentEnergy < Settings.energy.matchEnergyCost)
            m_energyPopup.Instantiate(m_popupsContainer.Object);
        else if (IsStoppedByPrematchInfo())
            return;
        else if (MasteryManager.IsWorthChangingGub(MetagameInfo.Instance.PlayerGubSelected))
            m_maxMasteryPopup.Instantiate(m_popupsContainer.Object);
        else
            StartGameDelayed(m_playButton.GetAnimationLength());
    }

    /// <summary>A hard battle is shown first; the popup then starts it itself.</summary>
    private bool IsStoppedByPrematchInfo()
    {
        if (!m_hexMapEnabled || !HexMapSettings.IsPrematchFlowEnabled)
            return false;
        if (HexMapProgress.GetSelectedMapConfig() is { } cell)
            return m_preMatch.ShouldShowPrematchInfo(cell);
        Log.Error("Couldn't find the selected cell - how did this happen?");
        return true;
    }

    private IEnumerator StartGame(float delay)
    {
        yield return Wait.Seconds(delay);
        // A second press, or the player has turned to something else meanwhile.
        if (delay > 0 && IsSomethingOpen || !TryLeave())
            yield break;
        EnergyManager.Instance.SpendEnergy(Settings.energy.matchEnergyCost);
        Leaderboard.PayForMatch();
        EventManager.Instance.Announce(new GoToPlay());
        LoadingController.Instance.SetLoadRoutine(MatchLoading.LoadGameplayScene());
        LoadingController.Instance.Load();
    }
}
