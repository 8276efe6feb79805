namespace Mirelo;

/// <summary>The standings of the running contest and the player's win streak. When the contest ends, its result takes over.</summary>
public class LeaderboardPopup : SimplePopup
{
    public WinstreakRibbon m_winstreakRibbon = null!;

    public void Init() => m_winstreakRibbon.Init(showVictory: true, isEndMatchScreen: false);

    public void OnInfoButton() => EventManager.Instance.Raise(new ShowLeaderboardInfoPopup());

    protected override void OnEnabled()
    {
        base.OnEnabled();
        this.Hear<LeaderboardEnded>(OnLeaderboardEnded);
    }

    private void OnLeaderboardEnded(LeaderboardEnded message)
    {
        CloseOrOkClicked();
        LeaderboardManager.Instance.ShowResultScene();
    }
}
