namespace QModules.Outside;

/// <summary>Knows which advertisement brought a player, and what that player brings in.</summary>
public interface IAttribution
{
    /// <summary>What it finds out about the installation, now and whenever that changes, it tells on a thread of its own.</summary>
    void Start(AttributionConfig config, Action<Attribution> attributionChanged);

    void TrackEvent(AttributionEvent reported);

    void TrackAdRevenue(AdRevenue revenue);
}

public sealed record AttributionConfig(string appToken, int environment, int logLevel)
{
    public bool allowSuppressLogLevel = true;
    public bool sendInBackground = true;
    public bool eventBuffering = true;
    public bool needsCost = true;
    public string urlStrategy = "india";
}

/// <summary>Where an installation came from.</summary>
public sealed record Attribution
{
    public string adid = "";
    public string network = "";
    public string adgroup = "";
    public string campaign = "";
    public string creative = "";
    public string clickLabel = "";
    public string trackerName = "";
    public string trackerToken = "";
    public string costType = "";
    public double? costAmount;
    public string costCurrency = "";
}

/// <param name="transactionId">Keeps a purchase from being counted twice.</param>
public sealed record AttributionEvent(string token, double? revenue, string? currency, string? transactionId, IReadOnlyDictionary<string, string> callbackParameters);

public sealed record AdRevenue(string source, double revenue, string currency, string network, string unit, string placement);
