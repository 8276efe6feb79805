/*
 * Describes the two arenas of the acid rain mode and the times of its rain. Each arena gives Make
 * an id, its shelters and the code that builds its landscape; Make adds what they share: mist,
 * colours, the shelter areas and the mode's settings. The shelters are plain rectangles that
 * nothing here derives from the landscape, so whoever moves a roof or the cave has to move its
 * rectangle too.
 */
namespace Mirelo.Content;

/// <summary>Roofs of rock with open fields between them.</summary>
internal static class AcidRainArenas
{
    private const string Folder = "GameModes/AcidRain/Arenas/";

    /// <summary>
    /// The names are the ends of the Asset paths below, so a new arena needs both an entry here and
    /// a method with that path.
    /// </summary>
    [Asset(Folder + "ArenasInfo")]
    public static GameModeArenasInfo All() => new() { gameModeType = GameModeType.AcidRain, listArenaPrefabNames = ["Roofs", "Cavern"] };

    /// <summary>Three roofs, the largest in the middle. The food stands outside.</summary>
    [Asset(Folder + "Roofs")]
    public static ArenaTemplate Roofs() => Make("AcidRainRoofs", [new(-17, 0, 7, 4.2f), new(-4.5f, -1, 9, 4.2f), new(10, 0, 7, 4.2f)], root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-21, 1.2f), new(-16, 0.4f), new(-11, 0.6f), new(-6, -0.2f), new(0, -0.8f), new(6, -0.2f), new(11, 0.6f), new(16, 0.4f), new(21, 1.2f))
        .Island(-13.5f, 5, 8.4f, 1.7f).Island(0, 4, 10.6f, 1.8f).Island(13.5f, 5, 8.4f, 1.7f)
        .Frame(-22, 22, -4, 7)
        .Spot(-14, below: 3).Spot(0, below: 2).Spot(14, below: 3).Spot(1.4f)
        .Tree(-7.6f).Tree(7.6f).Tree(-19.4f, 0.8f).Tree(19.4f, 0.8f).Trampoline(-5.8f, below: 2).Trampoline(5.8f, below: 2)
        .Sunflower(0).Bush(-2.6f).Bush(2.6f).Bush(-13.5f).Bush(13.5f).FruitBug(-9.2f)
        .Grow(seed: 51));

    /// <summary>A hill with a cave through it, and a ledge over each side.</summary>
    [Asset(Folder + "Cavern")]
    public static ArenaTemplate Cavern() => Make("AcidRainCavern", [new(-9, -2, 18, 4), new(-21, 0, 4.4f, 4), new(16.6f, 0, 4.4f, 4)], root => new ArenaBuilder(root, Landscape.Canyon)
        .Land(new(-21, 0.6f), new(-17, 0.4f), new(-12, -0.2f), new(-6, -1.2f), new(0, -1.4f), new(6, -1.2f), new(12, -0.2f), new(17, 0.4f), new(21, 0.6f))
        .Ground(0.9f, new(-10.2f, 2.6f), new(-7, 4.2f), new(-2.5f, 5.2f), new(2.5f, 5.2f), new(7, 4.2f), new(10.2f, 2.6f), new(9.4f, 1.9f), new(5, 1.9f), new(0, 2.4f), new(-5, 1.9f), new(-9.4f, 1.9f))
        .Island(-19.6f, 5, 7, 1.7f).Island(19.6f, 5, 7, 1.7f)
        .Frame(-22, 22, -4, 7)
        .Spot(-15, below: 2).Spot(15, below: 2).Spot(1.8f, below: 0).Spot(-1.8f)
        .Tree(-13.2f).Tree(13.2f).Tree(0).Bush(-6.4f).Bush(6.4f).Trampoline(-11, below: 2).Trampoline(11, below: 2)
        .Sunflower(0, below: 0).Bush(-15.4f, 0.9f).Bush(15.4f, 0.9f)
        .Grow(seed: 52));

    /// <summary>
    /// A shelter is given by its lower left corner and its size. In Roofs the middle one goes from
    /// -4.5 to 4.5, under an island 10.6 wide that reaches from -5.3 to 5.3.
    /// </summary>
    private static ArenaTemplate Make(string id, Rect[] shelters, Action<SceneObject> build) => new(id, root =>
    {
        build(root);
        Weather.AddAcidMist(root);
        Mood.Acid.Paint(root);
        AcidRainAreas.Add(root, shelters);
    })
    {
        // The stages run from 32 to 36, 58 to 63, 84 to 90 and 108 to 114 seconds, with shrinking
        // pauses of 22, 21 and 18 between them. Only the last sets an effect, Die; the others keep
        // the default.
        gameModeStats = new AcidRainGameModeStats
        {
            listAcidRainStages =
            [
                new() { secondsToStart = 32, secondsDuration = 4 },
                new() { secondsToStart = 58, secondsDuration = 5 },
                new() { secondsToStart = 84, secondsDuration = 6 },
                new() { secondsToStart = 108, secondsDuration = 6, acidRainEffect = new() { effectType = AcidRainEffectType.Die } },
            ],
            secondsToWarnRainEffect = 6,
            secondsToWarnAfterZeroCountdown = 1,
            secondsToCheckRaining = 1.2f,
        },
    };
}
