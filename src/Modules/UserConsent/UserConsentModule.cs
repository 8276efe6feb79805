namespace QModules.UserConsent;

/// <summary>What the player agreed to. Nothing has to be agreed to yet.</summary>
public static class UserConsentModule
{
    public static LegalTerms legalTerms { get; } = new();

    public static AdvertisingIdentifier advertisingIdentifier { get; } = new();

    public static void Initialize()
    {
    }
}

public class LegalTerms
{
    /// <summary>Ends with the player's answer, or at once when there was one before.</summary>
    public Task ShowPopupAsync() => Task.CompletedTask;
}

public class AdvertisingIdentifier
{
    public Task RequestTrackingAuthorizationAsync() => Task.CompletedTask;
}
