/*
 * Lets a rule be written as an asset with a condition and a list of actions. The first use builds
 * a working Rule from these two fields, and trying, counting and both setters then go to it. The
 * count and any replaced condition or actions therefore live in that object, while the written
 * fields stay as they are.
 */
using Engine;
using QModules.EditorGoodies;

namespace QModules.RuleSystem;

/// <summary>A rule written as an asset. It can be given another condition, but keeps showing the written one.</summary>
public abstract class AScriptableRule<TCondition, TAction> : SettingsAsset, IRule<TCondition, TAction>, IValidatable
    where TCondition : AScriptableCondition
    where TAction : AScriptableAction
{
    public TCondition? m_condition;
    public TAction?[]? m_actions = [];

    private Rule<TCondition, TAction>? m_rule;

    public virtual TCondition condition
    {
        get => m_condition!;
        set => Rule.condition = value;
    }

    public virtual List<TAction?> actions
    {
        get => Rule.actions;
        set => Rule.actions = value;
    }

    public virtual bool canBeTriggered => Rule.canBeTriggered;

    public virtual int timesTriggered => Rule.timesTriggered;

    /// <summary>
    /// A null m_actions becomes an empty list; such a rule still triggers and counts, but does
    /// nothing. Once the rule is made, changes to the two fields no longer reach it.
    /// </summary>
    private Rule<TCondition, TAction> Rule => m_rule ??= new Rule<TCondition, TAction> { condition = m_condition!, actions = [.. m_actions ?? []] };

    public virtual bool TryTrigger() => Rule.TryTrigger();

    public virtual Task<bool> TryTriggerAsync() => Rule.TryTriggerAsync();

    /// <summary>
    /// Judges the written fields, not a condition or actions assigned later.
    /// </summary>
    public virtual bool IsValid(out List<string> errors)
    {
        errors = [];
        if (m_condition == null)
            errors.Add("Condition is null");
        else if (!m_condition.IsValid(out _))
            errors.Add("Condition has errors");
        if (m_actions == null)
            errors.Add("Actions is null");
        else if (m_actions.Length == 0)
            errors.Add("At least 1 action is required");
        // With m_actions null the length is null too and the comparison is false, so the loop is
        // skipped and the error above is the only one about actions.
        for (var i = 0; i < m_actions?.Length; i++)
        {
            if (m_actions[i] == null)
                errors.Add($"Action at position {i} is null");
            else if (!m_actions[i]!.IsValid(out _))
                errors.Add($"Action at position {i} has some errors");
        }
        return errors.Count == 0;
    }
}

public class ScriptableRule : AScriptableRule<AScriptableCondition, AScriptableAction>;
