namespace Mirelo.Bench;

/// <summary>What a physics step costs with 300 boxes that fall into a pit and come to rest in a heap.</summary>
internal static class PhysicsSteps
{
    private const int Bodies = 300;
    private const int Steps = 500;

    [Verb("physics", "steps 300 piled bodies: milliseconds a step")]
    public static void Run(string[] arguments)
    {
        // The first heap warms up.
        DropBoxes();
        for (var i = 0; i < Steps; i++)
            Step();
        DropBoxes();
        Meter.Measure("physics", warmUp: 0, Steps, Step);
    }

    private static void Step() => GameLoop.FrameUndrawn(Time.FixedDelta);

    private static void DropBoxes()
    {
        App.Reset();
        new SceneObject("Pit").Add<PolygonCollider>(pit => pit.Points =
            [new(-14, -2), new(14, -2), new(14, 20), new(12, 20), new(12, 0), new(3, -0.5f), new(-3, 0.3f), new(-12, 0), new(-12, 20), new(-14, 20)]);
        for (var i = 0; i < Bodies; i++)
        {
            var box = new SceneObject("Box") { LocalPosition = new Vector2((i % 20 - 9.5f) * 1.1f, 1 + i / 20 * 0.8f) };
            box.Add<Body>();
            box.Add<BoxCollider>(collider => (collider.Size, collider.Friction) = (new Vector2(0.6f), 0.8f));
        }
    }
}
