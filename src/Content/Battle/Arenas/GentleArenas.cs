namespace Mirelo.Content;

/// <summary>Hills and hollows with grass to hold on to.</summary>
internal static class GentleArenas
{
    /// <summary>Three hills with dells between them. Whoever rolls down finds food there, and the neighbours.</summary>
    public static ArenaBuilder Valley(ArenaBuilder arena) => arena
        .Homeland(2.7, new(-10.1f, 2.2f), new(-8.9f, 0.85f), new(-7.7f, 0.5f), new(-6.5f, 0.85f), new(-5.4f, 2.9f), new(-4.5f, 3.6f), new(-2.8f, 3.5f), new(0, 3.4f))
        .Frame(-19, 19, -3, 8)
        .Starts()
        // Neighbours come to the middle from both sides, so it gets more to eat.
        .Bush(-2.3f, 0.6f).Bush(2.3f, 0.6f)
        .Tree(-7.7f, 0.8f).Tree(7.7f, 0.8f).FruitBug(-8.6f).FruitBug(8.6f).Sunflower(-6.8f).Sunflower(6.8f)
        .Grow(seed: 3);

    /// <summary>Floating islands, and lower ones between them that catch whoever falls. Whoever misses those is gone.</summary>
    public static ArenaBuilder Islands(ArenaBuilder arena) => arena
        .Ground(0.9f, new(-18.4f, 4.6f), new(-17.6f, 4.4f), new(-15.6f, 3.5f), new(-11.6f, 3.4f), new(-10.2f, 3.6f), new(-9.4f, 3), new(-11, 1.9f), new(-14.4f, 1.2f), new(-17.4f, 2.2f))
        .Ground(0.9f, new(17.4f, 2.2f), new(14.4f, 1.2f), new(11, 1.9f), new(9.4f, 3), new(10.2f, 3.6f), new(11.6f, 3.4f), new(15.6f, 3.5f), new(17.6f, 4.4f), new(18.4f, 4.6f))
        .Island(0, 4.1f, 10, 2.2f).Island(-7, -0.4f, 9, 2.4f).Island(7, -0.4f, 9, 2.4f)
        .Frame(-19, 19, -3.9f, 10).Abyss(-4.9f)
        .Starts()
        // No neighbour can walk up to the middle here, so its second bush would be a gift: the sides get one too.
        .Bush(-12.85f, 0.6f).Bush(12.85f, 0.6f)
        .Tree(-7.4f, 0.8f).Tree(7.4f, 0.8f).FruitBug(-9).FruitBug(9).Sunflower(-5.8f).Sunflower(5.8f)
        .Grow(seed: 7);

    /// <summary>A hill with a cave through it. Its sides are steep, and all ways down lead into the cave.</summary>
    public static ArenaBuilder Burrow(ArenaBuilder arena) => arena
        .Homeland(2.4, new(-10.1f, 1.8f), new(-9.2f, 0.4f), new(-8.2f, -0.2f), new(-6.5f, -0.8f), new(-4, -1.2f), new(0, -1.3f))
        .Ground(0.9f, new(-5.8f, 2.7f), new(-5.2f, 3.6f), new(-3, 3.5f), new(0, 3.4f), new(3, 3.5f), new(5.2f, 3.6f), new(5.8f, 2.7f), new(5, 2.2f), new(2.5f, 1.9f), new(0, 2.1f), new(-2.5f, 1.9f), new(-5, 2.2f))
        .Frame(-19, 19, -4.8f, 8)
        .Starts()
        .Sunflower(0, below: 1).Tree(-3.6f, 0.7f, below: 1).Tree(3.6f, 0.7f, below: 1).FruitBug(-6.6f, below: 1).FruitBug(6.6f, below: 1)
        .Grow(seed: 12);
}
