namespace Mirelo;

/// <summary>The connection to the game's server; there is none yet.</summary>
public partial class OnlineController
{
    private static OnlineController? s_instance;

    public static OnlineController Instance => s_instance ??= new OnlineController();

    public bool HasUpdatedConfig => false;

    public bool IsLoggedIn() => false;

    public void UpdateConfig()
    {
    }

    public void UpdateConfigLeaderboardEvents()
    {
    }
}
