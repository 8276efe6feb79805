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
        .Homeland(2.6, new(-10.1f, 2.2f), new(-8.9f, 0.65f), new(-7.7f, 0.3f), new(-6.5f, 0.65f), new(-5.4f, 2.8f), new(-4.5f, 3.64f), new(-2.8f, 3.47f), new(0, 3.3f))
        .Island(-7.7f, 6, 6, 1.8f).Island(7.7f, 6, 6, 1.8f)
        .Frame(-19, 19, -3.2f, 10)
        .Starts()
        .Tree(-7.7f, 0.8f, below: 5).Tree(7.7f, 0.8f, below: 5).FruitBug(-8.6f, below: 5).FruitBug(8.6f, below: 5).Sunflower(-7.7f).Sunflower(7.7f)
        .Grow(seed: 41));

    /// <summary>Round hills in the dark, and an island over the middle for those who jump.</summary>
    [Asset(Folder + "Fireflies")]
    public static ArenaTemplate Fireflies() => Make("FasterFireflies", root => new ArenaBuilder(root, Landscape.Meadow)
        .Homeland(2.3, new(-10.1f, 1.8f), new(-8.9f, 0.45f), new(-7.7f, 0.1f), new(-6.5f, 0.45f), new(-5.4f, 2.5f), new(-4.5f, 3.2f), new(-2.8f, 3.1f), new(0, 3))
        .Island(0, 7.6f, 7, 1.6f)
        .Frame(-19, 19, -3.4f, 8)
        .Starts(below: 4)
        // The middle has two neighbours and a roof over it: it gets more to eat, and the winged fruits on its side.
        .Bush(-2.3f, 0.6f, below: 4).Bush(2.3f, 0.6f, below: 4)
        .Tree(-7.7f, 0.8f).Tree(7.7f, 0.8f).FruitBug(-6.9f).FruitBug(6.9f).Sunflower(-8.6f).Sunflower(8.6f)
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
