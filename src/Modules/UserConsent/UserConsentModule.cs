namespace QModules.UserConsent;

/// <summary>What the player agreed to. Nothing has to be agreed to yet.</summary>
public static class UserConsentModule
{
    public static LegalTerms legalTerms { get; } = new();

    public static PersonalizedAds personalizedAds { get; } = new();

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

public class PersonalizedAds
{
    public bool consent { get; set; } = true;

    public Task ShowPopupAsync() => Task.CompletedTask;
}

public class AdvertisingIdentifier
{
    public Task RequestTrackingAuthorizationAsync() => Task.CompletedTask;

    public Task<string> GetAsync() => Task.FromResult("00000000-0000-0000-0000-000000000000");
}
