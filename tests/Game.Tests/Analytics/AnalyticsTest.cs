/*
 * Lays the ground for tests of analytics by replacing two outside services with fakes that write
 * what they hear into the fields of the test. The constructor loads the game, StartAnalytics
 * brings up the controller, and StartKnownPlayer goes on until an attribution is known and events
 * are no longer held back.
 */
using QModules.Outside;

namespace Mirelo.Tests;

/// <summary>The built-in game with services that remember what they heard.</summary>
public abstract class AnalyticsTest : GameTest
{
    /// <summary>The names of the events, of all services together.</summary>
    protected readonly List<string> Heard = [];

    /// <summary>
    /// Keyed by event name, so a repeated event leaves only its latest parameters.
    /// </summary>
    protected readonly Dictionary<string, IReadOnlyDictionary<string, object?>> Parameters = [];
    protected IReadOnlyDictionary<string, object?> Properties = new Dictionary<string, object?>();
    /// <summary>
    /// Null until the attribution service is started, so StartAnalytics has to come before a call.
    /// </summary>
    protected Action<Attribution> TellAttribution = null!;

    protected AnalyticsTest() => StartGame();

    protected void StartGame()
    {
        Settings.LoadBuiltIn();
        OutsideWorld.ProductAnalytics.Use(new Product(this));
        OutsideWorld.Attribution.Use(new Attributed(this));
        Frame();
        // The value is dropped; the read is there to bring up the instance once settings and fakes
        // are in place.
        _ = MetagameInfo.Instance;
    }

    protected static void StartAnalytics()
    {
        var start = AnalyticsController.InitializeAnalytics();
        // The start is polled while frames run, since blocking on it would stop them; one that
        // takes more than 20 frames fails below.
        for (var i = 0; i < 20 && !start.IsCompleted; i++)
            Frame();
        Assert.True(start.IsCompletedSuccessfully);
        Frame();
    }

    /// <summary>From here on events leave at once.</summary>
    protected void StartKnownPlayer()
    {
        StartAnalytics();
        TellAttribution(new Attribution { network = "Organic" });
        Run(2);
        // Clears the names only; Parameters and Properties keep what the start has sent.
        Heard.Clear();
    }

    private sealed class Product(AnalyticsTest test) : IProductAnalytics
    {
        public void SetLogging(bool isOn) { }
        public void Init(string apiKey) { }
        public void SetUserId(string userId) { }
        public void SetTrackingOptions(IReadOnlyDictionary<string, bool> options) { }
        public void ClearUserProperties() { }
        public void SetUserProperties(IReadOnlyDictionary<string, object?> properties) => test.Properties = properties;
        public void LogRevenue(string productId, int quantity, double price) => test.Heard.Add($"{productId} {price}");
        public void UploadEvents() { }

        public void LogEvent(string name, IReadOnlyDictionary<string, object?> parameters)
        {
            test.Heard.Add(name);
            test.Parameters[name] = parameters;
        }
    }

    private sealed class Attributed(AnalyticsTest test) : IAttribution
    {
        public void Start(AttributionConfig config, Action<Attribution> attributionChanged) => test.TellAttribution = attributionChanged;
        /// <summary>
        /// Null revenue and currency leave blanks behind the token, which Trim takes off.
        /// </summary>
        public void TrackEvent(AttributionEvent reported) => test.Heard.Add($"{reported.token} {reported.revenue} {reported.currency}".Trim());
        public void TrackAdRevenue(AdRevenue revenue) { }
    }
}
