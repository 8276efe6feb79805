namespace Mirelo.Content;

/// <summary>
/// Puts an arena together from a land's pictures:
/// <code>
/// new ArenaBuilder(root, Landscape.Meadow)
///     .Homeland(2.7, new(-7.7f, 0.5f), new(0, 3.4f))
///     .Frame(-19, 19, -3.5f, 6)
///     .Starts()
///     .Tree(-7.7f).Tree(7.7f).Grow(seed: 3)
/// </code>
/// Things stand on the ground at an x: on the highest one, or on the highest one below a given height.
/// </summary>
internal sealed class ArenaBuilder
{
    private const float GroundDepth = 16;
    private const int StepsOfCurve = 6;

    /// <summary>From the middle to the homes at both sides.</summary>
    private const float HomeAway = 13.6f;

    /// <summary>A Gub that stands on its spot touches the bush.</summary>
    private const float BreakfastAway = 0.75f;

    // The field's size is that of what is solid, and things fall from above it. So only the picture goes on beyond.
    private const float SolidTop = 19;
    private const float SolidDepth = 5;
    private const float SolidWidth = 2.2f;

    // Thicker than the top of a cliff and begun below it, so that the wall also covers the part of the cliff's face that few views reach.
    private const float SkyWallWidth = 1.2f;
    private const float SkyWallFoot = SolidTop - 2;

    /// <summary>The way up from the foot of the right cliff.</summary>
    private static readonly Vector2[] s_cliff = [new(0.9f, 0.8f), new(1.3f, 3), new(0.9f, 6.5f), new(1.5f, 10), new(1.2f, 15), new(2.5f, 20), new(42, 20)];

    private readonly SceneObject m_root;
    private readonly SceneObject m_spots;
    private readonly Landscape m_land;
    private readonly Arena m_arena;
    private readonly Surfaces m_surfaces = new();
    private bool m_hasLand;

    public ArenaBuilder(SceneObject root, Landscape land)
    {
        land = Disguise.Put(root, land);
        m_root = root;
        m_land = land;
        m_spots = new SceneObject("Spots", root);
        m_arena = root.Add<Arena>(arena =>
        {
            arena.m_startingSpotsTransform = m_spots;
            arena.leavesColor = land.Leaves;
            arena.m_backgroundSize = new Vector2(110, 27);
            arena.m_physicsMaterial = new Arena.GroundMaterial(land.Friction, 0);
        });
        Backdrop.Build(root, land);
    }

    /// <summary>
    /// Land between two cliffs that nobody gets over: its surface from the foot of the left one to the middle at 0. The right
    /// side mirrors it.
    /// </summary>
    public ArenaBuilder Land(params Vector2[] leftHalf)
    {
        m_hasLand = true;
        Vector2[] surface = [.. leftHalf, .. leftHalf.Reverse().Where(point => point.X < 0).Select(point => point with { X = -point.X })];
        var (left, right) = (surface[0], surface[^1]);
        var bottom = surface.Min(point => point.Y);
        var solid = Close(SolidCliff(left.Y), SolidCliff(right.Y), SolidDepth).Flatten(StepsOfCurve);
        // The round line swings out at its corners.
        var (min, max) = (new Vector2(left.X - SolidWidth, bottom - SolidDepth), new Vector2(right.X + SolidWidth, SolidTop));
        AddSkyWall(min.X + SkyWallWidth / 2);
        AddSkyWall(max.X - SkyWallWidth / 2);
        return AddGround(Close(s_cliff, s_cliff, GroundDepth), [.. solid.Select(point => Vector2.Clamp(point, min, max)).Distinct()]);

        Spline Close(Vector2[] leftCliff, Vector2[] rightCliff, float depth) => Spline.Smooth(
        [
            .. leftCliff.Reverse().Select(point => left + point * new Vector2(-1, 1)), .. surface, .. rightCliff.Select(point => right + point),
            new Vector2(right.X + rightCliff[^1].X, bottom - depth), new Vector2(left.X - leftCliff[^1].X, bottom - depth),
        ]);
    }

    /// <summary>Such land with a home at each side: a shallow dish at this height, from whose rim the points lead to the middle.</summary>
    public ArenaBuilder Homeland(double home, params Vector2[] way)
    {
        // Deeper on ice, or everybody would slide out.
        var rim = m_land.Friction < 0.5f ? 0.17 : 0.1;
        return Land([At(-18, 1.3), At(-16.4f, 0.4), At(-15, rim), At(-HomeAway, 0), At(-12.2f, rim), At(-11, 2 * rim), .. way]);

        Vector2 At(float x, double above) => new(x, (float)(home + above));
    }

    /// <summary>A piece that floats in the air: a shallow dish above, so that not everybody rolls off, and round below.</summary>
    public ArenaBuilder Island(float x, float top, float width, float height)
    {
        var half = width / 2;
        return Ground(0.9f,
            new(x - half, top - height * 0.14f), new(x - half * 0.86f, top + 0.3f), new(x - half * 0.4f, top), new(x + half * 0.4f, top),
            new(x + half * 0.86f, top + 0.3f), new(x + half, top - height * 0.14f), new(x + half * 0.62f, top - height * 0.72f),
            new(x + half * 0.1f, top - height), new(x - half * 0.55f, top - height * 0.78f));
    }

    /// <summary>Any solid area within a line through these points.</summary>
    /// <param name="roundness">0 for straight edges.</param>
    public ArenaBuilder Ground(float roundness, params Vector2[] points)
    {
        var spline = Spline.Smooth(points, roundness: roundness);
        return AddGround(spline, spline.Flatten(StepsOfCurve));
    }

    /// <summary>Clouds along the lower edge, which swallow whoever falls.</summary>
    public ArenaBuilder Abyss(float y)
    {
        Clouds.Add(m_root, m_land, y);
        return this;
    }

    /// <summary>What belongs to the field. The grounds go on beyond it, so that nobody sees their ends.</summary>
    /// <param name="bottom">Three and a half below the lowest hollow, which then lies just above the spells: the view rests a unit below it, where the water begins.</param>
    public ArenaBuilder Frame(float left, float right, float bottom, float top)
    {
        var bounds = m_surfaces.Bounds;
        m_arena.m_auxLeftCamLimitThreshold = left - bounds.Min.X;
        m_arena.m_auxRightCamLimitThreshold = right - bounds.Max.X;
        m_arena.m_auxBottomCamLimitThreshold = bottom - bounds.Min.Y;
        m_arena.m_auxTopCamLimitThreshold = top - bounds.Max.Y;
        if (m_hasLand)
            Foreground.Add(m_root, m_land, left, right, bottom);
        return this;
    }

    /// <summary>Where players may begin, a little above the ground.</summary>
    public ArenaBuilder Spots(params float[] places)
    {
        foreach (var x in places)
            AddSpot(x);
        return this;
    }

    /// <summary>
    /// Spots that are worth the same: everybody begins beside a small bush, and so has a family before the first enemy comes.
    /// As many as there are players: whoever has an empty home beside him wins too often. They lie some thirteen apart, with lower ground and the best food between them: there the families meet.
    /// </summary>
    public ArenaBuilder Starts(float below = float.MaxValue)
    {
        AddHome(-HomeAway, below);
        AddHome(0, below);
        AddHome(HomeAway, below);
        return this;
    }

    public ArenaBuilder Tree(float x, float size = 1, float below = float.MaxValue) => Thing(x, below, Trees.Tree, size, foot: 0.45f);

    public ArenaBuilder Bush(float x, float size = 1, float below = float.MaxValue) => Thing(x, below, Trees.Bush, size, foot: 0.45f);

    public ArenaBuilder Sunflower(float x, float below = float.MaxValue) => Thing(x, below, Sunflowers.Build, 0.8f);

    public ArenaBuilder FruitBug(float x, float below = float.MaxValue) => Thing(x, below, FruitBugs.Build, 0.75f);

    /// <summary>A tag by which others find what was placed last, as long as it is there.</summary>
    public ArenaBuilder Mark(string tag)
    {
        new SceneObject(tag, m_root.Children[^1]) { Tag = tag };
        return this;
    }

    public ArenaBuilder Trampoline(float x, float below = float.MaxValue) => Thing(x, below, Trampolines.Build, 0.85f);

    /// <summary>Grass, flowers and stones everywhere, always the same for a seed.</summary>
    public ArenaBuilder Grow(int seed)
    {
        Undergrowth.Grow(m_root, m_land, m_surfaces, new SteadyRandom(seed));
        return this;
    }

    /// <summary>The cliff's way up as far as it is solid, from a foot at this height.</summary>
    private static Vector2[] SolidCliff(float foot)
    {
        var way = s_cliff.Where(point => point.X < SolidWidth && foot + point.Y < SolidTop - 1).ToArray();
        return [.. way, new Vector2(way[^1].X, SolidTop - foot), new Vector2(SolidWidth, SolidTop - foot)];
    }

    /// <summary>
    /// Goes on above a cliff, so that whoever flies higher comes down on the field, and not behind the cliff or on top of it. It is
    /// no terrain, or some would stick to it where nobody sees them.
    /// </summary>
    private void AddSkyWall(float x)
    {
        var wall = new SceneObject("Sky Wall", m_root) { Layer = BattleLayers.Boundary, LocalPosition = new Vector2(x, (SkyWallFoot + GameplayScene.TopEdgeY) / 2) };
        wall.Add<BoxCollider>(box => box.Size = new Vector2(SkyWallWidth, GameplayScene.TopEdgeY - SkyWallFoot));
    }

    private void AddSpot(float x, float below = float.MaxValue) =>
        new SceneObject($"Spot{m_spots.Children.Count + 1}", m_spots).LocalPosition = m_surfaces.At(x, below) + new Vector2(0, 0.8f);

    /// <summary>In the middle, where neighbours come from both sides, there is a bush for each.</summary>
    private void AddHome(float x, float below)
    {
        AddSpot(x, below);
        if (x == 0)
            Bush(-BreakfastAway, 0.8f, below).Bush(BreakfastAway, 0.8f, below);
        else
            Bush(x + MathF.CopySign(BreakfastAway, x), 0.6f, below);
    }

    private ArenaBuilder AddGround(Spline picture, List<Vector2> outline)
    {
        m_surfaces.Add(outline);
        var ground = new SceneObject("Ground", m_root) { Layer = BattleLayers.Terrain };
        ground.Add<StillPicture>(still => still.SortingLayer = "Ground");
        ground.Add<PolygonCollider>(collider => collider.Points = outline);
        ground.Add<SplineShape>(shape =>
        {
            (shape.Spline, shape.FillSprite, shape.SortingLayer) = (picture, m_land.Picture("Ground"), "Ground");
            (shape.LineColor, shape.LineWidth) = (Palette.Outline, 0.06f);
            shape.Edges = [new ShapeEdge { Sprite = m_land.Picture("GroundEdge"), Height = 0.55f, Outside = 0.07f, Slope = 62 }];
        });
        Underground.Fill(ground, m_land, picture.Flatten(StepsOfCurve));
        return this;
    }

    /// <param name="foot">How far it stands on the ground to each side. On a slope one side sinks in, or the other would hang in the air.</param>
    private ArenaBuilder Thing(float x, float below, Action<SceneObject, Landscape> build, float size, float foot = 0)
    {
        var lowest = new[] { x - foot * size, x, x + foot * size }.Min(place => m_surfaces.At(place, below).Y);
        var thing = new SceneObject(build.Method.Name, m_root) { LocalPosition = new Vector2(x, lowest), LocalScale = new Vector2(size) };
        build(thing, m_land);
        return this;
    }
}
