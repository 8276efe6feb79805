namespace Mirelo;

/// <summary>
/// Keeps saved documents that can't be used: each under a key of its own, with its version beside it, so that nothing a
/// player had is ever overwritten.
/// </summary>
public static class SetAsideProgress
{
    private const string ToldKey = "ProgressPutAsideNotTold";

    /// <summary>Set until the player has been told that a new document had to be begun.</summary>
    public static bool MustTellPlayer
    {
        get => Preferences.GetInt(ToldKey) == 1;
        set => Preferences.SetInt(ToldKey, value ? 1 : 0);
    }

    /// <summary>As soon as a scene has room for popups.</summary>
    public static void TellPlayer(Scene scene)
    {
        if (!MustTellPlayer || PopupCanvas.Instance is not { } canvas)
            return;
        var title = Localization.GetTranslation("MRL_STR_SAVED_GAME_DAMAGED");
        var text = Localization.GetTranslation("MRL_STR_SAVED_GAME_DAMAGED_TEXT");
        MustTellPlayer = SimpleTextPopup.Create(title, text, canvas.Object) == null;
    }

    /// <summary>False when there is no document that could be the reason of the error.</summary>
    public static bool PutAside(Exception error)
    {
        if (KeepCopy() is not { } key)
            return false;
        QDebug.LogError($"The saved progress can't be read. It is kept under '{key}' and a new one begins. {error}");
        Preferences.DeleteKey(PreferenceKeys.PlayerProgressData);
        MustTellPlayer = true;
        return true;
    }

    /// <summary>Copies the saved document to the first free key and returns that; null without a document.</summary>
    public static string? KeepCopy()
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
