/*
 * Builds the scenery behind an arena from a land's pictures and colours. Build adds sky, sun,
 * clouds and two rows of hills, each on an object from Follow that carries its own parallax
 * factor, from 1 for the sky down to 0.76 for the near hills. All share one sorting layer, where
 * the order numbers rise from the sun and clouds to the near hills. Sky paints the gradient, and
 * Drift moves single clouds within their layer.
 */
namespace Mirelo.Content;

/// <summary>Sky, sun, clouds and hills. The farther a layer, the more it goes along with the camera.</summary>
internal static class Backdrop
{
    /// <summary>Enough for the widest screen at both ends of an arena.</summary>
    private const float Width = 96;
    private const string Layer = "Background";

    public static void Build(SceneObject root, Landscape land)
    {
        AddSky(root, land);
        Follow(root, "Sun", 0.97f, new Vector2(9, 5.4f)).AddPicture(land.Picture("Sun"), Layer, 1);
        AddClouds(root, land);
        AddHills(root, land, "HillsFar", 0.88f, 2, 1, 1.2f, land.FarHills);
        AddHills(root, land, "HillsNear", 0.76f, 3, -1.4f, 1.35f, land.NearHills);
    }

    // The arena gives the child of this name its size.
    private static void AddSky(SceneObject root, Landscape land)
    {
        var sky = Follow(root, "Background", 1, Vector2.Zero);
        sky.Add<StillPicture>(still => still.SortingLayer = Layer);
        sky.Add<Sky>(picture => (picture.Colors, picture.SortingLayer) = (land.Sky, Layer));
    }

    private static void AddClouds(SceneObject root, Landscape land)
    {
        (string Name, float X, float Y, float Size, float Speed)[] clouds =
        [
            ("Cloud1", -11, 3.4f, 0.9f, 0.16f), ("Cloud2", -3, 5.6f, 0.7f, 0.1f), ("Cloud3", 3, 2.6f, 0.8f, 0.13f),
            ("Cloud1", 12, 5.2f, 0.75f, 0.12f), ("Cloud2", 17, 3, 1, 0.18f), ("Cloud3", -18, 5.8f, 0.85f, 0.11f),
        ];
        // The parallax sits on this parent and the drift on each cloud's local position, so the
        // two movements do not disturb each other.
        var sky = Follow(root, "Clouds", 0.93f, Vector2.Zero);
        foreach (var (name, x, y, size, speed) in clouds)
        {
            var cloud = new SceneObject(name, sky) { LocalPosition = new Vector2(x, y), LocalScale = new Vector2(size) };
            cloud.AddPicture(land.Picture(name), Layer, 1).Alpha = 0.85f;
            // The reach lies beyond the farthest start at 18, so no cloud jumps at the beginning.
            cloud.Add<Drift>(drift => (drift.Speed, drift.Reach) = (speed, 24));
        }
    }

    private static void AddHills(SceneObject root, Landscape land, string name, float parallax, int order, float horizon, float size, Color below)
    {
        var sprite = land.Picture(name);
        var hills = Follow(root, name, parallax, new Vector2(0, horizon));
        // Also scales the children: the strip "Below" of 96 becomes 115.2 wide at 1.2.
        hills.LocalScale = new Vector2(size);
        hills.Add<StillPicture>(still => (still.SortingLayer, still.Order) = (Layer, order));
        var picture = hills.AddPicture(sprite, Layer, order);
        (picture.Mode, picture.Size) = (SpriteMode.Tiled, new Vector2(Width, sprite.WorldSize.Y));

        // The area reaches 10 up and down from here, so its top lies at 0.05 above the picture's
        // lower edge. This small overlap leaves no gap between the hills and the plain colour
        // below them.
        var ground = new SceneObject("Below", hills) { LocalPosition = new Vector2(0, -sprite.WorldSize.Y / 2 - 9.95f) };
        ground.Add<SplineShape>(area =>
        {
            area.Spline = Spline.Smooth([new(-Width / 2, 10), new(Width / 2, 10), new(Width / 2, -10), new(-Width / 2, -10)], roundness: 0);
            (area.FillColor, area.SortingLayer, area.Order) = (below, Layer, order);
        });
    }

    private static SceneObject Follow(SceneObject root, string name, float parallax, Vector2 place)
    {
        var layer = new SceneObject(name, root) { LocalPosition = place };
        layer.Add<ParallaxCameraFollow>(follow => follow.m_parallaxFactor = parallax);
        return layer;
    }
}

/// <summary>Fills a unit around its object.</summary>
internal sealed class Sky : Renderer
{
    /// <summary>From top to bottom.</summary>
    public Gradient Colors { get; set; } = null!;

    /// <summary>
    /// Always one unit in local space, so the object's scale alone decides how large the sky is.
    /// </summary>
    public override Rect LocalBounds => Rect.Around(Vector2.Zero, Vector2.One);

    public override void Draw(Painter painter) => painter.Fill(LocalBounds, Colors);
}

/// <summary>Drifts to one side and comes in again on the other.</summary>
internal sealed class Drift : Component
{
    public float Speed { get; set; }

    /// <summary>
    /// The farthest local x to either side of the parent, not a distance from the start.
    /// </summary>
    public float Reach { get; set; }

    protected override void OnFrame()
    {
        var place = Object.LocalPosition + new Vector2(Speed * Time.Delta, 0);
        // The sign makes it work both ways: with a reach of 24, a cloud at 24.1 goes to -24, and
        // one at -24.1 goes to 24. Height stays as it is.
        Object.LocalPosition = MathF.Abs(place.X) > Reach ? place with { X = -Reach * MathF.Sign(place.X) } : place;
    }
}
