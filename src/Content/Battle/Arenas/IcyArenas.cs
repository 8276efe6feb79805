namespace Mirelo.Content;

/// <summary>Ice everywhere. Mushrooms stand on heights: below them everybody would come sliding back, again and again.</summary>
internal static class IcyArenas
{
    /// <summary>Four resting places over steep slopes; whoever slides off ends up in a pit.</summary>
    public static ArenaBuilder Slope(ArenaBuilder arena) => arena
        .Land(new(-21, 5.6f), new(-19, 4.4f), new(-17.8f, 4), new(-16.4f, 3.9f), new(-15, 4), new(-13.4f, 5), new(-12.4f, 4.8f), new(-11.4f, 3.2f), new(-10.6f, 2.8f), new(-9.8f, 3.2f), new(-8.6f, 4.8f), new(-7.6f, 4.9f), new(-6.6f, 4.4f), new(-5.4f, 4.3f), new(-4.2f, 4.5f), new(-2.8f, 5.4f), new(-1.8f, 5.2f), new(-0.8f, 3), new(0, 2.6f), new(0.8f, 3), new(1.8f, 5.2f), new(2.8f, 5.4f), new(4.2f, 4.5f), new(5.4f, 4.3f), new(6.6f, 4.4f), new(7.6f, 4.9f), new(8.6f, 4.8f), new(9.8f, 3.2f), new(10.6f, 2.8f), new(11.4f, 3.2f), new(12.4f, 4.8f), new(13.4f, 5), new(15, 4), new(16.4f, 3.9f), new(17.8f, 4), new(19, 4.4f), new(21, 5.6f))
        .Frame(-22, 22, -2, 10)
        .Starts(-16.4f, -5.4f, 5.4f, 16.4f)
        .Tree(-18.6f, 0.8f).Tree(18.6f, 0.8f).FruitBug(0).Sunflower(-10.6f).Sunflower(10.6f).Tree(-3, 0.7f).Tree(3, 0.7f)
        .Grow(seed: 4);

    /// <summary>A round pipe of ice under a bridge; what falls into it comes out only with a jump.</summary>
    public static ArenaBuilder Halfpipe(ArenaBuilder arena) => arena
        .Land(new(-21, 6), new(-19, 5), new(-17.8f, 4.6f), new(-16.4f, 4.5f), new(-15, 4.6f), new(-13.4f, 5.6f), new(-12.4f, 5.4f), new(-10.6f, 2.6f), new(-8, -0.6f), new(-4.5f, -2.2f), new(0, -2.6f), new(4.5f, -2.2f), new(8, -0.6f), new(10.6f, 2.6f), new(12.4f, 5.4f), new(13.4f, 5.6f), new(15, 4.6f), new(16.4f, 4.5f), new(17.8f, 4.6f), new(19, 5), new(21, 6))
        .Ground(0.9f, new(-8.8f, 4.2f), new(-8.2f, 5.2f), new(-7, 4.7f), new(-5.6f, 4.5f), new(-4.2f, 4.6f), new(-2.6f, 5.4f), new(0, 5.8f), new(2.6f, 5.4f), new(4.2f, 4.6f), new(5.6f, 4.5f), new(7, 4.7f), new(8.2f, 5.2f), new(8.8f, 4.2f), new(7.8f, 3.2f), new(4, 2.9f), new(0, 3.6f), new(-4, 2.9f), new(-7.8f, 3.2f))
        .Frame(-22, 22, -5, 10)
        .Starts(-16.4f, -5.6f, 5.6f, 16.4f)
        .Tree(-18.8f, 0.8f).Tree(18.8f, 0.8f).Tree(-2.6f, 0.7f).Tree(2.6f, 0.7f).Sunflower(0).FruitBug(0, below: 0).Bush(-4, below: 0).Bush(4, below: 0)
        .Grow(seed: 9);

    /// <summary>Three peaks with pits between them; from the highest ones one flies far.</summary>
    public static ArenaBuilder Peaks(ArenaBuilder arena) => arena
        .Land(new(-21, 2.4f), new(-19, 1.1f), new(-17.8f, 0.7f), new(-16.4f, 0.6f), new(-15, 0.7f), new(-13.4f, 2), new(-11.6f, 4.2f), new(-10.4f, 4.2f), new(-8.6f, 2), new(-7, 0.8f), new(-5.6f, 0.7f), new(-4.2f, 0.8f), new(-2.4f, 2.4f), new(-0.8f, 4.2f), new(0, 4.4f), new(0.8f, 4.2f), new(2.4f, 2.4f), new(4.2f, 0.8f), new(5.6f, 0.7f), new(7, 0.8f), new(8.6f, 2), new(10.4f, 4.2f), new(11.6f, 4.2f), new(13.4f, 2), new(15, 0.7f), new(16.4f, 0.6f), new(17.8f, 0.7f), new(19, 1.1f), new(21, 2.4f))
        .Frame(-22, 22, -3, 9)
        .Starts(-16.4f, -5.6f, 5.6f, 16.4f)
        .Tree(-18.9f, 0.8f).Tree(18.9f, 0.8f).Tree(-8.3f, 0.7f).Tree(8.3f, 0.7f).Sunflower(-11).Sunflower(11).Bush(0, 0.9f)
        .Grow(seed: 15);
}
