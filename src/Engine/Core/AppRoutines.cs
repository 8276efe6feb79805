using System.Collections;

namespace Engine;

/// <summary>
/// Routines of the application rather than of a component: they start on the next update, live through scene loads and
/// are stopped by name.
/// </summary>
public static class AppRoutines
{
    public static Routine Start(string name, IEnumerator steps) => RoutineRunner.StartFree(name, steps);

    public static void Stop(string name) => RoutineRunner.StopByName(name);

    public static bool IsRunning(string name) => RoutineRunner.IsRunning(name);
}
