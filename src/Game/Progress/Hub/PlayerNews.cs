namespace Mirelo;

/// <summary>
/// One thing that the player has to be told, as soon as a scene has room for popups. It waits in the preference store, so a
/// game that ends before keeps it.
/// </summary>
public static class PlayerNews
{
    private const string NewsKey = "ProgressPutAsideNews";

    /// <summary>The identifier of the title; that of the text ends with _TEXT. Empty when there is nothing to tell.</summary>
    public static string Waiting
    {
        get => Preferences.GetString(NewsKey);
        private set => Preferences.SetString(NewsKey, value);
    }

    public static void Tell(string title) => Waiting = title;

    internal static void Show(Scene scene) => Show(PopupCanvas.Front);

    internal static void Show(SceneObject? canvas)
    {
        if (Waiting != "" && canvas != null && SimpleTextPopup.Create(Waiting, Waiting + "_TEXT", canvas) != null)
            Waiting = "";
    }
}
