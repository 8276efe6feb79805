using Race = Mirelo.GubRaceID;

namespace Mirelo.Content;

/// <summary>The worlds in their order: who lives there, and the coins for the first, second and later places of a match.</summary>
public static class Worlds
{
    public record World(WorldID Id, int[] Coins, Race[] Enemies);

    public static IReadOnlyList<World> All { get; } =
    [
        new(WorldID.TutorialWorld, [30, 15, 10, 5], [Race.Origin]),
        new(WorldID.LevelOne, [40, 15, 10, 5], [Race.Origin, Race.Splitter, Race.Turtle]),
        new(WorldID.LevelTwo, [45, 20, 10, 5], [Race.Origin, Race.Blob, Race.Splitter, Race.Turtle]),
        new(WorldID.LevelThree, [50, 20, 10, 5], [Race.Blob, Race.Turtle, Race.Frog, Race.Hover]),
        new(WorldID.LevelFour, [55, 25, 15, 10], [Race.Splitter, Race.Frozen, Race.Frog, Race.Balloon]),
        new(WorldID.LevelFive, [60, 25, 15, 10], [Race.Carnivorous, Race.Balloon, Race.Hover, Race.Turtle]),
        new(WorldID.LevelSix, [70, 30, 15, 10], [Race.Carnivorous, Race.Frozen, Race.Poisonous, Race.Blob]),
        new(WorldID.LevelSeven, [75, 30, 20, 10], [Race.Virus, Race.Poisonous, Race.Splitter, Race.Smog]),
        new(WorldID.LevelEight, [80, 35, 20, 10], [Race.Glutton, Race.Cactus, Race.Frog, Race.Smog]),
        new(WorldID.LevelNine, [90, 40, 20, 10], [Race.Virus, Race.Cactus, Race.Balloon, Race.Carnivorous]),
        new(WorldID.LevelTen, [100, 40, 25, 15], [Race.Spike, Race.Glutton, Race.Hover, Race.Poisonous]),
        new(WorldID.LevelEleven, [110, 45, 25, 15], [Race.Ghost, Race.Smog, Race.Frozen, Race.Spike]),
        new(WorldID.LevelTwelve, [120, 50, 30, 15], [Race.Bee, Race.Cactus, Race.Ghost, Race.Virus]),
        new(WorldID.LevelThirteen, [140, 60, 30, 15], [Race.Flame, Race.Spike, Race.Bee, Race.Ghost, Race.Glutton]),
    ];
}
