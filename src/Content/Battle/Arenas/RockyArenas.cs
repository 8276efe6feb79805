namespace Mirelo.Content;

/// <summary>Steps, steep walls and heights worth a fight.</summary>
internal static class RockyArenas
{
    /// <summary>A rock hangs over the middle, with a sunflower that only a mushroom throws one up to.</summary>
    public static ArenaBuilder Tower(ArenaBuilder arena) => arena
        .Land(new(-21, 4.1f), new(-19.5f, 3), new(-18.2f, 2.6f), new(-17, 2.5f), new(-15.8f, 2.6f), new(-14.7f, 2.7f), new(-13.9f, 2), new(-12.9f, 0.55f), new(-11.9f, 0.2f), new(-10.9f, 0.55f), new(-10, 2), new(-9.2f, 2.7f), new(-7.8f, 2.6f), new(-6, 2.5f), new(-4.2f, 2.6f), new(-2.9f, 2.7f), new(-2.3f, 1.5f), new(-1.8f, 0.2f), new(0, 0))
        .Ground(0.5f, new(-2, 6.4f), new(-1.4f, 7), new(1.4f, 7), new(2, 6.4f), new(1.4f, 4.6f), new(0, 4), new(-1.4f, 4.6f))
        .Frame(-22, 22, -3, 9)
        .Starts(-17, -6, 6, 17)
        .Tree(-8, 0.7f).Tree(8, 0.7f).Sunflower(0).Bush(-12.3f, 0.9f).Bush(12.3f, 0.9f).FruitBug(-11.2f).FruitBug(11.2f).Trampoline(0, below: 3)
        .Grow(seed: 5);

    /// <summary>A deep gorge under a bridge of rock. Down there the food is best, but the water comes there first.</summary>
    public static ArenaBuilder Gorge(ArenaBuilder arena) => arena
        .Land(new(-21, 4.6f), new(-19.5f, 3.5f), new(-18.2f, 3.1f), new(-17, 3), new(-15.8f, 3.1f), new(-14.7f, 3.2f), new(-13.9f, 2.3f), new(-13.1f, 0.2f), new(-11.9f, -1.2f), new(-10, -1.7f), new(-5, -2), new(0, -2.2f))
        .Ground(0.9f, new(-9.8f, 2.1f), new(-9.2f, 3), new(-7.8f, 2.9f), new(-6, 2.8f), new(-4.2f, 2.9f), new(-3, 3), new(-1.6f, 2.3f), new(0, 2), new(1.6f, 2.3f), new(3, 3), new(4.2f, 2.9f), new(6, 2.8f), new(7.8f, 2.9f), new(9.2f, 3), new(9.8f, 2.1f), new(9, 1.4f), new(4, 0.8f), new(0, 0.9f), new(-4, 0.8f), new(-9, 1.4f))
        .Frame(-22, 22, -5, 8)
        .Starts(-17, -6, 6, 17)
        .Tree(-8, 0.7f).Tree(8, 0.7f).Sunflower(0).FruitBug(-11, below: 0).FruitBug(11, below: 0).FruitBug(0, below: 0)
        .Bush(-7, below: 0).Bush(7, below: 0)
        .Grow(seed: 8);

    /// <summary>Terraces lead down from both sides to a pit.</summary>
    public static ArenaBuilder Terraces(ArenaBuilder arena) => arena
        .Land(new(-21, 5.5f), new(-19.5f, 4.4f), new(-18.2f, 4), new(-17, 3.9f), new(-15.8f, 4), new(-14.7f, 4.1f), new(-13.9f, 3.3f), new(-12.9f, 1.9f), new(-11.9f, 1.5f), new(-10.9f, 1.8f), new(-10.1f, 2.6f), new(-9.2f, 3.3f), new(-7.8f, 3.2f), new(-6, 3.1f), new(-4.2f, 3.2f), new(-2.9f, 3.3f), new(-2, 2.5f), new(-1.1f, 0.7f), new(0, 0.4f))
        .Frame(-22, 22, -3, 10)
        .Starts(-17, -6, 6, 17)
        .Tree(-8, 0.7f).Tree(8, 0.7f).Tree(-11.9f, 0.8f).Tree(11.9f, 0.8f).FruitBug(-11.1f).FruitBug(11.1f).FruitBug(0).Sunflower(-2.6f).Sunflower(2.6f)
        .Grow(seed: 21);
}
