using Engine;
using QModules.Outside;

namespace QModules.Ads;

/// <summary>
/// Takes the calls of the networks from any thread and passes them on at the end of the frame, in their order. Its state and
/// its queue change under one lock only.
/// </summary>
internal abstract class AdHandler : Component
{
    protected readonly Lock Guard = new();

    private readonly List<AdCallback> m_callbackQueue = [];

    public bool IsShowing { get; protected set; }

    protected abstract AdEvents Events { get; }

    public abstract void Initialize(IAdMediation sdk);

    public virtual void PrepareShow()
    {
        lock (Guard)
            IsShowing = true;
        Events.Tell(new AdCallback(AdCallbackType.StartShow));
    }

    protected void Report(AdCallbackType type, AdError? error = null, AdPlacement? placement = null)
    {
        lock (Guard)
            m_callbackQueue.Add(new AdCallback(type, error, placement));
    }

    protected override void OnEndOfFrame()
    {
        AdCallback[] callbacks;
        lock (Guard)
        {
            if (m_callbackQueue.Count == 0)
                return;
            callbacks = [.. m_callbackQueue];
            m_callbackQueue.Clear();
        }
        foreach (var callback in callbacks)
            Tell(callback);
    }

    /// <summary>One listener's failure must not cost the player the reward behind it.</summary>
    private void Tell(AdCallback callback)
    {
        try
        {
            Events.Tell(callback);
        }
        catch (Exception error)
        {
            Log.Error($"A listener to advertisements failed at {callback.Type}: {error}");
        }
    }
}

internal sealed class RewardedVideoHandler : AdHandler
{
    /// <summary>In seconds in which the game runs: under a video it is paused.</summary>
    private const float LongestSilence = 30;

    private AdPlacement? m_currentPlacement;
    private bool m_isVideoClosed;
    private bool m_isRewardedReceived;
    private bool m_isPaid;
    private float m_silence;

    protected override AdEvents Events => AdsModule.RewardedVideo;

    public override void Initialize(IAdMediation sdk)
    {
        sdk.RewardedVideoAvailabilityChanged += isAvailable => Report(isAvailable ? AdCallbackType.Available : AdCallbackType.NotAvailable);
        sdk.RewardedVideoClosed += OnClosed;
        sdk.RewardedVideoRewarded += OnRewarded;
        sdk.RewardedVideoShowFailed += OnShowFailed;
        sdk.RewardedVideoClicked += placement => Report(AdCallbackType.Clicked, placement: placement);
    }

    public override void PrepareShow()
    {
        lock (Guard)
        {
            m_isVideoClosed = m_isRewardedReceived = m_isPaid = false;
            m_currentPlacement = null;
        }
        m_silence = 0;
        base.PrepareShow();
    }

    /// <summary>A network that never tells the end would keep the game waiting, and from showing another video.</summary>
    protected override void OnFrame()
    {
        if (!IsShowing || App.IsPaused || (m_silence += Time.SteadyDelta) <= LongestSilence)
            return;
        if (m_isRewardedReceived)
            OnClosed();
        else
            OnShowFailed(new AdError(0, "MRL_STR_VIDEO_UNAVAILABLE"));
    }

    private void OnShowFailed(AdError error) => End(AdCallbackType.EndFailed, error);

    private void OnClosed()
    {
        lock (Guard)
        {
            m_isVideoClosed = true;
            End(AdCallbackType.EndSucceeded);
            TryReward();
        }
    }

    private void OnRewarded(AdPlacement placement)
    {
        lock (Guard)
        {
            m_currentPlacement = placement;
            m_isRewardedReceived = true;
            TryReward();
        }
    }

    /// <summary>Some networks tell it twice, or close what has failed. The first word counts.</summary>
    private void End(AdCallbackType type, AdError? error = null)
    {
        lock (Guard)
        {
            if (IsShowing)
                Report(type, error);
            IsShowing = false;
        }
    }

    /// <summary>The networks send the close and the reward in any order, and sometimes twice.</summary>
    private void TryReward()
    {
        if (!m_isVideoClosed || !m_isRewardedReceived || m_isPaid)
            return;
        m_isPaid = true;
        Report(AdCallbackType.RewardReceived, placement: m_currentPlacement);
    }
}

internal sealed class InterstitialHandler : AdHandler
{
    protected override AdEvents Events => AdsModule.Interstitial;

    public override void Initialize(IAdMediation sdk)
    {
        sdk.InterstitialReady += () => Report(AdCallbackType.Available);
        sdk.InterstitialLoadFailed += error => Report(AdCallbackType.NotAvailable, error);
        sdk.InterstitialShowFailed += error => End(AdCallbackType.EndFailed, error);
        sdk.InterstitialClosed += () => End(AdCallbackType.EndSucceeded, null);
        sdk.InterstitialClicked += () => Report(AdCallbackType.Clicked);
    }

    private void End(AdCallbackType type, AdError? error)
    {
        lock (Guard)
        {
            IsShowing = false;
            Report(type, error);
            Report(AdCallbackType.NotAvailable);
        }
    }
}
