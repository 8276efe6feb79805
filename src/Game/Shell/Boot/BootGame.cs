using System.Collections;
using System.Text.Json;
using QModules;
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

/// <summary>
/// Starts the game in "BootScene": clears a store that no version wrote, shows the splash on a cold start and hands
/// <see cref="Load"/> to the scene "Loading". A restart from inside the game comes here again and skips the splash.
/// </summary>
public partial class BootGame : Component
{
    public LoadingScreenTransition m_loadingScreen = null!;
    public SplashScreen? m_splashScreen;

    protected override void OnCreated()
    {
        m_loadingScreen.Init(isLoading: false, notSplash: MetagameInfo.HasInstance, "Boot");
        if (Preferences.HasKey(PreferenceKeys.PreferenceVersion))
            return;
        Log.Info("Clearing data from first soft launch.");
        SetAsideProgress.ClearStore();
    }

    protected override void OnStart()
    {
        if (MetagameInfo.HasInstance)
            GoToLoading();
        else
            Run(ShowSplash());
    }

    private IEnumerator ShowSplash()
    {
        var saved = Preferences.GetString(PreferenceKeys.PlayerProgressData, "");
        SideWork.Run(() => WarmUp(saved)).Unattended();
        yield return Wait.EndOfFrame;
        if (m_splashScreen != null)
            yield return m_splashScreen.Show();
        GoToLoading();
    }

    private void GoToLoading()
    {
        LoadingController.Instance.SetLoadRoutine(Load());
        LoadingController.Instance.Load();
    }

    /// <summary>
    /// The first reading of a large record compiles its reader, for longer than a frame may take. Behind the title that
    /// costs nothing.
    /// </summary>
    private static void WarmUp(string savedProgress)
    {
        PlainJson.TryRead<ConfigData>(Resources.LoadText("Configs/GameConfig") ?? "", out _);
        if (savedProgress == "")
            savedProgress = MireloJson.SerializeObject(new PlayerProgressData());
        try
        {
            MireloJson.SerializeObject(MireloJson.DeserializeObject<PlayerProgressData>(savedProgress));
        }
        catch (JsonException)
        {
            // Whoever reads a damaged document in earnest mends it and says so.
        }
    }
}
