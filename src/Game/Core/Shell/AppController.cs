/*
 * Lives as one object across scenes and carries the frame-rate controller and MetagameInfo beneath
 * it. OnCreated either claims Instance or discards the newcomer; the holder then runs CatchUp on
 * each resume.
 */
namespace Mirelo;

/// <summary>Keeps the application in shape: its frame rate, and what time did to the game while it was away.</summary>
public class AppController : Component
{
    private const int FramesPerSecond = 60;

    /// <summary>
    /// Otherwise Instance would still be set after a reset, and OnCreated would discard the new
    /// controller.
    /// </summary>
    static AppController() => App.OnReset(() => Instance = null);

    public static AppController? Instance { get; private set; }

    public static void Create() => new SceneObject("AppController").Add<AppController>();

    protected override void OnCreated()
    {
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
        // A duplicate turned away in OnCreated never subscribed, so only the holder unsubscribes.
        if (Instance == this)
            App.Resumed -= CatchUp;
    }

    private static void CatchUp()
    {
        EnergyManager.Instance.RecalcAfterOffline(null);
        ShopManager.Instance.UpdateFreeChestTimer();
        LeaderboardManager.Instance.RecalcAfterOffline();
    }
}
