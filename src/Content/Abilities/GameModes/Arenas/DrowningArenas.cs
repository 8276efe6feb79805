namespace Mirelo.Content;

/// <summary>The tide comes and goes, higher each time. Some food lies where it comes first.</summary>
internal static class DrowningArenas
{
    private const string Folder = "GameModes/Drowning/Arenas/";

    /// <summary>From the lower to the upper mark, over the match. The first tide is at most as deep as the smallest Gub. Before the great flood the sea draws back.</summary>
    private static readonly AnimationCurve s_tides = new(
        new(0, 0.2f), new(0.12f, 0.2f), new(0.25f, 0.54f), new(0.36f, 0.3f), new(0.5f, 0.57f), new(0.62f, 0.35f), new(0.76f, 0.62f), new(1, 0.15f));

    [Asset(Folder + "ArenasInfo")]
    public static GameModeArenasInfo All() => new() { gameModeType = GameModeType.Drowning, listArenaPrefabNames = ["Lagoon", "Reef"] };

    /// <summary>A rock over a pool, where the tide is first; high shores at both sides.</summary>
    [Asset(Folder + "Lagoon")]
    public static ArenaTemplate Lagoon() => Make("DrowningLagoon", -6, 5.5f, root => new ArenaBuilder(root, Landscape.Meadow)
        .Homeland(3.4, new(-10.1f, 2.7f), new(-9.3f, 1), new(-8.3f, 0), new(-6.5f, -0.3f), new(-3.5f, -0.4f), new(0, -0.4f))
        .Ground(0.9f, new(-5.8f, 3.7f), new(-5.2f, 4.6f), new(-3, 4.5f), new(0, 4.4f), new(3, 4.5f), new(5.2f, 4.6f), new(5.8f, 3.7f), new(5, 3.1f), new(2.5f, 2.8f), new(0, 3), new(-2.5f, 2.8f), new(-5, 3.1f))
        .Frame(-19, 19, -5, 8)
        .Starts()
        .Sunflower(0, below: 1).Tree(-4, 0.8f, below: 1).Tree(4, 0.8f, below: 1).FruitBug(-6.6f, below: 1).FruitBug(6.6f, below: 1)
        .Grow(seed: 31));

    /// <summary>A rock in the middle, a shore at each side, and clefts where the tide catches whoever slipped.</summary>
    [Asset(Folder + "Reef")]
    public static ArenaTemplate Reef() => Make("DrowningReef", -6, 5.5f, root => new ArenaBuilder(root, Landscape.Canyon)
        .Homeland(3.2, new(-10.1f, 2.7f), new(-8.9f, 0.15f), new(-7.7f, -0.2f), new(-6.5f, 0.15f), new(-5.4f, 4.1f), new(-4.5f, 4.9f), new(-2.8f, 4.8f), new(0, 4.7f))
        .Frame(-19, 19, -5, 9)
        .Starts()
        .Tree(-7.7f, 0.8f).Tree(7.7f, 0.8f).FruitBug(-8.6f).FruitBug(8.6f).Sunflower(-6.8f).Sunflower(6.8f)
        .Grow(seed: 32));

    private static ArenaTemplate Make(string id, float low, float high, Action<SceneObject> build) => new(id, root =>
    {
        build(root);
        Weather.AddSpray(root);
        Mood.Tide.Paint(root);
        root.Add<DrowningGameModeArenaWaterLevel>(marks => (marks._waterLevel0, marks._waterLevel1) = (Mark(low), Mark(high)));
        HighTideLine.Add(root);

        SceneObject Mark(float height) => new("Water Mark", root) { LocalPosition = new Vector2(0, height) };
    })
    {
        gameModeStats = new DrowningGameModeStats { waterLevelAnimationCurve = s_tides, cooldownSecondsSundelArtefact = 20 },
    };
}
