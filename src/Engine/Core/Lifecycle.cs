using System.Reflection;

namespace Engine;

/// <summary>Drives every component through its life and keeps the lists of who wants which frame callback.</summary>
internal static class Lifecycle
{
    private static readonly Dictionary<Type, Callback[]> s_wanted = [];
    private static readonly CallbackList[] s_lists =
        [.. Enum.GetValues<Callback>().Select(callback => new CallbackList(callback))];
    private static readonly List<Component> s_toStart = [];
    private static readonly List<EngineObject> s_toDestroy = [];
    private static readonly List<Component> s_asleep = [];
    private static int s_building;

    /// <summary>Builds a template or scene: its components wake together when the outermost build is complete.</summary>
    public static void Build(Action build, Func<IEnumerable<SceneObject>> built)
    {
        s_building++;
        try
        {
            build();
        }
        finally
        {
            s_building--;
        }
        if (s_building > 0)
            return;
        // What wakes may build something too, which leaves the others asleep until it is their turn.
        var asleep = s_asleep.ToArray();
        s_asleep.Clear();
        foreach (var root in built().ToArray())
            WakeTree(root);
        // Most are awake by now. What was hung elsewhere while it was built is not.
        foreach (var component in asleep)
            Refresh(component);
    }

    /// <summary>Brings a component to the state that its own and its object's switches ask for.</summary>
    public static void Refresh(Component component)
    {
        if (component.IsDestroyed)
            return;
        if (s_building > 0)
        {
            s_asleep.Add(component);
            return;
        }
        if (component.Object.Active && component.Stage == LifeStage.New)
        {
            component.Stage = LifeStage.Created;
            component.Call(Callback.Created);
        }
        // By then it may have switched its object off, or have ended.
        var active = component.Object.Active && !component.IsDestroyed;
        if (!active)
            RoutineRunner.StopAll(component);
        var on = active && component.Enabled;
        if (on == component.IsSwitchedOn)
            return;
        component.IsSwitchedOn = on;
        if (on)
            SwitchOn(component);
        else
            SwitchOff(component);
    }

    public static void Destroy(EngineObject thing)
    {
        if (thing.IsDestroyed || thing.IsDoomed)
            return;
        thing.IsDoomed = true;
        s_toDestroy.Add(thing);
    }

    public static void StartNewOnes()
    {
        for (var i = 0; i < s_toStart.Count; i++)
            StartNow(s_toStart[i]);
        s_toStart.Clear();
    }

    public static void Raise(Callback callback) => s_lists[(int)callback].Raise();

    public static void DestroyDoomedOnes()
    {
        for (var i = 0; i < s_toDestroy.Count; i++)
            DestroyNow(s_toDestroy[i]);
        s_toDestroy.Clear();
    }

    public static void DestroyNow(EngineObject thing)
    {
        if (thing.IsDestroyed)
            return;
        if (thing is Component component)
        {
            End(component);
            component.Object.Forget(component);
            return;
        }
        var target = (SceneObject)thing;
        target.SetActive(false);
        EndTree(target);
        target.Detach();
    }

    public static void Reset()
    {
        s_toStart.Clear();
        s_toDestroy.Clear();
        s_asleep.Clear();
        foreach (var list in s_lists)
            list.Clear();
    }

    private static void WakeTree(SceneObject root)
    {
        foreach (var component in root.Components.ToArray())
            Refresh(component);
        foreach (var child in root.Children.ToArray())
            WakeTree(child);
    }

    private static void SwitchOn(Component component)
    {
        foreach (var callback in Wanted(component.GetType()))
            s_lists[(int)callback].Add(component);
        if (component.Stage == LifeStage.Created)
            s_toStart.Add(component);
        component.OnSwitched(true);
        component.Call(Callback.Enabled);
    }

    private static void SwitchOff(Component component)
    {
        foreach (var callback in Wanted(component.GetType()))
            s_lists[(int)callback].Remove(component);
        component.OnSwitched(false);
        component.Call(Callback.Disabled);
    }

    private static void StartNow(Component component)
    {
        if (!component.IsSwitchedOn || component.Stage != LifeStage.Created || IsDoomed(component))
            return;
        component.Stage = LifeStage.Started;
        component.Call(Callback.Start);
    }

    /// <summary>What is destroyed before its first frame never starts; a second singleton, say.</summary>
    private static bool IsDoomed(Component component)
    {
        if (component.IsDoomed)
            return true;
        for (var at = component.Object; at != null; at = at.Parent)
            if (at.IsDoomed)
                return true;
        return false;
    }

    private static void EndTree(SceneObject target)
    {
        foreach (var child in target.Children.ToArray())
            EndTree(child);
        foreach (var component in target.Components.ToArray())
            End(component);
        target.IsDestroyed = true;
    }

    private static void End(Component component)
    {
        RoutineRunner.StopAll(component);
        if (component.IsSwitchedOn)
        {
            component.IsSwitchedOn = false;
            SwitchOff(component);
        }
        if (component.Stage != LifeStage.New)
            component.Call(Callback.Destroyed);
        component.IsDestroyed = true;
    }

    /// <summary>The frame callbacks that a class really overrides, so that a thousand labels cost nothing.</summary>
    private static Callback[] Wanted(Type type)
    {
        if (s_wanted.TryGetValue(type, out var wanted))
            return wanted;
        Callback[] perFrame = [Callback.FixedStep, Callback.Frame, Callback.LateFrame, Callback.EndOfFrame];
        return s_wanted[type] = [.. perFrame.Where(callback => Overrides(type, "On" + callback))];
    }

    private static bool Overrides(Type type, string method) =>
        type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic, [])?.DeclaringType != typeof(Component);
}
