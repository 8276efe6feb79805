using Engine;

namespace QModules.UserConsent;

/// <summary>What the player agreed to: the legal terms, which the game asks for at its start, and personalised advertisements.</summary>
public static class UserConsentModule
{
    public const string VERSION = "1.3.9";

    private static readonly AppWide<LegalTerms> s_legalTerms = new(() => new LegalTerms(UserConsentSettings.Load()));
    private static readonly AppWide<PersonalizedAds> s_personalizedAds = new(() => new PersonalizedAds(UserConsentSettings.Load()));
    private static readonly AppWide<AAdvertisingIdentifier> s_advertisingIdentifier = new(() => new GAID());

    public static LegalTerms legalTerms => s_legalTerms.Value;

    public static PersonalizedAds personalizedAds => s_personalizedAds.Value;

    public static AAdvertisingIdentifier advertisingIdentifier => s_advertisingIdentifier.Value;

    /// <summary>The first thing that the boot calls.</summary>
    public static void Initialize()
    {
    }
}
