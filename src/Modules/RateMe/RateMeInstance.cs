/*
 * Decides from counted events whether, and under which condition, the player may be asked to rate.
 * The constructor fetches the metadata of its own events and then sets up one rule: its first
 * action opens the popups, its second, UpdateRule, chooses what comes next. The metadata is
 * fetched once and read again after later events and resets, so the code relies on the database
 * keeping those objects up to date.
 */
using QModules.EventsManager;
using QModules.RuleSystem;

namespace QModules.RateMe;

/// <summary>Its whole memory is the counted events.</summary>
public partial class RateMeInstance
{
    /// <summary>
    /// These names are the keys of the saved counts. Under a changed name the old count is no
    /// longer found, so a known installation would be counted as a new one.
    /// </summary>
    public const string GAME_INSTALLED_EVENT_NAME = "Game Installed";
    public const string SYSTEM_POPUP_SHOWN_EVENT_NAME = "System Popup Shown";
    public const string REMIND_ME_LATER_REQUESTED_EVENT_NAME = "Remind Me Later Requested";
    public const string DONT_SHOW_AGAIN_REQUESTED_EVENT_NAME = "Dont Show Again Requested";
    public const string FEEDBACK_SENT_EVENT_NAME = "Feedback Sent";

    public readonly RateMeSettings settings;
    public readonly EventDatabase database;
    public readonly EventMetaData gameInstalledEvent;

    private readonly EventMetaData m_systemPopupShownEvent;
    private readonly EventMetaData m_remindMeLaterRequestedEvent;
    private readonly EventMetaData m_dontShowAgainRequestedEvent;
    private readonly EventMetaData m_feedbackSentEvent;
    private readonly Rule m_rule = new();

    public RateMeInstance(RateMeSettings settings, EventDatabase database)
    {
        (this.settings, this.database) = (settings, database);
        // Has to come first, so that the check below finds an emptied database and counts the
        // installation anew.
        if (settings.resetOnNextExecution)
            database.ResetAllMetaData();
        gameInstalledEvent = database.GetMetaData(GAME_INSTALLED_EVENT_NAME);
        if (!gameInstalledEvent.hasBeenRegistered)
            TriggerEvent(GAME_INSTALLED_EVENT_NAME);
        m_systemPopupShownEvent = database.GetMetaData(SYSTEM_POPUP_SHOWN_EVENT_NAME);
        m_remindMeLaterRequestedEvent = database.GetMetaData(REMIND_ME_LATER_REQUESTED_EVENT_NAME);
        m_dontShowAgainRequestedEvent = database.GetMetaData(DONT_SHOW_AGAIN_REQUESTED_EVENT_NAME);
        m_feedbackSentEvent = database.GetMetaData(FEEDBACK_SENT_EVENT_NAME);
        UpdateRule();
    }

    /// <summary>
    /// When nothing is left to ask, the rule holds a TrueCondition, so it is the second check that
    /// says no.
    /// </summary>
    public bool canBeShown => m_rule.canBeTriggered && DoWeStillAllowThePopupToBeShown();

    public void TriggerEvent(string eventName)
    {
        // Saved at once, so that the count isn't lost if the game ends right after.
        database.Register(eventName);
        database.Save();
    }

    public void ResetEvent(string eventName) => database.ResetMetaData(eventName);

    public void ResetAllConditions()
    {
        database.ResetAllMetaData();
        TriggerEvent(GAME_INSTALLED_EVENT_NAME);
        UpdateRule();
    }

    public Task TryShowPopupAsync() => m_rule.TryTriggerAsync();

    /// <summary>
    /// With the game's own popups off this is true whatever was counted, since &amp;&amp; binds
    /// tighter than ||. With them on and three conditions, "later" may have been counted 0, 1 or 2
    /// times; the third ends the asking.
    /// </summary>
    private bool DoWeStillAllowThePopupToBeShown() =>
        !settings.inGamePopupFlow.isEnabled
        || !m_feedbackSentEvent.hasBeenRegistered
        && m_remindMeLaterRequestedEvent.registerCount < settings.conditions.Length
        && !m_dontShowAgainRequestedEvent.hasBeenRegistered
        && !m_systemPopupShownEvent.hasBeenRegistered;

    /// <summary>After each question the next condition takes over, until there is nothing more to ask.</summary>
    private void UpdateRule()
    {
        if (!DoWeStillAllowThePopupToBeShown())
        {
            (m_rule.condition, m_rule.actions) = (new TrueCondition(), [new DummyAction()]);
            return;
        }
        // Without popups of its own the game can't count "later", but an earlier version may have.
        var index = Math.Min(m_remindMeLaterRequestedEvent.registerCount, settings.conditions.Length - 1);
        // With three conditions and five counted "later", the index stays at 2, the last one.
        m_rule.condition = settings.conditions[index];
        // UpdateRule puts in this list while the rule is at index 1 of the old one. The rule goes
        // on at index 2, past the end of the new list, so the popups don't open again in the same
        // try.
        m_rule.actions = [new SimpleAsyncAction(settings.inGamePopupFlow.isEnabled ? StartInGamePopupFlowAsync : OpenSystemPopupAsync), new SimpleAction(UpdateRule)];
    }
}
