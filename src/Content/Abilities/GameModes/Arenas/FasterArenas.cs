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
        .Land(new(-21, 3), new(-17.5f, 1.4f), new(-14, 0), new(-10.5f, 1.4f), new(-7, 2.6f), new(-3.5f, 1), new(0, -0.6f), new(3.5f, 1), new(7, 2.6f), new(10.5f, 1.4f), new(14, 0), new(17.5f, 1.4f), new(21, 3))
        .Island(-14, 5.4f, 7, 2).Island(14, 5.4f, 7, 2).Island(0, 5, 6, 2)
        .Frame(-22, 22, -3, 8)
        .Spot(-14, below: 4).Spot(14, below: 4).Spot(0, below: 4).Spot(0)
        .Trampoline(-7).Trampoline(7)
        .Tree(-17.6f, 0.9f, below: 4).Tree(17.6f, 0.9f, below: 4).Tree(-10.8f, 0.8f, below: 4).Tree(10.8f, 0.8f, below: 4).Sunflower(0, below: 4).Sunflower(-14).Sunflower(14).FruitBug(-11.8f)
        .Grow(seed: 41));

    /// <summary>A round hill between two hollows.</summary>
    [Asset(Folder + "Fireflies")]
    public static ArenaTemplate Fireflies() => Make("FasterFireflies", root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-21, 2.6f), new(-16, 0.6f), new(-11, -0.8f), new(-6, 0.8f), new(0, 3.2f), new(6, 0.8f), new(11, -0.8f), new(16, 0.6f), new(21, 2.6f))
        .Island(-11, 4.4f, 8, 2.2f).Island(11, 4.4f, 8, 2.2f)
        .Frame(-22, 22, -4, 7)
        .Spots(-17, -5.4f, 5.4f, 17)
        .Trampoline(-7.6f, below: 3).Trampoline(7.6f, below: 3)
        .Sunflower(0).Tree(-12).Tree(12).Bush(-9).Bush(9).Tree(-18.6f, 0.85f).Tree(18.6f, 0.85f).FruitBug(3, below: 3)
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
