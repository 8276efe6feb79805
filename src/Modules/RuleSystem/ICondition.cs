/*
 * Defines what a condition has to answer, and the enums that say how values are compared and how
 * several answers are combined.
 */
namespace QModules.RuleSystem;

/// <summary>Answers one question afresh at each call.</summary>
public interface ICondition
{
    bool IsSatisfied();
}

/// <summary>Compares what is now with a target.</summary>
public interface ICompareCondition<TValue> : ICondition
{
    ECompareMethod compareMethod { get; set; }

    TValue targetValue { get; set; }

    TValue GetCurrentValue();
}

public interface ICompositeCondition<TCondition> : ICondition where TCondition : ICondition
{
    List<TCondition?> conditions { get; set; }

    ESatisfiedWhen satisfiedWhen { get; set; }
}

public enum ECompareMethod
{
    /// <summary>
    /// Being the first value it is also the default, so a compare method that was never set means
    /// equality.
    /// </summary>
    EQUAL_TO,
    NOT_EQUAL_TO,
    GREATER_THAN,
    LESS_THAN,
    GREATER_THAN_OR_EQUAL_TO,
    LESS_THAN_OR_EQUAL_TO,
}

public enum ESatisfiedWhen
{
    ANY,
    ALL,
}
