/*
 * Defines the two arenas of the acid rain mode and the times of its rains. Both go through Make,
 * which builds the ground, adds mist and colours, and passes the shelters to AcidRainAreas. The
 * shelters are written by hand beside the terrain, not derived from it, so a moved roof needs a
 * moved shelter: in Roofs, the one from -18.4 with width 9.2 belongs to the island of width 9.2
 * centred at -13.8.
 */
namespace Mirelo.Content;

/// <summary>Roofs of rock with open fields between them.</summary>
internal static class AcidRainArenas
{
    private const string Folder = "GameModes/AcidRain/Arenas/";

    /// <summary>
    /// The names have to equal the last parts of the asset paths below, because ArenasOfLands puts
    /// them behind the mode's folder to load the templates.
    /// </summary>
    [Asset(Folder + "ArenasInfo")]
    public static GameModeArenasInfo All() => new() { gameModeType = GameModeType.AcidRain, listArenaPrefabNames = ["Roofs", "Cavern"] };

    /// <summary>A roof for everybody. The best food lies outside, in the dells between them.</summary>
    [Asset(Folder + "Roofs")]
    public static ArenaTemplate Roofs() => Make("AcidRainRoofs", [new(-18.4f, -2, 9.2f, 7), new(-5.2f, -2, 10.4f, 7.4f), new(9.2f, -2, 9.2f, 7)], root => new ArenaBuilder(root, Landscape.Meadow)
        .Homeland(0.8, new(-10.1f, 0.3f), new(-8.9f, -0.95f), new(-7.7f, -1.3f), new(-6.5f, -0.95f), new(-5.4f, 1.5f), new(-4.5f, 2.2f), new(-2.8f, 2.1f), new(0, 2))
        .Island(-13.8f, 5.6f, 9.2f, 1.6f).Island(0, 6, 10.4f, 1.6f).Island(13.8f, 5.6f, 9.2f, 1.6f)
        .Frame(-19, 19, -4.8f, 7)
        .Starts(below: 3)
        .Tree(-7.7f, 0.8f).Tree(7.7f, 0.8f).FruitBug(-8.6f).FruitBug(8.6f).Sunflower(-6.8f).Sunflower(6.8f).Bush(-13.8f).Bush(13.8f)
        .Grow(seed: 51));

    /// <summary>A hill with a cave through it, and a ledge over each side. It rains into the clefts between.</summary>
    [Asset(Folder + "Cavern")]
    public static ArenaTemplate Cavern() => Make("AcidRainCavern", [new(-18.4f, -2, 9.2f, 7), new(-5.8f, -2, 11.6f, 6), new(9.2f, -2, 9.2f, 7)], root => new ArenaBuilder(root, Landscape.Canyon)
        .Homeland(0.8, new(-10.1f, 0.3f), new(-8.9f, -0.95f), new(-7.7f, -1.3f), new(-6.5f, -0.95f), new(-5.4f, 1.3f), new(-4.5f, 2), new(-2.8f, 1.9f), new(0, 1.8f))
        .Ground(0.9f, new(-5.8f, 4.4f), new(-3.6f, 5.6f), new(0, 6.2f), new(3.6f, 5.6f), new(5.8f, 4.4f), new(5.2f, 3.9f), new(2.8f, 3.9f), new(0, 4.3f), new(-2.8f, 3.9f), new(-5.2f, 3.9f))
        .Island(-13.8f, 5.6f, 9.2f, 1.6f).Island(13.8f, 5.6f, 9.2f, 1.6f)
        .Frame(-19, 19, -4.8f, 7)
        .Starts(below: 3)
        .Tree(-7.7f, 0.8f).Tree(7.7f, 0.8f).FruitBug(-8.6f).FruitBug(8.6f).Sunflower(-6.8f).Sunflower(6.8f).Tree(-13.8f).Tree(13.8f).Tree(0)
        .Grow(seed: 52));

    /// <summary>
    /// The build action runs when the template is built, not when Make is called, so it can run
    /// again for another root, as ArenasOfLands does through BuildOn.
    /// </summary>
    private static ArenaTemplate Make(string id, Rect[] shelters, Action<SceneObject> build) => new(id, root =>
    {
        build(root);
        Weather.AddAcidMist(root);
        Mood.Acid.Paint(root);
        AcidRainAreas.Add(root, shelters);
    })
    {
        // ArenasOfLands hands these same stats to its own arenas, so changed times hold there too.
        // The stages stand in rising order, and the last alone names an effect here, Die. The
        // warning of 6 seconds equals SignsAhead in AcidShower, a separate constant, so change
        // both together if umbrellas and warning are to keep step.
        gameModeStats = new AcidRainGameModeStats
        {
            listAcidRainStages =
            [
                new() { secondsToStart = 32, secondsDuration = 4 },
                new() { secondsToStart = 58, secondsDuration = 4 },
                new() { secondsToStart = 84, secondsDuration = 5 },
                new() { secondsToStart = 108, secondsDuration = 5, acidRainEffect = new() { effectType = AcidRainEffectType.Die } },
            ],
            secondsToWarnRainEffect = 6,
            secondsToWarnAfterZeroCountdown = 1,
            secondsToCheckRaining = 2.1f,
        },
    };
}
