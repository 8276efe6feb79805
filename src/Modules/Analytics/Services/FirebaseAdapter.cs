/*
 * Sends events to the app analytics once the service has confirmed its dependencies. The field
 * m_hasDependenciesOk steers this: null while the answer is out, so TrackEvent collects; true, so
 * it sends at once; false, so it drops. CheckDependencies starts only when the settings enable the
 * service, and its answer empties the list, either by sending in the order of arrival or by
 * discarding.
 */
using System.Globalization;
using Engine;
using QModules.Outside;

namespace QModules.Analytics;

/// <summary>To the app analytics, which say some time after the start whether they work here. Until then events wait.</summary>
public class FirebaseAdapter
{
    private readonly List<(string Name, AppParameter[] Parameters)> m_eventsToTrack = [];

    private bool m_isEnabled;
    private bool? m_hasDependenciesOk;

    public void Initialize(AnalyticsModuleSettings settings)
    {
        m_isEnabled = settings.isFirebaseEnabled;
        if (m_isEnabled)
            CheckDependencies().Unattended();
    }

    public void TrackEvent(string name, Dictionary<string, object?> eventData)
    {
        if (!m_isEnabled || m_hasDependenciesOk == false)
            return;
        var parameters = ConvertEventData_Firebase(eventData);
        if (m_hasDependenciesOk == null)
            m_eventsToTrack.Add((name, parameters));
        else
            Send(name, parameters);
    }

    /// <summary>What reads like a number is one: events from the saved queue have only texts.</summary>
    public static AppParameter[] ConvertEventData_Firebase(Dictionary<string, object?>? eventData) =>
        [.. (eventData ?? []).Select(entry => new AppParameter(entry.Key.Replace(' ', '_'), ToNumberOrText(entry.Value)))];

    /// <summary>
    /// For example 7 and "7.50" become the doubles 7 and 7.5, "1,000" becomes 1000, "level_7" stays
    /// a text and null becomes the marker text.
    /// </summary>
    private static object ToNumberOrText(object? value)
    {
        var text = Convert.ToString(value ?? AnalyticsModule.STRING_NULL_VALUE, CultureInfo.InvariantCulture) ?? "";
        return double.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : text;
    }

    private static void Send(string name, AppParameter[] parameters) => OutsideWorld.AppAnalytics.Call(service => service.LogEvent(name, parameters));

    private async Task CheckDependencies()
    {
        // The code after the await doesn't run inside the service's callback, and TrySetResult
        // lets a repeated answer pass without an exception.
        var answer = new TaskCompletionSource<DependencyStatus>(TaskCreationOptions.RunContinuationsAsynchronously);
        OutsideWorld.AppAnalytics.Call(service => service.CheckDependencies(status => answer.TrySetResult(status)));
        var status = await answer.Task;
        // Set before the list is walked: from here on TrackEvent adds nothing to it, so it can be
        // sent and cleared.
        m_hasDependenciesOk = status == DependencyStatus.Available;
        if (m_hasDependenciesOk == true)
            m_eventsToTrack.ForEach(waiting => Send(waiting.Name, waiting.Parameters));
        else
            Log.Error("Could not resolve all Firebase dependencies: " + status);
        m_eventsToTrack.Clear();
    }
}
