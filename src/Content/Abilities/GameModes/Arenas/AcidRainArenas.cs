namespace Mirelo.Content;

/// <summary>Roofs of rock with open fields between them.</summary>
internal static class AcidRainArenas
{
    private const string Folder = "GameModes/AcidRain/Arenas/";

    [Asset(Folder + "ArenasInfo")]
    public static GameModeArenasInfo All() => new() { gameModeType = GameModeType.AcidRain, listArenaPrefabNames = ["Roofs", "Cavern"] };

    /// <summary>A roof for everybody. The best food lies outside, in the dells between them.</summary>
    [Asset(Folder + "Roofs")]
    public static ArenaTemplate Roofs() => Make("AcidRainRoofs", [new(-21.8f, -2, 9.6f, 7), new(-11.1f, -2, 10.2f, 7.6f), new(0.9f, -2, 10.2f, 7.6f), new(12.2f, -2, 9.6f, 7)], root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-21, 2.4f), new(-19.5f, 1.3f), new(-18.2f, 0.9f), new(-17, 0.8f), new(-15.8f, 0.9f), new(-14.7f, 1), new(-13.9f, 0.3f), new(-12.9f, -0.95f), new(-11.9f, -1.3f), new(-10.9f, -0.95f), new(-10, 1.1f), new(-9.2f, 1.8f), new(-7.8f, 1.7f), new(-6, 1.6f), new(-4.2f, 1.7f), new(-2.9f, 1.8f), new(-2, 1), new(-1.1f, -0.5f), new(0, -0.8f))
        .Island(-17, 5.6f, 9.6f, 1.6f).Island(-6, 6.2f, 10.2f, 1.6f).Island(6, 6.2f, 10.2f, 1.6f).Island(17, 5.6f, 9.6f, 1.6f)
        .Frame(-22, 22, -4, 7)
        .Start(-17, below: 3).Start(-6, below: 3).Start(6, below: 3).Start(17, below: 3)
        .Tree(-8, 0.6f, below: 3).Tree(8, 0.6f, below: 3).Tree(-11.9f, 0.8f).Tree(11.9f, 0.8f).FruitBug(-11.1f).FruitBug(11.1f).FruitBug(0).Sunflower(0.8f)
        .Bush(-17).Bush(17).Bush(-6).Bush(6)
        .Grow(seed: 51));

    /// <summary>A hill with a cave through it, and a ledge over each side. It rains into the clefts between.</summary>
    [Asset(Folder + "Cavern")]
    public static ArenaTemplate Cavern() => Make("AcidRainCavern", [new(-21.8f, -2, 9.6f, 7), new(-10.8f, -2, 10.8f, 6), new(0, -2, 10.8f, 6), new(12.2f, -2, 9.6f, 7)], root => new ArenaBuilder(root, Landscape.Canyon)
        .Land(new(-21, 2.4f), new(-19.5f, 1.3f), new(-18.2f, 0.9f), new(-17, 0.8f), new(-15.8f, 0.9f), new(-14.7f, 1), new(-13.9f, 0.3f), new(-12.9f, -0.95f), new(-11.9f, -1.3f), new(-10.9f, -0.95f), new(-10, 0.7f), new(-9.2f, 1.4f), new(-7.8f, 1.3f), new(-6, 1.2f), new(-4.2f, 1.3f), new(-2.9f, 1.4f), new(-2, 0.6f), new(-1.1f, -0.5f), new(0, -0.8f))
        .Ground(0.9f, new(-10.8f, 4.4f), new(-7, 5.6f), new(-2.5f, 6.2f), new(2.5f, 6.2f), new(7, 5.6f), new(10.8f, 4.4f), new(10, 3.8f), new(5, 3.8f), new(0, 4.2f), new(-5, 3.8f), new(-10, 3.8f))
        .Island(-17, 5.6f, 9.6f, 1.6f).Island(17, 5.6f, 9.6f, 1.6f)
        .Frame(-22, 22, -4, 7)
        .Start(-17, below: 3).Start(-6, below: 2).Start(6, below: 2).Start(17, below: 3)
        .Bush(-8, 0.7f, below: 2).Bush(8, 0.7f, below: 2).Tree(-11.9f, 0.8f).Tree(11.9f, 0.8f).FruitBug(-11.1f).FruitBug(11.1f).FruitBug(0, below: 2).Sunflower(0.8f, below: 2)
        .Tree(-17).Tree(17).Tree(0)
        .Grow(seed: 52));

    private static ArenaTemplate Make(string id, Rect[] shelters, Action<SceneObject> build) => new(id, root =>
    {
        build(root);
        Weather.AddAcidMist(root);
        Mood.Acid.Paint(root);
        AcidRainAreas.Add(root, shelters);
    })
    {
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
