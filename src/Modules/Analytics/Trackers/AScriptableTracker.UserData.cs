using Engine;

namespace QModules.Analytics;

/// <summary>A tracker with a stored record of its own, which is read at its first use.</summary>
public abstract class AScriptableTracker<TUserData> : AScriptableTracker where TUserData : AUserData, new()
{
    /// <summary>Cleared and filled again for each report.</summary>
    protected readonly Dictionary<string, object?> eventData = [];

    private readonly AppWide<TUserData> m_userData;

    protected AScriptableTracker() => m_userData = new AppWide<TUserData>(() => UserDataLoader.Load<TUserData>(playerPrefsKey));

    public abstract string playerPrefsKey { get; }

    public TUserData userData
    {
        get => m_userData.Value;
        set => m_userData.Value = value;
    }

    public override AUserData GetUserData() => userData;
}

/// <summary>For modules that remember nothing.</summary>
public abstract class NoUserDataScriptableTracker : AScriptableTracker<EmptyUserData>
{
    public override string playerPrefsKey => "NO_USER_DATA";

    public override void Initialize()
    {
    }
}

public class EmptyUserData : AUserData
{
    public override void InitializeUserData()
    {
    }

    public override bool IsValid() => true;

    public override void Populate(Dictionary<string, object?> properties)
    {
    }
}

/// <summary>The record lies under the module's name.</summary>
public abstract class AModuleAnalyticsTracker<TUserData> : AScriptableTracker<TUserData> where TUserData : AModuleAnalyticsUserData, new()
{
    public override string playerPrefsKey => moduleName;

    public virtual string moduleName => GetType().Name;

    public override void Initialize()
    {
    }
}

public abstract class AModuleAnalyticsUserData : AUserData
{
    public override void InitializeUserData()
    {
    }

    public override bool IsValid() => true;
}
