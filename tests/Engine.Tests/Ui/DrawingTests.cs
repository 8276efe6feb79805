/*
 * Draws canvases on a small off-screen surface and checks single pixels by their red value. The
 * canvas is laid out for 1920 by 1080 units unless a test changes that, so one pixel of the 192 by
 * 108 screen covers ten units. RedAt runs a frame of zero length before drawing, so fades stand
 * still unless a test moves time on through m_screen. App and Screen are static, so they are reset
 * around each test.
 */
using SkiaSharp;

namespace Engine.Tests;

public class DrawingTests : IDisposable
{
    private readonly HeadlessScreen m_screen = new(192, 108);
    private readonly Canvas m_canvas;

    public DrawingTests()
    {
        // Field initializers run before this body, so the screen already exists when the app is
        // reset.
        App.Reset();
        m_canvas = new SceneObject("Canvas").Add<Canvas>();
    }

    public void Dispose()
    {
        m_screen.Dispose();
        App.Reset();
        // The size is shared by the whole process, so it must not stay at this class's small one.
        Screen.Resize(1920, 1080);
    }

    [Fact]
    public void GroupsMultiplyAndAlsoFadeACanvasThatStandsAlone()
    {
        var outer = m_canvas.AddRect().Fill();
        outer.Object.Add<CanvasGroup>().Alpha = 0.5f;
        var inner = outer.AddCanvas(order: 3);
        inner.Fill().Object.Add<CanvasGroup>().Alpha = 0.5f;
        inner.AddColor(Color.White).Fill();

        // 0.5 × 0.5 × 255 is about 64; a group that stopped at the inner canvas would give 128.
        Assert.InRange(RedAt(96, 54), 62, 66);
    }

    [Fact]
    public void LaterOnesCoverEarlierOnesAndDestroyedOnesAreGoneAtOnce()
    {
        m_canvas.AddColor(new Color(0.2f, 0, 0)).Fill();
        var cover = m_canvas.AddColor(Color.White).Fill();

        Assert.Equal(255, RedAt(96, 54));
        cover.Object.Destroy();
        // 0.2 × 255 = 51, the colour beneath, with no time passed since the destruction.
        Assert.Equal(51, RedAt(96, 54));
    }

    [Fact]
    public void WhatCannotBeUsedDoesNotLightUpOnlyToBeGreyed()
    {
        var button = m_canvas.AddColor(Color.White).Fill().Object.Add<Button>();
        button.Interactable = false;
        var grey = RedAt(96, 54);
        Assert.InRange(grey, 1, 254);

        m_screen.Run(1);
        button.Interactable = true;
        // No time has passed, so the fade to white has not begun to show.
        Assert.Equal(grey, RedAt(96, 54));
        button.Interactable = false;
        Assert.Equal(grey, RedAt(96, 54));

        button.Interactable = true;
        m_screen.Run(0.2f);
        Assert.Equal(255, RedAt(96, 54));
        // Its own press may block it for a moment.
        button.Interactable = false;
        m_screen.Run(0.2f);
        // Greying waits a while, so a short block doesn't flicker.
        Assert.Equal(255, RedAt(96, 54));
    }

    [Fact]
    public void AScreenThatTookLongToLoadGreysWhatIsTurnedOffInItsFirstFrames()
    {
        Button? button = null;
        SceneSetups.Register("Slow", scene => button = scene.Add("Canvas").Add<Canvas>().AddColor(Color.White).Fill().Object.Add<Button>());
        Scenes.Load("Slow");
        m_screen.Frame();
        // The next frame learns how long that one took.
        m_screen.Frame(0.5f);
        button!.Interactable = false;
        // A button that has been shown for a while stays white at first when turned off, but this
        // one must still count as new despite the long frame.
        Assert.InRange(RedAt(96, 54), 1, 254);
    }

    [Fact]
    public void AMaskCutsItsChildrenOff()
    {
        var window = m_canvas.AddRect().Size(400, 400);
        window.Object.Add<Mask>();
        window.AddColor(Color.White).Size(1000, 1000);

        Assert.Equal(255, RedAt(96, 54));
        // The window spans pixels 76 to 116. Pixel 60 lies within the child, which starts at 46,
        // but outside the window.
        Assert.Equal(0, RedAt(60, 54));
    }

    [Fact]
    public void LettersLargerThanTheirLineAreWhole()
    {
        m_canvas.AddLabel("<size=500>I</size>", new TextStyle { Size = 60 });

        // This is 20 pixels, or 200 units, above the middle, far outside a line of size 60.
        Assert.Equal(255, RedAt(96, 34));
    }

    [Fact]
    public void ACutOutShowsWhatLiesBelowAndHidesNothingThatComesLater()
    {
        m_canvas.AddColor(new Color(0.2f, 0, 0)).Fill();
        var target = m_canvas.AddRect().Size(400, 400);
        var overlay = m_canvas.AddChild<CutOutOverlay>(made => made.Color = Color.Black).Fill();
        overlay.Add(target.Object);

        Assert.Equal((51, 0), (RedAt(96, 54), RedAt(10, 54)));
        // Drawn after the overlay, this must show inside the hole as well.
        m_canvas.AddColor(Color.White).Size(100, 100);
        Assert.Equal(255, RedAt(96, 54));
    }

    [Fact]
    public void ARowOfTilesShowsNothingOfItsLowerEdgeAtItsUpperOne()
    {
        var hill = new Sprite("Hill", new Vector2(100, 400), canvas => canvas.DrawRect(0, 200, 100, 200, new SKPaint { Color = SKColors.White }));
        // Moving it by 5 units puts the upper edge in the middle of pixel row 33. Smoothing there
        // could mix in the white from the tile's lower edge.
        m_canvas.AddImage(hill).Size(1000, 400).Moved(0, 5).With(image => image.Tiled = true);

        Assert.Equal((0, 0, 0, 255), (RedAt(96, 32), RedAt(96, 33), RedAt(96, 34), RedAt(96, 65)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(6)]
    public void AWidePlateWithSharpCornersHasItsColourFromEdgeToEdge(float outline)
    {
        // Two units make a pixel here, so an outline of 6 is 3 pixels wide and the points 10
        // pixels from the sides lie inside it.
        m_canvas.ReferenceSize = new Vector2(384, 216);
        m_canvas.AddPlate(new PlateStyle { Radius = 0, Face = Color.White, Outline = Color.Black, OutlineWidth = outline }).Fill();
        Assert.Equal((255, 255, 255), (RedAt(10, 54), RedAt(96, 54), RedAt(181, 54)));
    }

    [Fact]
    public void AGraphicThatFailsIsSwitchedOffAndLeavesNothingBehind()
    {
        var broken = m_canvas.AddChild<Broken>();
        m_canvas.AddColor(Color.White).Fill();

        Assert.Equal(255, RedAt(10, 10));
        Assert.False(broken.Enabled);
    }

    private sealed class Broken : Graphic
    {
        public override void Draw(Painter painter)
        {
            painter.Save();
            // This tiny clip is never undone here, so whoever calls Draw must restore the painter
            // after the exception, or the white drawn next would be cut off.
            painter.Clip(new Rect(0, 0, 1, 1));
            throw new InvalidOperationException("on purpose");
        }
    }

    private int RedAt(int x, int y)
    {
        GameLoop.Frame(0);
        using var image = m_screen.Draw();
        using var pixels = SKBitmap.FromImage(image);
        return pixels.GetPixel(x, y).Red;
    }
}
