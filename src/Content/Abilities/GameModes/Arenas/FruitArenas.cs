namespace Mirelo.Content;

/// <summary>An evening in the orchard. Fruits fall on both sides of the field.</summary>
internal static class FruitArenas
{
    private const string Folder = "GameModes/Macedonia/Arenas/";

    [Asset(Folder + "ArenasInfo")]
    public static GameModeArenasInfo All() => new() { gameModeType = GameModeType.Macedonia, listArenaPrefabNames = ["Orchard", "Basket"] };

    /// <summary>Soft hills; what falls stays about where it fell.</summary>
    [Asset(Folder + "Orchard")]
    public static ArenaTemplate Orchard() => Make("MacedoniaOrchard", root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-21, 2.8f), new(-18.6f, 1.3f), new(-15.3f, 0.8f), new(-12.2f, 1.1f), new(-10.2f, 1.9f), new(-8.5f, 1.9f), new(-6.6f, 1.1f), new(-4.6f, 0.8f), new(-2.9f, 1.1f), new(-1.5f, 1.9f), new(0, 2.2f), new(1.5f, 1.9f), new(2.9f, 1.1f), new(4.6f, 0.8f), new(6.6f, 1.1f), new(8.5f, 1.9f), new(10.2f, 1.9f), new(12.2f, 1.1f), new(15.3f, 0.8f), new(18.6f, 1.3f), new(21, 2.8f))
        .Frame(-22, 22, -4, 7)
        .Starts(-15.3f, -4.6f, 4.6f, 15.3f)
        .Tree(-18.4f).Tree(18.4f).Tree(-7, 0.8f).Tree(7, 0.8f).Trampoline(0).Sunflower(-10).Sunflower(10)
        .Grow(seed: 61));

    /// <summary>Four baskets between high rims, with a mushroom on the middle one.</summary>
    [Asset(Folder + "Basket")]
    public static ArenaTemplate Basket() => Make("MacedoniaBasket", root => new ArenaBuilder(root, Landscape.Canyon)
        .Land(new(-21, 3.8f), new(-18.6f, 1.5f), new(-15.3f, 0.8f), new(-12, 1.2f), new(-10.4f, 3), new(-9, 3.7f), new(-7.7f, 3), new(-6.5f, 1.2f), new(-4.6f, 0.8f), new(-2.8f, 1.2f), new(-1.4f, 3), new(0, 3.6f), new(1.4f, 3), new(2.8f, 1.2f), new(4.6f, 0.8f), new(6.5f, 1.2f), new(7.7f, 3), new(9, 3.7f), new(10.4f, 3), new(12, 1.2f), new(15.3f, 0.8f), new(18.6f, 1.5f), new(21, 3.8f))
        .Frame(-22, 22, -4, 8)
        .Starts(-15.3f, -4.6f, 4.6f, 15.3f)
        .Tree(-17.9f).Tree(17.9f).Tree(-6.8f, 0.8f).Tree(6.8f, 0.8f).Trampoline(0).Sunflower(-9).Sunflower(9)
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
