namespace Engine;

/// <summary>For steps that must not keep the others from being done: what one throws is logged, and the caller goes on.</summary>
public static class Attempt
{
    /// <summary>False when it failed.</summary>
    /// <param name="what">For the log, such as "give the chest".</param>
    public static bool To(string what, Action step)
    {
        try
        {
            step();
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"An attempt to {what} failed: {error}");
            return false;
        }
    }
}
