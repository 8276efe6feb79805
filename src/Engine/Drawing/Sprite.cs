using System.Numerics;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Engine;

/// <summary>
/// A picture: an SVG or PNG file among the resources, or one drawn by code. It is measured in its own units, 100 of which
/// are one world unit (see <see cref="WorldSize"/>); in the user interface one unit is one reference pixel.
/// An SVG may say on its root element <c>data-border="left bottom right top"</c> (nine-slice) and
/// <c>data-pivot="0.5 0"</c> (from the bottom left).
/// </summary>
public sealed partial class Sprite
{
    public const float UnitsPerWorldUnit = 100;

    /// <summary>A white area.</summary>
    internal static readonly Sprite Plain = new("Plain", new Vector2(8), static canvas => canvas.Clear(SKColors.White));

    internal readonly RasterSet Rasters = new();

    private readonly Func<Action<SKCanvas>> m_open;
    private TileTexture? m_tile;
    private Action<SKCanvas>? m_draw;
    private Task<Prepared>? m_preparation;

    /// <summary>Without this Skia never looks what the processor can do, and gradients take twice the time. Nothing is drawn before there are sprites.</summary>
    static Sprite() => SKGraphics.Init();

    internal Sprite(string path, string file)
    {
        Path = path;
        if (file.EndsWith(".svg", StringComparison.Ordinal))
        {
            (Size, Pivot, Border) = ReadHead(file);
            m_open = () => OpenSvg(file);
        }
        else
        {
            using var codec = SKCodec.Create(file) ?? throw new InvalidDataException($"'{path}' is no readable picture");
            Size = new Vector2(codec.Info.Width, codec.Info.Height);
            m_open = () => OpenBitmap(file);
        }
    }

    /// <summary>A picture drawn by code, once for each size in which it shows; the origin is its top left corner, y down.</summary>
    public Sprite(string name, Vector2 size, Action<SKCanvas> draw)
    {
        Path = name;
        Size = size;
        m_open = () => draw;
    }

    public string Path { get; }

    /// <summary>Its natural size in its own units.</summary>
    public Vector2 Size { get; }

    /// <summary>The point that stands on the object's position, from 0 0 (bottom left) to 1 1.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    public Border Border { get; init; }

    public Vector2 WorldSize => Size / UnitsPerWorldUnit;

    public override string ToString() => Path;

    /// <summary>
    /// Draws it beside the main thread as large as a camera shows it at its natural size, so that its first sight takes no time.
    /// </summary>
    public Task Prepare(Camera camera)
    {
        var scale = Painter.ToStep(camera.PixelsPerUnit) / UnitsPerWorldUnit;
        if (Rasters.Nearest(scale) is { } known && RasterSet.Fits(known, scale, exact: false))
            return Task.CompletedTask;
        if (m_preparation is { IsCompleted: true } && Ready?.Scale != scale)
            ForgetPrepared();
        return m_preparation ??= SideWork.Run(() => new Prepared(DrawAlone(scale), scale));
    }

    internal TileTexture Tile => m_tile ??= new TileTexture(this);

    internal static bool CanRead(string file) => file.EndsWith(".svg", StringComparison.Ordinal) || file.EndsWith(".png", StringComparison.Ordinal);

    /// <summary>Does beforehand, on any thread, what its first drawing would else wait for.</summary>
    public void ReadAhead() => m_draw ??= Open();

    /// <summary>Draws it as it is, with its own units and y down.</summary>
    internal void DrawOriginal(SKCanvas canvas)
    {
        if (Ready is not { } prepared || MathF.Abs(canvas.TotalMatrix.ScaleX / prepared.Scale - 1) > 0.001f)
        {
            Draw(canvas);
            return;
        }
        canvas.Save();
        canvas.Scale(1 / prepared.Scale);
        canvas.DrawImage(prepared.Image, -Raster.Margin, -Raster.Margin, SKSamplingOptions.Default);
        canvas.Restore();
        // From now on there is an image for the painter.
        ForgetPrepared();
    }

    /// <summary>Null while it is still being drawn, or when that failed.</summary>
    private Prepared? Ready => m_preparation is { IsCompletedSuccessfully: true } done ? done.Result : null;

    private void ForgetPrepared()
    {
        Ready?.Image.Dispose();
        m_preparation = null;
    }

    private void Draw(SKCanvas canvas) => (m_draw ??= Open())(canvas);

    private SKImage DrawAlone(float scale)
    {
        using var surface = SKSurface.Create(new SKImageInfo(
            (int)MathF.Ceiling(Size.X * scale) + 2 * Raster.Margin, (int)MathF.Ceiling(Size.Y * scale) + 2 * Raster.Margin, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Translate(Raster.Margin, Raster.Margin);
        surface.Canvas.Scale(scale);
        Draw(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>A picture that can't be read leaves a gap, and a line in the log.</summary>
    private Action<SKCanvas> Open()
    {
        try
        {
            return m_open();
        }
        catch (Exception error)
        {
            Log.Error($"Picture '{Path}' can't be read: {error.Message}");
            return static _ => { };
        }
    }

    private static Action<SKCanvas> OpenSvg(string file)
    {
        var picture = SvgPicture.Read(File.ReadAllText(file));
        return canvas => canvas.DrawPicture(picture);
    }

    private static Action<SKCanvas> OpenBitmap(string file)
    {
        var image = SKImage.FromEncodedData(file);
        return canvas => canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }

    /// <summary>Reads only the root element, so that a picture costs little until it is shown.</summary>
    private static (Vector2 Size, Vector2 Pivot, Border Border) ReadHead(string file)
    {
        var head = RootElement().Match(File.ReadAllText(file)).Value;
        var attributes = HeadAttribute().Matches(head).ToDictionary(match => match.Groups[1].Value, match => SvgPicture.Numbers(match.Groups[2].Value));
        var box = Numbers("viewBox");
        var pivot = Numbers("data-pivot");
        var border = Numbers("data-border");
        return (box.Length == 4 ? new Vector2(box[2], box[3]) : new Vector2(100),
            pivot.Length == 2 ? new Vector2(pivot[0], pivot[1]) : new Vector2(0.5f),
            border.Length == 4 ? new Border(border[0], border[1], border[2], border[3]) : default);

        float[] Numbers(string name) => attributes.GetValueOrDefault(name, []);
    }

    private sealed record Prepared(SKImage Image, float Scale);

    [GeneratedRegex("<svg[^>]*>")]
    private static partial Regex RootElement();

    [GeneratedRegex("""\s(viewBox|data-pivot|data-border)\s*=\s*["']([^"']*)["']""")]
    private static partial Regex HeadAttribute();
}
