/*
 * Holds the table of worlds, built once when the class is first used and read through All. The
 * number of rows matters elsewhere too: MissionSource writes one entry for each count from 1 to
 * All.Count, so a world added here also lengthens that table.
 */
using Race = Mirelo.GubRaceID;

namespace Mirelo.Content;

/// <summary>The worlds in their order: who lives there, and the coins for the first, second and later places of a match.</summary>
public static class Worlds
{
    /// <summary>
    /// Coins starts with the first place at index 0. The list is read-only but its arrays are not,
    /// and all readers share them, so they must not be written to.
    /// </summary>
    public record World(WorldID Id, int[] Coins, Race[] Enemies);

    /// <summary>
    /// From row to row no place pays less than before; the first goes from 30 to 140. The tutorial
    /// has one kind of enemy, the next world four, the others five.
    /// </summary>
    public static IReadOnlyList<World> All { get; } =
    [
        new(WorldID.TutorialWorld, [30, 15, 10, 5], [Race.Origin]),
        new(WorldID.LevelOne, [40, 15, 10, 5], [Race.Origin, Race.Frog, Race.Splitter, Race.Turtle]),
        new(WorldID.LevelTwo, [45, 20, 10, 5], [Race.Origin, Race.Splitter, Race.Hover, Race.Turtle, Race.Cactus]),
        new(WorldID.LevelThree, [50, 20, 10, 5], [Race.Frozen, Race.Turtle, Race.Origin, Race.Blob, Race.Frog]),
        new(WorldID.LevelFour, [55, 25, 15, 10], [Race.Balloon, Race.Splitter, Race.Blob, Race.Frog, Race.Carnivorous]),
        new(WorldID.LevelFive, [60, 25, 15, 10], [Race.Hover, Race.Turtle, Race.Origin, Race.Balloon, Race.Carnivorous]),
        new(WorldID.LevelSix, [70, 30, 15, 10], [Race.Poisonous, Race.Smog, Race.Virus, Race.Frog, Race.Blob]),
        new(WorldID.LevelSeven, [75, 30, 20, 10], [Race.Cactus, Race.Carnivorous, Race.Spike, Race.Smog, Race.Hover]),
        new(WorldID.LevelEight, [80, 35, 25, 10], [Race.Virus, Race.Smog, Race.Ghost, Race.Poisonous, Race.Splitter]),
        new(WorldID.LevelNine, [90, 40, 30, 10], [Race.Balloon, Race.Hover, Race.Smog, Race.Virus, Race.Glutton]),
        new(WorldID.LevelTen, [100, 45, 35, 15], [Race.Spike, Race.Frozen, Race.Carnivorous, Race.Cactus, Race.Glutton]),
        new(WorldID.LevelEleven, [110, 50, 40, 15], [Race.Ghost, Race.Turtle, Race.Frog, Race.Spike, Race.Glutton]),
        new(WorldID.LevelTwelve, [120, 55, 45, 15], [Race.Virus, Race.Ghost, Race.Splitter, Race.Bee, Race.Hover]),
        new(WorldID.LevelThirteen, [140, 65, 50, 15], [Race.Flame, Race.Spike, Race.Bee, Race.Ghost, Race.Glutton]),
    ];
}
