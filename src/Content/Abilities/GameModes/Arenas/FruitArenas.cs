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
        .Land(new(-21, 2.8f), new(-18.6f, 1.3f), new(-15.7f, 0.8f), new(-13.2f, 1.1f), new(-11.2f, 1.9f), new(-9.4f, 1.9f), new(-7.4f, 1.1f), new(-5, 0.8f), new(-3, 1.1f), new(-1.5f, 1.9f), new(0, 2.2f), new(1.5f, 1.9f), new(3, 1.1f), new(5, 0.8f), new(7.4f, 1.1f), new(9.4f, 1.9f), new(11.2f, 1.9f), new(13.2f, 1.1f), new(15.7f, 0.8f), new(18.6f, 1.3f), new(21, 2.8f))
        .Frame(-22, 22, -4, 7)
        .Starts(-15.7f, -5, 5, 15.7f)
        .Tree(-18.4f).Tree(18.4f).Tree(-7.8f).Tree(7.8f).Trampoline(-10.3f).Trampoline(10.3f).Sunflower(-1.2f).Sunflower(1.2f)
        .Grow(seed: 61));

    /// <summary>Four baskets between high rims, with a mushroom on the middle one.</summary>
    [Asset(Folder + "Basket")]
    public static ArenaTemplate Basket() => Make("MacedoniaBasket", root => new ArenaBuilder(root, Landscape.Canyon)
        .Land(new(-21, 3.8f), new(-18.6f, 1.5f), new(-15.7f, 0.8f), new(-13.2f, 1.2f), new(-11.6f, 3), new(-10.2f, 3.7f), new(-8.8f, 3), new(-7.4f, 1.2f), new(-5, 0.8f), new(-3, 1.2f), new(-1.4f, 3), new(0, 3.6f), new(1.4f, 3), new(3, 1.2f), new(5, 0.8f), new(7.4f, 1.2f), new(8.8f, 3), new(10.2f, 3.7f), new(11.6f, 3), new(13.2f, 1.2f), new(15.7f, 0.8f), new(18.6f, 1.5f), new(21, 3.8f))
        .Frame(-22, 22, -4, 8)
        .Starts(-15.7f, -5, 5, 15.7f)
        .Tree(-17.9f).Tree(17.9f).Tree(-7.8f, 0.7f).Tree(7.8f, 0.7f).Trampoline(0).Sunflower(-10.2f).Sunflower(10.2f)
        .Grow(seed: 62));

    private static ArenaTemplate Make(string id, Action<SceneObject> build) => new(id, root =>
    {
        build(root);
        Weather.AddPetals(root);
        Mood.Orchard.Paint(root);
        Fruits.AddTo(root, new Rect(-20.4f, 9, 40.8f, 1));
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
