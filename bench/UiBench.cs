using System.Diagnostics;
using Mirelo.Content;

namespace Mirelo.Bench;

/// <summary>What a full screen costs while nobody touches it.</summary>
internal static class UiBench
{
    private const int Warmup = 60;
    private const int Frames = 300;

    [Verb("ui", "a resting screen of more than 500 elements: milliseconds and bytes a frame")]
    public static void Run(string[] arguments)
    {
        App.Reset();
        using var screen = new HeadlessScreen(1280, 720);
        var elements = Fill(new SceneObject("Canvas").Add<Canvas>());
        for (var i = 0; i < Warmup; i++)
            Frame(screen);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var logic = 0L;
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Frames; i++)
            logic += Frame(screen);
        var all = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Console.WriteLine($"ui.elements {elements} objects");
        Console.WriteLine($"ui.logic {logic * 1000.0 / Stopwatch.Frequency / Frames:0.000} ms");
        Console.WriteLine($"ui.frame {all / Frames:0.000} ms");
        Console.WriteLine($"ui.garbage {(GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames} bytes");
    }

    private static long Frame(HeadlessScreen screen)
    {
        var start = Stopwatch.GetTimestamp();
        screen.Frame();
        var logic = Stopwatch.GetTimestamp() - start;
        screen.Draw().Dispose();
        return logic;
    }

    private static int Fill(Canvas canvas)
    {
        var grid = canvas.AddGrid(12, new Vector2(150, 90), new Vector2(6, 6));
        for (var i = 0; i < 120; i++)
            grid.AddButton(ButtonStyles.Blue with { Size = new Vector2(150, 90) }, (i * 37).ToString(), icon: "Pictures/Icons/Star");
        return canvas.Object.GetAllInChildren<UiRect>().Count;
    }
}
