namespace Mirelo.Content;

/// <summary>Which arenas belong to which world of the map.</summary>
internal static class WorldArenas
{
    public static List<string> Of(WorldID world) => ["Meadow/Valley"];
}
