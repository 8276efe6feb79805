namespace Mirelo.Content;

/// <summary>Small fields for the first matches: the player begins on the left, at the first spot.</summary>
internal static class TutorialArenas
{
    /// <summary>Nearly flat, with a tree for each side.</summary>
    [Asset("Arenas/Tutorial/Clearing")]
    public static ArenaTemplate Clearing() => new("TutorialClearing", root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-13, 1), new(-9, 0.4f), new(-4, 0), new(4, 0), new(9, 0.4f), new(13, 1))
        .Frame(-14, 14, -3, 7)
        .Spots(-8, 8, -3, 3)
        .Tree(-11).Tree(11).Bush(0)
        .Grow(seed: 2));

    /// <summary>A hollow with a mushroom in it, and a sunflower on each rim.</summary>
    [Asset("Arenas/Tutorial/Hollow")]
    public static ArenaTemplate Hollow() => new("TutorialHollow", root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-15, 2.6f), new(-10, 2.2f), new(-5, 0.2f), new(0, -0.6f), new(5, 0.2f), new(10, 2.2f), new(15, 2.6f))
        .Frame(-16, 16, -3, 7)
        .Spots(-10, 10, -4, 4)
        .Tree(-13).Tree(13).Sunflower(-8).Sunflower(8).Trampoline(0)
        .Grow(seed: 6));
}
