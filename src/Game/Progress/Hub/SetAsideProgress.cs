namespace Mirelo;

/// <summary>
/// Keeps saved documents that can't be used as they are: each under a key of its own, with its version beside it, so that
/// nothing a player had is ever overwritten. The player is told once.
/// </summary>
public static class SetAsideProgress
{
    private const string NewsKey = "ProgressPutAsideNews";

    /// <summary>The name of the text that the player still has to be shown; empty when there is none.</summary>
    public static string News
    {
        get => Preferences.GetString(NewsKey, "");
        private set => Preferences.SetString(NewsKey, value);
    }

    /// <summary>As soon as a scene has room for popups.</summary>
    public static void TellPlayer(Scene scene)
    {
        if (News == "" || PopupCanvas.Front is not { } canvas)
            return;
        var popup = SimpleTextPopup.Create(News, News + "_TEXT", canvas);
        if (popup != null)
            News = "";
    }

    /// <summary>Makes room for a new document. False when there is none that could be the reason of the error.</summary>
    public static bool PutAside(Exception error)
    {
        if (KeepCopy() is not { } key)
            return false;
        QDebug.LogError($"The saved progress can't be read. It is kept under '{key}' and a new one begins. {error}");
        Preferences.DeleteKey(PreferenceKeys.PlayerProgressData);
        News = "MRL_STR_SAVED_GAME_DAMAGED";
        return true;
    }

    /// <summary>Before this version takes over the document of a newer one, which loses much.</summary>
    public static void KeepNewer()
    {
        if (KeepCopy() is not { } key)
            return;
        Log.Warning($"The saved progress comes from a newer version. It is kept under '{key}'.");
        News = "MRL_STR_SAVED_GAME_NEWER";
    }

    /// <summary>Copies the saved document to the first free key and returns that; null without a document.</summary>
    private static string? KeepCopy()
    {
        var text = Preferences.GetString(PreferenceKeys.PlayerProgressData, "");
        if (text == "")
            return null;
        var number = 1;
        while (Preferences.HasKey(KeyOf(number)) && Preferences.GetString(KeyOf(number)) != text)
            number++;
        Preferences.SetString(KeyOf(number), text);
        Preferences.SetString(KeyOf(number) + "_Version", Preferences.GetString(PreferenceKeys.PreferenceVersion, ""));
        return KeyOf(number);
    }

    private static string KeyOf(int number) => $"{PreferenceKeys.PlayerProgressData}_PutAside{number}";
}
