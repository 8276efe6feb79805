/*
 * Turns advertisement callbacks into events for the game. AdsModule holds one AdEvents for
 * interstitials and one for rewarded videos, and Tell raises the event that matches the type of
 * the AdCallback it gets. Tell neither queues nor locks, so the thread is its caller's: AdHandler
 * empties its queue into it at the end of a frame, while PrepareShow and the set-up of AdsModule
 * call it directly.
 */
using QModules.Outside;

namespace QModules.Ads;

/// <summary>What the game hears of one kind of advertisement, always on the main thread.</summary>
public sealed class AdEvents(Func<bool> isAvailable)
{
    public event Action<bool>? OnAvailabilityChanged;
    public event Action? OnAdStartShow;
    public event Action? OnAdEndSuccess;
    public event Action<AdError>? OnAdEndFail;
    public event Action? OnAdClicked;

    /// <summary>Only videos that the player chose to watch.</summary>
    public event Action<AdPlacement>? OnAdRewarded;

    /// <summary>
    /// An exception from a listener skips the listeners after it and reaches the caller; only the
    /// end-of-frame path in AdHandler catches and logs it.
    /// </summary>
    internal void Tell(AdCallback callback)
    {
        switch (callback.Type)
        {
            case AdCallbackType.Available or AdCallbackType.NotAvailable:
                // Things may have changed since it was reported.
                OnAvailabilityChanged?.Invoke(isAvailable());
                break;
            case AdCallbackType.StartShow:
                OnAdStartShow?.Invoke();
                break;
            case AdCallbackType.EndSucceeded:
                OnAdEndSuccess?.Invoke();
                break;
            case AdCallbackType.EndFailed:
                // Needs an Error in the callback; both handlers pass one with EndFailed.
                OnAdEndFail?.Invoke(callback.Error!);
                break;
            case AdCallbackType.RewardReceived:
                OnAdRewarded?.Invoke(callback.Placement!);
                break;
            case AdCallbackType.Clicked:
                OnAdClicked?.Invoke();
                break;
        }
    }
}

internal enum AdCallbackType
{
    Available,
    NotAvailable,
    StartShow,
    EndSucceeded,
    EndFailed,
    RewardReceived,
    Clicked,
}

/// <summary>
/// Tell reads Error only for EndFailed and Placement only for RewardReceived. Values sent with
/// other types, such as the error of a failed interstitial load, go no further.
/// </summary>
internal readonly record struct AdCallback(AdCallbackType Type, AdError? Error = null, AdPlacement? Placement = null);
