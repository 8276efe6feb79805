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
        .Land(new(-21, 3.2f), new(-19, 1.9f), new(-17.8f, 1.4f), new(-16.4f, 1.3f), new(-15, 1.4f), new(-13.4f, 2.6f), new(-11, 3.6f), new(-8.6f, 2.6f), new(-7, 1.5f), new(-5.6f, 1.4f), new(-4.2f, 1.5f), new(-2.6f, 2.6f), new(0, 3.6f), new(2.6f, 2.6f), new(4.2f, 1.5f), new(5.6f, 1.4f), new(7, 1.5f), new(8.6f, 2.6f), new(11, 3.6f), new(13.4f, 2.6f), new(15, 1.4f), new(16.4f, 1.3f), new(17.8f, 1.4f), new(19, 1.9f), new(21, 3.2f))
        .Island(-11, 7, 6, 1.8f).Island(11, 7, 6, 1.8f).Island(0, 7, 6, 1.8f)
        .Frame(-22, 22, -3, 10)
        .Start(-16.4f, below: 5).Start(-5.6f, below: 5).Start(5.6f, below: 5).Start(16.4f, below: 5)
        .Tree(-18.9f, 0.8f).Tree(18.9f, 0.8f).Tree(-7.9f, 0.9f, below: 5).Tree(7.9f, 0.9f, below: 5)
        .Trampoline(-11, below: 5).Trampoline(11, below: 5).Bush(0, below: 5).Sunflower(-11).Sunflower(11).Sunflower(0).FruitBug(1.6f)
        .Grow(seed: 41));

    /// <summary>A round hill between hollows.</summary>
    [Asset(Folder + "Fireflies")]
    public static ArenaTemplate Fireflies() => Make("FasterFireflies", root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-21, 2.8f), new(-19, 1.4f), new(-16.4f, 0.9f), new(-14, 1.2f), new(-12.4f, 2.2f), new(-10.6f, 2.2f), new(-8, 1.3f), new(-5.6f, 1), new(-3.4f, 1.3f), new(-1.8f, 2.6f), new(0, 3), new(1.8f, 2.6f), new(3.4f, 1.3f), new(5.6f, 1), new(8, 1.3f), new(10.6f, 2.2f), new(12.4f, 2.2f), new(14, 1.2f), new(16.4f, 0.9f), new(19, 1.4f), new(21, 2.8f))
        .Island(-11, 5.4f, 7, 2).Island(11, 5.4f, 7, 2)
        .Frame(-22, 22, -4, 8)
        .Start(-16.4f, below: 4).Start(-5.6f, below: 4).Start(5.6f, below: 4).Start(16.4f, below: 4)
        .Sunflower(0).Tree(-19, 0.85f).Tree(19, 0.85f).Tree(-3, 0.7f, below: 4).Tree(3, 0.7f, below: 4).Tree(-11).Tree(11).Trampoline(-11, below: 4).Trampoline(11, below: 4).FruitBug(-1.4f)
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
