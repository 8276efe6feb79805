namespace Mirelo.Content;

/// <summary>An evening in the orchard. Fruits fall on both sides of the field.</summary>
internal static class FruitArenas
{
    private const string Folder = "GameModes/Macedonia/Arenas/";

    [Asset(Folder + "ArenasInfo")]
    public static GameModeArenasInfo All() => new() { gameModeType = GameModeType.Macedonia, listArenaPrefabNames = ["Orchard", "Basket"] };

    /// <summary>Soft hills; what falls rolls down into the dells between them.</summary>
    [Asset(Folder + "Orchard")]
    public static ArenaTemplate Orchard() => Make("MacedoniaOrchard", root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-21, 3.7f), new(-19.5f, 2.6f), new(-18.2f, 2.2f), new(-17, 2.1f), new(-15.8f, 2.2f), new(-14.7f, 2.3f), new(-13.8f, 1.7f), new(-12.9f, 0.9f), new(-11.9f, 0.6f), new(-10.9f, 0.9f), new(-10, 1.7f), new(-9.2f, 2.3f), new(-7.8f, 2.2f), new(-6, 2.1f), new(-4.2f, 2.2f), new(-2.9f, 2.3f), new(-2, 1.7f), new(-1.1f, 1), new(0, 0.7f))
        .Frame(-22, 22, -4, 7)
        .Starts(-17, -6, 6, 17)
        .Tree(-8, 0.7f).Tree(8, 0.7f).Bush(-12.4f, 0.8f).Bush(12.4f, 0.8f).FruitBug(-11.2f).FruitBug(11.2f).FruitBug(0).Sunflower(0.8f)
        .Grow(seed: 61));

    /// <summary>Three deep baskets between the hills, which gather what falls.</summary>
    [Asset(Folder + "Basket")]
    public static ArenaTemplate Basket() => Make("MacedoniaBasket", root => new ArenaBuilder(root, Landscape.Canyon)
        .Land(new(-21, 4.6f), new(-19.5f, 3.5f), new(-18.2f, 3.1f), new(-17, 3), new(-15.8f, 3.1f), new(-14.7f, 3.2f), new(-13.9f, 2.5f), new(-12.9f, 0.85f), new(-11.9f, 0.5f), new(-10.9f, 0.85f), new(-10, 2.5f), new(-9.2f, 3.2f), new(-7.8f, 3.1f), new(-6, 3), new(-4.2f, 3.1f), new(-2.9f, 3.2f), new(-2, 2.4f), new(-1.1f, 0.9f), new(0, 0.6f))
        .Frame(-22, 22, -4, 8)
        .Starts(-17, -6, 6, 17)
        .Tree(-8, 0.7f).Tree(8, 0.7f).FruitBug(-12.2f).FruitBug(12.2f).FruitBug(0).Sunflower(-11.2f).Sunflower(11.2f)
        .Grow(seed: 62));

    private static ArenaTemplate Make(string id, Action<SceneObject> build) => new(id, root =>
    {
        build(root);
        Weather.AddPetals(root);
        Mood.Orchard.Paint(root);
        // Whoever begins in the middle also gathers what lies beside the walls, so nothing falls on the hill between them.
        Fruits.AddTo(root, new Rect(-20.4f, 9, 16.4f, 1), new Rect(4, 9, 16.4f, 1));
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
