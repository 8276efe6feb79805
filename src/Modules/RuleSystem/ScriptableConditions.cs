/*
 * Turns values written in an asset into conditions that can answer and be changed while the game
 * runs. A compare asset lets its subclass create the fitting condition, a composite asset makes a
 * CompositeCondition, and a simple one just keeps a bool. The first use, whether a question or a
 * property, makes this working state; from then on the properties and IsSatisfied use it, and the
 * written fields are no longer read for answers.
 */
using Engine;
using QModules.EditorGoodies;

namespace QModules.RuleSystem;

/// <summary>
/// A condition written as an asset. What was written are its fields with m_; from them it makes, at the first use, the condition
/// that then answers and that may be changed.
/// </summary>
public abstract class AScriptableCondition : SettingsAsset, ICondition, IValidatable
{
    public abstract bool IsSatisfied();

    public virtual bool IsValid(out List<string> errors)
    {
        errors = [];
        return true;
    }
}

public class ScriptableSimpleCondition : AScriptableCondition
{
    public bool m_isSatisfied;

    /// <summary>
    /// Null until the first read or assignment, which keeps an assigned false apart from "not set
    /// yet".
    /// </summary>
    private bool? m_current;

    public bool isSatisfied
    {
        // After the first read a change of m_isSatisfied no longer has an effect; only the setter
        // does.
        get => m_current ??= m_isSatisfied;
        set => m_current = value;
    }

    public override bool IsSatisfied() => isSatisfied;
}

public abstract class AScriptableCompareCondition<TValue, TCondition> : AScriptableCondition, ICompareCondition<TValue>
    where TValue : IComparable<TValue>
    where TCondition : ACompareCondition<TValue>
{
    public ECompareMethod m_compareMethod;
    public TValue m_targetValue = default!;

    private TCondition? m_condition;

    public virtual ECompareMethod compareMethod
    {
        get => condition.compareMethod;
        // Even as the first use this works: the condition is made from the written fields, and
        // then its method is replaced.
        set => condition.compareMethod = value;
    }

    public virtual TValue targetValue
    {
        get => condition.targetValue;
        set => condition.targetValue = value;
    }

    /// <summary>
    /// Made once and kept, so that changes through the properties last.
    /// </summary>
    protected TCondition condition => m_condition ??= Make();

    public override bool IsSatisfied() => condition.IsSatisfied();

    public virtual TValue GetCurrentValue() => condition.GetCurrentValue();

    protected abstract TCondition CreateCondition();

    private TCondition Make()
    {
        // The subclass fills in only its own values. Method and target are set afterwards, over
        // whatever it may have given them.
        var made = CreateCondition();
        (made.compareMethod, made.targetValue) = (m_compareMethod, m_targetValue);
        return made;
    }
}

public abstract class AScriptableCompositeCondition<TCondition> : AScriptableCondition, ICompositeCondition<TCondition>
    where TCondition : AScriptableCondition
{
    public TCondition?[] m_conditions = [];
    public ESatisfiedWhen m_satisfiedWhen;

    private CompositeCondition<TCondition>? m_condition;

    public virtual List<TCondition?> conditions
    {
        get => Condition.conditions;
        set => Condition.conditions = value;
    }

    public virtual ESatisfiedWhen satisfiedWhen
    {
        get => Condition.satisfiedWhen;
        set => Condition.satisfiedWhen = value;
    }

    /// <summary>
    /// The array is copied into a new list, so adding to conditions leaves m_conditions alone. The
    /// members themselves are shared by both.
    /// </summary>
    private CompositeCondition<TCondition> Condition =>
        m_condition ??= new CompositeCondition<TCondition> { conditions = [.. m_conditions], satisfiedWhen = m_satisfiedWhen };

    public override bool IsSatisfied() => Condition.IsSatisfied();

    /// <summary>
    /// Stricter than answering: a gap, which IsSatisfied passes over, is an error here. It checks
    /// the written array, not a list assigned later, and names a faulty member only by its index,
    /// counted from 0; the member's own messages are dropped.
    /// </summary>
    public override bool IsValid(out List<string> errors)
    {
        errors = [];
        for (var i = 0; i < m_conditions.Length; i++)
        {
            if (m_conditions[i] == null)
                errors.Add($"Condition at index {i} is null");
            else if (!m_conditions[i]!.IsValid(out _))
                errors.Add($"Condition at index {i} has some errors");
        }
        return errors.Count == 0;
    }
}

public class ScriptableCompositeCondition : AScriptableCompositeCondition<AScriptableCondition>;
