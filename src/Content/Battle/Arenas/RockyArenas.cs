namespace Mirelo.Content;

/// <summary>Steps, steep walls and heights worth a fight.</summary>
internal static class RockyArenas
{
    /// <summary>One rock in the middle with steps to both sides. Who holds its top holds the sunflower.</summary>
    public static ArenaBuilder Tower(ArenaBuilder arena) => arena
        .Land(new(-21, 2.8f), new(-18.8f, 1.7f), new(-16.4f, 1.4f), new(-14, 1.7f), new(-12.2f, 2.9f), new(-11, 2.9f), new(-9.8f, 2.7f), new(-8.6f, 3.9f), new(-7.8f, 4), new(-5.6f, 3.4f), new(-3.9f, 3.7f), new(-3.2f, 5), new(-2.6f, 6.6f), new(-1.8f, 6.9f), new(1.8f, 6.9f), new(2.6f, 6.6f), new(3.2f, 5), new(3.9f, 3.7f), new(5.6f, 3.4f), new(7.8f, 4), new(8.6f, 3.9f), new(9.8f, 2.7f), new(11, 2.9f), new(12.2f, 2.9f), new(14, 1.7f), new(16.4f, 1.4f), new(18.8f, 1.7f), new(21, 2.8f))
        .Frame(-22, 22, -2, 9)
        .Starts(-16.4f, -5.6f, 5.6f, 16.4f)
        .Sunflower(0).Tree(-18.8f, 0.9f).Tree(18.8f, 0.9f).Bush(-11).Bush(11).FruitBug(-1.4f)
        .Grow(seed: 5);

    /// <summary>A deep gorge under a bridge of rock. Down there the food is best, but the water comes there first.</summary>
    public static ArenaBuilder Gorge(ArenaBuilder arena) => arena
        .Land(new(-21, 4.2f), new(-19, 3.2f), new(-16.4f, 2.8f), new(-14.2f, 3), new(-12.6f, 4), new(-11.8f, 3.8f), new(-11, 2), new(-9.8f, -0.6f), new(-8, -1.6f), new(-4, -2), new(0, -2.2f), new(4, -2), new(8, -1.6f), new(9.8f, -0.6f), new(11, 2), new(11.8f, 3.8f), new(12.6f, 4), new(14.2f, 3), new(16.4f, 2.8f), new(19, 3.2f), new(21, 4.2f))
        .Ground(0.9f, new(-9.4f, 3.2f), new(-8.8f, 4.1f), new(-7.6f, 3.8f), new(-5.6f, 3.1f), new(-3.6f, 3.3f), new(-1.8f, 4.2f), new(0, 4.5f), new(1.8f, 4.2f), new(3.6f, 3.3f), new(5.6f, 3.1f), new(7.6f, 3.8f), new(8.8f, 4.1f), new(9.4f, 3.2f), new(8.4f, 2.2f), new(4, 1.7f), new(0, 2.4f), new(-4, 1.7f), new(-8.4f, 2.2f))
        .Frame(-22, 22, -5, 8)
        .Starts(-16.4f, -5.6f, 5.6f, 16.4f)
        .Tree(-19, 0.9f).Tree(19, 0.9f).Tree(-2.6f, 0.8f).Tree(2.6f, 0.8f).Sunflower(0).FruitBug(0, below: 0)
        .Trampoline(-8, below: 0).Trampoline(8, below: 0).Bush(-3.4f, below: 0).Bush(3.4f, below: 0)
        .Grow(seed: 8);

    /// <summary>Terraces lead down from both sides to a pit with a mushroom.</summary>
    public static ArenaBuilder Terraces(ArenaBuilder arena) => arena
        .Land(new(-21, 5), new(-18.8f, 3.9f), new(-16.4f, 3.5f), new(-14, 3.7f), new(-12.6f, 4.6f), new(-11.4f, 4.6f), new(-10.2f, 4), new(-8.2f, 3.4f), new(-5.8f, 3), new(-3.9f, 3.2f), new(-2.7f, 4.3f), new(-1.9f, 3.8f), new(-1.2f, 1.8f), new(0, 1.4f), new(1.2f, 1.8f), new(1.9f, 3.8f), new(2.7f, 4.3f), new(3.9f, 3.2f), new(5.8f, 3), new(8.2f, 3.4f), new(10.2f, 4), new(11.4f, 4.6f), new(12.6f, 4.6f), new(14, 3.7f), new(16.4f, 3.5f), new(18.8f, 3.9f), new(21, 5))
        .Frame(-22, 22, -3, 10)
        .Starts(-16.4f, -5.8f, 5.8f, 16.4f)
        .Tree(-18.8f, 0.8f).Tree(18.8f, 0.8f).Tree(-8.4f, 0.8f).Tree(8.4f, 0.8f).Trampoline(0).Sunflower(-10.9f).Sunflower(10.9f)
        .Grow(seed: 21);
}
