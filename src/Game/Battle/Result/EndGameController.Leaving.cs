/*
 * Leads the player from the result screen to the next scene. Each way out goes through Close,
 * which does nothing while m_isLeaving is set. CloseRoutine waits for the button's animation and
 * the popup of a new rank, then either offers the lost winstreak and stops, or asks for a rating,
 * saves and loads.
 */
using System.Collections;
using QModules;

namespace Mirelo;

// The way out of the screen.
public partial class EndGameController
{
    private bool m_isLeaving;

    public void OnClaimButtonPressed()
    {
        var animation = m_claimButton.Get<ClipPlayer>();
        animation?.Play();
        Close(animation?.Current?.Length ?? 0);
    }

    /// <summary>The player doesn't want its streak back.</summary>
    public void ContinueToExit()
    {
        // Has to be cleared before Close, or the routine would offer the winstreak again instead
        // of leaving.
        m_canRestoreWinstreak = false;
        Close(0);
    }

    private static void LoadNextScene()
    {
        LoadingController.Instance.SetLoadRoutine(LoadingController.Instance.LoadFlowNextScene());
        LoadingController.Instance.Load();
    }

    private void Close(float delay)
    {
        if (!m_isLeaving)
            Run(CloseRoutine(delay));
    }

    private IEnumerator CloseRoutine(float delay)
    {
        m_isLeaving = true;
        yield return Wait.Seconds(delay);
        yield return UntilNewRankIsSeen();
        if (m_canRestoreWinstreak)
        {
            // Opened again, or ContinueToExit could not start a second routine from here.
            m_isLeaving = false;
            m_winstreakRestorePopup.Instantiate(m_popupCanvas.Object).Init(Leaderboard.GetPreviousWinstreak(), this);
            yield break;
        }
        var farewell = AskAndSave();
        yield return farewell;
        // On false m_isLeaving stays set, so further presses do nothing during the restart.
        if (farewell.Result)
            LoadNextScene();
    }

    /// <summary>False when the cloud's copy was taken and the game is starting again. Nothing else holds the player back.</summary>
    private static async Task<bool> AskAndSave()
    {
        var isStaying = true;
        if (!RateMePopup.DidntLikeTheGame())
            await new AsyncTask(RateMe.TryShowPopupAsync).Execute();
        WaitingOverlay.Instance.Hide();
        await new AsyncTask(async () => isStaying = await SavegameManager.Instance.SaveGameAsync(blockScreen: true)).Execute();
        return isStaying;
    }
}
