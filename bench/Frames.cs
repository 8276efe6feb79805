/*
 * Measures the time, processor work and garbage of a frame for an empty scene and a crowded one,
 * on two kinds of surface. Run registers both scenes, opens a window for each surface and has
 * Measure load, warm up and time them. The empty scene gives the base cost to compare the crowd
 * with. SetUpCrowd places the creatures, and Signs draws the icons over them.
 */
using System.Diagnostics;
using Mirelo.Demo;

namespace Mirelo.Bench;

/// <summary>What a frame costs with 300 animated creatures and a full set of signs over them, at 1280 x 720.</summary>
internal static class Frames
{
    /// <summary>
    /// These frames are drawn but not measured, so the costs of starting up stay out of the
    /// figures.
    /// </summary>
    private const int WarmUp = 60;
    private const int Measured = 240;

    [Verb("frames", "draws 300 animated creatures: milliseconds and garbage a frame, on the GPU's surface and the processor's")]
    public static void Run(string[] arguments)
    {
        SceneSetups.Register("Empty", scene => scene.Add("Camera").Add<Camera>());
        SceneSetups.Register("Crowd", SetUpCrowd);
        foreach (var surface in (string[])["opengl", "processor"])
        {
            // Must be set before the window is created, which then shows in UsesOpenGl what it
            // got.
            GameWindow.AllowOpenGl = surface == "opengl";
            using var window = new GameWindow("Frames") { IsPaced = false };
            // Without the wanted surface the round is skipped, or its figures would carry the
            // wrong name.
            if (window.UsesOpenGl != GameWindow.AllowOpenGl)
                continue;
            Measure(window, "Empty", surface);
            Measure(window, "Crowd", surface);
            App.Reset();
        }
    }

    private static void Measure(GameWindow window, string scene, string surface)
    {
        Scenes.Load(scene);
        for (var i = 0; i < WarmUp; i++)
            window.Frame();
        // Allocated before the garbage counter is read, so the array itself isn't counted.
        var times = new double[Measured];
        var work = Process.GetCurrentProcess().TotalProcessorTime;
        // Covers this thread alone, whereas the processor time above is the whole process's.
        var garbage = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Measured; i++)
        {
            var start = Stopwatch.GetTimestamp();
            window.Frame();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        garbage = GC.GetAllocatedBytesForCurrentThread() - garbage;
        work = Process.GetCurrentProcess().TotalProcessorTime - work;
        Array.Sort(times);
        var name = $"{scene.ToLowerInvariant()}-{surface}";
        Console.WriteLine($"{name}-median {times[Measured / 2]:0.00} ms");
        // After sorting, 240 * 99 / 100 = 237 picks the third slowest frame, so two outliers don't
        // decide the figure.
        Console.WriteLine($"{name}-slowest {times[Measured * 99 / 100]:0.00} ms");
        // Of all threads together; unlike the others it hardly depends on what else the machine does.
        Console.WriteLine($"{name}-work {work.TotalMilliseconds / Measured:0.00} ms");
        Console.WriteLine($"{name}-garbage {garbage / Measured} bytes");
    }

    private static void SetUpCrowd(Scene scene)
    {
        DemoScene.SetUp(scene);
        string[] races = ["Origin", "Frog", "Bee", "Turtle", "Ghost", "Cactus", "Balloon", "Blob", "Spike", "Flame"];
        var crowd = scene.Add("Crowd");
        // Makes 12 rows of 25, from -8.6 to 8.68 across and from -4.2 to 4.05 up. With ten races
        // and two colours in turn, each race keeps one colour.
        for (var i = 0; i < 300; i++)
            Puppet.Make(crowd, races[i % races.Length], Color.FromHex(i % 2 == 0 ? "#4CB8FF" : "#FF5B62"),
                new Vector2(i % 25 * 0.72f - 8.6f, i / 25 * 0.75f - 4.2f), 0.6f);
        crowd.Add<Signs>();
    }

    /// <summary>Forty icons and bars, as a match shows them.</summary>
    private sealed class Signs : Component, IScreenPicture
    {
        private readonly List<Sprite> m_icons = [.. Resources.PathsIn("Pictures/Icons").Take(40).Select(Resources.Require<Sprite>)];

        public int ScreenOrder => 0;

        public void DrawOnScreen(Painter painter)
        {
            for (var i = 0; i < m_icons.Count; i++)
            {
                // Two rows of twenty: the last icon of a row ends at 20 + 19 * 62 + 56 = 1254, and
                // the lower row at 700, both within 1280 x 720.
                var area = new Rect(20 + i % 20 * 62, i < 20 ? 20 : 644, 56, 56);
                // The lambda is static and captures nothing, so it adds no closure to the garbage
                // of each frame.
                painter.Cached(new Plate(56, 56), area, Color.White, static (canvas, plate) => canvas.DrawRoundRect(0, 0, plate.Width, plate.Height, 14, 14, s_paint));
                // The remainder keeps the dial between 0 and 1; each icon is a tenth of a turn
                // ahead of the one before.
                painter.DrawRadial(m_icons[i], area.Grow(-6), Color.White, (float)(Time.Now * 0.3 + i * 0.1) % 1);
            }
        }

        private static readonly SkiaSharp.SKPaint s_paint = new() { Color = Color.FromHex("#3B2C66"), IsAntialias = true };

        protected override void OnEnabled() => Screen.Add(this);

        protected override void OnDisabled() => Screen.Remove(this);

        private readonly record struct Plate(float Width, float Height);
    }
}
