namespace Mirelo.Content;

/// <summary>Roofs of rock with open fields between them.</summary>
internal static class AcidRainArenas
{
    private const string Folder = "GameModes/AcidRain/Arenas/";

    [Asset(Folder + "ArenasInfo")]
    public static GameModeArenasInfo All() => new() { gameModeType = GameModeType.AcidRain, listArenaPrefabNames = ["Roofs", "Cavern"] };

    /// <summary>A roof for everybody. The best food stands outside, above them and between.</summary>
    [Asset(Folder + "Roofs")]
    public static ArenaTemplate Roofs() => Make("AcidRainRoofs", [new(-20.7f, -1, 9, 4.6f), new(-9.9f, -1, 9, 4.6f), new(0.9f, -1, 9, 4.6f), new(11.7f, -1, 9, 4.6f)], root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-21, 0.8f), new(-18.4f, -0.1f), new(-16, -0.3f), new(-13.6f, 0), new(-11, 0.9f), new(-8, 0), new(-5.4f, -0.3f), new(-3, 0), new(0, 0.9f), new(3, 0), new(5.4f, -0.3f), new(8, 0), new(11, 0.9f), new(13.6f, 0), new(16, -0.3f), new(18.4f, -0.1f), new(21, 0.8f))
        .Island(-16.2f, 4.6f, 9, 1.7f).Island(-5.4f, 4.6f, 9, 1.7f).Island(5.4f, 4.6f, 9, 1.7f).Island(16.2f, 4.6f, 9, 1.7f)
        .Frame(-22, 22, -4, 7)
        .Start(-16, below: 3).Start(-5.4f, below: 3).Start(5.4f, below: 3).Start(16, below: 3)
        .Trampoline(-10.8f).Trampoline(10.8f).Tree(0, 0.9f).Tree(-16.2f).Tree(16.2f).Bush(-5.4f).Bush(5.4f)
        .Sunflower(-2.6f, below: 3).Sunflower(2.6f, below: 3).Bush(-13, 0.8f, below: 3).Bush(13, 0.8f, below: 3)
        .Grow(seed: 51));

    /// <summary>A hill with a cave through it, and a ledge over each side.</summary>
    [Asset(Folder + "Cavern")]
    public static ArenaTemplate Cavern() => Make("AcidRainCavern", [new(-10.2f, -2, 10.2f, 4), new(0, -2, 10.2f, 4), new(-21.6f, -1, 9.6f, 4.4f), new(12, -1, 9.6f, 4.4f)], root => new ArenaBuilder(root, Landscape.Canyon)
        .Land(new(-21, 0.8f), new(-19, 0), new(-16.6f, -0.3f), new(-14.2f, 0), new(-12.4f, 0.9f), new(-10.8f, 0.8f), new(-8.4f, -0.6f), new(-5.4f, -1.2f), new(-3, -0.9f), new(0, 0), new(3, -0.9f), new(5.4f, -1.2f), new(8.4f, -0.6f), new(10.8f, 0.8f), new(12.4f, 0.9f), new(14.2f, 0), new(16.6f, -0.3f), new(19, 0), new(21, 0.8f))
        .Ground(0.9f, new(-10.2f, 2.6f), new(-7, 4.2f), new(-2.5f, 5.2f), new(2.5f, 5.2f), new(7, 4.2f), new(10.2f, 2.6f), new(9.4f, 1.9f), new(5, 1.9f), new(0, 2.4f), new(-5, 1.9f), new(-9.4f, 1.9f))
        .Island(-16.8f, 4.6f, 9.6f, 1.7f).Island(16.8f, 4.6f, 9.6f, 1.7f)
        .Frame(-22, 22, -4, 7)
        .Start(-16.6f, below: 2).Start(-5.4f, below: 0).Start(5.4f, below: 0).Start(16.6f, below: 2)
        .Tree(-17).Tree(17).Tree(0).Bush(-6.4f).Bush(6.4f)
        .Sunflower(0, below: 1).Bush(-13.4f, 0.9f, below: 2).Bush(13.4f, 0.9f, below: 2)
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
