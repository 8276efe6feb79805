/*
 * Checks how cameras map places and which renderers they draw in which order. Add makes an object
 * whose Recorder writes its name into the shared list m_drawn, and Draw renders once through a
 * temporary camera and returns that list. The order of names is thus the order of drawing, and no
 * pixels are compared.
 */
namespace Engine.Tests;

public class WorldTests : EngineTest
{
    private readonly List<string> m_drawn = [];

    [Theory]
    [InlineData(0, 0, 1, 1)]
    [InlineData(0.5f, 0, 0.5f, 0.5f)]
    public void ACameraLeadsFromTheWorldToTheScreenAndBack(float x, float y, float width, float height)
    {
        Screen.Resize(1000, 500);
        var camera = new SceneObject("Camera") { Position = new Vector2(10, -3) }.Add<Camera>(c => (c.HalfHeight, c.Viewport) = (4, new Rect(x, y, width, height)));
        // In both rows the visible part is twice as wide as high, so the half width is 8 and this
        // corner is (18, 1). It lands on (1000, 500) for the full view and on (1000, 250) for the
        // half one: screen y grows upwards.
        var upperRight = camera.Position + new Vector2(camera.HalfWidth, camera.HalfHeight);

        Close(new Vector2(x + width, y + height) * Screen.Size, camera.WorldToScreen(upperRight));
        Close(Vector2.One, camera.WorldToViewport(upperRight));
        Close(upperRight, camera.ScreenToWorld(camera.WorldToScreen(upperRight)));
        Close(camera.WorldToScreen(upperRight), Vector2.Transform(upperRight, camera.WorldToScreenMatrix));
        Screen.Resize(1920, 1080);
    }

    [Fact]
    public void OrderComesFromLayerThenOrderThenDepthThenAge()
    {
        // The farther of equal order comes first, then the older of equal depth; "above" comes
        // last despite its depth of 9, because order outweighs depth.
        Add("near", z: 1);
        Add("far", z: 5);
        Add("young", z: 1);
        Add("above", order: 1, z: 9);
        Add("below", order: -1);

        Assert.Equal(["below", "far", "near", "young", "above"], Draw());
    }

    [Fact]
    public void GroupsNeverMixTheirParts()
    {
        // Orders overlap between the groups on purpose: sorted as one list, the names would come
        // as a1, b1, a2, b2.
        foreach (var name in (string[])["a", "b"])
        {
            var group = new SceneObject(name);
            Add(name + "2", order: 2, parent: group);
            Add(name + "1", order: 1, parent: group);
            group.Add<SortingGroup>();
        }

        Assert.Equal(["a1", "a2", "b1", "b2"], Draw());
    }

    [Fact]
    public void OneThatFailsIsSwitchedOffAndTheOthersAreDrawn()
    {
        Add("bad").Fails = true;
        Add("good");

        Assert.Equal(["good"], Draw());
        Assert.Contains("bad", Assert.Single(Errors));
        // A second drawing shows that the failed one is no longer called: the count of errors
        // stays at one.
        Assert.Equal(["good"], Draw());
        Assert.Single(Errors);
    }

    [Fact]
    public void ACameraSeesItsLayersWithinItsView()
    {
        Add("shown").Object.Layer = 3;
        Add("other layer");
        var outside = Add("outside");
        outside.Object.Layer = 3;
        outside.Object.Position = new Vector2(500, 0);

        Assert.Equal(["shown"], Draw(1 << 3));
    }

    private Recorder Add(string name, int order = 0, float z = 0, SceneObject? parent = null) =>
        new SceneObject(name, parent) { Z = z }.Add<Recorder>(recorder => (recorder.Order, recorder.Drawn) = (order, m_drawn));

    /// <summary>
    /// Hands out m_drawn itself, so the next call empties an earlier result. The camera is
    /// destroyed and a frame run so that a later call doesn't draw through two.
    /// </summary>
    private List<string> Draw(int layers = ~0)
    {
        m_drawn.Clear();
        using var screen = new HeadlessScreen(20, 20);
        var camera = new SceneObject("Camera").Add<Camera>(c => c.LayerMask = layers);
        screen.Draw().Dispose();
        camera.Object.Destroy();
        Frame();
        return m_drawn;
    }

    private static void Close(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.001f, $"{expected} is not {actual}");

    private sealed class Recorder : Renderer
    {
        public List<string> Drawn { get; set; } = [];
        public bool Fails { get; set; }

        public override Rect LocalBounds => new(-1, -1, 2, 2);

        public override void Draw(Painter painter)
        {
            // Throws before the name is noted, so a failing one leaves no trace in the list.
            if (Fails)
                throw new InvalidOperationException("No paint");
            Drawn.Add(Name);
        }
    }
}
