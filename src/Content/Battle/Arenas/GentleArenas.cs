namespace Mirelo.Content;

/// <summary>Hills and hollows with grass to hold on to.</summary>
internal static class GentleArenas
{
    /// <summary>Four hills with dells between them. Whoever rolls down finds food there, and the neighbours.</summary>
    public static ArenaBuilder Valley(ArenaBuilder arena) => arena
        .Land(new(-21, 4.3f), new(-19.5f, 3.2f), new(-18.2f, 2.8f), new(-17, 2.7f), new(-15.8f, 2.8f), new(-14.7f, 2.9f), new(-13.9f, 2.2f), new(-12.9f, 0.85f), new(-11.9f, 0.5f), new(-10.9f, 0.85f), new(-10, 2.2f), new(-9.2f, 2.9f), new(-7.8f, 2.8f), new(-6, 2.7f), new(-4.2f, 2.8f), new(-2.9f, 2.9f), new(-2, 2.1f), new(-1.1f, 0.9f), new(0, 0.6f))
        .Frame(-22, 22, -3, 8)
        .Starts(-17, -6, 6, 17)
        .Tree(-8, 0.7f).Tree(8, 0.7f).Tree(-11.9f, 0.8f).Tree(11.9f, 0.8f).FruitBug(-11).FruitBug(11).FruitBug(0).Sunflower(1)
        .Grow(seed: 3);

    /// <summary>Floating islands, and lower ones between them that catch whoever falls. Whoever misses those is gone.</summary>
    public static ArenaBuilder Islands(ArenaBuilder arena) => arena
        .Ground(0.9f, new(-21.4f, 4.6f), new(-20.6f, 4.4f), new(-18.4f, 3.5f), new(-14.4f, 3.4f), new(-13, 3.6f), new(-12.2f, 3), new(-14, 1.9f), new(-17.4f, 1.2f), new(-20.4f, 2.2f))
        .Ground(0.9f, new(20.4f, 2.2f), new(17.4f, 1.2f), new(14, 1.9f), new(12.2f, 3), new(13, 3.6f), new(14.4f, 3.4f), new(18.4f, 3.5f), new(20.6f, 4.4f), new(21.4f, 4.6f))
        .Island(-5.6f, 3.4f, 9, 2.2f).Island(5.6f, 3.4f, 9, 2.2f)
        .Island(-11.2f, -0.6f, 9.4f, 2.4f).Island(0, -0.6f, 9.4f, 2.4f).Island(11.2f, -0.6f, 9.4f, 2.4f)
        .Frame(-22, 22, -6, 10).Abyss(-7)
        .Starts(-16.6f, -5.6f, 5.6f, 16.6f)
        .Tree(-7.6f, 0.7f).Tree(7.6f, 0.7f).Tree(-11.4f, 0.8f).Tree(11.4f, 0.8f).FruitBug(-12.6f).FruitBug(12.6f).FruitBug(0).Sunflower(1.4f, below: 0)
        .Grow(seed: 7);

    /// <summary>A hill with a cave through it. Its sides are steep, and all ways down lead into the cave.</summary>
    public static ArenaBuilder Burrow(ArenaBuilder arena) => arena
        .Land(new(-21, 4), new(-19.5f, 2.9f), new(-18.2f, 2.5f), new(-17, 2.4f), new(-15.8f, 2.5f), new(-14.7f, 2.6f), new(-13.9f, 1.8f), new(-13, 0.4f), new(-11.9f, -0.2f), new(-10, -0.8f), new(-7, -1.3f), new(0, -1.5f))
        .Ground(0.9f, new(-10, 2.1f), new(-9.3f, 3), new(-7.8f, 2.9f), new(-6, 2.8f), new(-4.3f, 2.9f), new(-2.6f, 3.8f), new(0, 4.2f), new(2.6f, 3.8f), new(4.3f, 2.9f), new(6, 2.8f), new(7.8f, 2.9f), new(9.3f, 3), new(10, 2.1f), new(9, 1.5f), new(5, 1.3f), new(0, 1.8f), new(-5, 1.3f), new(-9, 1.5f))
        .Frame(-22, 22, -4, 8)
        .Starts(-17, -6, 6, 17)
        .Tree(-8, 0.7f).Tree(8, 0.7f).FruitBug(-11.4f).FruitBug(11.4f)
        .Sunflower(0, below: 1).FruitBug(-1.4f, below: 1).Bush(-5, below: 1).Bush(5, below: 1)
        .Grow(seed: 12);
}
