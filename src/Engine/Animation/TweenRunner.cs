namespace Engine;

/// <summary>Moves all tweens on once a frame, after the components' frame callbacks.</summary>
internal static class TweenRunner
{
    private static readonly List<Tween> s_running = [];

    static TweenRunner() => App.OnReset(s_running.Clear);

    public static void Add(Tween tween) => s_running.Add(tween);

    public static void Remove(Tween tween) => s_running.Remove(tween);

    public static Tween? Find(Predicate<Tween> matches) => s_running.Find(matches);

    public static void Update()
    {
        // Those that begin meanwhile wait for the next frame.
        foreach (var tween in s_running.ToArray())
            Advance(tween);
        s_running.RemoveAll(static tween => !tween.IsAlive);
    }

    private static void Advance(Tween tween)
    {
        try
        {
            tween.Advance(tween.UsesRealTime ? Time.SteadyDelta : Time.Delta);
        }
        catch (Exception error)
        {
            tween.Kill();
            Log.Error($"A tween of '{tween.Target?.FullName}' failed: {error}");
        }
    }
}
