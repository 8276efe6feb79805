using System.Collections;

namespace Mirelo;

// Calls that come later, hosted by a component: when its object is switched off or destroyed, they are dropped.
public static partial class Extension
{
    /// <summary>Waits in game time. Without a delay the call comes at once, even when the host is inactive.</summary>
    public static void DoWithDelay(this Component? component, Action? func, float delay)
    {
        if (delay <= 0)
            func?.Invoke();
        else if (component.IsAlive() && component.Object.Active)
            component.Run(component.DoWithDelayRoutine(func, delay));
    }

    public static IEnumerator DoWithDelayRoutine(this Component component, Action? func, float delay)
    {
        yield return Wait.Seconds(delay);
        func?.Invoke();
    }

    public static void DoAtNextFrame(this Component component, Action func) => component.Run(component.DoAtNextFrameRoutine(func));

    public static IEnumerator DoAtNextFrameRoutine(this Component component, Action func)
    {
        yield return null;
        func();
    }
}
