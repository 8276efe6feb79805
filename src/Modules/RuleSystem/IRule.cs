namespace QModules.RuleSystem;

public interface IAction
{
    void Execute();
}

/// <summary>One that takes its time. Executed without waiting, it tells nobody how it ended.</summary>
public interface IAsyncAction : IAction
{
    Task ExecuteAsync();
}

/// <summary>Runs its actions when it is tried while its condition is satisfied.</summary>
public interface IRule<TCondition, TAction> where TCondition : ICondition where TAction : IAction
{
    TCondition condition { get; set; }

    List<TAction?> actions { get; set; }

    bool canBeTriggered { get; }

    int timesTriggered { get; }

    /// <summary>True when the actions ran.</summary>
    bool TryTrigger();

    /// <summary>The same, waiting for the end of each action before the next.</summary>
    Task<bool> TryTriggerAsync();
}
