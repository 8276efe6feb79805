/*
 * Offers the credential and the settings variant, and writes login and store events of the backend
 * to the log. The callbacks of the page's section drive OnEnable and OnDisable, so its listeners
 * follow the visibility of the panel.
 */
namespace Mirelo;

/// <summary>The connection to the backend. While the page is displayed, it logs what happens there.</summary>
public class ChilliOnlineDebugMenu : ADebugMenu
{
    private const string LogTag = "[Online] ";

    public override string Name() => "ChilliConnect / Online";

    public override void Construct(IContainer container)
    {
        container.Button("Show Credential").OnClick(() => OnlineController.Instance.ShowChilliConnectCredential().Unattended());
        container.Separator();
        container.LabelValue("Config", () => Settings.variant);
    }

    /// <summary>
    /// Each listener added here needs its counterpart in OnDisable, with the same event type and
    /// method. One left behind would go on logging after the page closes and could log twice once
    /// it opens again.
    /// </summary>
    public override void OnEnable()
    {
        EventManager.Instance.AddListener<OnlineEvents.LoginStateChangeGameEvent>(OnOnlineLoginStateChanged);
        EventManager.Instance.AddListener<OnlineEvents.StorePlayerGameEvent>(OnOnlineStorePlayer);
    }

    public override void OnDisable()
    {
        EventManager.Instance.RemoveListener<OnlineEvents.StorePlayerGameEvent>(OnOnlineStorePlayer);
        EventManager.Instance.RemoveListener<OnlineEvents.LoginStateChangeGameEvent>(OnOnlineLoginStateChanged);
    }

    private static void OnOnlineLoginStateChanged(OnlineEvents.LoginStateChangeGameEvent message) =>
        Log.Info($"{LogTag}Login state changed event: {message.action}");

    private static void OnOnlineStorePlayer(OnlineEvents.StorePlayerGameEvent message) =>
        Log.Info($"{LogTag}Store player event: {message.success} - {message.humanResult}");
}
