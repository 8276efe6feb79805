namespace Mirelo.Content;

/// <summary>
/// Puts an arena together from one landscape's pictures: <c>new ArenaBuilder(root, "Meadow")</c>, then grounds, spots and
/// things. The sky and the hills come by themselves and move behind the play.
/// </summary>
internal sealed class ArenaBuilder
{
    private readonly SceneObject m_root;
    private readonly SceneObject m_spots;
    private readonly string m_pictures;

    public ArenaBuilder(SceneObject root, string landscape)
    {
        m_root = root;
        m_pictures = $"Pictures/Scenery/{landscape}/";
        m_spots = new SceneObject("Spots", root);
        Arena = root.Add<Arena>(arena => arena.m_startingSpotsTransform = m_spots);
        AddBackground();
    }

    public Arena Arena { get; }

    /// <summary>A solid piece of land within a line through these points.</summary>
    /// <param name="roundness">0 for straight edges.</param>
    public ArenaBuilder Ground(float roundness, params Vector2[] points)
    {
        var spline = Spline.Smooth(points, roundness: roundness);
        var ground = new SceneObject("Ground", m_root) { Layer = BattleLayers.Terrain };
        ground.Add<PolygonCollider>(collider =>
        {
            collider.Points = spline.Flatten(6);
            collider.Friction = 0.8f;
        });
        ground.Add<SplineShape>(shape =>
        {
            shape.Spline = spline;
            shape.FillSprite = Picture("Ground");
            shape.LineColor = Color.FromHex("#3A1A33");
            shape.LineWidth = 0.06f;
            shape.Edges = [new ShapeEdge { Sprite = Picture("GroundEdge"), Height = 0.55f, Outside = 0.07f, Slope = 62 }];
            shape.SortingLayer = "Ground";
        });
        return this;
    }

    public ArenaBuilder Spot(float x, float y)
    {
        new SceneObject($"Spot{m_spots.Children.Count + 1}", m_spots).LocalPosition = new Vector2(x, y);
        return this;
    }

    /// <summary>A picture that only looks good, its foot at the place.</summary>
    public ArenaBuilder Decoration(string picture, float x, float y, float scale = 1, string sortingLayer = "Scenery")
    {
        var thing = new SceneObject(picture, m_root) { LocalScale = new Vector2(scale) };
        var sprite = Picture(picture);
        thing.LocalPosition = new Vector2(x, y + sprite.WorldRect.Height * sprite.Pivot.Y * scale);
        thing.Add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.SortingLayer) = (sprite, sortingLayer));
        return this;
    }

    public Sprite Picture(string name) => Resources.Require<Sprite>(m_pictures + name);

    private void AddBackground()
    {
        var background = new SceneObject("Background", m_root);
        Layer("Sky", 1, 0, new Vector2(3.2f, 2.2f));
        Layer("Sun", 0.97f, 3.5f, Vector2.One);
        Layer("HillsFar", 0.85f, -1.5f, new Vector2(1.6f));
        Layer("HillsNear", 0.7f, -2.5f, new Vector2(1.8f));

        void Layer(string picture, float parallax, float y, Vector2 scale)
        {
            var layer = new SceneObject(picture, background) { LocalScale = scale, LocalPosition = new Vector2(0, y) };
            layer.Add<SpriteRenderer>(renderer => (renderer.Sprite, renderer.SortingLayer) = (Picture(picture), "Background"));
            layer.Add<ParallaxCameraFollow>(follow => follow.m_parallaxFactor = parallax);
        }
    }
}
