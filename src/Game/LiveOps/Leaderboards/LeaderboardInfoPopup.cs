/*
 * Closes itself when its news is out of date: an announcement when a contest starts, the other
 * kinds when one ends. Closing the welcome, or an announced contest starting, raises
 * ShouldShowLeaderboardPopup. Init reads m_type once, so the type must be set before it.
 */
namespace Mirelo;

public enum InfoLeaderboardType
{
    Welcome,
    FutureEvent,
    Info,
}

/// <summary>Tells of the contest: that it has begun, that it will, or how it works.</summary>
public class LeaderboardInfoPopup : SimplePopup
{
    public InfoLeaderboardType m_type;

    public void Init()
    {
        if (m_type == InfoLeaderboardType.Welcome)
            AddCloseOrOkClickedAction(OnWelcomeClosed);
    }

    public void OnWelcomeClosed() => EventManager.Instance.Raise(new ShouldShowLeaderboardPopup());

    protected override void OnEnabled()
    {
        base.OnEnabled();
        this.Hear<LeaderboardStarted>(OnLeaderboardStarted);
        this.Hear<LeaderboardEnded>(OnLeaderboardEnded);
    }

    private void OnLeaderboardStarted(LeaderboardStarted message)
    {
        if (m_type != InfoLeaderboardType.FutureEvent)
            return;
        CloseOrOkClicked();
        EventManager.Instance.Raise(new ShouldShowLeaderboardPopup());
    }

    private void OnLeaderboardEnded(LeaderboardEnded message)
    {
        // An announcement stays open, since it tells of a contest still to come.
        if (m_type != InfoLeaderboardType.FutureEvent)
            CloseOrOkClicked();
    }
}
