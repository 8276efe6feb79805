namespace Mirelo.Content;

/// <summary>Small fields for the first matches: the player begins at the first spot.</summary>
internal static class TutorialArenas
{
    /// <summary>Nearly flat. The very first child lands in the bush beside its parent; a rise keeps the enemy away for a while.</summary>
    [Asset("Arenas/Tutorial/Clearing")]
    public static ArenaTemplate Clearing() => new("TutorialClearing", root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-12.5f, 1), new(-10, 0.3f), new(-5, 0), new(0, 1.3f))
        .Frame(-14, 14, -4.5f, 7)
        .Spots(-6, 7.5f, 4, -2)
        .Bush(-8.8f).Mark("TutorialLeaf").Tree(-11.3f).Tree(11.3f).Bush(2.5f)
        .Grow(seed: 2));

    /// <summary>Two hollows so near to each other that the player's first large Gub soon finds something to eat.</summary>
    [Asset("Arenas/Tutorial/Neighbours")]
    public static ArenaTemplate Neighbours() => new("TutorialNeighbours", root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-13, 2), new(-9, 0.4f), new(-5, 0), new(0, 0.8f))
        .Frame(-14.5f, 14.5f, -4.5f, 7)
        .Spots(-5, 6, 10, 1)
        .Tree(-10).Bush(-2).Bush(9)
        .Grow(seed: 4));

    /// <summary>A hollow with a mushroom in it, and a sunflower on each rim.</summary>
    [Asset("Arenas/Tutorial/Hollow")]
    public static ArenaTemplate Hollow() => new("TutorialHollow", root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-12.5f, 2.1f), new(-7.8f, 1.7f), new(-4, 0.1f), new(0, -0.6f))
        .Frame(-14, 14, -4.5f, 7)
        .Spots(-7.8f, 7.8f, 4, -4)
        .Tree(-10.8f).Tree(10.8f).Bush(-5.2f).Sunflower(-6.8f).Sunflower(6.8f).Trampoline(0)
        .Grow(seed: 6));

    /// <summary>Room for three: the player stands between two enemies, on a hill with a tree of its own.</summary>
    [Asset("Arenas/Tutorial/Hill")]
    public static ArenaTemplate Hill() => new("TutorialHill", root => new ArenaBuilder(root, Landscape.Meadow)
        .Land(new(-13, 2.4f), new(-10, 0.4f), new(-6.5f, 0.2f), new(-3, 1.6f), new(0, 1.3f))
        .Frame(-14.5f, 14.5f, -4.5f, 8)
        .Spots(0, -8.7f, 8.7f, 5)
        .Tree(1.5f, 0.8f).Bush(-1.6f).Tree(-11.2f).Tree(11.2f).Bush(6)
        .Grow(seed: 9));
}
