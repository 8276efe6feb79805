/*
 * Passes settings, events and purchases to the product analytics service, each method in a single
 * call on the shared Remote. Initialize hands over the key, the tracking options and, if there is
 * one, the user id. TrackEvent replaces the user's properties before it logs.
 */
using QModules.Outside;

namespace QModules.Analytics;

/// <summary>To the product analytics.</summary>
public class AmplitudeAdapter
{
    private static Remote<IProductAnalytics> Service => OutsideWorld.ProductAnalytics;

    public void Initialize(AnalyticsModuleSettings settings, string? customUserId)
    {
        // The settings say what to track, the service wants to hear what to leave out, so each
        // flag is turned round: trackCity true becomes disableCity false.
        var options = new Dictionary<string, bool>
        {
            ["disableCity"] = !settings.trackCity,
            ["disableIPAddress"] = !settings.trackIPAddress,
            ["disableIDFV"] = !settings.trackIDFV,
            ["disableIDFA"] = !settings.trackIDFA,
            ["disableCountry"] = !settings.trackCountry,
            ["disableCarrier"] = !settings.trackCarrier,
            ["disableADID"] = !settings.trackAdvertisingId,
        };
        Service.Call(service =>
        {
            service.SetLogging(settings.enableAmplitudeLogs);
            service.Init(settings.amplitudeApiKey);
            if (!string.IsNullOrEmpty(customUserId))
                service.SetUserId(customUserId);
            service.SetTrackingOptions(options);
        });
    }

    /// <summary>The properties are those of this event alone. Both maps are given away.</summary>
    public void TrackEvent(string name, Dictionary<string, object?> eventData, Dictionary<string, object?> userData) => Service.Call(service =>
    {
        // The order matters: old properties go first, so that none of an earlier event clings to
        // this one.
        service.ClearUserProperties();
        service.SetUserProperties(userData);
        service.LogEvent(name, eventData);
    });

    /// <summary>
    /// A float made double shows its error: 0.99f becomes 0.9900000095, which rounding to six
    /// places turns back into 0.99.
    /// </summary>
    public void TrackRevenue(string itemId, int quantity, float price) => Service.Call(service => service.LogRevenue(itemId, quantity, Math.Round(price, 6)));

    public void UploadEvents() => Service.Call(service => service.UploadEvents());
}
