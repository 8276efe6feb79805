/*
 * Forwards advertisement impressions from the mediation to the attribution service as revenue.
 * Create puts the component on an object that outlives scene changes, then calls Init to
 * subscribe.
 */
using Engine;
using QModules.Outside;

namespace QModules.Ads;

/// <summary>Tells the attribution service what each advertisement brought in.</summary>
public class AdjustIronSourceBridge : Component
{
    /// <summary>
    /// Call it once for each bridge: a second subscription would report the same revenue twice.
    /// </summary>
    public void Init() => OutsideWorld.Ads.ImpressionSuccess += OnImpression;

    private static void OnImpression(AdImpression impression)
    {
        // An impression without revenue goes out as -1, which keeps it apart from a real 0.
        var revenue = new AdRevenue("ironsource_sdk", impression.revenue ?? -1, "USD", impression.adNetwork, impression.adUnit, impression.placement);
        Log.Info($"Tracked iron source event with data: revenue {revenue.revenue}, adNetwork {revenue.network}, placement {revenue.placement}");
        OutsideWorld.Attribution.Call(service => service.TrackAdRevenue(revenue));
    }
}

public class AdjustIronSourceBridgeFactory
{
    public static AdjustIronSourceBridge Create()
    {
        var bridge = new SceneObject("AdjustIronSourceBridge").Add<AdjustIronSourceBridge>();
        bridge.Object.KeepAcrossScenes();
        bridge.Init();
        return bridge;
    }
}
