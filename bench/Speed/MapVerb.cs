using System.Diagnostics;

namespace Mirelo.Bench;

/// <summary>What the map costs under a finger: a drag over all islands and back, once near, once far, once while zooming.</summary>
internal static class MapVerb
{
    private const int FramesForAnIsland = 70;
    private const float SecondsToSettle = 1;

    [Verb("map", "drags and zooms over the whole map in a window: the median and the worst milliseconds a frame after the first second")]
    public static void Run(string[] arguments)
    {
        App.Reset();
        Settings.LoadBuiltIn();
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        using var window = new GameWindow("Map") { IsPaced = false };
        Console.WriteLine(window.UsesOpenGl ? "with OpenGL" : "without OpenGL");
        Scenes.Load("StageSelectScene");
        for (var clock = Stopwatch.StartNew(); clock.Elapsed.TotalSeconds < SecondsToSettle;)
            window.Frame();

        Travel(window, "near", _ => 3);
        Travel(window, "far", _ => 7);
        Travel(window, "zooming", way => 5 - 2 * MathF.Cos(way * 40));
    }

    /// <param name="zoom">Half of the view's height, for the share of the way.</param>
    private static void Travel(GameWindow window, string name, Func<float, float> zoom)
    {
        var eye = CameraControllerHexMap.Instance!;
        var stops = HexMapRegistry.GetAllHexMapIslands().Select(island => eye.m_settings.GetCellWorldPosition(island.cells[0].position)).ToList();
        var times = new List<(double Milliseconds, float Way)>();
        var work = Process.GetCurrentProcess().TotalProcessorTime;
        for (var frame = 0; frame < (stops.Count - 1) * FramesForAnIsland; frame++)
        {
            var way = frame / (float)FramesForAnIsland;
            var from = (int)way;
            eye.m_camera.Position = Vector2.Lerp(stops[from], stops[from + 1], way - from);
            eye.m_camera.HalfHeight = zoom(way / stops.Count);
            var start = Stopwatch.GetTimestamp();
            window.Frame();
            times.Add((Stopwatch.GetElapsedTime(start).TotalMilliseconds, way));
        }
        work = Process.GetCurrentProcess().TotalProcessorTime - work;
        times.Sort();
        Console.WriteLine($"map-{name}-median {times[times.Count / 2].Milliseconds:0.0} ms");
        Console.WriteLine($"map-{name}-slowest {times[times.Count * 99 / 100].Milliseconds:0.0} ms");
        Console.WriteLine($"map-{name}-worst {times[^1].Milliseconds:0.0} ms at island {times[^1].Way + 1:0.0}");
        // Of all threads together; unlike the others it hardly depends on what else the machine does.
        Console.WriteLine($"map-{name}-work {work.TotalMilliseconds / times.Count:0.0} ms");
    }
}
