using Engine;

namespace QModules.Analytics;

/// <summary>The resource "Analytics/Settings".</summary>
public class AnalyticsModuleSettings : SettingsAsset
{
    /// <summary>In seconds, the longest pause after which a session still goes on.</summary>
    public float maxSessionPauseTime = 300;

    public string amplitudeApiKey = "";
    public bool enableAmplitudeLogs;
    public bool trackCarrier;
    public bool trackAdvertisingId = true;
    public bool trackCity = true;
    public bool trackIPAddress = true;
    public bool trackIDFV = true;
    public bool trackIDFA = true;
    public bool trackCountry = true;

    public bool enableFacebook = true;
    public string facebookAppId = "";

    public bool enableFirebaseAndroid;
    public bool enableFirebaseIOS;

    public bool enableAdjust = true;
    public string adjustIosAppToken = "";
    public string adjustAndroidAppToken = "";

    /// <summary>0 is for trying out, 1 for real players.</summary>
    public int adjustEnvironment;

    /// <summary>From 1, everything, to 7, nothing.</summary>
    public int adjustLogLevel = 1;

    /// <summary>In seconds, how long events are held back for the news where the player came from.</summary>
    public float maxWaitForInstallParameters = 60;

    /// <summary>In seconds, for trying out late news.</summary>
    public float simulateDelayForInstallParameters;

    /// <summary>All trackers of the program; the module's own must be among them.</summary>
    public List<AScriptableTracker> trackers = [];

    public bool isFirebaseEnabled => enableFirebaseAndroid;

    public string adjustAppToken => adjustAndroidAppToken;

    public static AnalyticsModuleSettings Load() => Resources.Require<AnalyticsModuleSettings>("Analytics/Settings");

    /// <summary>Finds the mistakes of whoever wrote it; the running game doesn't ask.</summary>
    public bool IsValid(out List<string> errors)
    {
        errors = [];
        if (string.IsNullOrWhiteSpace(amplitudeApiKey))
            errors.Add("Invalid Amplitude key.");
        if (enableFacebook && string.IsNullOrWhiteSpace(facebookAppId))
            errors.Add("Invalid Facebook App Id.");
        if (enableAdjust && string.IsNullOrWhiteSpace(adjustAndroidAppToken))
            errors.Add("Adjust app token cannot be empty");
        return errors.Count == 0;
    }
}
