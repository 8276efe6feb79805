using System.Collections;
using System.Diagnostics;

namespace Mirelo;

/// <summary>
/// Every large change of scene goes through the scene "Loading": store a routine, load the scene, and the routine runs
/// there and ends by loading the next one.
/// </summary>
public class LoadingController
{
    private const string LoadingScene = "Loading";
    public const string MainMenu = "StageSelectScene";

    private static readonly AppWide<LoadingController> s_instance = new(() => new LoadingController());

    private LoadingScreenTransition? m_loadingScreenTransition;

    public static LoadingController Instance => s_instance.Value;

    public IEnumerator? LoadRoutine { get; set; }

    /// <summary>Set when the first boot has brought up all services; stays so.</summary>
    public bool FirstLoadingDone { get; set; }

    /// <summary>While the loading picture still hangs over the next scene.</summary>
    public bool IsCurtainDown { get; set; }

    public void SetLoadRoutine(IEnumerator routine) => LoadRoutine = routine;

    public void Load() => Scenes.Load(LoadingScene);

    public void SetLoadingScreenTransition(LoadingScreenTransition screen) => m_loadingScreenTransition = screen;

    public void AddVisualDebug(string pointName)
    {
        if (m_loadingScreenTransition.IsAlive())
            m_loadingScreenTransition.AddLoadingDebug(pointName);
        else
            QDebug.LogError("No loading transition object for visual debug!");
    }

    /// <summary>Moves the loading screen's bar; 1 is the end.</summary>
    public void ShowProgress(float share) => m_loadingScreenTransition.OrNull()?.ShowProgress(share);

    /// <summary>
    /// Runs one part of a loading so that the rest goes on whatever happens: an error in it is logged, and when its
    /// seconds are over it is left behind.
    /// </summary>
    public IEnumerator RunStep(string name, IEnumerator steps, float longestSeconds)
    {
        var clock = Stopwatch.StartNew();
        var end = Time.UnscaledNow + longestSeconds;
        var routine = m_loadingScreenTransition!.Run(steps);
        while (routine is { IsRunning: true } && Time.UnscaledNow < end)
            yield return null;
        if (routine is { IsRunning: true })
        {
            routine.Stop();
            Log.Warning($"[loading] {name} was given up after {clock.ElapsedMilliseconds} ms");
        }
        else
            Log.Info($"[loading] {name}: {clock.ElapsedMilliseconds} ms");
    }

    /// <summary>Loads the scene that the tutorial asks for, or the main menu with fresh events and offers.</summary>
    public IEnumerator LoadFlowNextScene()
    {
        var sceneName = GetSceneNameToLoad();
        AddVisualDebug("BeforeLoadingScene");
        if (sceneName == MainMenu)
            yield return RefreshForMainMenu();
        yield return Scenes.Load(sceneName);
    }

    public string GetSceneNameToLoad()
    {
        var hub = MetagameInfo.Instance;
        if (hub.TutorialStagesFinished)
            return MainMenu;
        if (hub.CurrentTutorialEntry is not { } entry)
        {
            QDebug.LogError("No current entry on tutorial! Forcing to GoToStageSelect");
            return MainMenu;
        }
        switch (entry.processorType)
        {
            case ProcessorType.StageSelectionScreen: return MainMenu;
            case ProcessorType.GubSelectionScreen: return "GubSelectionScene";
            case ProcessorType.Gameplay: return "GameplayScene";
            case ProcessorType.ShopScreen: return "ShopScene";
            case ProcessorType.GubPassScreen: return "GubPass";
            case ProcessorType.GubInfoScreen: return "GubInfoScene";
        }
        QDebug.LogError("No valid option to load as scene! Returning StageSelection as default");
        return MainMenu;
    }

    private IEnumerator RefreshForMainMenu()
    {
        const float longestSeconds = 5;
        yield return RunStep("RefreshOnlineConfiguration", OnlineController.Instance.RefreshConfig(), longestSeconds);
        OnlineController.Instance.UpdateConfig();
        yield return RunStep("RefreshLeaderboards", LeaderboardManager.Instance.UpdateConfigRoutine(), longestSeconds);
        yield return RunStep("RefreshOffers", OffersManager.Instance.UpdateConfigRoutine(), longestSeconds);
    }
}
