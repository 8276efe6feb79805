using static Mirelo.GubRaceID;

namespace Mirelo.Content;

/// <summary>The worlds in their order: who lives there, and the coins for the first, second and later places of a match.</summary>
public static class Worlds
{
    public record World(WorldID Id, int[] Coins, GubRaceID[] Enemies);

    public static IReadOnlyList<World> All { get; } =
    [
        new(WorldID.TutorialWorld, [30, 15, 10, 5], [Origin]),
        new(WorldID.LevelOne, [40, 15, 10, 5], [Origin, Splitter, Turtle]),
        new(WorldID.LevelTwo, [45, 20, 10, 5], [Origin, Blob, Splitter, Turtle]),
        new(WorldID.LevelThree, [50, 20, 10, 5], [Blob, Turtle, Frog, Hover]),
        new(WorldID.LevelFour, [55, 25, 15, 10], [Splitter, Frozen, Frog, Balloon]),
        new(WorldID.LevelFive, [60, 25, 15, 10], [Carnivorous, Balloon, Hover, Turtle]),
        new(WorldID.LevelSix, [70, 30, 15, 10], [Carnivorous, Frozen, Poisonous, Blob]),
        new(WorldID.LevelSeven, [75, 30, 20, 10], [Virus, Poisonous, Splitter, Smog]),
        new(WorldID.LevelEight, [80, 35, 20, 10], [Glutton, Cactus, Frog, Smog]),
        new(WorldID.LevelNine, [90, 40, 20, 10], [Virus, Cactus, Balloon, Carnivorous]),
        new(WorldID.LevelTen, [100, 40, 25, 15], [Spike, Glutton, Hover, Poisonous]),
        new(WorldID.LevelEleven, [110, 45, 25, 15], [Ghost, Smog, Frozen, Spike]),
        new(WorldID.LevelTwelve, [120, 50, 30, 15], [Bee, Cactus, Ghost, Virus]),
        new(WorldID.LevelThirteen, [140, 60, 30, 15], [Flame, Spike, Bee, Ghost, Glutton]),
    ];
}
