using Engine;

namespace QModules.Outside;

/// <summary>
/// The programs of others that the game talks to. Each has one interface and one stand-in that ships with the game: it keeps
/// its memory in <see cref="AppFiles"/>, where deleting the preferences doesn't reach it, and shows a panel that says that
/// it is a test and lets a person choose how things go.
/// </summary>
public static class OutsideWorld
{
    private static readonly AppWide<Services> s_services = new(() => new Services());

    /// <summary>The launch options that change how the stand-ins behave, as <see cref="OutsideOption"/> lists them.</summary>
    public static IReadOnlyCollection<string> Options
    {
        get => s_services.Value.Options;
        set => s_services.Value.Options = value;
    }

    public static PlatformKind Platform
    {
        get => s_services.Value.Platform;
        set => s_services.Value.Platform = value;
    }

    public static IAppStore Store
    {
        get => s_services.Value.Store ??= new TestStore();
        set => s_services.Value.Store = value;
    }

    public static IAdMediation Ads
    {
        get => s_services.Value.Ads ??= new TestAds();
        set => s_services.Value.Ads = value;
    }

    public static IAdvertisingIdService AdvertisingId
    {
        get => s_services.Value.AdvertisingId ??= new TestAdvertisingId();
        set => s_services.Value.AdvertisingId = value;
    }

    public static IStoreReview Review
    {
        get => s_services.Value.Review ??= new TestStoreReview();
        set => s_services.Value.Review = value;
    }

    public static Remote<IProductAnalytics> ProductAnalytics => s_services.Value.ProductAnalytics;

    public static Remote<IAppAnalytics> AppAnalytics => s_services.Value.AppAnalytics;

    public static Remote<IAppEvents> AppEvents => s_services.Value.AppEvents;

    public static Remote<IAttribution> Attribution => s_services.Value.Attribution;

    public static bool Has(string option) => Options.Contains(option);

    private sealed class Services
    {
        public IReadOnlyCollection<string> Options = [];
        public PlatformKind Platform = PlatformKind.Android;
        public IAppStore? Store;
        public IAdMediation? Ads;
        public IAdvertisingIdService? AdvertisingId;
        public IStoreReview? Review;
        public readonly Remote<IProductAnalytics> ProductAnalytics = new(() => new LoggedProductAnalytics());
        public readonly Remote<IAppAnalytics> AppAnalytics = new(() => new LoggedAppAnalytics());
        public readonly Remote<IAppEvents> AppEvents = new(() => new LoggedAppEvents());
        public readonly Remote<IAttribution> Attribution = new(() => new LoggedAttribution());
    }
}

/// <summary>The modules differ by platform; a desktop with its stand-ins counts as the first.</summary>
public enum PlatformKind
{
    Android,
    Ios,
    MacDesktop,
    Editor,
    Other,
}
