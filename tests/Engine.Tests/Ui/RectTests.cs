/*
 * Checks how rectangles turn anchors, offsets and pivots into places, and how the canvas scales
 * with the window. Each test sets up a rectangle, carries its corners through ToWorld, and back
 * through ToLocal where a parent matters, and compares the result with plain arithmetic. Near does
 * the comparing, as the conversions leave small rounding errors.
 */
namespace Engine.Tests;

public class RectTests : UiTest
{
    /// <summary>
    /// Each row gives the lower anchor, the upper anchor and the pivot. The pivot is missing from
    /// the expected corners on purpose: it must not influence them.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, 1, 0.5f, 0.5f)]
    [InlineData(0.5f, 0.5f, 0.5f, 0.5f, 0, 1)]
    [InlineData(0, 1, 1, 1, 0.5f, 1)]
    [InlineData(0.25f, 0, 0.75f, 1, 1, 0.2f)]
    public void OffsetsAreTheCornersSeenFromTheAnchors(float minX, float minY, float maxX, float maxY, float pivotX, float pivotY)
    {
        var parent = Canvas.AddRect().Size(400, 300);
        var rect = parent.AddRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(minX, minY), new(maxX, maxY), new(pivotX, pivotY));
        (rect.OffsetMin, rect.OffsetMax) = (new(-20, 10), new(60, 70));

        // Corners measured from the parent's lower left corner. In the last row they are 0.25 *
        // 400 - 20 = 80 and 10, and 0.75 * 400 + 60 = 360 and 300 + 70 = 370.
        var inParent = new Rect(
            parent.Object.ToLocal(rect.Object.ToWorld(rect.Rect.Min)) - parent.Rect.Min,
            parent.Object.ToLocal(rect.Object.ToWorld(rect.Rect.Max)) - parent.Rect.Min);

        Near(new Vector2(minX * 400 - 20, minY * 300 + 10), inParent.Min);
        Near(new Vector2(maxX * 400 + 60, maxY * 300 + 70), inParent.Max);
    }

    [Fact]
    public void AThingInTheWorldKeepsItsPlaceWhenItGetsARectangle()
    {
        var thing = new SceneObject("Sign", new SceneObject("Post") { Position = new Vector2(3, 1) }) { LocalPosition = new Vector2(2, -1) };
        // The post at (3, 1) plus the local (2, -1) is (5, 0). Gaining a rectangle must not reset
        // that to an anchored default.
        thing.Add<UiRect>();

        Near(new Vector2(5, 0), thing.Position);
    }

    /// <summary>
    /// The smaller of width / 1920 and height / 1080 is the scale. For 960 x 1080 that is 0.5, so
    /// the canvas is 1920 x 2160 units; for 3000 x 1080 it is 1 and the spare width is added.
    /// </summary>
    [Theory]
    [InlineData(1920, 1080, 1920, 1080)]
    [InlineData(960, 540, 1920, 1080)]
    [InlineData(3000, 1080, 3000, 1080)]
    [InlineData(960, 1080, 1920, 2160)]
    public void TheCanvasHoldsTheReferenceSizeAndFillsEveryWindow(int width, int height, float unitsWide, float unitsHigh)
    {
        Screen.Resize(width, height);
        Player.Frame();

        Near(new Vector2(unitsWide, unitsHigh), Canvas.UiRect.Size);
        Near(Vector2.Zero, Canvas.Object.ToWorld(Canvas.UiRect.Rect.Min));
        Near(Screen.Size, Canvas.Object.ToWorld(Canvas.UiRect.Rect.Max));
    }

    [Fact]
    public void AnotherPivotLeavesTheRectangleInPlace()
    {
        var rect = Canvas.AddRect().Size(200, 100).At(Anchor.TopRight, -30, -40);
        var before = rect.Object.ToWorld(rect.Rect.Min);

        // Changing the pivot alone would shift the rectangle by its size times the change, 20
        // units for 0.1 of this width, so the position has to be moved to make up for it.
        rect.SetPivot(new Vector2(0.3f, 0.1f));

        Near(before, rect.Object.ToWorld(rect.Rect.Min));
    }

    private static void Near(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"expected {expected}, got {actual}");
}
