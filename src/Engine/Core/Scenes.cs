namespace Engine;

/// <summary>
/// Loads scenes by name, alone or on top of others. What a scene holds is content: a static method marked with
/// <see cref="SceneSetupAttribute"/>. A load runs at the start of the next frame in this order: the old scenes are
/// destroyed, the new one is built, its components are created and enabled, the load's Completed handlers run, and
/// only then come the starts of the new components.
/// </summary>
public static class Scenes
{
    private static readonly List<Scene> s_loaded = [];
    private static readonly List<SceneLoad> s_pending = [];
    private static readonly List<(Scene Scene, Action? Done)> s_leaving = [];
    private static Scene? s_current;

    /// <summary>Objects here live through scene loads, see <see cref="SceneObject.KeepAcrossScenes"/>.</summary>
    public static Scene Kept { get; private set; } = new("Kept");

    /// <summary>New root objects go here.</summary>
    public static Scene Current
    {
        get
        {
            if (s_current == null)
                s_loaded.Add(s_current = new Scene("Empty"));
            return s_current;
        }
    }

    public static IReadOnlyList<Scene> Loaded => s_loaded;

    /// <summary>Hands the lead to another loaded scene, for instance to one on top before the one below is unloaded.</summary>
    public static void SetCurrent(Scene scene)
    {
        if (scene.IsLoaded)
            s_current = scene;
    }

    /// <summary>Whether another scene takes the place of what is there, in the next frame.</summary>
    public static bool AreBeingReplaced => s_pending.Exists(load => !load.Additive);

    /// <summary>Whether another scene comes in the next frame, alone or on top.</summary>
    public static bool AreComing => s_pending.Count > 0;

    public static event Action<Scene>? SceneLoaded;

    /// <summary>Replaces all scenes, or adds one on top of them, at the start of the next frame.</summary>
    public static SceneLoad Load(string name, bool additive = false)
    {
        var load = new SceneLoad(name, additive);
        s_pending.Add(load);
        return load;
    }

    /// <summary>
    /// Takes the newest scene of this name away at the end of the frame. When there is none yet, one that is to be loaded
    /// doesn't come at all.
    /// </summary>
    public static void Unload(string name, Action? done = null)
    {
        if (s_loaded.FindLast(scene => scene.Name == name && !IsLeaving(scene)) is { } scene)
            s_leaving.Add((scene, done));
        else if (s_pending.FindLast(load => load.Name == name) is { } pending)
        {
            s_pending.Remove(pending);
            pending.Finish(null);
            done?.Invoke();
        }
        else if (Find(name) is { } leaving)
            s_leaving.Add((leaving, done));
        else
            done?.Invoke();
    }

    /// <summary>This one, where several of its name are loaded.</summary>
    public static void Unload(Scene scene, Action? done = null) => s_leaving.Add((scene, done));

    public static Scene? Find(string name) => s_loaded.FindLast(scene => scene.Name == name);

    public static bool IsLoaded(string name) => Find(name) != null;

    /// <summary>All objects of all scenes in hierarchy order, the current scene first, kept ones last.</summary>
    public static IEnumerable<SceneObject> Roots()
    {
        foreach (var root in Current.RootList.ToArray())
            yield return root;
        foreach (var scene in s_loaded.ToArray())
            if (scene != s_current)
                foreach (var root in scene.RootList.ToArray())
                    yield return root;
        foreach (var root in Kept.RootList.ToArray())
            yield return root;
    }

    public static T? FindComponent<T>(bool includeInactive = false) where T : class
    {
        foreach (var root in Roots())
            if (root.GetInChildren<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    public static List<T> FindComponents<T>(bool includeInactive = false) where T : class =>
        [.. Roots().SelectMany(root => root.GetAllInChildren<T>(includeInactive))];

    /// <summary>The first active object with this name, at any depth.</summary>
    public static SceneObject? FindObject(string name) => FindObject(found => found.Name == name);

    public static SceneObject? FindByTag(string tag) => FindObject(found => found.Tag == tag);

    public static IEnumerable<SceneObject> FindAllByTag(string tag) =>
        Roots().SelectMany(ActiveTree).Where(found => found.Tag == tag);

    /// <summary>Whether a scene has come in this frame, which takes its time and may do so.</summary>
    internal static bool HasJustLoaded { get; private set; }

    internal static void RunPendingLoads()
    {
        HasJustLoaded = s_pending.Count > 0;
        // A load asked for by a Completed handler waits for the next frame.
        var loads = s_pending.ToArray();
        s_pending.Clear();
        foreach (var load in loads)
            RunLoad(load);
    }

    internal static void RunUnloads()
    {
        var leaving = s_leaving.ToArray();
        s_leaving.Clear();
        foreach (var (scene, done) in leaving)
        {
            Tear(scene);
            Listeners.Tell(done, handler => handler(), $"the end of scene '{scene.Name}'");
        }
    }

    internal static void Reset()
    {
        foreach (var scene in s_loaded.ToArray())
            Tear(scene);
        Tear(Kept);
        Kept = new Scene("Kept");
        s_pending.Clear();
        s_leaving.Clear();
        HasJustLoaded = false;
        SceneLoaded = null;
    }

    internal static bool IsLeaving(Scene scene) => s_leaving.Exists(entry => entry.Scene == scene);

    public static SceneObject? FindObject(Func<SceneObject, bool> matches) =>
        Roots().SelectMany(ActiveTree).FirstOrDefault(found => !found.IsDestroyed && matches(found));

    private static IEnumerable<SceneObject> ActiveTree(SceneObject root)
    {
        if (!root.Active)
            yield break;
        yield return root;
        foreach (var child in root.Children)
            foreach (var found in ActiveTree(child))
                yield return found;
    }

    private static void RunLoad(SceneLoad load)
    {
        if (!SceneSetups.TryFind(load.Name, out var setUp))
        {
            Log.Error($"There is no scene '{load.Name}'");
            load.Finish(null);
            return;
        }
        if (!load.Additive)
        {
            foreach (var old in s_loaded.ToArray())
                Tear(old);
            PhysicsWorld.ForgetLastScene();
        }
        var scene = new Scene(load.Name);
        s_loaded.Add(scene);
        var before = s_current;
        s_current = scene;
        Lifecycle.Build(() => SetUp(scene, setUp), () => scene.RootList);
        if (load.Additive && before != null)
            s_current = before;
        Listeners.Tell(SceneLoaded, handler => handler(scene), $"scene '{load.Name}'");
        load.Finish(scene);
    }

    /// <summary>Where it fails, the scene lives with what it has by then.</summary>
    private static void SetUp(Scene scene, Action<Scene> setUp)
    {
        try
        {
            setUp(scene);
        }
        catch (Exception error)
        {
            Log.Error($"Scene '{scene.Name}' could not be built: {error}");
        }
    }

    private static void Tear(Scene scene)
    {
        scene.IsLoaded = false;
        // What they make while they go goes too. One that always makes the next doesn't hold up the game.
        for (var round = 0; round < 10 && scene.RootList.Count > 0; round++)
            foreach (var root in scene.RootList.ToArray())
                Lifecycle.DestroyNow(root);
        s_loaded.Remove(scene);
        if (s_current == scene)
            s_current = s_loaded.LastOrDefault();
    }
}
