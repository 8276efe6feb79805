namespace Mirelo.Content;

/// <summary>Hills and hollows with grass to hold on to.</summary>
internal static class GentleArenas
{
    /// <summary>Two hills with a valley between them, and a mushroom in its middle, where everybody meets.</summary>
    public static ArenaBuilder Valley(ArenaBuilder arena) => arena
        .Land(new(-21, 3.6f), new(-18.8f, 2), new(-16.4f, 1.6f), new(-14, 1.8f), new(-12.2f, 3), new(-10.8f, 3.1f), new(-9.2f, 2.6f), new(-7.4f, 1.9f), new(-5.6f, 1.7f), new(-3.8f, 1.9f), new(-2.2f, 2.8f), new(-1.2f, 2.4f), new(0, 2.2f), new(1.2f, 2.4f), new(2.2f, 2.8f), new(3.8f, 1.9f), new(5.6f, 1.7f), new(7.4f, 1.9f), new(9.2f, 2.6f), new(10.8f, 3.1f), new(12.2f, 3), new(14, 1.8f), new(16.4f, 1.6f), new(18.8f, 2), new(21, 3.6f))
        .Frame(-22, 22, -3, 8)
        .Starts(-16.4f, -5.6f, 5.6f, 16.4f)
        .Tree(-18.8f, 0.9f).Tree(18.8f, 0.9f).Tree(-8, 0.9f).Tree(8, 0.9f).Trampoline(0).Sunflower(-11.6f).Sunflower(11.6f).FruitBug(2.2f)
        .Grow(seed: 3);

    /// <summary>Floating islands. Whoever misses the next one is gone.</summary>
    public static ArenaBuilder Islands(ArenaBuilder arena) => arena
        .Island(-16, 2, 10.4f, 3.6f).Island(-5.4f, 2, 9.4f, 3.4f).Island(5.4f, 2, 9.4f, 3.4f).Island(16, 2, 10.4f, 3.6f)
        .Island(-10.6f, 6, 6, 2).Island(10.6f, 6, 6, 2).Island(0, 6.4f, 6, 2)
        .Frame(-22, 22, -6, 10).Abyss(-7)
        .Start(-16, below: 3).Start(-5.4f, below: 3).Start(5.4f, below: 3).Start(16, below: 3)
        .Tree(-18.6f, 0.8f, below: 3).Tree(18.6f, 0.8f, below: 3).Tree(-3, 0.8f, below: 3).Tree(3, 0.8f, below: 3)
        .Bush(-10.6f).Bush(10.6f).Sunflower(0).FruitBug(1.6f)
        .Grow(seed: 7);

    /// <summary>A hill with a cave through it. Above there is food, below there is a way behind the others' backs.</summary>
    public static ArenaBuilder Burrow(ArenaBuilder arena) => arena
        .Land(new(-21, 2.2f), new(-19, 1), new(-16.4f, 0.5f), new(-14, 0.8f), new(-12.4f, 1.6f), new(-11, 1.2f), new(-9, -0.6f), new(-6, -1.4f), new(0, -1.6f), new(6, -1.4f), new(9, -0.6f), new(11, 1.2f), new(12.4f, 1.6f), new(14, 0.8f), new(16.4f, 0.5f), new(19, 1), new(21, 2.2f))
        .Ground(0.9f, new(-10, 2.6f), new(-9, 3.9f), new(-7.8f, 3.9f), new(-5.6f, 3.2f), new(-3.6f, 3.4f), new(-2, 4.4f), new(0, 4.8f), new(2, 4.4f), new(3.6f, 3.4f), new(5.6f, 3.2f), new(7.8f, 3.9f), new(9, 3.9f), new(10, 2.6f), new(9, 1.9f), new(5, 1.7f), new(0, 2.2f), new(-5, 1.7f), new(-9, 1.9f))
        .Frame(-22, 22, -4, 8)
        .Starts(-16.4f, -5.6f, 5.6f, 16.4f)
        .Tree(-19, 0.9f).Tree(19, 0.9f).Tree(-2.4f, 0.9f).Tree(2.4f, 0.9f)
        .Sunflower(0, below: 1).FruitBug(-4, below: 1).Bush(4, below: 1).Trampoline(-7.6f, below: 1).Trampoline(7.6f, below: 1)
        .Grow(seed: 12);
}
