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
        .Homeland(2.1, new(-10, 1.7f), new(-8.9f, 0.9f), new(-7.7f, 0.6f), new(-6.5f, 0.9f), new(-5.4f, 1.7f), new(-4.5f, 2.4f), new(-2.8f, 2.3f), new(0, 2.2f))
        .Frame(-19, 19, -3.5f, 7)
        .Starts()
        .Bush(-8.4f, 0.8f).Bush(8.4f, 0.8f).FruitBug(-7).FruitBug(7)
        .Grow(seed: 61));

    /// <summary>Two deep baskets between the hills, which gather what falls.</summary>
    [Asset(Folder + "Basket")]
    public static ArenaTemplate Basket() => Make("MacedoniaBasket", root => new ArenaBuilder(root, Landscape.Canyon)
        .Homeland(3, new(-10.1f, 2.5f), new(-8.9f, 0.85f), new(-7.7f, 0.5f), new(-6.5f, 0.85f), new(-5.4f, 2.6f), new(-4.5f, 3.3f), new(-2.8f, 3.2f), new(0, 3.1f))
        .Frame(-19, 19, -3, 8)
        .Starts()
        .FruitBug(-8.4f).FruitBug(8.4f).Sunflower(-7).Sunflower(7)
        .Grow(seed: 62));

    private static ArenaTemplate Make(string id, Action<SceneObject> build) => new(id, root =>
    {
        build(root);
        Weather.AddPetals(root);
        Mood.Orchard.Paint(root);
        // Between the homes, so that everybody has to go out for them; and from above the picture.
        Fruits.AddTo(root, new Rect(-13.1f, 12.2f, 9.4f, 1), new Rect(3.7f, 12.2f, 9.4f, 1));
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
