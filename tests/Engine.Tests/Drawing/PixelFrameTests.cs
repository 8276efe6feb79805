/*
 * Compares what PixelFrame, PixelQuads and ShapeMesh write into an image with what SkiaSharp draws
 * for the same input. m_frame writes into m_image, and its Finish has to come before the pixels
 * are read. Expected draws the reference on an image of its own, and AssertAlike counts the pixels
 * of m_image that stray from it by more than a tolerance. Two tests do without a reference and
 * check clipping and order directly.
 */
using SkiaSharp;

namespace Engine.Tests;

/// <summary>What the processor's own pieces look like, compared with what the drawing library makes of the same.</summary>
public sealed class PixelFrameTests : EngineTest
{
    private const int Side = 96;

    /// <summary>
    /// Holds soft edges and a translucent rectangle, so that partial alpha goes through the
    /// comparison too.
    /// </summary>
    private readonly PixelImage m_picture = new(40, 30);
    private readonly PixelImage m_image = new(Side, Side);
    private readonly PixelFrame m_frame;

    public PixelFrameTests()
    {
        m_frame = new PixelFrame(m_image);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.Orange };
        m_picture.Surface.Canvas.DrawCircle(20, 15, 12, paint);
        paint.Color = SKColors.Blue.WithAlpha(120);
        m_picture.Surface.Canvas.DrawRect(8, 8, 14, 9, paint);
    }

    [Fact]
    public void QuadsLookAsTheLibraryDrawsThem()
    {
        // The fixed seed gives the same quads in each run, so a failing number can be looked into.
        var random = new Random(5);
        for (var i = 0; i < 60; i++)
        {
            // Some lie still on whole pixels, some are turned, and many reach over the edge.
            var turn = i % 3 == 0 ? 0 : random.NextSingle() * 7;
            // A multiple of 6 is also one of 3, so quad 6 is neither turned nor scaled and lies on
            // whole pixels, quad 3 is only scaled, and quad 4 is both.
            var scale = i % 6 == 0 ? 1 : 0.7f + random.NextSingle() * 2;
            // Applied from left to right: scaled and turned about the origin first, then moved by
            // whole pixels.
            var matrix = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(turn)
                * Matrix3x2.CreateTranslation(random.Next(-20, Side), random.Next(-20, Side));
            Vector2[] texture = [new(0, 0), new(40, 0), new(40, 30), new(0, 30)];
            var corners = texture.Select(point => Vector2.Transform(point, matrix)).ToArray();
            var tint = i % 2 == 0 ? SKColors.White : new SKColor(200, 120, 255, 180);
            // Each fifth quad has one corner of another colour, which tests how tints blend across
            // it.
            SKColor[] tints = i % 5 == 4 ? [tint, SKColors.White, tint, tint] : [tint, tint, tint, tint];

            // Covers the quad of the round before. In bytes this is 51, 128 and 77, the colour
            // that the reference is cleared to.
            m_frame.Fill(m_frame.Bounds, new Vector4(0.2f, 0.5f, 0.3f, 1));
            PixelQuads.Add(m_frame, m_frame.Bounds, m_picture, default, corners, texture, tints);
            m_frame.Finish();
            AssertAlike(Expected(canvas =>
            {
                canvas.Clear(new SKColor(51, 128, 77));
                using var paint = new SKPaint { Shader = m_picture.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear)) };
                // The indices split the quad along its diagonal from corner 0 to 2, and Modulate
                // multiplies texture and tint.
                canvas.DrawVertices(SKVertexMode.Triangles, [.. corners.Select(ToSk)], [.. texture.Select(ToSk)], tints, SKBlendMode.Modulate, [0, 1, 2, 0, 2, 3], paint);
            }), $"quad {i}");
        }
    }

    [Fact]
    public void ShapesHaveSoftEdgesAndHoles()
    {
        Vector2[] around = [new(10, 8), new(88, 20), new(70, 90), new(-15, 60)];
        Vector2[] hole = [new(40, 30), new(30, 60), new(60, 55)];
        // One closed line makes both outlines: round the outside, over to the hole, round that the
        // opposite way and back along the same bridge. The two windings cancel inside the hole,
        // and the bridge has no width.
        var shape = new ShapeMesh([.. around, around[0], .. hole, hole[0], around[0]]);
        PixelQuads.Add(m_frame, m_frame.Bounds, shape, Matrix3x2.Identity, (0, SKColors.Red), (1, SKColors.Red));
        m_frame.Finish();
        AssertAlike(Expected(canvas => shape.Draw(canvas, new SKPaint { Color = SKColors.Red, IsAntialias = true })), "shape", tolerance: 24);
    }

    /// <summary>The ground's outline is such a line; hard quads would show it as stairs.</summary>
    [Fact]
    public void AThinLineAlongASplineIsAsSmoothAsTheLibrarys()
    {
        // With two points and no roundness the spline is straight, so a plain line can serve as
        // its reference.
        var line = new SceneObject("Line").Add<SplineShape>(shape =>
            (shape.Spline, shape.LineWidth, shape.LineColor) = (Spline.Smooth([new(-9, 20), new(110, 41)], isClosed: false, roundness: 0), 2.5f, Color.White));
        var stroke = Expected(canvas =>
        {
            canvas.Clear(SKColors.Black);
            // Painter counts heights from the bottom and the canvas from the top, so 20 and 41
            // become 76 and 55.
            canvas.DrawLine(-9, Side - 20, 110, Side - 41, new SKPaint { Color = SKColors.White, StrokeWidth = 2.5f, IsAntialias = true });
        });
        var painter = new Painter();
        painter.Begin(m_frame, new Vector2(Side));
        line.Draw(painter);
        painter.End();
        m_frame.Finish();
        AssertAlike(stroke, "drawn by the processor", tolerance: 50);

        // The image still holds the line from the first way, which would hide a poor second one.
        m_image.Surface.Canvas.Clear(SKColors.Black);
        painter.Begin(m_image.Surface.Canvas, new Vector2(Side));
        line.Draw(painter);
        painter.End();
        AssertAlike(stroke, "drawn on a canvas", tolerance: 50);
    }

    /// <summary>A flat side crosses the clip's edge, as it does where a still picture grows piece by piece.</summary>
    [Fact]
    public void ACutShapeLooksAsItsPartOfTheWhole()
    {
        var shape = new ShapeMesh([new(-30, 40), new(130, 43), new(130, 90), new(-30, 90)]);
        PixelQuads.Add(m_frame, m_frame.Bounds, shape, Matrix3x2.Identity, (0, SKColors.Red), (1, SKColors.Red));
        m_frame.Finish();
        // This is a copy, so drawing into the same image again leaves it as it is.
        var whole = Pixels(m_image);

        m_frame.Begin();
        // Three strips of 32 make up the 96 pixels, so the shape's nearly level top edge crosses
        // the cuts at 32 and 64.
        for (var left = 0; left < Side; left += 32)
            PixelQuads.Add(m_frame, new PixelBounds(left, 0, left + 32, Side), shape, Matrix3x2.Identity, (0, SKColors.Red), (1, SKColors.Red));
        m_frame.Finish();
        // Bits 16 to 23 hold red, the only colour drawn here.
        Assert.All(whole.Zip(Pixels(m_image)), pair => Assert.InRange(Math.Abs((byte)(pair.First >> 16) - (byte)(pair.Second >> 16)), 0, 2));
    }

    [Fact]
    public void PiecesAndCanvasKeepTheirOrderAndStayWithinTheirBounds()
    {
        var left = new PixelBounds(0, 0, 10, Side);
        m_frame.Fill(m_frame.Bounds, new Vector4(1, 0, 0, 1));
        // Clear would fill the whole canvas if it weren't held to these bounds; pixel 10 below
        // must stay red.
        m_frame.CanvasWithin(left).Clear(SKColors.Lime);
        m_frame.CanvasWithin(left with { Right = 5 }).Clear(SKColors.Blue);
        // Comes after the canvas calls and must lie over them. From left to right the row is then
        // white up to 2, blue up to 5, lime up to 10 and red beyond.
        m_frame.Fill(left with { Right = 2 }, new Vector4(1, 1, 1, 1));
        m_frame.Finish();
        var row = Pixels(m_image)[(50 * Side)..];
        Assert.Equal([0xFFFFFFFF, 0xFF0000FF, 0xFF00FF00, 0xFFFF0000], [row[1], row[4], row[9], row[10]]);
    }

    private static SKPoint ToSk(Vector2 point) => new(point.X, point.Y);

    private static PixelImage Expected(Action<SKCanvas> draw)
    {
        var image = new PixelImage(Side, Side);
        draw(image.Surface.Canvas);
        return image;
    }

    /// <summary>Only single pixels on an edge may differ, and the rest by what rounding makes. The library only guesses how much of a pixel a shape covers.</summary>
    private void AssertAlike(PixelImage expected, string what, int tolerance = 6)
    {
        // Fewer than 12 of the 9216 pixels may exceed the tolerance, so a whole edge that is off
        // by a pixel fails.
        var different = Pixels(expected).Zip(Pixels(m_image)).Count(pair => Difference(pair.First, pair.Second) > tolerance);
        Assert.True(different < 12, $"{what}: {different} pixels differ");
    }

    private static uint[] Pixels(PixelImage image)
    {
        using var pixels = image.Surface.PeekPixels();
        // The span points into the surface's memory, so it is copied before later drawing changes
        // it.
        return pixels.GetPixelSpan<uint>().ToArray();
    }

    /// <summary>
    /// Takes the largest difference among the four bytes. 0xFF800000 and 0xFF7A0000 differ by 6,
    /// which the usual tolerance still lets pass.
    /// </summary>
    private static int Difference(uint a, uint b) =>
        Enumerable.Range(0, 4).Max(channel => Math.Abs((byte)(a >> channel * 8) - (byte)(b >> channel * 8)));
}
