namespace Mirelo.Content;

/// <summary>The tide comes and goes, higher each time. The best food lies where it comes first.</summary>
internal static class DrowningArenas
{
    private const string Folder = "GameModes/Drowning/Arenas/";

    /// <summary>From the lower to the upper mark, over the match.</summary>
    private static readonly AnimationCurve s_tides = new(
        new(0, 0.2f), new(0.15f, 0.2f), new(0.28f, 0.34f), new(0.4f, 0.22f), new(0.56f, 0.39f), new(0.67f, 0.3f), new(0.84f, 0.46f), new(0.91f, 0.36f), new(1, 0.5f));

    [Asset(Folder + "ArenasInfo")]
    public static GameModeArenasInfo All() => new() { gameModeType = GameModeType.Drowning, listArenaPrefabNames = ["Lagoon", "Reef"] };

    /// <summary>Two pools with an island above them; high shores at both sides.</summary>
    [Asset(Folder + "Lagoon")]
    public static ArenaTemplate Lagoon() => Make("DrowningLagoon", -6, 6, root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-21, 4.6f), new(-16.4f, 4.2f), new(-15.4f, 3.6f), new(-14.6f, 1.8f), new(-13.6f, 1.3f), new(-10, 1.1f), new(-9, 0.4f), new(-8, -1.8f), new(-6, -2.4f), new(-4, -1.8f), new(-3, 0.2f), new(-2, 0.7f),
            new(2, 0.7f), new(3, 0.2f), new(4, -1.8f), new(6, -2.4f), new(8, -1.8f), new(9, 0.4f), new(10, 1.1f), new(13.6f, 1.3f), new(14.6f, 1.8f), new(15.4f, 3.6f), new(16.4f, 4.2f), new(21, 4.6f))
        .Island(0, 4.8f, 9, 2)
        .Frame(-22, 22, -5, 8)
        .Spots(-17.6f, 17.6f).Spot(0.6f, below: 3).Spot(1.6f)
        .Tree(-19, 0.9f).Tree(19, 0.9f).Bush(-16.2f).Tree(-6, 0.9f).Tree(6.6f, 0.9f).Bush(-11).Bush(11)
        .Trampoline(-13.4f).Trampoline(13.4f).Trampoline(-1.2f, below: 3).Sunflower(0).Bush(-2.6f).FruitBug(4.8f)
        .Grow(seed: 31));

    /// <summary>One rock in steps. There is little room at its top.</summary>
    [Asset(Folder + "Reef")]
    public static ArenaTemplate Reef() => Make("DrowningReef", -6, 6.5f, root => new ArenaBuilder(root, Landscape.Canyon)
        .Land(new(-21, 0.4f), new(-17, -1.6f), new(-13.4f, -1.8f), new(-12.4f, -1.2f), new(-11.8f, 0.8f), new(-10.8f, 1.2f), new(-7.6f, 1.2f), new(-6.6f, 1.8f), new(-6, 3.6f), new(-5, 4), new(-2.8f, 4), new(-1.8f, 4.6f), new(-1.2f, 5.6f), new(0, 5.9f),
            new(1.2f, 5.6f), new(1.8f, 4.6f), new(2.8f, 4), new(5, 4), new(6, 3.6f), new(6.6f, 1.8f), new(7.6f, 1.2f), new(10.8f, 1.2f), new(11.8f, 0.8f), new(12.4f, -1.2f), new(13.4f, -1.8f), new(17, -1.6f), new(21, 0.4f))
        .Island(-15.5f, 4.2f, 6, 1.8f).Island(15.5f, 4.2f, 6, 1.8f)
        .Frame(-22, 22, -5, 8)
        .Spots(-16.6f, -4.4f, 4.4f, 16.6f)
        .Trampoline(-13.2f, below: 0).Trampoline(13.2f, below: 0).Tree(-18, below: 1).Tree(18, below: 1)
        .Bush(-8.6f).Bush(8.6f).Trampoline(-7.4f).Trampoline(7.4f).Bush(-4).Bush(4).Sunflower(-15.5f).Sunflower(15.5f)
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
