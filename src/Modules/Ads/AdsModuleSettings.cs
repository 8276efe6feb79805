/*
 * Holds the settings of the ads module: the app ids, switches that AdsModule reads while it
 * initialises, one block for each network, and the tracker that reports advertisements. IsValid
 * gathers the errors of the app ids and of the network blocks into one list. A block that has no
 * check of its own inherits one that passes.
 */
using Engine;
using QModules.Outside;

namespace QModules.Ads;

/// <summary>The resource "Ads/Settings".</summary>
public class AdsModuleSettings : SettingsAsset
{
    public string m_IOSAppId = "";
    public string m_AndroidAppId = "";

    /// <summary>Lets the networks explain themselves in development builds.</summary>
    public bool debugMode = true;

    /// <summary>
    /// When false, AdsModule doesn't subscribe to the application's pause and resume, and the
    /// mediation isn't told of them from there.
    /// </summary>
    public bool handleApplicationPauseAutomatically = true;
    public bool shouldTrackNetworkState = true;

    public AdColonySettings adColonySettings = new();
    public AdMobSettings adMobSettings = new();
    public AppLovinSettings appLovinSettings = new();
    public FacebookSettings facebookSettings = new();
    public FyberSettings fyberSettings = new();
    public HyprMXSettings hyprMXSettings = new();
    public PangleSettings pangleSettings = new();
    public AdsSettings adsSettings = new();
    public VungleSettings vungleSettings = new();
    public MyTargetSettings myTargetSettings = new();

    /// <summary>
    /// AdsModule writes the placement into this tracker before each show, so the reports need this
    /// same instance to be the one that listens.
    /// </summary>
    public AdsModuleTracker adsModuleTracker = new();

    /// <summary>
    /// Platforms other than iOS and Android get an empty id.
    /// </summary>
    public string GetIronSourceId() => OutsideWorld.Platform switch
    {
        PlatformKind.Ios => m_IOSAppId,
        PlatformKind.Android => m_AndroidAppId,
        _ => "",
    };

    /// <summary>Finds the mistakes of whoever wrote it; the running game doesn't ask.</summary>
    public bool IsValid(out List<string> errors)
    {
        errors = [];
        // One id is enough: with only the Android id filled in, no error is added, even though
        // GetIronSourceId then returns an empty id on iOS.
        if (string.IsNullOrWhiteSpace(m_IOSAppId) && string.IsNullOrWhiteSpace(m_AndroidAppId))
            errors.Add("AppId needs to be set for at least 1 platform");
        // The list is kept by hand. The block of a new network must be added here, or its errors
        // are never collected.
        AAdAdapterSettings[] networks =
        [
            adColonySettings, adMobSettings, appLovinSettings, facebookSettings, fyberSettings, hyprMXSettings, pangleSettings, adsSettings,
            vungleSettings, myTargetSettings,
        ];
        // It doesn't stop at the first bad network, so one run shows all the errors found.
        foreach (var network in networks)
            if (!network.IsValid(out var found))
                errors.AddRange(found);
        return errors.Count == 0;
    }
}

/// <summary>What the build needs for one network.</summary>
public abstract class AAdAdapterSettings
{
    /// <summary>
    /// The base check ignores this flag; a block that has required values must test it itself, as
    /// AdMobSettings does.
    /// </summary>
    public bool isAdapterPresent;

    /// <summary>
    /// Passes with an empty list. An override must also set errors, since IsValid above adds that
    /// list to its own.
    /// </summary>
    public virtual bool IsValid(out List<string> errors)
    {
        errors = [];
        return true;
    }
}

public class AdColonySettings : AAdAdapterSettings
{
    public bool m_AddAllOrientationsSupport = true;
    public bool m_AddVibrationPermission = true;
}

public class AdMobSettings : AAdAdapterSettings
{
    public string m_IOSAppId = "";
    public string m_AndroidAppId = "";

    public override bool IsValid(out List<string> errors)
    {
        errors = [];
        // Ids are asked for only when the adapter is present: absent with both ids blank is valid,
        // present with both blank is an error, present with one id is valid.
        if (isAdapterPresent && string.IsNullOrWhiteSpace(m_IOSAppId) && string.IsNullOrWhiteSpace(m_AndroidAppId))
            errors.Add("AdMod AppId has to be set for at least 1 platform");
        return errors.Count == 0;
    }
}

public class AppLovinSettings : AAdAdapterSettings;

public class FacebookSettings : AAdAdapterSettings;

public class FyberSettings : AAdAdapterSettings;

public class HyprMXSettings : AAdAdapterSettings;

public class MyTargetSettings : AAdAdapterSettings;

public class PangleSettings : AAdAdapterSettings;

/// <summary>Of the network that belongs to the engine's maker.</summary>
public class AdsSettings : AAdAdapterSettings;

public class VungleSettings : AAdAdapterSettings
{
    public bool m_removeStatusBar = true;
}
