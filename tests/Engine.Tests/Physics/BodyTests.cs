/*
 * Checks the motion of bodies against values worked out by hand. A default Frame lasts 0.02
 * seconds, which is one physics step, so 50 frames make a second and a force acts for 0.02 of one.
 * Add makes a weightless square body at the origin; tests with several move them apart before the
 * first frame. Forces are given first, then frames run, then speeds and places are read.
 */
namespace Engine.Tests.Physics;

using Physics = Engine.Physics;

public class BodyTests : EngineTest
{
    private static Body Add(Action<Body>? setUp = null)
    {
        var made = new SceneObject("body");
        made.Add<BoxCollider>(box => box.Size = new(0.6f, 0.6f));
        var body = made.Add<Body>(setUp);
        // Comes after setUp and overrides a scale set there, so tests that want gravity set it on
        // the returned body.
        body.GravityScale = 0;
        return body;
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 3)]
    public void AForceOfMassTimesATimes50ForOneStepChangesTheSpeedByA(float mass, float scale)
    {
        var body = Add(body => body.Mass = mass);
        body.Object.LocalScale = new(scale);
        body.Rotation = 90;
        // The speed gained is force * 0.02 / mass: for mass 2 it is 400 * 0.02 / 2 = 4. Rotation
        // and scale must not matter, and running three frames shows that a force is used up after
        // one step.
        body.AddForce(new(0, mass * 4 * 50));
        body.AddForce(new(-mass * 3 * 50, 0));
        Frames(3);

        Assert.Equal(-3, body.Velocity.X, 3);
        Assert.Equal(4, body.Velocity.Y, 3);
    }

    [Fact]
    public void ALargerBodyOfTheSameMassIsHarderToTurn()
    {
        var (small, large) = (Add(), Add());
        large.Object.LocalScale = new(2);
        large.Position = new(10, 0);
        small.AngularDrag = large.AngularDrag = 0;
        small.AddTorque(1);
        large.AddTorque(1);
        Frame();

        // A square of mass 1 and side 0.6 has the inertia 0.06.
        Assert.Equal(0.02 / 0.06 * 180 / Math.PI, small.AngularVelocity, 1);
        // Twice the side at equal mass gives 0.24 instead of 0.06, so a quarter of the speed.
        Assert.Equal(small.AngularVelocity / 4, large.AngularVelocity, 2);
    }

    [Fact]
    public void AnImpulseBesideTheCentreTurnsUnlessRotationIsFrozen()
    {
        var (free, frozen) = (Add(), Add(body => body.FreezeRotation = true));
        frozen.Position = new(5, 0);
        // The point is in world coordinates, hence 5.3 for the body at 5. The arm of 0.3 gives 0.3
        // / 0.06 = 5 radians, or about 286 degrees, a second, at once and without a frame.
        free.AddImpulse(new(0, 1), new(0.3f, 0));
        frozen.AddImpulse(new(0, 1), new(5.3f, 0));

        Assert.Equal(1, free.Velocity.Y, 4);
        Assert.True(free.AngularVelocity > 100);
        Assert.Equal(0, frozen.AngularVelocity);
    }

    [Theory]
    [InlineData(BodyKind.Dynamic)]
    [InlineData(BodyKind.Kinematic)]
    public void MovingReachesItsPlaceInOneStepAndKeepsTheVelocity(BodyKind kind)
    {
        var body = Add(body => body.Kind = kind);
        body.MovePosition(new(1, 0.5f));
        body.MoveRotation(-30);
        Frame();
        Assert.True(Vector2.Distance(body.Position, new(1, 0.5f)) < 1e-4f);
        Assert.Equal(-30, body.Rotation, 2);
        Assert.Equal(Vector2.Zero, body.Velocity);

        // A long way must be covered too, so no limit on speed may cut it short.
        body.MovePosition(new(100, 0));
        Frames(2);
        Assert.True(Vector2.Distance(body.Position, new(100, 0)) < 1e-4f);
    }

    [Fact]
    public void ItIsDrawnInSteadyMotionAndComputesWithItsTruePlace()
    {
        var body = Add(body => body.Velocity = new(6, 0));
        var drawn = new List<float>();
        for (var i = 0; i < 60; i++)
        {
            // Between Frame and EndFrame the position is the one drawn, which moves 6 / 60 = 0.1
            // each time; after EndFrame it is the computed one, in steps of 6 * 0.02.
            GameLoop.Frame(1 / 60f);
            drawn.Add(body.Position.X);
            GameLoop.EndFrame();
        }
        Assert.All(drawn.Skip(3).Zip(drawn.Skip(2)), pair => Assert.Equal(0.1f, pair.First - pair.Second, 3));
        // Whole steps of 0.12.
        Assert.Equal(MathF.Round(body.Position.X / 0.12f) * 0.12f, body.Position.X, 3);

        // A jump must not be smoothed: a place between the old and the new one would lie below 50.
        // One step of 0.12 still fits the range.
        body.Position = new(50, 0);
        GameLoop.Frame(0.001f);
        Assert.InRange(body.Position.X, 50, 50.2f);
    }

    [Fact]
    public void PausingKeepsWhatIsRestored()
    {
        var body = Add();
        body.Kind = BodyKind.Kinematic;
        Frames(5);
        // Set while the body is kinematic, and must survive its return to dynamic.
        body.Velocity = new(3, 0);
        body.AngularVelocity = 90;
        body.Kind = BodyKind.Dynamic;

        Assert.Equal(new Vector2(3, 0), body.Velocity);
        Assert.Equal(90, body.AngularVelocity, 3);
    }

    [Fact]
    public void GravityIsLiveAndScaled()
    {
        var (normal, light) = (Add(), Add());
        normal.GravityScale = 1;
        light.GravityScale = 0.5f;
        light.Position = new(5, 0);
        Physics.Gravity = new(0, -10);
        Frames(50);
        Assert.Equal(-10, normal.Velocity.Y, 2);
        Assert.Equal(-5, light.Velocity.Y, 2);

        // Turning gravity round for the same time cancels the speed, which shows that existing
        // bodies follow the change.
        Physics.Gravity = new(0, 10);
        Frames(50);
        Assert.Equal(0, normal.Velocity.Y, 2);
    }

    [Fact]
    public void ASpringHoldsTwoBodiesAndMayEndInAnyOrder()
    {
        var (a, b, anchor) = (Add(), Add(), Add(body => body.Kind = BodyKind.Kinematic));
        (a.Position, b.Position, anchor.Position) = (new(0, 2), new(2, 2), new(0, 4));
        a.GravityScale = 1;
        var spring = a.Object.Add<SpringJoint>(spring => spring.ConnectedBody = anchor);
        // Destroyed before any step, so b must not pull.
        a.Object.Add<SpringJoint>(spring => spring.ConnectedBody = b).Destroy();
        Frames(200);
        // Mass 1 on a spring of 1 Hz hangs g / (2 pi)² lower at rest and swings twice as far.
        Assert.InRange(a.Position.Y, 1.4f, 2.05f);

        a.Kind = BodyKind.Kinematic;
        Frames(5);
        Assert.False(float.IsNaN(a.Position.Y));
        a.Kind = BodyKind.Dynamic;
        // The partner goes before the spring does; a must then fall freely, and ending the spring
        // afterwards must log no error.
        anchor.Object.Destroy();
        Frames(50);
        Assert.True(a.Position.Y < 0);
        spring.Destroy();
        Frame();
        Assert.Empty(Errors);
    }

    [Fact]
    public void AnEffectorPushesWhatLiesInItsArea()
    {
        var (near, far, center) = (Add(), Add(), Add());
        (near.Position, far.Position, center.Position) = (new(1, 0), new(9, 0), new(0, 0.0f));
        // The far body shares the layer, so only its distance of 9 against the radius of 3 spares
        // it; the one in the centre isn't on this layer.
        near.Object.Layer = far.Object.Layer = Layers.Of("BodyTests");
        var blast = new SceneObject("blast");
        blast.Add<CircleCollider>(circle => (circle.Radius, circle.IsTrigger) = (3, true));
        blast.Add<PointEffector>(effector => (effector.Force, effector.Layers) = (250, Layers.Mask("BodyTests")));
        Frames(2);

        // 250 * 0.02 on mass 1 adds 5 a step, in two steps 10.
        Assert.Equal(10, near.Velocity.X, 3);
        Assert.Equal(Vector2.Zero, far.Velocity);
        Assert.Equal(Vector2.Zero, center.Velocity);
    }
}
