using Engine;

namespace QModules;

/// <summary>Runs an operation to its end, whatever that is: a fault is logged and becomes a result that says so.</summary>
public class AsyncTask<T>(Func<Task<T>> task)
{
    public readonly record struct Operation(T? result, Exception? exception, bool wasSuccessful)
    {
        public static implicit operator T?(Operation operation) => operation.result;
    }

    public async Task<Operation> Execute()
    {
        try
        {
            return new Operation(await task(), null, true);
        }
        catch (Exception error)
        {
            Log.Error(error);
            return new Operation(default, error, false);
        }
    }
}

/// <summary>The same for an operation without a result.</summary>
public class AsyncTask(Func<Task> task)
{
    public readonly record struct Operation(Exception? exception)
    {
        public bool wasSuccessful => exception == null;
    }

    public async Task<Operation> Execute()
    {
        var operation = await new AsyncTask<bool>(Run).Execute();
        return new Operation(operation.exception);
    }

    private async Task<bool> Run()
    {
        await task();
        return true;
    }
}
