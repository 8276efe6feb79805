using QModules.Outside;

namespace QModules.Analytics;

/// <summary>Starts the service that reports an app's usual events by itself.</summary>
public class FacebookAdapter
{
    public void SetCollectAdvertiserID(bool collect) => OutsideWorld.AppEvents.Call(service => service.SetAdvertiserIdCollection(collect));

    public void Initialize(AnalyticsModuleSettings settings)
    {
        if (!settings.enableFacebook)
            return;
        OutsideWorld.AppEvents.Call(service =>
        {
            service.SetAutoLog(true);
            service.Init(settings.facebookAppId);
        });
    }
}
