/*
 * Exercises the collider shapes and the static ray and overlap queries of Physics. Tests build
 * colliders on scene objects through Add, then compare bounds or query results with values worked
 * out by hand. Queries follow straight after a change, with no frame run between, so they must see
 * positions and flags as they are at that moment.
 */
namespace Engine.Tests.Physics;

using Physics = Engine.Physics;

public class QueryTests : EngineTest
{
    private static T Add<T>(string name, Vector2 at, Action<T>? setUp = null) where T : Collider, new() =>
        new SceneObject(name) { LocalPosition = at }.Add(setUp);

    [Fact]
    public void BoundsAreExactAtAnyRotationAndScale()
    {
        // Rect takes its lowest corner and its size: 1 - 2/2 = 0 and 2 - 1/2 = 1.5.
        var box = Add<BoxCollider>("box", new(1, 2), box => box.Size = new(2, 1));
        Assert.Equal(new Rect(0, 1.5f, 2, 1), box.Bounds);

        box.Object.LocalRotation = 45;
        // A turned box spans 2·cos 45° + 1·sin 45° = 3/√2, about 2.12.
        Assert.Equal(3 / MathF.Sqrt(2), box.Bounds.Width, 4);
        box.Object.LocalRotation = 0;
        box.Object.LocalScale = new(3, 2);
        Assert.Equal(new Vector2(6, 2), box.Bounds.Size);

        var capsule = Add<CapsuleCollider>("capsule", new(0, 0), capsule => capsule.Size = new(1, 3));
        Assert.Equal(new Rect(-0.5f, -1.5f, 1, 3), capsule.Bounds);
        var circle = Add<CircleCollider>("circle", new(0, 0), circle => (circle.Radius, circle.Offset) = (1, new(1, 0)));
        Assert.Equal(new Rect(0, -1, 2, 2), circle.Bounds);
    }

    [Fact]
    public void RaysHitTheNearestOfTheAskedLayersAndStartInsideSolidGround()
    {
        // The top has a notch running from (5, 0) down to (0, -3) and up to (-5, 0).
        var ground = Add<PolygonCollider>("ground", Vector2.Zero, polygon => polygon.Points =
            [new(-9, 0), new(-9, -5), new(9, -5), new(9, 0), new(5, 0), new(0, -3), new(-5, 0)]);
        ground.Object.Layer = Layers.Of("QueryTests.Ground");
        var circle = Add<CircleCollider>("circle", new(0, 2));
        var capsule = Add<CapsuleCollider>("capsule", new(3, 2));
        var onGround = Layers.Mask("QueryTests.Ground");

        // The direction has length 5, yet the distance is 9 - 2.5 = 6.5, so it counts in world
        // units.
        var hit = Physics.CastRay(new(0, 9), new(0, -5))!.Value;
        Assert.Equal((circle, new Vector2(0, 2.5f), new Vector2(0, 1), 6.5f), (hit.Collider, hit.Point, hit.Normal, hit.Distance));
        // The mask skips the circle, so the ray falls to the bottom of the notch.
        hit = Physics.CastRay(new(0, 9), new(0, -1), layers: onGround)!.Value;
        Assert.Equal((ground, -3f), (hit.Collider, MathF.Round(hit.Point.Y, 4)));
        hit = Physics.CastRay(new(-8, -2), new(0, 1), layers: onGround)!.Value;
        Assert.Equal((ground, new Vector2(-8, -2), 0f), (hit.Collider, hit.Point, hit.Distance));
        hit = Physics.CastRay(new(1, 2), new(1, 0))!.Value;
        Assert.Equal((capsule, 2.5f), (hit.Collider, hit.Point.X));
        // Six units reach down to y = 3, short of the circle's top at 2.5.
        Assert.Null(Physics.CastRay(new(0, 9), new(0, -1), distance: 6));
        Assert.Null(Physics.CastRay(new(0, 9), new(0, 1)));
    }

    [Fact]
    public void OverlapsCountTheInsideAndSeeThingsWhereTheyStandNow()
    {
        // Both paths run the same way round, and still the inner one is a hole.
        var ground = Add<PolygonCollider>("ground", Vector2.Zero, polygon => polygon.Paths =
            [[new(-9, -9), new(9, -9), new(9, 9), new(-9, 9)], [new(-3, -3), new(3, -3), new(3, 3), new(-3, 3)]]);
        var box = Add<BoxCollider>("box", Vector2.Zero);

        Assert.Equal(ground, Physics.OverlapPoint(new(6, 6)));
        Assert.Null(Physics.OverlapPoint(new(2, 2)));
        Assert.Equal(ground, Physics.OverlapCircle(new(6, 6), 0.1f));
        // A radius of 2 stays inside the hole, whose edge is 3 away.
        Assert.Equal([box], Physics.OverlapCircleAll(Vector2.Zero, 2));

        box.Object.Position = new(6, 6);
        Assert.Equal([ground, box], Physics.OverlapCircleAll(new(6, 6), 0.1f));
        Assert.Null(Physics.OverlapCircle(Vector2.Zero, 2));
        box.Enabled = false;
        Assert.Equal([ground], Physics.OverlapCircleAll(new(6, 6), 0.1f));
    }
}
