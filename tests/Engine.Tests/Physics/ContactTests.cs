/*
 * Checks which contacts are reported, to whom and when. Each object made by Add carries a Listener
 * that writes what it hears into a list, "+name" for a begin and "-name" for an end. Tests run
 * frames and compare the text from Take, which also empties the list, so each call tells only the
 * news since the last. An exact text therefore also proves that nothing was reported twice.
 */
namespace Engine.Tests.Physics;

using Physics = Engine.Physics;

public class ContactTests : EngineTest
{
    private sealed class Listener : Component, ICollisionListener
    {
        public List<string> Heard { get; } = [];
        public Action<Collision>? Begun { get; set; }
        public Collision Last { get; private set; }

        public void OnCollisionBegin(Collision collision)
        {
            Last = collision;
            Heard.Add($"+{collision.OtherObject.Name}");
            // Runs after noting, so the entry stays even if the handler throws.
            Begun?.Invoke(collision);
        }

        public void OnCollisionEnd(Collision collision) => Heard.Add($"-{collision.OtherObject.Name}");

        public void OnTriggerEnter(Collider own, Collider other) => Heard.Add($"in {other.Name}");

        public void OnTriggerExit(Collider own, Collider other) => Heard.Add($"out {other.Name}");

        public string Take()
        {
            var heard = string.Join(' ', Heard);
            Heard.Clear();
            return heard;
        }
    }

    /// <summary>
    /// Without a Body the collider stands still, as the ground does.
    /// </summary>
    private static Listener Add(string name, Vector2 at, Vector2 size, bool moves = true)
    {
        var made = new SceneObject(name) { LocalPosition = at };
        if (moves)
            made.Add<Body>();
        made.Add<BoxCollider>(box => box.Size = size);
        return made.Add<Listener>();
    }

    /// <summary>
    /// Its centre is at -1 and its height 2, so the top lies at y = 0 and a box of side 1 rests at
    /// 0.5.
    /// </summary>
    private static Listener AddGround() => Add("ground", new(0, -1), new(20, 2), moves: false);

    [Fact]
    public void BothSidesHearOneBeginWithPointsAndSpeedAndOneEnd()
    {
        var ground = AddGround();
        var box = Add("box", new(0, 2), Vector2.One);
        Frames(100);

        Assert.Equal("+ground", box.Take());
        Assert.Equal("+box", ground.Take());
        Assert.InRange(box.Object.Position.Y, 0.48f, 0.53f);
        // Falling 1.5 from rest.
        Assert.InRange(box.Last.RelativeSpeed, 4.8f, 5.7f);
        Assert.InRange(box.Last.Normal.Y, 0.99f, 1.01f);
        // A box that lands flat touches with two corners.
        Assert.Equal(2, box.Last.Points.Count);
        Assert.InRange(box.Last.Points[0].Y, -0.1f, 0.1f);

        box.Object.Position = new(0, 5);
        Frames(2);
        Assert.Equal("-ground", box.Take());
        Assert.Equal("-box", ground.Take());
    }

    [Fact]
    public void SwitchingOffEndsTheContactAtOnceForTheOtherSide()
    {
        var ground = AddGround();
        var (a, b, c) = (Add("a", new(-3, 0.5f), Vector2.One), Add("b", new(0, 0.5f), Vector2.One), Add("c", new(3, 0.5f), Vector2.One));
        Frames(5);
        ground.Take();

        // No frame runs between this and Take: switching off the object or its collider must
        // report the end at once. Destroying gets a frame first.
        a.Object.SetActive(false);
        Assert.Equal("-a", ground.Take());
        b.Get<Collider>()!.Enabled = false;
        Assert.Equal("-b", ground.Take());
        c.Object.Destroy();
        Frame();
        Assert.Equal("-c", ground.Take());
    }

    [Fact]
    public void RestingPairsOutlivePauseResizeAndAChangeOfLayer()
    {
        AddGround();
        var (box, top) = (Add("box", new(0, 0.5f), Vector2.One), Add("top", new(0, 1.5f), Vector2.One));
        var (body, topBody) = (box.Get<Body>()!, top.Get<Body>()!);
        Frames(20);
        Assert.Equal("+ground +top", box.Take());

        // Each change below might rebuild the contacts inside the engine; the empty text at the
        // end says that no end or new begin may show through.
        body.Kind = topBody.Kind = BodyKind.Kinematic;
        Frames(20);
        body.Kind = topBody.Kind = BodyKind.Dynamic;
        Frames(5);
        box.Object.LocalScale = new(1.1f);
        Frames(20);
        box.Get<Collider>()!.Friction = 0;
        box.Object.Layer = Layers.Of("ContactTests");
        Frames(20);

        Assert.Equal("", box.Take());
    }

    [Fact]
    public void AChangeOfLayerEndsOnlyWhatMayNoLongerTouch()
    {
        var ghosts = Layers.Of("ContactTests.Ghosts");
        Physics.SetLayersTouch(ghosts, 0, false);
        var ground = AddGround();
        // The ground gets its own layer, so the ban on ghosts meeting layer 0 doesn't concern it
        // and its contact must go on without a word.
        ground.Object.Layer = Layers.Of("ContactTests.Ground");
        var (box, other) = (Add("box", new(0, 0.5f), Vector2.One), Add("other", new(1, 0.5f), Vector2.One));
        Frames(10);
        Assert.Equal("+ground +other", box.Take());

        box.Object.Layer = ghosts;
        Frames(3);
        Assert.Equal("-other", box.Take());
        // The collider's own inclusion outweighs the ban between the layers, so the pair touches
        // again.
        other.Get<Collider>()!.IncludeLayers = 1 << ghosts;
        Frames(3);
        Assert.Equal("+other", box.Take());
    }

    [Fact]
    public void HandlersMayDoAsTheyPlease()
    {
        var ground = AddGround();
        // All start 0.15 above the ground and so land in the same step, which lets a handler
        // change boxes whose own begin is still to be told.
        var boxes = Enumerable.Range(0, 10).Select(i => Add($"box{i}", new(i - 5, 0.6f), Vector2.One * 0.9f)).ToArray();
        boxes[0].Begun = _ => boxes[1].Object.SetActive(false);
        boxes[2].Begun = collision => collision.Own.Object.Destroy();
        boxes[3].Begun = _ => Add("new", new(-2, 0.45f), Vector2.One * 0.9f);
        boxes[4].Begun = collision => collision.Own.Object.LocalScale *= 1.5f;
        boxes[5].Begun = collision => collision.Own.Body!.Kind = BodyKind.Kinematic;
        boxes[6].Begun = collision => collision.Own.Enabled = false;
        boxes[7].Begun = _ => throw new InvalidOperationException("on purpose");
        Frames(30);

        // Switching off its collider inside the begin still brings the matching end.
        Assert.Equal("+ground -ground", boxes[6].Take());
        // Switched off by the handler of box 0 before its own turn, so it must hear nothing.
        Assert.Equal("", boxes[1].Take());
        Assert.False(boxes[2].IsAlive());
        Assert.Contains("+new", ground.Take());
        // Only the deliberate exception may be logged; the other changes must pass without an
        // error.
        Assert.All(Errors, error => Assert.Contains("on purpose", error));
        Assert.NotEmpty(Errors);
    }

    [Fact]
    public void ATriggerMovedByHandMeetsBodiesInTheNextStepPausedOnesToo()
    {
        var (box, paused) = (Add("box", new(0, 0), Vector2.One), Add("paused", new(5, 0), Vector2.One));
        box.Get<Body>()!.GravityScale = 0;
        paused.Get<Body>()!.Kind = BodyKind.Kinematic;
        var finger = new SceneObject("finger") { LocalPosition = new(20, 0) };
        finger.Add<CircleCollider>(circle => circle.IsTrigger = true);
        Frames(2);

        // The trigger has no body and is moved by setting its position; a single frame has to be
        // enough for both the kinematic and the dynamic box.
        finger.Position = new(0.5f, 0);
        Frame();
        Assert.Equal("in finger", box.Take());
        finger.Position = new(5.5f, 0);
        Frame();
        Assert.Equal("out finger", box.Take());
        Assert.Equal("in finger", paused.Take());
        // No frame follows: the exit must come at once.
        finger.SetActive(false);
        Assert.Equal("out finger", paused.Take());
    }

    [Fact]
    public void AConcavePolygonIsOneColliderAndSmoothToSlideOn()
    {
        var ground = new SceneObject("ground");
        // A flat top with a cave below, so that it falls into many pieces.
        ground.Add<PolygonCollider>(polygon => polygon.Points =
            [new(-20, 0), new(-20, -6), new(-8, -6), new(-7, -2), new(-3, -1), new(0, -3), new(4, -1), new(9, -2), new(12, -6), new(20, -6), new(20, 0), new(8, 0), new(1, 0), new(-5, 0)]);
        var box = Add("box", new(-15, 0.5f), Vector2.One);
        box.Get<Collider>()!.Friction = 0;
        Frames(10);
        // At 10 a second for 150 * 0.02 = 3 seconds, without friction, it goes from -15 to 15. A
        // seam between the pieces would slow it, lift it or begin a second contact, and each of
        // these is checked.
        box.Get<Body>()!.Velocity = new(10, 0);
        Frames(150);

        Assert.Equal("+ground", box.Take());
        Assert.InRange(box.Object.Position.X, 14.5f, 15.5f);
        Assert.InRange(box.Object.Position.Y, 0.48f, 0.53f);
    }

    [Fact]
    public void EqualRunsEndEqually()
    {
        Assert.Equal(Run(), Run());

        static string Run()
        {
            // Both runs happen within one test, so each has to empty the application itself.
            App.Reset();
            AddGround();
            // Columns 0.9 apart under boxes of width 1 make them knock against each other, so a
            // small difference in order or rounding would grow and show in the places or in what
            // was heard.
            var boxes = Enumerable.Range(0, 40).Select(i => Add($"{i}", new(i % 5 * 0.9f, 1 + i), Vector2.One)).ToArray();
            Frames(200);
            return string.Join('\n', boxes.Select(box => $"{box.Object.Position} {box.Take()}"));
        }
    }
}
