/*
 * Tests that slime points are laid along the outline of an arena's ground at even steps and left
 * out where the ground lies too low.
 */
namespace Mirelo.Tests;

public class SlimePointsTests : GameTest
{
    // Outline, spacing, lowest height, expected points.
    [Theory]
    [InlineData("0,0 10,0 10,4", 3, -1, "0,0 3,0 6,0 9,0 10,2")]
    [InlineData("0,0 1,0 5,0", 2, -1, "0,0 2,0 4,0")]
    [InlineData("0,1 4,-3 9,-3", 2, 0, "0,1 1.4,-0.4 2.8,-1.8")]
    [InlineData("0,-5 10,-5 10,-8", 3, 0, "")]
    public void PointsStandEvenlyAlongTheOutline(string outline, float distance, float minY, string expected)
    {
        var root = new SceneObject("Arena");
        var ground = new SceneObject("Ground", root);
        ground.Add<SplineShape>();
        ground.Add<PolygonCollider>(collider => collider.Points = [.. Read(outline)]);
        var arena = root.Add<Arena>(arena => arena.m_startingSpotsTransform = root);

        // Distance is measured along the outline and carried around corners: steps of 3 reach 9 on
        // the flat part, and the next uses 1 there and 2 up the wall, giving 10,2. A slope that
        // starts above the limit keeps points below it, a stretch wholly beneath gets none.
        var points = new ArenaSlimePointsFactory(distance, minY, arena).Create()[0];

        Assert.Equal(expected, string.Join(' ', points.Select(point => FormattableString.Invariant($"{point.X:0.#},{point.Y:0.#}"))));
    }

    private static IEnumerable<Vector2> Read(string text) =>
        text.Split(' ').Select(point => point.Split(','))
            .Select(point => new Vector2(float.Parse(point[0]), float.Parse(point[1])));
}
