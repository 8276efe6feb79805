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

    /// <summary>What a pressed button does when its clip is over. Presses until then count as one.</summary>
    /// <param name="press">The last one, kept by the host.</param>
    public static void DoAfterPress(this Component component, ref Routine? press, Clip? clip, Action func)
    {
        if (press is not { IsRunning: true })
            press = component.Run(component.DoWithDelayRoutine(func, clip?.Length ?? 0));
    }

    public static void DoAtNextFrame(this Component component, Action func) => component.Run(component.DoAtNextFrameRoutine(func));

    public static IEnumerator DoAtNextFrameRoutine(this Component component, Action func)
    {
        yield return null;
        func();
    }
}
