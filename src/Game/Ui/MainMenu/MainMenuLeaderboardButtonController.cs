namespace Mirelo;

/// <summary>Shows the way to the contest, or to its result.</summary>
public class MainMenuLeaderboardButtonController : Component
{
    public SceneObject m_leaderboardButton = null!;

    public void UpdateLeaderboardState() => m_leaderboardButton.SetActive(LeaderboardManager.Instance.ShouldShowLeaderboardButton());

    protected override void OnStart() => UpdateLeaderboardState();

    protected override void OnEnabled()
    {
        this.Hear<OnCurrencyChanged>(OnCurrencyChanged);
        this.Hear<LeaderboardStarted>(OnStarted);
        this.Hear<LeaderboardContinues>(OnContinues);
        this.Hear<LeaderboardEnded>(OnEnded);
        this.Hear<GachaSceneClosed>(OnResultClaimed);
        this.Hear<ProtectedTimeSyncEvent>(OnSynchronised);
        // An announced contest may come and go while the machine sleeps, without a word.
        App.Resumed += UpdateLeaderboardState;
        WhenDisabled(() => App.Resumed -= UpdateLeaderboardState);
    }

    private void OnCurrencyChanged(OnCurrencyChanged message)
    {
        if (message.currencyType == CurrencyType.LeaderboardToken)
            UpdateLeaderboardState();
    }

    private void OnStarted(LeaderboardStarted message) => UpdateLeaderboardState();

    private void OnContinues(LeaderboardContinues message) => UpdateLeaderboardState();

    private void OnEnded(LeaderboardEnded message) => UpdateLeaderboardState();

    /// <summary>Only the server may know how long it slept.</summary>
    private void OnSynchronised(ProtectedTimeSyncEvent message) => UpdateLeaderboardState();

    private void OnResultClaimed(GachaSceneClosed message) => UpdateLeaderboardState();
}
