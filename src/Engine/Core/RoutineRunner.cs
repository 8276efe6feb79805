using System.Collections;

namespace Engine;

/// <summary>Steps all routines once a frame, in the order in which they were started.</summary>
internal static class RoutineRunner
{
    private static readonly List<Routine> s_running = [];

    public static Routine? Start(Component owner, IEnumerator steps)
    {
        if (owner.IsDestroyed || !owner.Object.Active)
            return null;
        var routine = new Routine(owner, $"{steps.GetType().Name} of '{owner.Object.FullName}'", steps);
        // Known to its owner already, so that the first step may stop everything or switch the object off.
        (owner.Routines ??= []).Add(routine);
        routine.Advance();
        if (!routine.IsRunning)
        {
            owner.Routines.Remove(routine);
            return null;
        }
        s_running.Add(routine);
        return routine;
    }

    /// <summary>Starts one that belongs to no component; its first step comes with the next update.</summary>
    public static Routine StartFree(string name, IEnumerator steps)
    {
        var routine = new Routine(null, name, steps);
        s_running.Add(routine);
        return routine;
    }

    public static void StopAll(Component owner)
    {
        if (owner.Routines == null)
            return;
        foreach (var routine in owner.Routines.ToArray())
            routine.Stop();
        owner.Routines.Clear();
    }

    public static void StopByName(string name)
    {
        // Their ends may start others.
        foreach (var routine in s_running.ToArray())
            if (routine.Owner == null && routine.Name == name)
                routine.Stop();
    }

    public static bool IsRunning(string name) =>
        s_running.Exists(routine => routine.Owner == null && routine.Name == name && routine.IsRunning);

    public static void Update() => AdvanceAll(endOfFrame: false);

    public static void UpdateAtEndOfFrame() => AdvanceAll(endOfFrame: true);

    public static void Reset()
    {
        foreach (var routine in s_running.ToArray())
            routine.Stop();
        s_running.Clear();
    }

    private static void AdvanceAll(bool endOfFrame)
    {
        // Those started meanwhile made their first step already, or wait for the next update.
        var count = s_running.Count;
        for (var i = 0; i < count; i++)
            if (s_running[i].WaitsForEndOfFrame == endOfFrame)
                s_running[i].Advance();
        s_running.RemoveAll(IsOver);
    }

    private static bool IsOver(Routine routine)
    {
        if (routine.IsRunning)
            return false;
        routine.Owner?.Routines?.Remove(routine);
        return true;
    }
}
