/*
 * Provides the conditions that rules ask: comparisons, combinations, predicates and constants. A
 * comparison fetches its current value at each call and judges it in the shared IsSatisfied; a
 * combination passes the question on to its members. No answer is kept, so the next call may give
 * another one.
 */
namespace QModules.RuleSystem;

public abstract class ACompareCondition<TValue> : ICompareCondition<TValue> where TValue : IComparable<TValue>
{
    public virtual ECompareMethod compareMethod { get; set; }

    public virtual TValue targetValue { get; set; } = default!;

    public virtual bool IsSatisfied()
    {
        // Only the sign matters. A current value of 3 against a target of 5 gives a negative
        // order, so LESS_THAN, LESS_THAN_OR_EQUAL_TO and NOT_EQUAL_TO are satisfied.
        var order = GetCurrentValue().CompareTo(targetValue);
        return compareMethod switch
        {
            ECompareMethod.EQUAL_TO => order == 0,
            ECompareMethod.NOT_EQUAL_TO => order != 0,
            ECompareMethod.GREATER_THAN => order > 0,
            ECompareMethod.LESS_THAN => order < 0,
            ECompareMethod.GREATER_THAN_OR_EQUAL_TO => order >= 0,
            ECompareMethod.LESS_THAN_OR_EQUAL_TO => order <= 0,
            _ => false,
        };
    }

    public abstract TValue GetCurrentValue();
}

public class SimpleCompareCondition<TValue>(Func<TValue> currentValueGetter) : ACompareCondition<TValue> where TValue : IComparable<TValue>
{
    public Func<TValue> currentValueGetter = currentValueGetter;

    public override TValue GetCurrentValue() => currentValueGetter();
}

/// <summary>Asks others, and no more of them than it must. Gaps in the list are passed over.</summary>
public class CompositeCondition<TCondition> : ICompositeCondition<TCondition> where TCondition : class, ICondition
{
    public virtual List<TCondition?> conditions { get; set; } = [];

    public virtual ESatisfiedWhen satisfiedWhen { get; set; }

    /// <summary>
    /// An empty list is satisfied in both modes, but a list of nothing but gaps is not: a gap can't
    /// satisfy ANY, so [null] gives false, while ALL lets it pass and gives true.
    /// </summary>
    public virtual bool IsSatisfied() => satisfiedWhen switch
    {
        ESatisfiedWhen.ANY => conditions.Count == 0 || conditions.Exists(condition => condition?.IsSatisfied() == true),
        ESatisfiedWhen.ALL => conditions.TrueForAll(condition => condition?.IsSatisfied() != false),
        _ => false,
    };
}

public class CompositeCondition : CompositeCondition<ICondition>;

public class SimpleCondition(Func<bool> predicate) : ICondition
{
    public Func<bool> predicate = predicate;

    public bool IsSatisfied() => predicate();
}

/// <summary>
/// RateMeInstance gives it to its rule when nothing is left to ask, since a rule needs some
/// condition to call.
/// </summary>
public class TrueCondition : ICondition
{
    public bool IsSatisfied() => true;
}

public class FalseCondition : ICondition
{
    public bool IsSatisfied() => false;
}
