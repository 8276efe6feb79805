namespace Engine;

/// <summary>Keeps all canvases and arranges what stands on them, once a frame.</summary>
internal static class Canvases
{
    private static readonly List<Canvas> s_all = [];

    static Canvases() => App.OnReset(s_all.Clear);

    public static IReadOnlyList<Canvas> All => s_all;

    public static void Add(Canvas canvas) => s_all.Add(canvas);

    public static void Remove(Canvas canvas) => s_all.Remove(canvas);

    /// <summary>After all logic of the frame: fits the canvases to the window and runs the layouts on them.</summary>
    public static void Arrange()
    {
        for (var i = 0; i < s_all.Count; i++)
            s_all[i].Fit();
        for (var i = 0; i < s_all.Count; i++)
            if (s_all[i].IsRoot)
                Layout.Rebuild(s_all[i].Object);
    }
}
