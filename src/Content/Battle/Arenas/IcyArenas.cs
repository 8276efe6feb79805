namespace Mirelo.Content;

/// <summary>Ice everywhere. Mushrooms stand on heights: below them everybody would come sliding back, again and again.</summary>
internal static class IcyArenas
{
    /// <summary>Four resting places over steep slopes; whoever slides off ends up in a pit.</summary>
    public static ArenaBuilder Slope(ArenaBuilder arena) => arena
        .Land(new(-21, 5.6f), new(-19.5f, 4.5f), new(-18.2f, 4.17f), new(-17, 4), new(-15.8f, 4.17f), new(-14.7f, 4.34f), new(-13.9f, 3.7f), new(-12.9f, 1.75f), new(-11.9f, 1.4f), new(-10.9f, 1.75f), new(-10, 3.7f), new(-9.2f, 4.34f), new(-7.8f, 4.17f), new(-6, 4), new(-4.2f, 4.17f), new(-2.9f, 4.34f), new(-2, 3.5f), new(-1.1f, 1.3f), new(0, 1))
        .Frame(-22, 22, -2, 10)
        .Starts(-17, -6, 6, 17)
        .Tree(-8, 0.7f).Tree(8, 0.7f).Tree(-11.9f, 0.7f).Tree(11.9f, 0.7f).FruitBug(-12.5f).FruitBug(12.5f).FruitBug(0).Sunflower(0.8f)
        .Grow(seed: 4);

    /// <summary>A round pipe of ice under a bridge; what falls into it comes out only with a jump.</summary>
    public static ArenaBuilder Halfpipe(ArenaBuilder arena) => arena
        .Land(new(-21, 5.4f), new(-19.5f, 4.3f), new(-18.2f, 3.97f), new(-17, 3.8f), new(-15.8f, 3.97f), new(-14.7f, 4.14f), new(-13.9f, 3.3f), new(-12.9f, 1), new(-11.4f, -0.7f), new(-8, -1.9f), new(-4.5f, -2.4f), new(0, -2.6f))
        .Ground(0.9f, new(-9.8f, 3), new(-9.2f, 4), new(-7.8f, 3.8f), new(-6, 3.7f), new(-4.2f, 3.8f), new(-2.9f, 4), new(-1.5f, 3.2f), new(0, 2.9f), new(1.5f, 3.2f), new(2.9f, 4), new(4.2f, 3.8f), new(6, 3.7f), new(7.8f, 3.8f), new(9.2f, 4), new(9.8f, 3), new(9, 2.3f), new(4, 1.8f), new(0, 1.9f), new(-4, 1.8f), new(-9, 2.3f))
        .Frame(-22, 22, -5, 10)
        .Starts(-17, -6, 6, 17)
        .Tree(-8, 0.7f).Tree(8, 0.7f).Sunflower(0).FruitBug(0, below: 0).FruitBug(-3, below: 0).FruitBug(3, below: 0).Bush(-8, below: 0).Bush(8, below: 0)
        .Grow(seed: 9);

    /// <summary>A needle of ice stands in each valley; whoever slides down has to choose a side.</summary>
    public static ArenaBuilder Peaks(ArenaBuilder arena) => arena
        .Land(new(-21, 4.2f), new(-19.5f, 3.1f), new(-18.2f, 2.77f), new(-17, 2.6f), new(-15.8f, 2.77f), new(-14.7f, 2.94f), new(-14, 2), new(-13.2f, 0.4f), new(-12.6f, 0.5f), new(-11.9f, 1.8f), new(-11.2f, 0.5f), new(-10.6f, 0.4f), new(-9.9f, 2), new(-9.2f, 2.94f), new(-7.8f, 2.77f), new(-6, 2.6f), new(-4.2f, 2.77f), new(-2.9f, 2.94f), new(-2.2f, 2), new(-1.5f, 0.3f), new(-0.8f, 0.5f), new(0, 1.9f))
        .Frame(-22, 22, -3, 9)
        .Starts(-17, -6, 6, 17)
        .Tree(-8, 0.7f).Tree(8, 0.7f).Bush(-13, 0.7f).Bush(13, 0.7f).FruitBug(-10.8f).FruitBug(10.8f).FruitBug(-1.3f).Sunflower(0)
        .Grow(seed: 15);
}
