namespace Mirelo;

/// <summary>Shows the way to the contest, or to its result.</summary>
public class MainMenuLeaderboardButtonController : Component
{
    public SceneObject m_leaderboardButton = null!;

    protected override void OnStart() => UpdateLeaderboardState();

    /// <summary>Contests also come and go while the machine sleeps, without a word.</summary>
    protected override void OnFrame() => UpdateLeaderboardState();

    private void UpdateLeaderboardState() => m_leaderboardButton.SetActive(LeaderboardManager.Instance.ShouldShowLeaderboardButton());
}
