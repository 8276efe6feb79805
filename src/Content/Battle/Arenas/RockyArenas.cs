namespace Mirelo.Content;

/// <summary>Steps, steep walls and heights worth a fight.</summary>
internal static class RockyArenas
{
    /// <summary>A rock hangs over each dell, with a sunflower that only a mushroom throws one up to.</summary>
    public static ArenaBuilder Tower(ArenaBuilder arena) => arena
        .Homeland(2.5, new(-10.1f, 2), new(-8.9f, 0.55f), new(-7.7f, 0.2f), new(-6.5f, 0.55f), new(-5.4f, 2.7f), new(-4.5f, 3.4f), new(-2.8f, 3.3f), new(0, 3.2f))
        .Island(-6, 5, 2, 1).Island(6, 5, 2, 1)
        .Frame(-19, 19, -3.3f, 9)
        .Starts()
        .Sunflower(-6).Sunflower(6).Trampoline(-8.4f).Trampoline(8.4f).Bush(-6.9f, 0.6f, below: 3).Bush(6.9f, 0.6f, below: 3).FruitBug(-6.8f, below: 3).FruitBug(6.8f, below: 3)
        .Grow(seed: 5);

    /// <summary>A deep gorge under a bridge of rock. Down there the food is best, but the water comes there first.</summary>
    public static ArenaBuilder Gorge(ArenaBuilder arena) => arena
        .Homeland(3, new(-10.1f, 2.3f), new(-9.3f, 0.2f), new(-8.3f, -1.2f), new(-6.5f, -1.7f), new(-3.5f, -2), new(0, -2.1f))
        .Ground(0.9f, new(-5.8f, 2.9f), new(-5.2f, 3.8f), new(-3, 3.7f), new(0, 3.6f), new(3, 3.7f), new(5.2f, 3.8f), new(5.8f, 2.9f), new(5, 2.2f), new(2.5f, 1.9f), new(0, 2.1f), new(-2.5f, 1.9f), new(-5, 2.2f))
        .Frame(-19, 19, -5.6f, 8)
        .Starts()
        .Sunflower(0, below: 0).Tree(-4, 0.8f, below: 0).Tree(4, 0.8f, below: 0).FruitBug(-7, below: 0).FruitBug(7, below: 0)
        .Grow(seed: 8);

    /// <summary>Terraces lead up from both sides to a height that has two neighbours.</summary>
    public static ArenaBuilder Terraces(ArenaBuilder arena) => arena
        .Homeland(3.1, new(-10.1f, 2.6f), new(-8.9f, 1.15f), new(-7.7f, 0.8f), new(-6.5f, 1.15f), new(-5.4f, 3.7f), new(-4.5f, 4.4f), new(-2.8f, 4.3f), new(0, 4.2f))
        .Frame(-19, 19, -2.7f, 10)
        .Starts()
        .Tree(-7.7f, 0.8f).Tree(7.7f, 0.8f).FruitBug(-8.6f).FruitBug(8.6f).Sunflower(-6.8f).Sunflower(6.8f)
        .Grow(seed: 21);
}
