using Engine;

namespace QModules.Analytics;

/// <summary>What a module reports through; it owns one stored record, which is read at its first use.</summary>
public abstract class AScriptableTracker<TUserData> : SettingsAsset where TUserData : AUserData, new()
{
    private TUserData? m_userData;

    public abstract string playerPrefsKey { get; }

    public TUserData userData
    {
        get => m_userData ??= UserDataLoader.Load<TUserData>(playerPrefsKey);
        set => m_userData = value;
    }

    public abstract void Initialize();
}
