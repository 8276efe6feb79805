/*
 * Filters events by country and enriches those of the shop before they go out. LogEvent marks the
 * parameters, asks GeolocationHelper and hands what is allowed to the base class's TrackEvent.
 * PopulateExtraEventData is the override that adds the push data, the offer content and the pack
 * type, and on an added purchase it also updates the player's record. AnalyticsGlobalData fills in
 * the shared properties by asking AnalyticsController for them.
 */
using System.Text.RegularExpressions;
using QModules.Analytics;

namespace Mirelo;

/// <summary>The game's own tracker: it keeps back what may not be reported from the player's country, and explains purchases.</summary>
public partial class AnalyticsTracker : AScriptableTracker<AnalyticsGlobalData>
{
    public const string OFFLINE_QUEUE_PARAMETER_KEY = "offline_queue";

    public override string playerPrefsKey => "analytics_global_data";

    public override void Initialize()
    {
    }

    /// <summary>
    /// An event that is not available in the country is dropped here without a word; the caller
    /// gets no sign of it.
    /// </summary>
    public void LogEvent(string eventName, Dictionary<string, object?>? parameters, ETrackingEndpoint endpoint, bool offline)
    {
        parameters ??= [];
        // TryAdd lets a value the caller has already set under this key stand. The mark is written
        // into the caller's own dictionary, not into a copy.
        parameters.TryAdd(OFFLINE_QUEUE_PARAMETER_KEY, offline);
        if (GeolocationHelper.Instance.EventAvailableInCurrentCountry(eventName))
            TrackEvent(eventName, parameters, endpoint);
    }

    public override void PopulateExtraEventData(string eventName, Dictionary<string, object?> eventData)
    {
        switch (eventName)
        {
            case "LAUNCH_SESSION_STARTED":
                // Null and empty data both fail the pattern, and the key is then left out rather
                // than sent empty.
                if (NotificationsManager.Instance.GetLastNotificationData() is { Length: > 0 } push)
                    eventData["push"] = push;
                break;
            case "SHOP_PURCHASE_STARTED" or "SHOP_PURCHASE_FAILED":
                AddOfferContent(eventData);
                break;
            case "SHOP_PURCHASE_ADDED":
                AddOfferContent(eventData);
                OnPurchaseAdded(eventData);
                break;
        }
    }

    private static void AddOfferContent(Dictionary<string, object?> eventData)
    {
        if (ShopManager.Instance.lastPurchaseOfferContent is { Length: > 0 } content)
            eventData["offer_content"] = content;
    }

    private static void OnPurchaseAdded(Dictionary<string, object?> eventData)
    {
        // The match is the run of letters at the very end, with digits after it allowed:
        // "gold_pack3" gives "pack", while "gold_3" has no letters next to its number and gets no
        // pack_type.
        if (eventData.GetValueOrDefault("pack") is string pack && PackType().Match(pack) is { Success: true } type)
            eventData["pack_type"] = type.Groups[1].Value;
        // Only a boxed decimal passes; a missing price or one of another numeric type leaves the
        // record untouched.
        if (eventData.GetValueOrDefault("price") is not decimal price)
            return;
        var record = MetagameInfo.Instance.PlayerProgress.GetAnalyticsData();
        // The record only rises: with 4.99 stored, a purchase at 1.99 changes nothing.
        record.maxPurchase = Math.Max(record.maxPurchase, decimal.ToSingle(price));
    }

    /// <summary>The last word of a pack's name, without its number.</summary>
    [GeneratedRegex(@"([A-Za-z]+)\d*$", RegexOptions.CultureInvariant)]
    private static partial Regex PackType();
}

/// <summary>Keeps nothing: the player's document knows it all.</summary>
public class AnalyticsGlobalData : AUserData
{
    public override void InitializeUserData()
    {
    }

    public override bool IsValid() => true;

    public override void Populate(Dictionary<string, object?> properties)
    {
        // Asked for anew at each call, and a property already present under the same key is
        // overwritten.
        foreach (var (key, value) in AnalyticsController.Instance.GetGlobalProperties())
            properties[key] = value;
    }
}
