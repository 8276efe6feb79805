/*
 * Compares the mean frame of an empty window with that of the same window full of buttons, and
 * prints both with the bytes allocated a frame. Run measures, lets Fill build the canvas and
 * measures again, so the order decides what each result means. Nothing touches the window
 * meanwhile.
 */
using System.Diagnostics;
using Mirelo.Content;

namespace Mirelo.Bench;

/// <summary>What a full screen costs while nobody touches it.</summary>
internal static class UiBench
{
    private const int Warmup = 60;
    private const int Frames = 300;

    [Verb("ui", "a resting screen of about 500 elements in a window of 1280 x 720: milliseconds and bytes a frame")]
    public static void Run(string[] arguments)
    {
        App.Reset();
        using var window = new GameWindow("User interface") { IsPaced = false };
        Console.WriteLine($"ui.opengl {window.UsesOpenGl} bool");
        var empty = Measure(window);
        var elements = Fill(new SceneObject("Canvas").Add<Canvas>());
        var full = Measure(window);
        Console.WriteLine($"ui.elements {elements} objects");
        Console.WriteLine($"ui.emptyFrame {empty.Milliseconds:0.00} ms");
        Console.WriteLine($"ui.frame {full.Milliseconds:0.00} ms");
        Console.WriteLine($"ui.garbage {full.Bytes} bytes");
    }

    private static (double Milliseconds, long Bytes) Measure(GameWindow window)
    {
        // These frames are left out, so that first-time work such as loading and compiling doesn't
        // count.
        for (var i = 0; i < Warmup; i++)
            window.Frame();
        // Counts this thread alone; what other threads allocate is missing.
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = Stopwatch.GetTimestamp();
        for (var i = 0; i < Frames; i++)
            window.Frame();
        // The bytes are divided as whole numbers: 299 bytes over 300 frames give 0.
        return (Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames, (GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames);
    }

    private static int Fill(Canvas canvas)
    {
        var grid = canvas.AddGrid(12, new Vector2(150, 90), new Vector2(6, 6));
        for (var i = 0; i < 120; i++)
            grid.AddButton(ButtonStyles.Blue with { Size = new Vector2(150, 90) }, (i * 37).ToString(), icon: "Pictures/Icons/Star");
        // Counts what the buttons are made of too, not just the 120 of them.
        return canvas.Object.GetAllInChildren<UiRect>().Count;
    }
}
