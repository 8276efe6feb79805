/*
 * Checks that groups drawn through StillPicture give the same pixels as the same groups drawn
 * through SortingGroup, and that such a picture is redrawn only after a change. Build makes the
 * scene in either form; Look moves the shared camera, renders offscreen and returns sampled
 * colours to compare. The expected values therefore come from plain drawing and not from stored
 * images. A still scene has to be destroyed, and a frame run, before its plain twin is built, or
 * both would stand in one view.
 */
using SkiaSharp;

namespace Engine.Tests;

/// <summary>A wall of three parts before a blue ground; the wall hides most of it, and a part of the ground is drawn before the wall.</summary>
public class StillPictureTests : EngineTest
{
    /// <summary>A dot in a large empty picture.</summary>
    private static readonly Sprite s_clear = new("Clear", new Vector2(100), static canvas => canvas.DrawRect(1, 1, 1, 1, new SKPaint()));

    private readonly Camera m_camera;

    public StillPictureTests() => m_camera = new SceneObject("Camera").Add<Camera>(camera => camera.HalfHeight = 5);

    [Fact]
    public void LooksLikeItsPartsWhereverTheCameraGoes()
    {
        var still = Build(isStill: true);
        // One unit is 20 pixels here.
        Vector2[] places = [default, new(1, 0), new(12, 0), new(12, -9), new(-30, 2), default];
        // ToList renders now, while the still scene exists; the Select in the last assertion runs
        // only after the plain scene is built. The view at zero spans x from -8 to 8, so the
        // yellow box at 11 to 14 comes into sight only from x = 12.
        var seen = places.Select(Look).ToList();
        // Without this, two equally empty pictures would pass.
        Assert.Contains(new Color(1, 0, 0), seen[0]);
        still.Destroy();
        Frame();

        Build(isStill: false);
        Assert.Equal(places.Select(Look), seen);
    }

    [Fact]
    public void IsSharpAgainWhenTheCameraRestsAfterZooming()
    {
        var still = Build(isStill: true);
        Look(default);
        // Goes from 20 to 200 / 8 = 25 pixels a unit, after the look above has made a picture at
        // the old scale.
        m_camera.HalfHeight = 4;
        for (var i = 0; i < 10; i++)
            Look(default);
        var seen = Look(default);
        still.Destroy();
        Frame();

        Build(isStill: false);
        Assert.Equal(Look(default), seen);
    }

    [Fact]
    public void IsDrawnOnceUntilItChanges()
    {
        var wall = new SceneObject("Wall");
        wall.Add<StillPicture>();
        var brick = new SceneObject("Brick", wall).Add<Counted>();
        Look(default);
        // Kept as the unit of counting, so the test doesn't depend on how many Draw calls one
        // rendering takes.
        var first = brick.Times;
        for (var i = 0; i < 3; i++)
            Look(default);
        Assert.Equal(first, brick.Times);

        wall.Get<StillPicture>()!.Refresh();
        Look(default);
        Assert.Equal(2 * first, brick.Times);

        // Refresh isn't called here: switching off a part has to reach the picture by itself, or
        // the white square would remain.
        brick.Enabled = false;
        Assert.All(Look(default), pixel => Assert.Equal(m_camera.Background, pixel));
    }

    /// <summary>However many clear pictures lie over each other, what stands behind them is to be seen.</summary>
    [Fact]
    public void ManyPicturesInOnePlaceHideNothingByThemselves()
    {
        Box(new SceneObject("Ground").Add<StillPicture>(ground => ground.Order = -1).Object, new Rect(-20, -8, 40, 16), new Color(0, 0, 1));
        var leaves = new SceneObject("Leaves").Add<StillPicture>().Object;
        // With 300 layers even a slight tint in each would add up to a visible one. The dots
        // escape the samples: 8 units are 160 pixels, so a dot covers about 81.6 to 83.2 across,
        // between the samples at 75 and 85.
        for (var i = 0; i < 300; i++)
            new SceneObject("Leaf", leaves).Add<SpriteRenderer>(leaf => (leaf.Sprite, leaf.Size) = (s_clear, new Vector2(8)));
        Assert.All(Look(default), pixel => Assert.Equal(new Color(0, 0, 1), pixel));
    }

    private static SceneObject Build(bool isStill)
    {
        var root = new SceneObject("Root");
        var ground = Group("Ground", -1);
        Box(ground, new Rect(-20, -8, 40, 16), new Color(0, 0, 1));
        var wall = Group("Wall", 0);
        wall.Position = new Vector2(2, 1);
        Box(wall, new Rect(-4, -3, 8, 5), new Color(1, 0, 0));
        Box(wall, new Rect(-2, -2, 3, 6), new Color(0, 1, 0, 0.5f));
        Box(wall, new Rect(9, -2, 3, 3), new Color(1, 1, 0));
        return root;

        SceneObject Group(string name, int order)
        {
            var group = new SceneObject(name, root);
            if (isStill)
                group.Add<StillPicture>(still => still.Order = order);
            else
                group.Add<SortingGroup>(sorted => sorted.Order = order);
            return group;
        }
    }

    /// <summary>
    /// The area is relative to the parent: its centre becomes the local position.
    /// </summary>
    private static void Box(SceneObject parent, Rect area, Color color) =>
        new SceneObject("Box", parent) { LocalPosition = area.Center }.Add<SpriteRenderer>(box => (box.Sprite, box.Size, box.Tint) = (Sprite.Plain, area.Size, color));

    /// <summary>Every tenth pixel.</summary>
    private List<Color> Look(Vector2 from)
    {
        m_camera.Position = from;
        using var screen = new HeadlessScreen(320, 200);
        using var image = screen.Draw();
        using var pixels = SKBitmap.FromImage(image);
        var seen = new List<Color>();
        // Takes 32 by 20 samples. SKColor prints as #aarrggbb, so [3..] drops the sign and the
        // alpha: #ffff0000 becomes ff0000.
        for (var y = 5; y < pixels.Height; y += 10)
            for (var x = 5; x < pixels.Width; x += 10)
                seen.Add(Color.FromHex(pixels.GetPixel(x, y).ToString()[3..]));
        return seen;
    }

    private sealed class Counted : Renderer
    {
        public int Times { get; private set; }

        public override Rect LocalBounds => new(-1, -1, 2, 2);

        public override void Draw(Painter painter)
        {
            Times++;
            painter.Fill(LocalBounds, Color.White);
        }
    }
}
