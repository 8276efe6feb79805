namespace Mirelo.Content;

/// <summary>The tide comes and goes, higher each time. Some food lies where it comes first.</summary>
internal static class DrowningArenas
{
    private const string Folder = "GameModes/Drowning/Arenas/";

    /// <summary>From the lower to the upper mark, over the match. Before the great flood the sea draws back.</summary>
    private static readonly AnimationCurve s_tides = new(
        new(0, 0.2f), new(0.12f, 0.2f), new(0.25f, 0.5f), new(0.36f, 0.3f), new(0.5f, 0.57f), new(0.62f, 0.35f), new(0.76f, 0.62f), new(1, 0.15f));

    [Asset(Folder + "ArenasInfo")]
    public static GameModeArenasInfo All() => new() { gameModeType = GameModeType.Drowning, listArenaPrefabNames = ["Lagoon", "Reef"] };

    /// <summary>A hill over a pool, where the tide is first; high shores at both sides.</summary>
    [Asset(Folder + "Lagoon")]
    public static ArenaTemplate Lagoon() => Make("DrowningLagoon", -6, 5.5f, root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-21, 5), new(-19.5f, 3.9f), new(-18.2f, 3.5f), new(-17, 3.4f), new(-15.8f, 3.5f), new(-14.7f, 3.6f), new(-13.9f, 2.7f), new(-13.1f, 1), new(-11.9f, 0), new(-10, -0.3f), new(-5, -0.4f), new(0, -0.1f))
        .Ground(0.9f, new(-9.8f, 3.2f), new(-9.2f, 3.9f), new(-7.8f, 3.8f), new(-6, 3.7f), new(-4.4f, 3.8f), new(-3.2f, 4), new(-1.6f, 4.7f), new(0, 5), new(1.6f, 4.7f), new(3.2f, 4), new(4.4f, 3.8f), new(6, 3.7f), new(7.8f, 3.8f), new(9.2f, 3.9f), new(9.8f, 3.2f), new(9, 2.6f), new(4, 2.3f), new(0, 2.5f), new(-4, 2.3f), new(-9, 2.6f))
        .Frame(-22, 22, -5, 8)
        .Starts(-17, -6, 6, 17)
        .Tree(-8, 0.7f).Tree(8, 0.7f).Sunflower(0).FruitBug(-11, below: 1).FruitBug(11, below: 1).FruitBug(0, below: 1).Bush(-7, below: 1).Bush(7, below: 1)
        .Grow(seed: 31));

    /// <summary>A rock for two, a shore at each side, and clefts where the tide catches whoever slipped.</summary>
    [Asset(Folder + "Reef")]
    public static ArenaTemplate Reef() => Make("DrowningReef", -6, 5.5f, root => new ArenaBuilder(root, Landscape.Canyon)
        .Land(new(-21, 4.8f), new(-19.5f, 3.7f), new(-18.2f, 3.3f), new(-17, 3.2f), new(-15.8f, 3.3f), new(-14.7f, 3.4f), new(-13.9f, 2.7f), new(-12.9f, 0.15f), new(-11.9f, -0.2f), new(-10.9f, 0.15f), new(-10, 3.1f), new(-9.2f, 3.8f), new(-7.8f, 3.7f), new(-6, 3.6f), new(-4.4f, 3.7f), new(-3.2f, 3.9f), new(-1.6f, 4.7f), new(0, 5))
        .Frame(-22, 22, -5, 9)
        .Starts(-17, -6, 6, 17)
        .Tree(-8, 0.7f).Tree(8, 0.7f).Bush(-11.9f, 0.8f).Bush(11.9f, 0.8f).FruitBug(-11.2f).FruitBug(11.2f).FruitBug(0).Sunflower(0.6f)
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
