namespace Mirelo.Content;

internal static class MeadowArenas
{
    /// <summary>Two hills with a valley between them, where everybody meets.</summary>
    [Asset("Arenas/Meadow/Valley")]
    public static ArenaTemplate Valley() => new("MeadowValley", root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-21, 4.4f), new(-17, 3.6f), new(-11, 2.6f), new(-5, 0), new(0, -0.8f), new(5, 0), new(11, 2.6f), new(17, 3.6f), new(21, 4.4f))
        .Frame(-22, 22, -3, 7)
        .Spots(-15, -7, 7, 15)
        .Tree(-17).Tree(-10, 0.85f).Bush(-4).Trampoline(0).Bush(4).Tree(10, 0.85f).Tree(17)
        .Sunflower(-13).Sunflower(13).FruitBug(2.5f)
        .Grow(seed: 3));

    /// <summary>Floating islands. Whoever misses the next one is gone; the mushrooms lead up.</summary>
    [Asset("Arenas/Meadow/Islands")]
    public static ArenaTemplate Islands() => new("MeadowIslands", root => new ArenaBuilder(root, Landscape.Meadow)
        .Island(-16, 2, 11, 4).Island(0, -0.5f, 15, 4.5f).Island(16, 2, 11, 4)
        .Island(-8, 5.6f, 7, 2.2f).Island(8, 5.6f, 7, 2.2f).Island(0, 9, 6, 2)
        .Frame(-22, 22, -6, 10).Abyss(-7)
        .Spots(-17, -8, 17).Spot(0, below: 2)
        .Tree(-18.5f).Trampoline(-13).Tree(18.5f).Trampoline(13)
        .Tree(-5.2f, 0.75f, below: 2).Bush(5, below: 2).Sunflower(0, below: 2)
        .Bush(-9.6f).Bush(9.6f).FruitBug(0)
        .Grow(seed: 7));

    /// <summary>A hill with a cave through it. Above there is food, below there is a way behind the others' backs.</summary>
    [Asset("Arenas/Meadow/Burrow")]
    public static ArenaTemplate Burrow() => new("MeadowBurrow", root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-21, 1.4f), new(-17, 0.4f), new(-12, -0.4f), new(-6, -1.4f), new(0, -1.6f), new(6, -1.4f), new(12, -0.4f), new(17, 0.4f), new(21, 1.4f))
        .Ground(0.9f, new(-11.5f, 2.6f), new(-7.5f, 4.2f), new(-2.5f, 5.4f), new(2.5f, 5.4f), new(7.5f, 4.2f), new(11.5f, 2.6f), new(10.5f, 1.9f), new(5, 1.8f), new(0, 2.3f), new(-5, 1.8f), new(-10.5f, 1.9f))
        .Frame(-22, 22, -4, 7)
        .Spots(-17, 17).Spot(-4).Spot(4)
        .Tree(0).Bush(-7.5f).Bush(7.5f)
        .Trampoline(-14).Trampoline(14).Tree(-19, 0.9f).Tree(19, 0.9f)
        .Sunflower(0, below: 1).FruitBug(-5, below: 1).Bush(5, below: 1)
        .Grow(seed: 12));
}
