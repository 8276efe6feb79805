/*
 * Wraps delegates and assets as the steps that a rule runs. Rule.TryTriggerAsync awaits
 * ExecuteAsync where an action has it and calls Execute on the others, while TryTrigger calls
 * Execute on them all and so only starts the slow ones. Without a delegate the simple classes do
 * nothing, whereas the scriptable ones log an error with their name.
 */
using Engine;
using QModules.EditorGoodies;

namespace QModules.RuleSystem;

public class SimpleAction(Action? action = null) : IAction
{
    /// <summary>
    /// Starts with the constructor's value. Execute reads this field, so a later assignment takes
    /// effect.
    /// </summary>
    public Action? action = action;

    public void Execute() => action?.Invoke();
}

public class SimpleAsyncAction(Func<Task>? action = null) : IAsyncAction
{
    public Func<Task>? action = action;

    /// <summary>
    /// Without a delegate it returns a finished task, so that the rule can still await it.
    /// </summary>
    public virtual Task ExecuteAsync() => action?.Invoke() ?? Task.CompletedTask;

    public virtual void Execute() => action?.Invoke().Unattended();
}

/// <summary>Only remembers that it was its turn.</summary>
public class DummyAction : IAction
{
    public bool hasBeenExecuted;

    public void Execute() => hasBeenExecuted = true;
}

/// <summary>An action written as an asset.</summary>
public abstract class AScriptableAction : SettingsAsset, IAction, IValidatable
{
    public string name = "";

    public abstract void Execute();

    public virtual bool IsValid(out List<string> errors)
    {
        errors = [];
        return true;
    }
}

public abstract class AScriptableAsyncAction : AScriptableAction, IAsyncAction
{
    /// <summary>
    /// Subclasses only write ExecuteAsync; this starts the same work without waiting for it.
    /// </summary>
    public override void Execute() => ExecuteAsync().Unattended();

    public abstract Task ExecuteAsync();
}

/// <summary>The running game says what it does.</summary>
public class ScriptableSimpleAction : AScriptableAction
{
    public Action? action;

    public override void Execute()
    {
        if (action == null)
            Log.Error($"ScriptableSimpleAction '{name}' has a null action!");
        else
            action();
    }
}

public class ScriptableSimpleAsyncAction : AScriptableAsyncAction
{
    public Func<Task>? action;

    public override Task ExecuteAsync()
    {
        if (action != null)
            return action();
        Log.Error($"ScriptableSimpleAsyncAction '{name}' has a null action!");
        // A finished task lets the rule go on with its next action.
        return Task.CompletedTask;
    }
}
