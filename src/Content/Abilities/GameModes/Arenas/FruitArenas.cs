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
        .Land(new(-21, 2.8f), new(-19, 1.4f), new(-16.4f, 0.8f), new(-14, 1.1f), new(-12.4f, 1.9f), new(-10.6f, 1.9f), new(-8, 1.1f), new(-5.6f, 0.8f), new(-3.4f, 1.1f), new(-1.8f, 1.9f), new(0, 2.2f), new(1.8f, 1.9f), new(3.4f, 1.1f), new(5.6f, 0.8f), new(8, 1.1f), new(10.6f, 1.9f), new(12.4f, 1.9f), new(14, 1.1f), new(16.4f, 0.8f), new(19, 1.4f), new(21, 2.8f))
        .Frame(-22, 22, -4, 7)
        .Starts(-16.4f, -5.6f, 5.6f, 16.4f)
        .Tree(-18.8f).Tree(18.8f).Tree(-8.6f).Tree(8.6f).Trampoline(-11.4f).Trampoline(11.4f).Sunflower(-1.2f).Sunflower(1.2f)
        .Grow(seed: 61));

    /// <summary>Four baskets between high rims, with a mushroom on the middle one.</summary>
    [Asset(Folder + "Basket")]
    public static ArenaTemplate Basket() => Make("MacedoniaBasket", root => new ArenaBuilder(root, Landscape.Canyon)
        .Land(new(-21, 3.8f), new(-19, 1.6f), new(-16.4f, 0.8f), new(-14, 1.2f), new(-12.4f, 3.2f), new(-11, 3.8f), new(-9.6f, 3.2f), new(-8, 1.2f), new(-5.6f, 0.6f), new(-3.4f, 1.2f), new(-1.6f, 3), new(0, 3.6f), new(1.6f, 3), new(3.4f, 1.2f), new(5.6f, 0.6f), new(8, 1.2f), new(9.6f, 3.2f), new(11, 3.8f), new(12.4f, 3.2f), new(14, 1.2f), new(16.4f, 0.8f), new(19, 1.6f), new(21, 3.8f))
        .Frame(-22, 22, -4, 8)
        .Starts(-16.4f, -5.6f, 5.6f, 16.4f)
        .Tree(-19, 0.9f).Tree(19, 0.9f).Tree(-8.3f, 0.8f).Tree(8.3f, 0.8f).Trampoline(0).Sunflower(-11).Sunflower(11)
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
