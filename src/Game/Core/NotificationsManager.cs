namespace Mirelo;

/// <summary>Reminds the player while the game is closed. Nothing is shown yet.</summary>
public partial class NotificationsManager : Singleton<NotificationsManager>
{
    public void ScheduleLocalNotification(LocalNotificationsId id, float seconds)
    {
    }

    public void CancelLocalNotification(LocalNotificationsId id)
    {
    }
}
