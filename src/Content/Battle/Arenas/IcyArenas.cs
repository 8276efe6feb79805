namespace Mirelo.Content;

/// <summary>Ice everywhere, and steep: whoever leaves a height slides.</summary>
internal static class IcyArenas
{
    /// <summary>Three resting places over steep slopes; whoever slides off ends up in a pit.</summary>
    public static ArenaBuilder Slope(ArenaBuilder arena) => arena
        .Homeland(4, new(-10.1f, 3.7f), new(-8.9f, 1.75f), new(-7.7f, 1.4f), new(-6.5f, 1.75f), new(-5.4f, 4.3f), new(-4.5f, 5.04f), new(-2.8f, 4.87f), new(0, 4.7f))
        .Frame(-19, 19, -2.1f, 10)
        .Starts()
        .Tree(-7.7f, 0.8f).Tree(7.7f, 0.8f).FruitBug(-8.6f).FruitBug(8.6f).Sunflower(-6.8f).Sunflower(6.8f)
        .Grow(seed: 4);

    /// <summary>A round pipe of ice under a bridge; what falls into it comes out only with a jump.</summary>
    public static ArenaBuilder Halfpipe(ArenaBuilder arena) => arena
        .Homeland(3.8, new(-10.1f, 3.3f), new(-9.2f, 1), new(-8, -0.7f), new(-5.6f, -1.8f), new(-3, -2.3f), new(0, -2.4f))
        .Ground(0.9f, new(-5.8f, 3.7f), new(-5.2f, 4.74f), new(-3, 4.57f), new(0, 4.4f), new(3, 4.57f), new(5.2f, 4.74f), new(5.8f, 3.7f), new(5, 2.9f), new(2.5f, 2.6f), new(0, 2.8f), new(-2.5f, 2.6f), new(-5, 2.9f))
        .Frame(-19, 19, -5.9f, 10)
        .Starts()
        .Sunflower(0, below: 0).Tree(-3, 0.7f, below: 0).Tree(3, 0.7f, below: 0).FruitBug(-1.5f, below: 0).FruitBug(1.5f, below: 0)
        .Grow(seed: 9);

    /// <summary>A needle of ice stands in each valley; whoever slides down has to choose a side.</summary>
    public static ArenaBuilder Peaks(ArenaBuilder arena) => arena
        .Homeland(2.6, new(-10.2f, 2), new(-9.3f, 0.4f), new(-8.6f, 0.5f), new(-7.7f, 1.8f), new(-6.8f, 0.5f), new(-6.1f, 0.4f), new(-5.3f, 2.7f), new(-4.5f, 3.64f), new(-2.8f, 3.47f), new(0, 3.3f))
        .Frame(-19, 19, -3.1f, 9)
        .Starts()
        .Bush(-9, 0.8f).Bush(9, 0.8f).FruitBug(-6.45f).FruitBug(6.45f).Sunflower(-7.7f).Sunflower(7.7f)
        .Grow(seed: 15);
}
