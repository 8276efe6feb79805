namespace Mirelo;

/// <summary>Shows the way to the contest, or to its result.</summary>
public class MainMenuLeaderboardButtonController : Component
{
    public SceneObject m_leaderboardButton = null!;

    public void UpdateLeaderboardState() => m_leaderboardButton.SetActive(LeaderboardManager.Instance.ShouldShowLeaderboardButton());

    /// <summary>Contests also come and go while the machine sleeps, without a word.</summary>
    protected override void OnFrame() => UpdateLeaderboardState();
}
