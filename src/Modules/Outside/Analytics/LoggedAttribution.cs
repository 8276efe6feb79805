/*
 * Writes attribution calls to the ServiceFile "attribution" and makes up an answer about the
 * installation. Start launches AnswerLater unless NoAttribution is set or the preferences say that
 * an answer was given before.
 */
using Engine;

namespace QModules.Outside;

/// <summary>Finds out two seconds after the first start of an installation that nobody sent the player.</summary>
public sealed class LoggedAttribution : IAttribution
{
    /// <summary>Deleting the preferences makes a new installation.</summary>
    private const string AnsweredKey = "TEST_ATTRIBUTION_ANSWERED";

    private readonly ServiceFile m_file = new("attribution");

    public void Start(AttributionConfig config, Action<Attribution> attributionChanged)
    {
        m_file.Write(nameof(Start), ("environment", config.environment), ("logLevel", config.logLevel));
        if (!OutsideWorld.Has(OutsideOption.NoAttribution) && Preferences.GetInt(AnsweredKey) == 0)
            AnswerLater(attributionChanged).Unattended();
    }

    /// <summary>
    /// Records whether there is a transaction id, not the id itself.
    /// </summary>
    public void TrackEvent(AttributionEvent reported) => m_file.Write(nameof(TrackEvent),
        ("token", reported.token), ("revenue", reported.revenue), ("currency", reported.currency),
        ("hasTransactionId", reported.transactionId != null), ("parameters", reported.callbackParameters));

    public void TrackAdRevenue(AdRevenue revenue) => m_file.Write(nameof(TrackAdRevenue),
        ("source", revenue.source), ("revenue", revenue.revenue), ("currency", revenue.currency),
        ("network", revenue.network), ("unit", revenue.unit), ("placement", revenue.placement));

    private static async Task AnswerLater(Action<Attribution> attributionChanged)
    {
        var found = new Attribution { adid = Guid.NewGuid().ToString("N"), network = "Organic", trackerName = "Organic" };
        // If App.Ended cancels the wait, nothing is stored and the next start tries again.
        // ConfigureAwait(false) lets the rest run away from the caller's context, so the callback
        // can't count on the caller's thread.
        await Task.Delay(TimeSpan.FromSeconds(OutsideWorld.Has(OutsideOption.SlowAttribution) ? 5 : 2), App.Ended).ConfigureAwait(false);
        // Stored before the callback, so that an exception there doesn't bring the answer again at
        // the next start.
        Preferences.SetInt(AnsweredKey, 1);
        attributionChanged(found);
        if (OutsideWorld.Has(OutsideOption.TwoAttributions))
            attributionChanged(found with { network = "Instagram Installs", campaign = "Test" });
    }
}
