namespace Mirelo;

/// <summary>Shows a notification that comes while the game runs, over whatever is on the screen, and goes by itself.</summary>
public class NotificationToast : Component
{
    public Label m_title = null!;
    public Label m_body = null!;

    public static void Show(string title, string body)
    {
        // After a long sleep of the machine several are due at once; the last one is the news.
        foreach (var older in Scenes.FindComponents<NotificationToast>())
            older.Object.Destroy();
        if (Resources.Load<Template<NotificationToast>>("Popups/NotificationToast")?.Instantiate() is not { } toast)
            return;
        toast.Object.KeepAcrossScenes();
        toast.m_title.Say(title);
        toast.m_body.Say(body);
    }

    /// <summary>The end of its clip.</summary>
    public void OnShown() => Object.Destroy();
}
