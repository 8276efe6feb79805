/*
 * Reads a module's record from the preference store and falls back to a new one, which is saved at
 * once and so replaces a stored text that could not be used.
 */
using Engine;

namespace QModules.Analytics;

public static class UserDataLoader
{
    /// <summary>The stored record, or a new one when there is none or it is of no use.</summary>
    public static T Load<T>(string key) where T : AUserData, new()
    {
        var text = Preferences.GetString(key);
        if (text == "")
            return CreateNew<T>(key);
        if (!PlainJson.TryRead<T>(text, out var userData))
            AnalyticsDebug.LogError("Old user, but serialization failed!");
        else if (!userData.IsValid())
            AnalyticsDebug.LogError($"Old user, but data is not valid!\nuserData: {userData}");
        else
            return userData;
        return CreateNew<T>(key);
    }

    public static T CreateNew<T>(string key) where T : AUserData, new()
    {
        var userData = new T();
        userData.InitializeUserData();
        // Must come before Save, which writes under this key, and after InitializeUserData, which
        // could change it.
        userData.playerPrefsKey = key;
        userData.Save();
        return userData;
    }
}
