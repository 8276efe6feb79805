/*
 * Describes the two arenas of the drowning mode, whose water follows one curve between two
 * heights. Each arena gives Make its landscape and its lower and upper mark; Make adds spray,
 * colours, the marks and the high tide line, and puts the shared curve into the mode's settings.
 * The curve holds fractions of the way from mark to mark, so the same tides reach other heights
 * where the marks differ. Land and marks belong together: changing either changes what stays dry.
 */
namespace Mirelo.Content;

/// <summary>The tide comes and goes, higher each time. The best food lies where it comes first.</summary>
internal static class DrowningArenas
{
    private const string Folder = "GameModes/Drowning/Arenas/";

    /// <summary>From the lower to the upper mark, over the match.</summary>
    private static readonly AnimationCurve s_tides = new(
        new(0, 0.36f), new(0.16f, 0.36f), new(0.28f, 0.54f), new(0.4f, 0.36f), new(0.54f, 0.7f), new(0.66f, 0.45f), new(0.8f, 0.86f), new(0.88f, 0.7f), new(1, 0.96f));

    /// <summary>
    /// These names have to match the ends of the Asset paths of the methods below.
    /// </summary>
    [Asset(Folder + "ArenasInfo")]
    public static GameModeArenasInfo All() => new() { gameModeType = GameModeType.Drowning, listArenaPrefabNames = ["Lagoon", "Reef"] };

    /// <summary>Two pools with an island above them; high shores at both sides.</summary>
    [Asset(Folder + "Lagoon")]
    public static ArenaTemplate Lagoon() => Make("DrowningLagoon", -6, 6, root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-21, 5.6f), new(-16.5f, 4.6f), new(-12.5f, 2.2f), new(-9, -1.4f), new(-6, -2.2f), new(-3, -0.6f), new(0, 1.2f), new(3, -0.6f), new(6, -2.2f), new(9, -1.4f), new(12.5f, 2.2f), new(16.5f, 4.6f), new(21, 5.6f))
        .Island(0, 5.4f, 8, 2)
        .Frame(-22, 22, -5, 8)
        .Spots(-15.5f, 15.5f).Spot(0, below: 3)
        .Tree(-18.5f, 0.8f).Tree(18.5f, 0.8f).Tree(-10, below: 2).Tree(10, below: 2).Bush(-3.4f, below: 2).Bush(3.4f, below: 2)
        .Trampoline(-12.6f).Trampoline(12.6f).Sunflower(0).Bush(-2.4f).FruitBug(2)
        .Grow(seed: 31));

    /// <summary>One rock in steps. There is little room at its top.</summary>
    [Asset(Folder + "Reef")]
    public static ArenaTemplate Reef() => Make("DrowningReef", -6, 6.5f, root => new ArenaBuilder(root, Landscape.Canyon)
        .Land(new(-21, 0.4f), new(-17, -1.6f), new(-13.4f, -1.8f), new(-12.4f, -1.2f), new(-11.8f, 0.8f), new(-10.8f, 1.2f), new(-7.6f, 1.2f), new(-6.6f, 1.8f), new(-6, 3.6f), new(-5, 4), new(-2.8f, 4), new(-1.8f, 4.6f), new(-1.2f, 5.6f), new(0, 5.9f),
            new(1.2f, 5.6f), new(1.8f, 4.6f), new(2.8f, 4), new(5, 4), new(6, 3.6f), new(6.6f, 1.8f), new(7.6f, 1.2f), new(10.8f, 1.2f), new(11.8f, 0.8f), new(12.4f, -1.2f), new(13.4f, -1.8f), new(17, -1.6f), new(21, 0.4f))
        .Island(-15.5f, 4.2f, 6, 1.8f).Island(15.5f, 4.2f, 6, 1.8f)
        .Frame(-22, 22, -5, 8)
        .Spots(-9, 9).Spot(-15, below: 0).Spot(15, below: 0)
        .Trampoline(-13.2f, below: 0).Trampoline(13.2f, below: 0).Tree(-18, below: 1).Tree(18, below: 1)
        .Bush(-8.6f).Bush(8.6f).Trampoline(-7.4f).Trampoline(7.4f).Bush(-4).Bush(4).Sunflower(-15.5f).Sunflower(15.5f)
        .Grow(seed: 32));

    /// <summary>
    /// A fraction f of the curve stands for low + f * (high - low). In Lagoon the first 0.36 gives
    /// -6 + 0.36 * 12 = -1.68 and the last 0.96 gives 5.52; in Reef, with its upper mark at 6.5,
    /// the last tide comes to 6.
    /// </summary>
    private static ArenaTemplate Make(string id, float low, float high, Action<SceneObject> build) => new(id, root =>
    {
        build(root);
        Weather.AddSpray(root);
        Mood.Tide.Paint(root);
        root.Add<DrowningGameModeArenaWaterLevel>(marks => (marks._waterLevel0, marks._waterLevel1) = (Mark(low), Mark(high)));
        HighTideLine.Add(root);

        // The mark is a child of the arena with a local position, so it moves along with the
        // arena.
        SceneObject Mark(float height) => new("Water Mark", root) { LocalPosition = new Vector2(0, height) };
    })
    {
        // One curve object serves both arenas, so a change to its keys shows in both.
        gameModeStats = new DrowningGameModeStats { waterLevelAnimationCurve = s_tides, cooldownSecondsSundelArtefact = 20 },
    };
}
