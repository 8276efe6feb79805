namespace Mirelo.Content;

/// <summary>An evening in the orchard. Fruits fall all over the field.</summary>
internal static class FruitArenas
{
    private const string Folder = "GameModes/Macedonia/Arenas/";

    [Asset(Folder + "ArenasInfo")]
    public static GameModeArenasInfo All() => new() { gameModeType = GameModeType.Macedonia, listArenaPrefabNames = ["Orchard", "Basket"] };

    /// <summary>Soft hills; what falls stays about where it fell.</summary>
    [Asset(Folder + "Orchard")]
    public static ArenaTemplate Orchard() => Make("MacedoniaOrchard", root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-21, 2.4f), new(-17, 1), new(-13, 0.4f), new(-9, 1.4f), new(-4.5f, 0.6f), new(0, -0.4f), new(4.5f, 0.6f), new(9, 1.4f), new(13, 0.4f), new(17, 1), new(21, 2.4f))
        .Frame(-22, 22, -4, 7)
        .Spots(-16.4f, -6.4f, 6.4f, 16.4f)
        .Tree(-18).Tree(18).Tree(-9).Tree(9).Bush(-5).Bush(5).Trampoline(-11.6f).Trampoline(11.6f).Sunflower(-2.4f).Sunflower(2.4f)
        .Grow(seed: 61));

    /// <summary>Two baskets between high rims, with a mushroom on the ridge that parts them.</summary>
    [Asset(Folder + "Basket")]
    public static ArenaTemplate Basket() => Make("MacedoniaBasket", root => new ArenaBuilder(root, Landscape.Canyon)
        .Land(new(-21, 5), new(-17, 4.4f), new(-12.5f, 4), new(-10, 2.8f), new(-7.6f, -0.6f), new(-5.4f, -1.4f), new(-3, -0.8f), new(0, 1.2f), new(3, -0.8f), new(5.4f, -1.4f), new(7.6f, -0.6f), new(10, 2.8f), new(12.5f, 4), new(17, 4.4f), new(21, 5))
        .Frame(-22, 22, -5, 8)
        .Spots(-16, -5.6f, 5.6f, 16)
        .Tree(-18.6f, 0.9f).Tree(18.6f, 0.9f).Bush(-13).Bush(13).Trampoline(0).Tree(-2.8f, 0.8f).Sunflower(2.6f)
        .Grow(seed: 62));

    private static ArenaTemplate Make(string id, Action<SceneObject> build) => new(id, root =>
    {
        build(root);
        Weather.AddPetals(root);
        Mood.Orchard.Paint(root);
        Fruits.AddTo(root, new Rect(-19, 9, 38, 1));
    })
    {
        gameModeStats = new MacedoniaGameModeStats
        {
            fruitQuantityAnimationCurve = new(new(0, 0.28f), new(0.4f, 0.46f), new(1, 0.6f)),
            fruitSizeAnimationCurve = new(new(0, 0.6f), new(0.15f, 0.65f), new(0.25f, 0.8f), new(0.35f, 0.6f), new(0.45f, 0.9f), new(0.55f, 0.6f), new(0.65f, 1), new(0.75f, 0.6f), new(1, 1)),
            fruitAmountToWin = 13,
            secondsToWarnSpawnFruit = 5,
        },
    };
}
