/*
 * Lets conditions on events and on the time since the installation be written as assets. Each
 * class adds its own fields to the compare method and target value of its base. At the first use
 * the base calls CreateCondition, which copies those fields into the condition that answers, and
 * then sets method and target itself.
 */
using QModules.RuleSystem;

namespace QModules.RateMe;

public class ScriptableEventRegisterCountCondition : AScriptableCompareCondition<int, EventRegisterCountCondition>
{
    public string m_eventName = "";

    public string eventName
    {
        get => condition.eventName;
        // Changes the condition in use and leaves m_eventName as it was written.
        set => condition.eventName = value;
    }

    public override bool IsValid(out List<string> errors)
    {
        errors = string.IsNullOrWhiteSpace(m_eventName) ? ["Please, input a valid event name"] : [];
        return errors.Count == 0;
    }

    protected override EventRegisterCountCondition CreateCondition() => new() { eventName = m_eventName };
}

public class ScriptableEventLastRegisterCondition : AScriptableCompareCondition<int, EventLastRegisterCondition>
{
    public string m_eventName = "";
    public ETimeUnit m_timeUnit;

    public string eventName
    {
        get => condition.eventName;
        set => condition.eventName = value;
    }

    public ETimeUnit timeUnit
    {
        get => condition.timeUnit;
        set => condition.timeUnit = value;
    }

    public override bool IsValid(out List<string> errors)
    {
        errors = string.IsNullOrWhiteSpace(m_eventName) ? ["Please, input a valid event name"] : [];
        // Added to what the name check found, so a blank name with a target of -1 gives two
        // errors. A target of 0 passes.
        if (m_targetValue < 0)
            errors.Add("Target Value cannot represent negative times");
        return errors.Count == 0;
    }

    /// <summary>
    /// Called once for each asset, so a later change of m_eventName or m_timeUnit doesn't reach the
    /// condition made here. The properties do.
    /// </summary>
    protected override EventLastRegisterCondition CreateCondition() => new() { eventName = m_eventName, timeUnit = m_timeUnit };
}

public class ScriptableTimeSinceInstallCondition : AScriptableCompareCondition<int, TimeSinceInstallCondition>
{
    public ETimeUnit m_timeUnit;

    public ETimeUnit timeUnit
    {
        get => condition.timeUnit;
        set => condition.timeUnit = value;
    }

    public override bool IsValid(out List<string> errors)
    {
        errors = m_targetValue < 0 ? ["Target Value cannot represent negative times"] : [];
        return errors.Count == 0;
    }

    protected override TimeSinceInstallCondition CreateCondition() => new() { timeUnit = m_timeUnit };
}
