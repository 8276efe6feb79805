/*
 * Runs a list of actions when a condition is satisfied, and counts how often that happened. In
 * Rule a try checks the condition once, before the first action, then goes through the actions in
 * order. LimitedRule wraps such a rule, keeps no state but its maximum, and refuses once the
 * wrapped rule's count has reached it.
 */
namespace QModules.RuleSystem;

/// <summary>An action may put another list in the place of the one that is running; the next step is then taken from that.</summary>
public class Rule<TCondition, TAction> : IRule<TCondition, TAction> where TCondition : class, ICondition where TAction : class, IAction
{
    /// <summary>
    /// Must be set before canBeTriggered is read or the rule is tried.
    /// </summary>
    public virtual TCondition condition { get; set; } = null!;

    public virtual List<TAction?> actions { get; set; } = [];

    public virtual bool canBeTriggered => condition.IsSatisfied();

    public virtual int timesTriggered { get; private set; }

    public virtual bool TryTrigger()
    {
        if (!canBeTriggered)
            return false;
        // The list and its length are read again at each step. If the action at index 1 puts in a
        // list of two, the loop ends; with a list of three, the last of them would still run.
        for (var i = 0; i < actions.Count; i++)
            actions[i]?.Execute();
        timesTriggered++;
        return true;
    }

    public virtual async Task<bool> TryTriggerAsync()
    {
        if (!canBeTriggered)
            return false;
        for (var i = 0; i < actions.Count; i++)
        {
            if (actions[i] is IAsyncAction slow)
                await slow.ExecuteAsync();
            else
                actions[i]?.Execute();
        }
        // Reached only when no action threw. Otherwise the exception goes to the caller, the
        // remaining actions are skipped and the try isn't counted.
        timesTriggered++;
        return true;
    }
}

public class Rule : Rule<ICondition, IAction>;

/// <summary>Triggers only so often.</summary>
public class LimitedRule<TCondition, TAction>(Rule<TCondition, TAction> rule) : IRule<TCondition, TAction>
    where TCondition : class, ICondition
    where TAction : class, IAction
{
    /// <summary>
    /// With 2, tries at the counts 0 and 1 may go through, and the next is refused without asking
    /// the condition. Left at 0, it refuses them all.
    /// </summary>
    public int maxAllowedTriggers;

    public virtual TCondition condition
    {
        get => rule.condition;
        set => rule.condition = value;
    }

    public virtual List<TAction?> actions
    {
        get => rule.actions;
        set => rule.actions = value;
    }

    public virtual bool canBeTriggered => timesTriggered < maxAllowedTriggers && rule.canBeTriggered;

    /// <summary>
    /// This is the wrapped rule's own count, so triggering that rule directly uses up the limit
    /// too.
    /// </summary>
    public virtual int timesTriggered => rule.timesTriggered;

    public virtual bool TryTrigger() => canBeTriggered && rule.TryTrigger();

    public virtual async Task<bool> TryTriggerAsync() => canBeTriggered && await rule.TryTriggerAsync();
}

public class LimitedRule(Rule rule) : LimitedRule<ICondition, IAction>(rule);
