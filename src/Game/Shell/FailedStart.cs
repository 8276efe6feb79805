namespace Mirelo;

/// <summary>The way back when a match, or any other scene, can't begin: to the main menu, with a word and what it has cost.</summary>
public static class FailedStart
{
    public static void GoToMenu(string reason)
    {
        QDebug.LogError(reason);
        EnergyManager.Instance.ReturnForUnplayedMatch();
        LeaderboardManager.Instance.ReturnForUnplayedMatch();
        // The next match is played where the player then chooses.
        GameModeManager.Instance.Clear();
        MetagameInfo.Instance.PlayerProgress.SetMatchUnfinishedFlag(false);
        PlayerNews.Tell("MRL_STR_MATCH_FAILED");
        Scenes.Load(LoadingController.MainMenu);
    }
}
