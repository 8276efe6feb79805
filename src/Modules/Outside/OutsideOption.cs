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

    /// <summary>What the attribution service does instead of answering once, after two seconds.</summary>
    public const string NoAttribution = "--no-attribution";
    public const string SlowAttribution = "--slow-attribution";
    public const string TwoAttributions = "--two-attributions";

    /// <summary>The store has no review for this player, or can't show it.</summary>
    public const string NoReview = "--no-review";
    public const string ReviewFails = "--review-fails";

    public const string Offline = "--offline";
}
