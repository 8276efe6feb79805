using System.Diagnostics;
using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Turns drawings into images once for each size in which they show, and keeps these on shared pages within a limit of
/// memory. When it is reached, the page that was unused for longest goes, and what lay on it is made again when needed.
/// </summary>
internal static class PictureStore
{
    private const int LargestSide = 4096;

    /// <summary>Milliseconds in a frame for pictures that have one of another size to stand in for them, and for new ones.</summary>
    private const float WorkPerFrame = 3;
    private const float WorkForNewOnes = 8;

    /// <summary>What is new while there is no time left is drawn so much smaller at first.</summary>
    private const float DraftScale = 0.25f;

    /// <summary>Pixels from which on a picture is worth the work of all cores, each of which draws strips of it.</summary>
    private const int LargeArea = 512 * 512;
    private const int StripHeight = 128;

    private static readonly List<PicturePage> s_pages = [];
    private static readonly List<Action> s_cleanups = [];
    private static long s_frame;
    private static long s_workInFrame;

    /// <summary>The GPU draws together what lies on one page; to the processor small ones cost no more, and are gone sooner.</summary>
    private static int PageSize => Gpu == null ? 512 : 2048;

    public static long MemoryLimit { get; set; } = 256 << 20;

    public static GRContext? Gpu { get; private set; }

    public static long MemoryUsed => s_pages.Sum(page => page.Bytes);

    /// <summary>
    /// Whether a picture of another size may stand in for some frames when many have to be made at once. Pictures that are
    /// drawn to files are always exact.
    /// </summary>
    public static bool MayDelay { get; set; }

    public static void OnPagesGone(Action cleanUp) => s_cleanups.Add(cleanUp);

    /// <summary>Pages belong to the GPU context they were made with, so another one starts from nothing.</summary>
    public static void Use(GRContext? gpu)
    {
        if (gpu == Gpu)
            return;
        Clear();
        Gpu = gpu;
    }

    public static void BeginFrame()
    {
        s_frame++;
        s_workInFrame = 0;
        PixelImage.FreeGone();
        KeepWithinLimit();
    }

    public static void Clear()
    {
        foreach (var page in s_pages)
            page.Dispose();
        s_pages.Clear();
        CleanUp();
    }

    /// <summary>
    /// An image of a drawing at about this scale (pixels for each of its units). <paramref name="draw"/> gets a canvas with
    /// y down and the drawing's own units. Only an exact one is sharp on whole pixels.
    /// </summary>
    public static Raster Get<TState>(RasterSet set, Vector2 size, float scale, bool exact, TState state, Action<SKCanvas, TState> draw)
    {
        scale = Math.Min(scale, (LargestSide - 4) / Math.Max(size.X, size.Y));
        var raster = set.Nearest(scale);
        if (raster == null || !RasterSet.Fits(raster, scale, exact) && !HasToWait(WorkPerFrame))
        {
            if (raster == null && HasToWait(WorkForNewOnes))
                scale *= DraftScale;
            raster = Make(size, scale, state, draw);
            set.Add(raster);
        }
        raster.Page.LastUse = s_frame;
        return raster;
    }

    private static bool HasToWait(float milliseconds) => MayDelay && s_workInFrame > milliseconds / 1000 * Stopwatch.Frequency;

    private static Raster Make<TState>(Vector2 size, float scale, TState state, Action<SKCanvas, TState> draw)
    {
        var start = Stopwatch.GetTimestamp();
        var width = (int)MathF.Ceiling(size.X * scale) + 2 * Raster.Margin;
        var height = (int)MathF.Ceiling(size.Y * scale) + 2 * Raster.Margin;
        var isLarge = width * height >= LargeArea;
        // With the colours in the order of its page, a large one is laid there in no time.
        var colors = isLarge && Gpu == null ? SKColorType.Bgra8888 : SKColorType.Rgba8888;
        using var surface = SKSurface.Create(new SKImageInfo(width, height, colors, SKAlphaType.Premul));
        using var pixels = surface.PeekPixels();
        if (isLarge)
            DrawTogether(pixels, Draw);
        else
            Draw(surface.Canvas);
        var content = Raster.FindContent(pixels);
        using var image = surface.Snapshot();
        var page = FindRoom(width, height, out var place);
        page.Write(image, place);
        s_workInFrame += Stopwatch.GetTimestamp() - start;
        return new Raster(page, place, scale, new Rect(
            new Vector2(content.Left - Raster.Margin, content.Top - Raster.Margin) / scale,
            new Vector2(content.Right - Raster.Margin, content.Bottom - Raster.Margin) / scale));

        void Draw(SKCanvas canvas)
        {
            canvas.Translate(Raster.Margin, Raster.Margin);
            canvas.Scale(scale);
            draw(canvas, state);
        }
    }

    /// <summary>What is large would hold a frame up: it is written down first, and then all cores draw strips of it.</summary>
    private static void DrawTogether(SKPixmap pixels, Action<SKCanvas> draw)
    {
        using var recorder = new SKPictureRecorder();
        draw(recorder.BeginRecording(pixels.Rect));
        using var drawing = recorder.EndRecording();
        Parallel.For(0, (pixels.Height + StripHeight - 1) / StripHeight, strip =>
        {
            var top = strip * StripHeight;
            var info = pixels.Info.WithSize(pixels.Width, Math.Min(StripHeight, pixels.Height - top));
            using var rows = SKSurface.Create(info, pixels.GetPixels(0, top), pixels.RowBytes);
            rows.Canvas.DrawPicture(drawing, 0, -top);
        });
    }

    private static PicturePage FindRoom(int width, int height, out SKPointI place)
    {
        foreach (var page in s_pages)
            if (page.TryPlace(width, height, out place))
                return page;
        // Something large gets a page of its own, so that it doesn't push many small ones out.
        var isLarge = width > PageSize / 2 || height > PageSize / 2;
        var added = isLarge ? new PicturePage(Gpu, width + 2, height + 2) : new PicturePage(Gpu, PageSize, PageSize);
        s_pages.Add(added);
        added.TryPlace(width, height, out place);
        return added;
    }

    private static void KeepWithinLimit()
    {
        var isAnyGone = false;
        while (MemoryUsed > MemoryLimit && OldestPage() is { } oldest && oldest.LastUse < s_frame - 1)
        {
            s_pages.Remove(oldest);
            oldest.Dispose();
            isAnyGone = true;
        }
        if (isAnyGone)
            CleanUp();
    }

    private static PicturePage? OldestPage()
    {
        PicturePage? oldest = null;
        foreach (var page in s_pages)
            if (oldest == null || page.LastUse < oldest.LastUse)
                oldest = page;
        return oldest;
    }

    private static void CleanUp()
    {
        foreach (var cleanUp in s_cleanups)
            cleanUp();
    }
}
