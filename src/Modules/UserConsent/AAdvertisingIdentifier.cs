/*
 * Finds the device's advertising identifier and keeps it in the preferences. GetAsync returns the
 * kept one if it is valid and otherwise asks the subclass through GetInternal. GAID turns the
 * callback of the advertising service into a task, while UnsupportedAdId answers at once with
 * INVALID.
 */
using Engine;
using QModules.Outside;

namespace QModules.UserConsent;

/// <summary>The number by which advertisers know this device, kept once it is known.</summary>
public abstract class AAdvertisingIdentifier
{
    public const string INVALID = "00000000-0000-0000-0000-000000000000";
    public const string PLAYER_PREFS_KEY = "CACHED ADVERTISING IDENTIFIER";

    public abstract bool isTrackingAllowed { get; }

    public static bool IsValid(string? identifier) => !string.IsNullOrWhiteSpace(identifier) && identifier != INVALID;

    /// <summary>Ends when the player has answered, where the platform asks.</summary>
    public abstract Task RequestTrackingAuthorizationAsync();

    public async Task<string> GetAsync()
    {
        var cached = Preferences.GetString(PLAYER_PREFS_KEY);
        if (IsValid(cached))
            return cached;
        var identifier = await GetInternal();
        // An unusable answer is stored as well, but it fails IsValid at the next call, so the
        // platform is asked again.
        Preferences.SetString(PLAYER_PREFS_KEY, identifier);
        return identifier;
    }

    protected abstract Task<string> GetInternal();
}

/// <summary>Of this platform.</summary>
public class GAID : AAdvertisingIdentifier
{
    public override bool isTrackingAllowed => true;

    public override Task RequestTrackingAuthorizationAsync() => Task.CompletedTask;

    protected override Task<string> GetInternal()
    {
        var completion = new TaskCompletionSource<string>(TaskCreationOptions.RunContinuationsAsynchronously);
        // False is taken to mean that no callback will come; without this reply the task would
        // never end.
        if (!OutsideWorld.AdvertisingId.Request(Reply))
            Reply(INVALID, false, "");
        return completion.Task;

        void Reply(string identifier, bool isTrackingEnabled, string error)
        {
            if (error != "")
                UserConsentDebug.LogError("Error while getting Advertising Identifier:\n" + error);
            // An error or a device with tracking turned off ends in INVALID rather than in a
            // failed task. TrySetResult lets the first reply win if there are several.
            completion.TrySetResult(error == "" && isTrackingEnabled && IsValid(identifier) ? identifier : INVALID);
        }
    }
}

/// <summary>Of platforms without such a number.</summary>
public class UnsupportedAdId : AAdvertisingIdentifier
{
    public override bool isTrackingAllowed => false;

    public override Task RequestTrackingAuthorizationAsync() => Task.CompletedTask;

    protected override Task<string> GetInternal() => Task.FromResult(INVALID);
}

public static class UserConsentDebug
{
    public static void LogError(string message) => Log.Error("<color=#DB8C83>[User Consent] </color>" + message);
}
