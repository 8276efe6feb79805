namespace Mirelo;

/// <summary>
/// Keeps saved documents that can't be used as they are: each under a key of its own, with its version beside it, so that
/// nothing a player had is ever overwritten. The player is told once.
/// </summary>
public static class SetAsideProgress
{
    /// <summary>Makes room for a new document. False when there is none that could be the reason of the error.</summary>
    public static bool PutAside(Exception error)
    {
        if (KeepCopy() is not { } key)
            return false;
        QDebug.LogError($"The saved progress can't be read. It is kept under '{key}' and a new one begins. {error}");
        Preferences.DeleteKey(PreferenceKeys.PlayerProgressData);
        PlayerNews.Tell("MRL_STR_SAVED_GAME_DAMAGED");
        return true;
    }

    /// <summary>Before this version takes over the document of a newer one and writes it back without what only that one knows.</summary>
    public static void KeepNewer(string version)
    {
        if (KeepCopy() is not { } key)
            return;
        Log.Warning($"The saved progress comes from the newer version {version}. It is kept under '{key}'.");
        PlayerNews.Tell("MRL_STR_SAVED_GAME_NEWER");
    }

    /// <summary>Before a document is written back without what couldn't be read of it.</summary>
    public static void KeepMended()
    {
        if (KeepCopy() is not { } key)
            return;
        Log.Warning($"The saved progress was damaged. It is kept under '{key}'.");
        // What a newer version writes in another way is no damage.
        if (PlayerNews.Waiting != "MRL_STR_SAVED_GAME_NEWER")
            PlayerNews.Tell("MRL_STR_SAVED_GAME_MENDED");
    }

    /// <summary>Empties the preference store, but for the documents kept here; one that lies in it without its version joins them.</summary>
    public static void ClearStore()
    {
        var isDocumentLeft = KeepCopy() != null;
        var kept = new List<(string Key, string Text)>();
        for (var number = 1; Preferences.HasKey(KeyOf(number)); number++)
            foreach (var key in new[] { KeyOf(number), KeyOf(number) + "_Version" })
                kept.Add((key, Preferences.GetString(key)));
        Preferences.Together(() =>
        {
            Preferences.DeleteAll();
            foreach (var (key, text) in kept)
                Preferences.SetString(key, text);
        });
        if (isDocumentLeft || Preferences.Damage == FileDamage.Lost)
            PlayerNews.Tell("MRL_STR_SAVED_GAME_DAMAGED");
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
        OnlineController.Instance.ForgetSavegames();
        return KeyOf(number);
    }

    private static string KeyOf(int number) => $"{PreferenceKeys.PlayerProgressData}_PutAside{number}";
}
