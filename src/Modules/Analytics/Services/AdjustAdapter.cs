/*
 * Sends events to the attribution service and brings back its news of where the player came from.
 * TrackEvent asks CanTrackEvent, lifts the purchase fields out of the parameters, sends the rest
 * as texts and then notes progression events, whose names are kept in Preferences. News takes the
 * opposite way: the service's callback writes into a channel, and Deliver reads from it and calls
 * the hub's callback.
 */
using System.Globalization;
using System.Threading.Channels;
using Engine;
using QModules.Outside;

namespace QModules.Analytics;

/// <summary>To and from the attribution service.</summary>
public class AdjustAdapter
{
    public const string PROGRESSION_EVENTS_TRACKED_KEY = "PROGRESSION_EVENTS_TRACKED_KEY";

    private const int LastDayOfProgression = 3;

    private readonly AnalyticsModuleSettings m_settings;
    private readonly AnalyticsModuleTracker m_analyticsTracker;
    private readonly List<string> m_progressionEventsTracked;

    public AdjustAdapter(AnalyticsModuleSettings settings, AnalyticsModuleTracker analyticsTracker)
    {
        (m_settings, m_analyticsTracker) = (settings, analyticsTracker);
        m_progressionEventsTracked = JsonListUtility.FromJson<string>(Preferences.GetString(PROGRESSION_EVENTS_TRACKED_KEY, "{}"));
    }

    /// <summary>The callback hears everything on the main thread, in its order.</summary>
    public void Initialize(Action<Attribution> onAttributionChanged)
    {
        if (!m_settings.enableAdjust)
            return;
        var news = Channel.CreateUnbounded<Attribution>(new UnboundedChannelOptions { AllowSynchronousContinuations = true });
        // Reading begins before the service starts. Deliver resumes in the synchronization context
        // of whoever called Initialize, if there is one, whichever thread the service calls back
        // on.
        Deliver(news.Reader, onAttributionChanged).Unattended();
        var config = new AttributionConfig(m_settings.adjustAppToken, m_settings.adjustEnvironment, m_settings.adjustLogLevel);
        OutsideWorld.Attribution.Call(service => service.Start(config, attribution => news.Writer.TryWrite(attribution)));
    }

    /// <summary>
    /// Changes the caller's map: with a price, the three purchase fields are removed. For example
    /// price "4.99", currency "EUR" and level 3 give revenue 4.99, currency EUR, no transaction and
    /// the rest level "3". Without a price, currency and transactionId stay among the rest. A price
    /// that is no number throws, and nothing is sent.
    /// </summary>
    public void TrackEvent(string name, Dictionary<string, object?> parameters)
    {
        if (!CanTrackEvent(name))
            return;
        double? revenue = null;
        string? currency = null, transactionId = null;
        if (parameters.Remove("price", out var price))
        {
            revenue = Convert.ToDouble(price, CultureInfo.InvariantCulture); // a text when it comes from the saved queue
            currency = Take("currency");
            transactionId = Take("transactionId");
        }
        var rest = parameters.ToDictionary(entry => entry.Key, entry => Convert.ToString(entry.Value ?? "null", CultureInfo.InvariantCulture) ?? "");
        OutsideWorld.Attribution.Call(service => service.TrackEvent(new AttributionEvent(name, revenue, currency, transactionId, rest)));
        // Comes last, so that an event which failed in a step above isn't noted as sent and may be
        // tried again.
        TrackProgressionEvent(name);

        // The store may know no transaction. Were that a text too, all such purchases would count as one.
        string? Take(string key) => parameters.Remove(key, out var value) && value?.ToString() is { Length: > 0 } text ? text : null;
    }

    public bool CanTrackEvent(string name) => m_settings.enableAdjust && (!IsProgressionEvent(name) || CanTrackProgressionEvent(name));

    /// <summary>
    /// The members of EProgressionEvent are the list of such events, and upper and lower case
    /// matter.
    /// </summary>
    public static bool IsProgressionEvent(string name) => Enum.TryParse<EProgressionEvent>(name, out _);

    /// <summary>Once, in a player's first days.</summary>
    public bool CanTrackProgressionEvent(string name) =>
        m_analyticsTracker.daysAfterInstall <= LastDayOfProgression && !m_progressionEventsTracked.Contains(name);

    private void TrackProgressionEvent(string name)
    {
        if (!IsProgressionEvent(name))
            return;
        m_progressionEventsTracked.Add(name);
        Preferences.SetString(PROGRESSION_EVENTS_TRACKED_KEY, JsonListUtility.ToJson(m_progressionEventsTracked));
    }

    private async Task Deliver(ChannelReader<Attribution> news, Action<Attribution> onAttributionChanged)
    {
        await foreach (var attribution in news.ReadAllAsync())
        {
            // The wait lies inside the loop, so later news can't overtake earlier news.
            if (m_settings.simulateDelayForInstallParameters > 0)
                await FrameDelay.Seconds(m_settings.simulateDelayForInstallParameters);
            onAttributionChanged(attribution);
        }
    }
}
