/*
 * Keeps one object alive across scenes and, when the application resumes, lets the services that
 * depend on time recalculate. The boot calls Create after the player's progress is loaded, which
 * OnStart relies on to take the MetagameInfo object under its own.
 */
namespace Mirelo;

/// <summary>Lives as long as the application, measures its frame rate and catches up on what time did while the game was away.</summary>
public class AppController : Component
{
    private static readonly AppWide<AppController> s_instance = new();

    public static AppController? Instance { get => s_instance.Current; private set => s_instance.Current = value; }

    public static void Create() => new SceneObject("AppController").Add<AppController>();

    protected override void OnCreated()
    {
        // A restart from inside the game calls Create again. The second copy leaves before it
        // subscribes, or CatchUp would run twice on each return.
        if (Instance != null)
        {
            Object.Destroy();
            return;
        }
        Instance = this;
        Object.KeepAcrossScenes();
        Resources.Load<Template>("FPSController")?.Instantiate(Object);
        App.Resumed += CatchUp;
    }

    protected override void OnStart() => MetagameInfo.Instance.Object.SetParent(Object);

    protected override void OnDestroyed()
    {
        // A surplus copy never subscribed; since CatchUp is static, its removal here would take
        // away the subscription of the one in use.
        if (Instance == this)
            App.Resumed -= CatchUp;
    }

    private static void CatchUp()
    {
        EnergyManager.Instance.RecalcAfterOffline(null);
        ShopManager.Instance.UpdateFreeChestTimer();
        LeaderboardManager.Instance.RecalcAfterOffline();
        DailyMissionsManager.instance.ContinueCycle();
        GubPassSeasonManager.Instance.InitializeSeasonTimer();
        OffersManager.Instance.EvaluateOffersStatus();
    }
}
