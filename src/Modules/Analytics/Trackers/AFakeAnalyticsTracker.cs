/*
 * Offers a tracker's members with empty bodies, so that a module built on it can make the same
 * calls while nothing is sent or stored. User data classes derive from AFakeAnalyticsUserData,
 * whose Save does nothing.
 */
using Engine;

namespace QModules.Analytics;

/// <summary>The surface of a tracker for builds that report nothing.</summary>
public abstract class AFakeAnalyticsTracker<TUserData> : SettingsAsset where TUserData : AFakeAnalyticsUserData, new()
{
    public readonly SessionInterruptionToken interruptionToken = new();
    public readonly Dictionary<string, object?> eventData = [];

    public virtual int executionOrder => 0;

    /// <summary>
    /// Each read creates a new object, on which InitializeUserData has not been called; a change
    /// made through one read is not seen by the next.
    /// </summary>
    public TUserData userData => new();

    public virtual void OnBeforeTrackEvent(string eventName)
    {
    }

    public virtual void PopulateExtraEventData(string eventName, Dictionary<string, object?> eventData)
    {
    }

    public virtual void OnApplicationPause(bool paused)
    {
    }

    public void TrackEvent(string eventName, Dictionary<string, object?>? eventData)
    {
    }

    public void TrackRevenue(string itemId, int quantity, float priceInDollars)
    {
    }

    public void ForceUpdateAppsFlyerConversionData(string conversionData)
    {
    }

    public class SessionInterruptionToken
    {
        public bool isActive;
    }
}

public abstract class AFakeAnalyticsUserData
{
    public string playerPrefsKey = "";

    public abstract void InitializeUserData();

    public abstract bool IsValid();

    public abstract void Populate(Dictionary<string, object?> properties);

    public void Save()
    {
    }
}
