using Engine;
using QModules.EditorGoodies;
using QModules.RuleSystem;

namespace QModules.RateMe;

/// <summary>The resource "RateMe/Settings".</summary>
public class RateMeSettings : SettingsAsset, IValidatable
{
    public const string PATH_IN_RESOURCES = "RateMe";
    public const string ASSET_NAME = "Settings";

    /// <summary>Decides when the player is asked for the first time.</summary>
    public AScriptableCondition m_condition = null!;

    /// <summary>Each "later" puts the next of these in charge; after the last the player isn't asked again.</summary>
    public AScriptableCondition[] m_retriggeringConditions = [];

    public RateMeTracker m_tracker = new();

    /// <summary>For trying out: forgets everything at the next start.</summary>
    public bool m_resetOnNextExecution;

    /// <summary>Stands in for the store's review.</summary>
    public Template<InGamePopup>? m_fakeSystemPopup;

    public InGamePopupFlow m_inGamePopupFlow = new();

    private AScriptableCondition[]? m_cachedConditions;

    public RateMeTracker tracker => m_tracker;

    public bool resetOnNextExecution => m_resetOnNextExecution;

    public Template<InGamePopup>? fakeSystemPopup => m_fakeSystemPopup;

    public InGamePopupFlow inGamePopupFlow => m_inGamePopupFlow;

    public AScriptableCondition[] conditions => m_cachedConditions ??= [m_condition, .. m_retriggeringConditions];

    public static RateMeSettings Load() => Resources.Require<RateMeSettings>($"{PATH_IN_RESOURCES}/{ASSET_NAME}");

    public virtual bool IsValid(out List<string> errors)
    {
        errors = [];
        if (m_condition == null)
            errors.Add("The condition cannot be null");
        else if (!m_condition.IsValid(out _))
            errors.Add("The condition has some errors");
        if (m_inGamePopupFlow.isEnabled)
            CheckFlow(errors);
        if (m_tracker == null)
            errors.Add("The analytics tracker is missing");
        return errors.Count == 0;
    }

    private void CheckFlow(List<string> errors)
    {
        m_inGamePopupFlow.IsValid(out var found);
        errors.AddRange(found);
        if (m_retriggeringConditions.Length == 0)
            errors.Add("You need at least one retriggering condition");
        for (var i = 0; i < m_retriggeringConditions.Length; i++)
        {
            if (m_retriggeringConditions[i] == null)
                errors.Add($"The retriggering condition at position {i + 1} is null");
            else if (!m_retriggeringConditions[i].IsValid(out _))
                errors.Add($"The triggering condition at position {i + 1} has some errors");
        }
    }
}

/// <summary>The game's own popups before the store's review. Without them the review opens at once.</summary>
public class InGamePopupFlow : IValidatable
{
    public bool isEnabled;
    public Template canvas = null!;
    public Template<RequestPopup> requestPopup = null!;
    public Template<FeedbackPopup>? feedbackPopup;

    /// <summary>Where feedback goes; without one it stays in the log.</summary>
    public string slackWebhookURL = "";

    public bool IsValid(out List<string> errors)
    {
        errors = [];
        if (canvas == null)
            errors.Add("Canvas can't be null");
        if (requestPopup == null)
            errors.Add("Request Popup can't be null");
        if (feedbackPopup != null && string.IsNullOrWhiteSpace(slackWebhookURL))
            errors.Add("Slack Webhook URL can't be empty");
        return errors.Count == 0;
    }
}
