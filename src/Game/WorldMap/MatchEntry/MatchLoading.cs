using System.Collections;

namespace Mirelo;

/// <summary>The way from the main menu into the battle, run by the loading screen.</summary>
public static class MatchLoading
{
    /// <summary>The arena is made for the selected cell. During the tutorial nobody is searched for: its opponents are fixed.</summary>
    public static IEnumerator LoadGameplayScene()
    {
        yield return Wait.EndOfFrame;
        var hub = MetagameInfo.Instance;
        if (GameModeManager.Instance.ArenaPrefab is { } forced)
        {
            hub.CleanCurrentArena();
            hub.MatchSettingsOverride = null;
            hub.arena = forced.CreateArena();
        }
        else
            hub.CreateArena(null);
        // The next menu shows the cell of this match.
        CameraControllerHexMap.ForgetCameraPosition();
        if (!hub.TutorialStagesFinished)
            MatchPreparer.Prepare();
        yield return Scenes.Load(hub.TutorialStagesFinished ? "MatchMakingScene" : "GameplayScene");
    }
}
