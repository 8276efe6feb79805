namespace Engine;

/// <summary>Tells all listeners of an event. One that fails is logged and keeps nothing from the others.</summary>
public static class Listeners
{
    public static void Tell<T>(T? listeners, Action<T> tell, string what) where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                tell(listener);
            }
            catch (Exception error)
            {
                Log.Error($"A listener to {what} failed: {error}");
            }
        }
    }
}
