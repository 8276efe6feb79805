namespace Mirelo.Content;

/// <summary>Ice everywhere. Mushrooms stand on heights: below them everybody would come sliding back, again and again.</summary>
internal static class FrostArenas
{
    /// <summary>One long slide down into a bowl. Everything that isn't held ends up there.</summary>
    [Asset("Arenas/Frost/Slope")]
    public static ArenaTemplate Slope() => new("FrostSlope", root => new ArenaBuilder(root, Landscape.Frost)
        .Land(new(-21, 9), new(-15, 8.4f), new(-10, 6.2f), new(-6, 5.6f), new(0, 2), new(7, -1), new(12, -2), new(16, -1.6f), new(21, 1.4f))
        .Island(11.6f, 3.2f, 7, 1.8f)
        .Frame(-22, 22, -4, 11)
        .Spots(-18, -8, 11).Spot(13, below: 1)
        .Tree(-17).Sunflower(-20).Bush(-9).Tree(-4, 0.85f).Bush(1).Trampoline(4.4f).Bush(10, below: 1).FruitBug(19)
        .Sunflower(12.4f).Bush(10)
        .Grow(seed: 4));

    /// <summary>A round pipe of ice: with enough swing one reaches the ledges above.</summary>
    [Asset("Arenas/Frost/Halfpipe")]
    public static ArenaTemplate Halfpipe() => new("FrostHalfpipe", root => new ArenaBuilder(root, Landscape.Frost)
        .Land(new(-21, 7.6f), new(-16, 6.8f), new(-12.6f, 5), new(-9.6f, 1.4f), new(-5.5f, -1.6f), new(0, -2.6f), new(5.5f, -1.6f), new(9.6f, 1.4f), new(12.6f, 5), new(16, 6.8f), new(21, 7.6f))
        .Island(0, 2.4f, 8, 1.7f)
        .Frame(-22, 22, -5, 9)
        .Spots(-18, -1.6f, 18).Spot(0, below: 2)
        .Tree(-19.5f).Tree(19.5f).Bush(-16.4f).Bush(16.4f)
        .Trampoline(-13.4f).Trampoline(13.4f).Bush(-2, below: 0).Bush(2, below: 0)
        .Sunflower(1.8f).FruitBug(7, below: 2)
        .Grow(seed: 9));

    /// <summary>Three peaks with pits between them; from the highest ones one flies far.</summary>
    [Asset("Arenas/Frost/Peaks")]
    public static ArenaTemplate Peaks() => new("FrostPeaks", root => new ArenaBuilder(root, Landscape.Frost)
        .Land(new(-21, 1.8f), new(-16, 0.4f), new(-13, 1.6f), new(-10, 4.2f), new(-8, 4.4f), new(-5.6f, 2), new(-3.4f, 0), new(-1.6f, 0.6f), new(0, 1.4f), new(1.6f, 0.6f), new(3.4f, 0), new(5.6f, 2), new(8, 4.4f), new(10, 4.2f), new(13, 1.6f), new(16, 0.4f), new(21, 1.8f))
        .Island(0, 4.5f, 6.4f, 1.6f)
        .Frame(-22, 22, -3, 8)
        .Spots(-17, 0, 17).Spot(0, below: 3)
        .Trampoline(-8.8f).Trampoline(8.8f).Bush(-3.5f, 0.9f, below: 4).Bush(3.5f, 0.9f, below: 4)
        .Tree(-15.4f, 0.9f).Tree(15.4f, 0.9f).Sunflower(0).Bush(1.8f, 0.8f).FruitBug(12.4f)
        .Grow(seed: 15));
}
