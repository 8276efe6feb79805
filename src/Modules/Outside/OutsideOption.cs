namespace QModules.Outside;

/// <summary>What can go wrong outside, as options of the command line.</summary>
public static class OutsideOption
{
    public const string StoreDown = "--store-down";
    public const string StoreEmpty = "--store-empty";
    public const string StoreSlow = "--store-slow";

    /// <summary>With each purchase the store first delivers one that nobody asked for.</summary>
    public const string StoreForeign = "--store-foreign";

    public const string NoVideos = "--no-videos";
    public const string LimitedTracking = "--limited-tracking";
    public const string Offline = "--offline";
}
