namespace Mirelo.Content;

/// <summary>Wide fields under the stars, with room for crowds and many ways to jump.</summary>
internal static class FasterArenas
{
    private const string Folder = "GameModes/Faster/Arenas/";

    [Asset(Folder + "ArenasInfo")]
    public static GameModeArenasInfo All() => new() { gameModeType = GameModeType.Faster, listArenaPrefabNames = ["Aurora", "Fireflies"] };

    /// <summary>Waves of snow; whoever gets going doesn't stop soon.</summary>
    [Asset(Folder + "Aurora")]
    public static ArenaTemplate Aurora() => Make("FasterAurora", root => new ArenaBuilder(root, Landscape.Frost)
        .Land(new(-21, 4.2f), new(-19.5f, 3.1f), new(-18.2f, 2.77f), new(-17, 2.6f), new(-15.8f, 2.77f), new(-14.7f, 2.94f), new(-13.9f, 2.2f), new(-12.9f, 0.65f), new(-11.9f, 0.3f), new(-10.9f, 0.65f), new(-10, 2.2f), new(-9.2f, 2.94f), new(-7.8f, 2.77f), new(-6, 2.6f), new(-4.2f, 2.77f), new(-2.9f, 2.94f), new(-2, 2.1f), new(-1.1f, 0.7f), new(0, 0.4f))
        .Island(-11.9f, 6, 6, 1.8f).Island(11.9f, 6, 6, 1.8f).Island(0, 6, 6, 1.8f)
        .Frame(-22, 22, -3, 10)
        .Start(-17, below: 5).Start(-6, below: 5).Start(6, below: 5).Start(17, below: 5)
        .Tree(-8, 0.7f, below: 5).Tree(8, 0.7f, below: 5).Tree(-11.9f, 0.7f, below: 5).Tree(11.9f, 0.7f, below: 5)
        .FruitBug(-11, below: 5).FruitBug(11, below: 5).FruitBug(0, below: 5).Sunflower(-11.9f).Sunflower(11.9f).Sunflower(0)
        .Grow(seed: 41));

    /// <summary>Round hills in the dark, and two islands for those who jump.</summary>
    [Asset(Folder + "Fireflies")]
    public static ArenaTemplate Fireflies() => Make("FasterFireflies", root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-21, 3.9f), new(-19.5f, 2.8f), new(-18.2f, 2.4f), new(-17, 2.3f), new(-15.8f, 2.4f), new(-14.7f, 2.5f), new(-13.9f, 1.8f), new(-12.9f, 0.45f), new(-11.9f, 0.1f), new(-10.9f, 0.45f), new(-10, 1.8f), new(-9.2f, 2.5f), new(-7.8f, 2.4f), new(-6, 2.3f), new(-4.2f, 2.4f), new(-2.9f, 2.5f), new(-2, 1.7f), new(-1.1f, 0.5f), new(0, 0.2f))
        .Island(-11.9f, 5.6f, 6, 2).Island(11.9f, 5.6f, 6, 2)
        .Frame(-22, 22, -4, 8)
        .Start(-17, below: 4).Start(-6, below: 4).Start(6, below: 4).Start(17, below: 4)
        .Tree(-8, 0.7f, below: 4).Tree(8, 0.7f, below: 4).Tree(-11.9f, 0.8f).Tree(11.9f, 0.8f).Bush(-12.4f, 0.8f, below: 4).Bush(12.4f, 0.8f, below: 4)
        .FruitBug(-11.2f, below: 4).FruitBug(11.2f, below: 4).FruitBug(-0.6f).Sunflower(0.6f)
        .Grow(seed: 42));

    private static ArenaTemplate Make(string id, Action<SceneObject> build) => new(id, root =>
    {
        build(root);
        Mood.Night.Paint(root);
        Weather.AddMana(root);
    })
    {
        gameModeStats = new FasterGameModeStats
        {
            commonManaRegenerationRate = 1,
            listFasterStages =
            [
                new() { secondsToStart = 25, manaRegenerationRate = 2, secondsDuration = 12 },
                new() { secondsToStart = 52, manaRegenerationRate = 3, secondsDuration = 14 },
                new() { secondsToStart = 80, manaRegenerationRate = 5, secondsDuration = 40 },
            ],
            secondsToWarnFasterStage = 5,
            secondsToWarnAfterZeroCountdown = 1.6f,
        },
    };
}
