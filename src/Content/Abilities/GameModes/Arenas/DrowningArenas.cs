namespace Mirelo.Content;

/// <summary>The tide comes and goes, higher each time. Some food lies where it comes first.</summary>
internal static class DrowningArenas
{
    private const string Folder = "GameModes/Drowning/Arenas/";

    /// <summary>From the lower to the upper mark, over the match.</summary>
    private static readonly AnimationCurve s_tides = new(
        new(0, 0.2f), new(0.12f, 0.2f), new(0.25f, 0.45f), new(0.36f, 0.3f), new(0.5f, 0.57f), new(0.62f, 0.4f), new(0.78f, 0.66f), new(0.88f, 0.54f), new(1, 0.7f));

    [Asset(Folder + "ArenasInfo")]
    public static GameModeArenasInfo All() => new() { gameModeType = GameModeType.Drowning, listArenaPrefabNames = ["Lagoon", "Reef"] };

    /// <summary>A pool under a bridge; high shores at both sides.</summary>
    [Asset(Folder + "Lagoon")]
    public static ArenaTemplate Lagoon() => Make("DrowningLagoon", -6, 6, root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-21, 5), new(-19, 3.9f), new(-16.4f, 3.5f), new(-14.2f, 3.7f), new(-12.8f, 4.3f), new(-12, 4), new(-11.2f, 1.6f), new(-10, -1.4f), new(-6, -2.2f), new(0, -1.6f), new(6, -2.2f), new(10, -1.4f), new(11.2f, 1.6f), new(12, 4), new(12.8f, 4.3f), new(14.2f, 3.7f), new(16.4f, 3.5f), new(19, 3.9f), new(21, 5))
        .Ground(0.9f, new(-9.4f, 4), new(-8.8f, 5.3f), new(-7.6f, 4.7f), new(-5.6f, 3.7f), new(-3.6f, 3.9f), new(-2, 4.7f), new(0, 4.9f), new(2, 4.7f), new(3.6f, 3.9f), new(5.6f, 3.7f), new(7.6f, 4.7f), new(8.8f, 5.3f), new(9.4f, 4), new(8.4f, 2.6f), new(4, 1.9f), new(0, 2.6f), new(-4, 1.9f), new(-8.4f, 2.6f))
        .Frame(-22, 22, -5, 8)
        .Starts(-16.4f, -5.6f, 5.6f, 16.4f)
        .Tree(-19, 0.8f).Tree(19, 0.8f).Tree(-2.5f, 0.8f).Tree(2.5f, 0.8f).Sunflower(0).Bush(-4, below: 0).Bush(4, below: 0).FruitBug(0, below: 0)
        .Trampoline(-8, below: 0).Trampoline(8, below: 0)
        .Grow(seed: 31));

    /// <summary>One rock with a cleft on each side, where the tide catches whoever slips.</summary>
    [Asset(Folder + "Reef")]
    public static ArenaTemplate Reef() => Make("DrowningReef", -6, 6.5f, root => new ArenaBuilder(root, Landscape.Canyon)
        .Land(new(-21, 4.4f), new(-19, 3.2f), new(-16.6f, 2.8f), new(-14.6f, 3), new(-13.6f, 4), new(-12.7f, 3.6f), new(-12, 1), new(-11.2f, -1), new(-10.2f, -1), new(-9.4f, 1), new(-8.9f, 4), new(-8.1f, 4.9f), new(-7.2f, 4.5f), new(-5.6f, 3.3f), new(-4, 3.4f), new(-2, 4.9f), new(0, 5.4f), new(2, 4.9f), new(4, 3.4f), new(5.6f, 3.3f), new(7.2f, 4.5f), new(8.1f, 4.9f), new(8.9f, 4), new(9.4f, 1), new(10.2f, -1), new(11.2f, -1), new(12, 1), new(12.7f, 3.6f), new(13.6f, 4), new(14.6f, 3), new(16.6f, 2.8f), new(19, 3.2f), new(21, 4.4f))
        .Frame(-22, 22, -5, 9)
        .Starts(-16.4f, -5.4f, 5.4f, 16.4f)
        .Tree(-19, 0.8f).Tree(19, 0.8f).Tree(-2.4f, 0.7f).Tree(2.4f, 0.7f).Sunflower(0).Bush(-10.7f, 0.8f).Bush(10.7f, 0.8f)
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
