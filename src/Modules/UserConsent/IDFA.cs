/*
 * Reads the advertising identifier and the tracking permission through IosDevice and two native
 * functions. RequestTrackingAuthorizationAsync asks the player if that is still open, and its task
 * ends when native code calls OnTrackingAuthorizationReply; the request is static because that
 * callback carries no argument. IosDevice answers from a replaceable provider, whose default
 * reports version 0.0, below both thresholds.
 */
using System.Runtime.InteropServices;
using Engine;

namespace QModules.UserConsent;

/// <summary>Of the other mobile platform, which asks the player before anybody may track.</summary>
public class IDFA : AAdvertisingIdentifier
{
    private const string DLL_NAME = "Some nonexisting dll name. This is so that this code compiles on Android as well";

    private const int m_thresholdMajor = 14;

    private static readonly Version m_thresholdVersion = new(14, 5);
    /// <summary>
    /// Held in a static field so that the garbage collector can't take the delegate while native
    /// code still has its pointer.
    /// </summary>
    private static readonly TrackingAuthorizationReply s_reply = OnTrackingAuthorizationReply;

    private static TaskCompletionSource? m_trackingAuthorizationRequest;

    public delegate void TrackingAuthorizationReply();

    /// <summary>
    /// The native status number is cast to this, so the order of the names must stay as it is.
    /// </summary>
    public enum TrackingAuthorizationStatus
    {
        NOT_DETERMINED,
        RESTRICTED,
        DENIED,
        AUTHORIZED,
    }

    /// <summary>
    /// Before 14 the device's switch decides, from 14.0 on the status, although the player is asked
    /// only from 14.5 on.
    /// </summary>
    public override bool isTrackingAllowed => IosDevice.systemVersion.Major < m_thresholdMajor
        ? IosDevice.advertisingTrackingEnabled
        : GetTrackingAuthorizationStatus() == TrackingAuthorizationStatus.AUTHORIZED;

    public static TrackingAuthorizationStatus GetTrackingAuthorizationStatus() => (TrackingAuthorizationStatus)GetTrackingAuthorizationStatusExtern();

    public static void OnTrackingAuthorizationReply() => m_trackingAuthorizationRequest?.SetResult();

    public override Task RequestTrackingAuthorizationAsync()
    {
        // The version is checked before the status, so that older systems don't reach the native
        // call here. 14.4.2 counts as below 14.5 and returns at once.
        if (IsValid(IosDevice.advertisingIdentifier) || IosDevice.systemVersion < m_thresholdVersion
            || GetTrackingAuthorizationStatus() != TrackingAuthorizationStatus.NOT_DETERMINED)
            return Task.CompletedTask;
        // Set before the native call, or a quick reply would find nothing to complete and the task
        // would never end.
        m_trackingAuthorizationRequest = new TaskCompletionSource();
        RequestTrackingAuthorizationExtern(s_reply);
        return m_trackingAuthorizationRequest.Task;
    }

    protected override Task<string> GetInternal() => Task.FromResult(IosDevice.advertisingIdentifier ?? "");

    [DllImport(DLL_NAME)]
    private static extern int GetTrackingAuthorizationStatusExtern();

    [DllImport(DLL_NAME)]
    private static extern void RequestTrackingAuthorizationExtern(TrackingAuthorizationReply reply);
}

public static class IosDevice
{
    private static readonly AppWide<IProvider> s_provider = new(() => new DefaultProvider());

    public interface IProvider
    {
        string systemVersion { get; }
        bool advertisingTrackingEnabled { get; }
        string? advertisingIdentifier { get; }
    }

    public static IProvider m_provider
    {
        get => s_provider.Value;
        set => s_provider.Value = value;
    }

    /// <summary>
    /// Version.Parse needs at least two parts: "14.5" works, "14" throws.
    /// </summary>
    public static Version systemVersion => Version.Parse(m_provider.systemVersion);

    public static bool advertisingTrackingEnabled => m_provider.advertisingTrackingEnabled;

    public static string? advertisingIdentifier => m_provider.advertisingIdentifier;

    public class DefaultProvider : IProvider
    {
        public string systemVersion => "0.0";
        public bool advertisingTrackingEnabled => false;
        public string? advertisingIdentifier => null;
    }
}
