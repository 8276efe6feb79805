using Engine;

namespace QModules.UserConsent;

public enum EConsent
{
    DENY,
    ACCEPT,
    CANCEL,
}

/// <summary>One thing that the player is asked for, and the remembered answer.</summary>
public abstract class AConsentArea(UserConsentSettings settings, Template<AUserConsentPopup> popup)
{
    protected readonly UserConsentTracker tracker = settings.m_tracker;

    private bool? m_cachedConsent;

    /// <summary>The popup is there, and it has gone.</summary>
    public event Action? onOpen;
    public event Action? onClose;

    public abstract string logName { get; }
    public abstract string playerPrefsKey { get; }
    public abstract bool defaultConsent { get; }

    public bool consent
    {
        get => m_cachedConsent ??= Preferences.GetInt(playerPrefsKey, defaultConsent ? 1 : 0) == 1;
        set
        {
            m_cachedConsent = value;
            Preferences.SetInt(playerPrefsKey, value ? 1 : 0);
        }
    }

    public virtual Task ShowPopupAsync() => ShowPopupWithResult();

    public async Task<EConsent> ShowPopupWithResult()
    {
        var (popup, canvas) = CreatePopup();
        await popup.WaitUntilClosed();
        if (popup.consent != EConsent.CANCEL)
            consent = popup.consent == EConsent.ACCEPT;
        canvas.Destroy();
        onClose?.Invoke();
        return popup.consent;
    }

    public (AUserConsentPopup, SceneObject) CreatePopup()
    {
        onOpen?.Invoke();
        var canvas = settings.m_canvas.Instantiate();
        canvas.Name = "User Consent Canvas";
        return (popup.Instantiate(canvas), canvas);
    }

    public void ResetConsent() => consent = defaultConsent;
}

public class LegalTerms(UserConsentSettings settings) : AConsentArea(settings, settings.m_legalTermsPopup)
{
    /// <summary>A new text needs a new answer.</summary>
    public const string LEGAL_TEXT_VERSION = "1";

    private bool m_wasAsked;

    public override string logName => "Legal Terms";
    public override string playerPrefsKey => $"TOS_AND_PP_{LEGAL_TEXT_VERSION}_ACCEPTED";
    public override bool defaultConsent => false;

    /// <summary>
    /// Ends with the player's answer, or at once when they were accepted before. Who denies them is asked again at the next start of the
    /// game, but not when it goes through its boot once more meanwhile.
    /// </summary>
    public override Task ShowPopupAsync()
    {
        if (consent || m_wasAsked)
            return Task.CompletedTask;
        m_wasAsked = true;
        return ShowPopupWithResult();
    }
}

public class PersonalizedAds(UserConsentSettings settings) : AConsentArea(settings, settings.m_personalizedAdsPopup)
{
    public override string logName => "Personalized Ads";
    public override string playerPrefsKey => "ALLOW_PERSONALIZED_ADS_1";
    public override bool defaultConsent => true;

    public override async Task ShowPopupAsync()
    {
        tracker.OnAdsPersonalizationPopupShown();
        var answer = await ShowPopupWithResult();
        tracker.OnAdsPersonalizationButtonPressed(answer.ToString().ToLowerInvariant());
    }
}
