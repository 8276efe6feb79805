using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Runs the application without a window, with a clock driven by hand, and draws to files:
/// <c>using var screen = new HeadlessScreen(960, 540); Scenes.Load("X"); screen.Run(1); screen.Save("x.png");</c>
/// </summary>
public sealed unsafe class HeadlessScreen : IDisposable
{
    private readonly Painter m_painter = new();
    private readonly Vector2 m_sizeBefore = Screen.Size;

    public HeadlessScreen(int width = 1920, int height = 1080) => Screen.Resize(width, height);

    /// <summary>One frame without drawing.</summary>
    public void Frame(float seconds = 1 / 60f) => GameLoop.FrameUndrawn(seconds);

    /// <summary>Lets so many seconds pass, in frames of 1/60 s.</summary>
    public void Run(float seconds)
    {
        for (var left = seconds; left > 1e-4f; left -= 1 / 60f)
            Frame();
    }

    /// <summary>Some things take their pose while they are drawn; this lets them, without the cost of the pixels.</summary>
    public void Rehearse()
    {
        using var image = new PixelImage(1, 1);
        DrawOn(image);
    }

    /// <summary>Lets so many frames pass, each rehearsed.</summary>
    public void Settle(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            Frame();
            Rehearse();
        }
    }

    /// <summary>Draws the present state; dispose the image.</summary>
    public SKImage Draw()
    {
        using var image = new PixelImage((int)Screen.Size.X, (int)Screen.Size.Y);
        DrawOn(image);
        return SKImage.FromPixelCopy(image.Info, (nint)image.Row(0));
    }

    public void Save(string file)
    {
        using var image = Draw();
        using var data = image.Encode(SKEncodedImageFormat.Png, 100);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var stream = File.Create(file);
        data.SaveTo(stream);
    }

    /// <summary>Gives the screen its former size back.</summary>
    public void Dispose() => Screen.Resize((int)m_sizeBefore.X, (int)m_sizeBefore.Y);

    private void DrawOn(PixelImage image)
    {
        using var frame = new PixelFrame(image);
        PictureStore.Use(null);
        PictureStore.MayDelay = false;
        m_painter.Begin(frame, Screen.Size);
        Screen.Draw(m_painter);
        m_painter.End();
        frame.Finish();
    }
}
