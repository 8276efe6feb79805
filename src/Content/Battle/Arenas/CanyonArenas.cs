namespace Mirelo.Content;

internal static class CanyonArenas
{
    /// <summary>One rock in the middle with steps to both sides. Who holds its top holds the sunflower.</summary>
    [Asset("Arenas/Canyon/Tower")]
    public static ArenaTemplate Tower() => new("CanyonTower", root => new ArenaBuilder(root, Landscape.Canyon)
        .Land(new(-21, 0.8f), new(-15, 0), new(-9.6f, 0), new(-8.8f, 0.6f), new(-8.4f, 2.6f), new(-7.4f, 3), new(-4.4f, 3), new(-3.6f, 3.6f), new(-3.2f, 6.2f), new(-2.2f, 6.6f),
            new(2.2f, 6.6f), new(3.2f, 6.2f), new(3.6f, 3.6f), new(4.4f, 3), new(7.4f, 3), new(8.4f, 2.6f), new(8.8f, 0.6f), new(9.6f, 0), new(15, 0), new(21, 0.8f))
        .Frame(-22, 22, -3, 9)
        .Spots(-16, -6, 6, 16)
        .Sunflower(0).Bush(-5.8f).Bush(5.8f).Trampoline(-10.8f).Trampoline(10.8f)
        .Tree(-14).Tree(14).Tree(-18.5f, 0.8f).Tree(18.5f, 0.8f).FruitBug(-1.6f)
        .Grow(seed: 5));

    /// <summary>A deep gorge under a bridge of rock. Down there the food is best, but the water comes there first.</summary>
    [Asset("Arenas/Canyon/Gorge")]
    public static ArenaTemplate Gorge() => new("CanyonGorge", root => new ArenaBuilder(root, Landscape.Canyon)
        .Land(new(-21, 3.8f), new(-18, 3), new(-11.4f, 2.4f), new(-10, 1.8f), new(-9.2f, -0.6f), new(-8, -2), new(-3, -2.4f), new(3, -2.4f), new(8, -2), new(9.2f, -0.6f), new(10, 1.8f), new(11.4f, 2.4f), new(18, 3), new(21, 3.8f))
        .Island(0, 2.2f, 10, 1.7f)
        .Frame(-22, 22, -5, 7)
        .Spots(-16.5f, 0, 16.5f).Spot(-2, below: 0)
        .Tree(-15).Tree(15).Bush(-19).Bush(19).FruitBug(4.4f, below: 0)
        .Trampoline(-6.8f, below: 0).Trampoline(6.8f, below: 0).Bush(1.6f, below: 0).Sunflower(-1.2f, below: 0)
        .Grow(seed: 8));

    /// <summary>Terraces from the left down to the right, and a lonely rock above the lowest.</summary>
    [Asset("Arenas/Canyon/Terraces")]
    public static ArenaTemplate Terraces() => new("CanyonTerraces", root => new ArenaBuilder(root, Landscape.Canyon)
        .Land(new(-21, 6.8f), new(-13, 6.4f), new(-12, 5.8f), new(-11.4f, 4.2f), new(-10.4f, 3.8f), new(-3, 3.6f), new(-2, 3), new(-1.4f, 1.3f), new(-0.4f, 0.9f), new(8, 0.6f), new(9, 0), new(9.6f, -1.6f), new(10.6f, -2), new(18, -2), new(21, -1.2f))
        .Island(16.4f, 2.6f, 7, 1.8f)
        .Frame(-22, 22, -4, 10)
        .Spots(-17, -7, 4).Spot(15, below: 0)
        .Tree(-19).Sunflower(-14.5f).Bush(-5).Trampoline(-9.2f).Tree(2).Trampoline(12, below: 0).Bush(17, below: 0)
        .Sunflower(16).Bush(14).FruitBug(18)
        .Grow(seed: 21));
}
