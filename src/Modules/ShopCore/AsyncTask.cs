/*
 * Runs a delegate and puts its outcome into an Operation, logging any exception, so that callers
 * ask wasSuccessful instead of catching. The generic class does the same and carries a result.
 */
using Engine;

namespace QModules.ShopCore;

/// <summary>Runs something that may fail and tells how it went instead of throwing.</summary>
public class AsyncTask(Func<Task> run)
{
    public async Task<Operation> Execute()
    {
        try
        {
            // Called inside the try, so an exception thrown before the delegate returns its task
            // is caught too.
            await run();
            return new Operation(null);
        }
        catch (Exception error)
        {
            Log.Error(error);
            return new Operation(error);
        }
    }

    public sealed record Operation(Exception? exception)
    {
        public bool wasSuccessful => exception == null;
    }
}

public class AsyncTask<T>(Func<Task<T>> run)
{
    public async Task<Operation> Execute()
    {
        try
        {
            return new Operation(await run());
        }
        catch (Exception error)
        {
            Log.Error(error);
            return new Operation(error);
        }
    }

    public sealed class Operation
    {
        /// <summary>
        /// After a failure this is the type's default, such as 0 for an int; only wasSuccessful
        /// tells that from a real 0.
        /// </summary>
        public readonly T? result;
        public readonly Exception? exception;

        public Operation(T result) => this.result = result;

        public Operation(Exception exception) => this.exception = exception;

        public bool wasSuccessful => exception == null;

        /// <summary>
        /// Drops the exception: a failed operation converts to the default value.
        /// </summary>
        public static implicit operator T?(Operation operation) => operation.result;
    }
}
