/*
 * Checks the pixels that Painter produces for sprites, fills, quads, clips, effects and cached
 * pictures. Each test passes its painting to Draw, which wraps it in a Drawn, puts that on the
 * Screen for one drawing by a HeadlessScreen, and returns a function that reads single pixels.
 * What nobody paints stays black, so black stands for empty wherever the painted colour is
 * another.
 */
using SkiaSharp;

namespace Engine.Tests;

/// <summary>Draws on 100 x 100 pixels and looks at some of them, counted from the bottom left.</summary>
public class PainterTests : EngineTest
{
    private static readonly Color s_red = new(1, 0, 0);

    /// <summary>White, its upper left quarter black, with a border of 10.</summary>
    private static readonly Sprite s_corner = new("Corner", new Vector2(40), static canvas =>
    {
        canvas.Clear(SKColors.White);
        using var black = new SKPaint { Color = SKColors.Black };
        // Canvas coordinates run down from the top left, so this square fills just the corner that
        // the border sets off.
        canvas.DrawRect(0, 0, 10, 10, black);
    })
    { Border = new Border(10, 10, 10, 10) };

    [Fact]
    public void PicturesStandUprightInTheirAreaWithTheirTint()
    {
        var picture = Draw(painter => painter.Draw(s_corner, new Rect(20, 20, 40, 40), s_red));

        // The area spans 20 to 60, so this pixel lies 2 from its left and 2 from its top, inside
        // the black corner. Upside down, the black would be at 22, 22 instead. The red tint turns
        // white into red and leaves black as it is.
        Assert.Equal(SKColors.Black, picture(22, 58));
        Assert.Equal(SKColors.Red, picture(58, 58));
        Assert.Equal(SKColors.Red, picture(22, 22));
        Assert.Equal(SKColors.Black, picture(15, 30));
    }

    [Fact]
    public void SlicedPicturesKeepTheirBorder()
    {
        var picture = Draw(painter => painter.DrawSliced(s_corner, new Rect(0, 0, 100, 100), Color.White));

        // The corner stays 10 wide although the sprite grows from 40 to 100. Plain stretching
        // would make it 25 wide, and the pixels at 15 would be black.
        Assert.Equal(SKColors.Black, picture(8, 92));
        Assert.Equal(SKColors.White, picture(15, 92));
        Assert.Equal(SKColors.White, picture(8, 85));
    }

    [Theory]
    [InlineData(0.25f, true, true, false, false, false)]
    [InlineData(0.5f, true, true, true, false, false)]
    [InlineData(0.75f, false, false, true, true, true)]
    [InlineData(1, true, true, true, true, true)]
    public void RadialFillUncoversSectorsInItsDirection(float amount, bool clockwise, bool upperRight, bool lowerRight, bool lowerLeft, bool upperLeft)
    {
        // The fill starts at the top. A quarter clockwise covers the upper right only, while three
        // quarters the other way cover all but the upper right.
        var picture = Draw(painter => painter.DrawRadial(Sprite.Plain, new Rect(0, 0, 100, 100), s_red, amount, clockwise: clockwise));

        Assert.Equal((upperRight, lowerRight, lowerLeft, upperLeft),
            (IsRed(80, 70), IsRed(80, 30), IsRed(20, 30), IsRed(20, 70)));

        bool IsRed(int x, int y) => picture(x, y) == SKColors.Red;
    }

    [Theory]
    [InlineData(FillFrom.Left, 20, 50, 80, 50)]
    [InlineData(FillFrom.Right, 80, 50, 20, 50)]
    [InlineData(FillFrom.Bottom, 50, 20, 50, 80)]
    [InlineData(FillFrom.Top, 50, 80, 50, 20)]
    public void LinearFillBeginsAtItsSide(FillFrom from, int filledX, int filledY, int emptyX, int emptyY)
    {
        // Half of the area is filled, so the samples at 20 and 80 lie well to either side of the
        // edge at 50.
        var picture = Draw(painter => painter.DrawFilled(Sprite.Plain, new Rect(0, 0, 100, 100), s_red, from, 0.5f));

        Assert.Equal(SKColors.Red, picture(filledX, filledY));
        Assert.Equal(SKColors.Black, picture(emptyX, emptyY));
    }

    /// <summary>Free quads take another way to the same page of pictures.</summary>
    [Fact]
    public void PicturesAndFreeQuadsTakeTurns()
    {
        // Corners and texture points go round in the same order from the upper left, so the first
        // two tints below belong to the top edge.
        Vector2[] corners = [new(0, 20), new(20, 20), new(20, 0), new(0, 0)];
        Vector2[] points = [new(0, 1), new(1, 1), new(1, 0), new(0, 0)];
        var picture = Draw(painter =>
        {
            for (var i = 0; i < 3; i++)
            {
                painter.Draw(Sprite.Plain, new Rect(0, 0, 20, 20), s_red);
                painter.Move(new Vector2(20, 0));
                painter.Quad(null, corners, points, [s_red, s_red, Color.White, Color.White]);
                // The moves add up, so each round starts 20 further right and 20 higher. The third
                // one puts its sprite at 40 to 60 and its quad at 60 to 80, both between 40 and 60
                // in height.
                painter.Move(new Vector2(0, 20));
            }
        });

        Assert.Equal(SKColors.Red, picture(10, 10));
        Assert.Equal(SKColors.Red, picture(50, 50));
        // Halfway up the last quad, green is halfway between the 0 of red and the 255 of white.
        Assert.InRange(picture(70, 50).Green, 100, 150);
    }

    [Fact]
    public void RestoreTakesBackTransformClipAlphaAndEffect()
    {
        var picture = Draw(painter =>
        {
            painter.Save();
            painter.Clip(new Rect(0, 0, 50, 100));
            painter.MultiplyAlpha(0.5f);
            painter.SetEffect(new ColorEffect(Color.White, 1, Color.White, 0));
            painter.Draw(Sprite.Plain, new Rect(0, 50, 100, 50), s_red);
            painter.Restore();
            painter.Draw(Sprite.Plain, new Rect(0, 0, 100, 50), s_red);
        });

        // The effect turns red into white, and half alpha over black makes about 128 of it.
        // Without the effect green would be 0.
        Assert.InRange(picture(20, 80).Green, 126, 129);
        // Beyond the clip at 50. The second drawing fills only the lower half, so it can't hide a
        // failure here.
        Assert.Equal(SKColors.Black, picture(80, 80));
        Assert.Equal(SKColors.Red, picture(80, 20));
    }

    /// <summary>A list that has scrolled out of another one, say.</summary>
    [Fact]
    public void NothingIsSeenThroughTwoClipsApart()
    {
        var picture = Draw(painter =>
        {
            painter.Save();
            // The clips share no pixel. The samples lie in the first only, in neither, and in the
            // second only, so a clip that replaced the other instead of narrowing it would show.
            painter.Clip(new Rect(0, 0, 30, 100));
            painter.Clip(new Rect(60, 0, 40, 100));
            painter.Fill(new Rect(0, 0, 100, 100), 10, s_red);
            painter.Restore();
        });

        Assert.Equal([SKColors.Black, SKColors.Black, SKColors.Black], [picture(15, 50), picture(45, 50), picture(80, 50)]);
    }

    [Fact]
    public void TheEffectIsTheSameForPicturesAndColours()
    {
        var effect = new ColorEffect(new Color(0.5f, 0.5f, 0.5f), 0.6f, new Color(1, 0.5f, 0), 0.4f);
        var picture = Draw(painter =>
        {
            painter.Save();
            painter.SetEffect(effect);
            painter.Draw(Sprite.Plain, new Rect(0, 0, 50, 100), s_red);
            painter.Fill(new Rect(50, 0, 50, 100), s_red);
            painter.Restore();
        });

        var (drawn, filled) = (picture(20, 50), picture(80, 50));
        Assert.True(Math.Abs(drawn.Red - filled.Red) <= 2 && Math.Abs(drawn.Green - filled.Green) <= 2 && Math.Abs(drawn.Blue - filled.Blue) <= 2, $"{drawn} {filled}");
        // Red's 1 mixed 0.6 of the way to 0.5 gives 0.7, which is 178.5 of 255.
        Assert.InRange(drawn.Red, 178, 180);
    }

    [Fact]
    public void WhatIsCachedIsDrawnByCodeOncePerKeyAndSize()
    {
        var calls = new List<int>();
        var key = new CountedKey(calls, 1);
        Draw(painter =>
        {
            // Three drawings with an equal key and size at different places call the code once;
            // the changed Id below calls it again.
            for (var i = 0; i < 3; i++)
                painter.Cached(key, new Rect(i * 20, 0, 20, 20), Color.White, static (_, counted) => counted.Calls.Add(counted.Id));
            painter.Cached(key with { Id = 2 }, new Rect(0, 50, 20, 20), Color.White, static (_, counted) => counted.Calls.Add(counted.Id));
        });

        Assert.Equal([1, 2], calls);
    }

    private static Func<int, int, SKColor> Draw(Action<Painter> draw)
    {
        using var screen = new HeadlessScreen(100, 100);
        var drawn = new Drawn(draw);
        Screen.Add(drawn);
        using var image = screen.Draw();
        // The Screen outlives this call, so the picture has to be taken off again.
        Screen.Remove(drawn);
        // Copies the pixels, since the image and the screen are disposed on return while the
        // function below goes on reading.
        var pixels = SKBitmap.FromImage(image);
        // Bitmap rows count from the top, so a height of 92 is read from row 7.
        return (x, y) => pixels.GetPixel(x, 99 - y);
    }

    private sealed class Drawn(Action<Painter> draw) : IScreenPicture
    {
        public int ScreenOrder => 0;

        public void DrawOnScreen(Painter painter) => draw(painter);
    }

    /// <summary>
    /// As a record it is equal by its Id and by the same list instance, and it carries the list
    /// into callbacks that capture nothing.
    /// </summary>
    private sealed record CountedKey(List<int> Calls, int Id);
}
