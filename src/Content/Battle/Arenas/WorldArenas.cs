namespace Mirelo.Content;

/// <summary>Which arenas belong to which world of the map.</summary>
internal static class WorldArenas
{
    public static List<string> Of(WorldID world) => world switch
    {
        WorldID.TutorialWorld => ["Meadow/Valley"],
        WorldID.LevelOne => ["Meadow/Valley", "Meadow/Burrow"],
        WorldID.LevelTwo => ["Meadow/Burrow", "Meadow/Islands"],
        WorldID.LevelThree => ["Meadow/Islands", "Meadow/Valley", "Meadow/Burrow"],
        WorldID.LevelFour => ["Canyon/Terraces", "Canyon/Tower"],
        WorldID.LevelFive => ["Canyon/Tower", "Canyon/Gorge"],
        WorldID.LevelSix => ["Canyon/Gorge", "Canyon/Terraces", "Canyon/Tower"],
        WorldID.LevelSeven => ["Frost/Peaks", "Frost/Halfpipe"],
        WorldID.LevelEight => ["Frost/Slope", "Frost/Halfpipe"],
        WorldID.LevelNine => ["Frost/Slope", "Frost/Peaks", "Frost/Halfpipe"],
        WorldID.LevelTen => ["Canyon/Gorge", "Meadow/Islands", "Canyon/Tower"],
        WorldID.LevelEleven => ["Frost/Peaks", "Canyon/Terraces", "Meadow/Islands"],
        WorldID.LevelTwelve => ["Frost/Slope", "Canyon/Gorge", "Meadow/Burrow"],
        _ => ["Frost/Halfpipe", "Canyon/Tower", "Meadow/Islands", "Frost/Peaks"],
    };
}
