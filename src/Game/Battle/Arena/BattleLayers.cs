namespace Mirelo;

/// <summary>
/// Who touches whom in a battle. Ghosts in the void pass through all Gubs but other ghosts; whoever gets out of the ground
/// or flies to another place touches the ground only.
/// </summary>
public static class BattleLayers
{
    public const int MostPlayers = 4;

    public static readonly int Terrain = Layers.Of("Terrain");
    public static readonly int GhostGub = Layers.Of("GhostGub");
    public static readonly int IgnoreOtherGubs = Layers.Of("IgnoreOtherGubs");
    public static readonly int Fruits = Layers.Of("Fruits");

    /// <summary>Trees and other things that notice Gubs.</summary>
    public static readonly int ArenaElement = Layers.Of("ArenaElement");
    public static readonly int Finger = Layers.Of("Finger");
    public static readonly int Boundary = Layers.Of("Boundary");
    public static readonly int Meteor = Layers.Of("Meteor");

    /// <summary>Areas of which only the bounds count; they touch nothing. The water itself notices Gubs and is an arena element.</summary>
    public static readonly int Water = Layers.Of("Water");

    /// <summary>Areas that push or pull. They touch nothing, but act on what is in them.</summary>
    public static readonly int Force = Layers.Of("Force");

    private static bool s_isSetUp;

    /// <summary>A mask of all layers on which Gubs can be, except those that are on their way to another place.</summary>
    public static int AllGubs { get; } = Enumerable.Range(0, MostPlayers).Aggregate(1 << GhostGub, (mask, player) => mask | 1 << GubPlayer(player) | 1 << GhostGubOpaque(player));

    public static int GubPlayer(int playerIndex) => Layers.Of($"GubPlayer{playerIndex}");

    public static int GhostGubOpaque(int playerIndex) => Layers.Of($"GhostGubOpaque{playerIndex}");

    public static void SetUp()
    {
        if (s_isSetUp)
            return;
        s_isSetUp = true;
        List<int> gubs = [.. Enumerable.Range(0, MostPlayers).SelectMany(player => new[] { GubPlayer(player), GhostGubOpaque(player) })];
        List<int> all = [Terrain, .. gubs, GhostGub, IgnoreOtherGubs, Fruits, ArenaElement, Finger, Boundary, Meteor, Water, Force];
        foreach (var layer in all)
            foreach (var other in all)
                Physics.SetLayersTouch(layer, other, false);

        Touch(Terrain, [.. gubs, GhostGub, IgnoreOtherGubs, Fruits, Meteor]);
        foreach (var gub in gubs)
            Touch(gub, [.. gubs, Fruits, Meteor]);
        // Solid ones too: a crowd of ghosts would sink into itself, and burst off its island when they come back.
        Touch(GhostGub, [GhostGub, .. Enumerable.Range(0, MostPlayers).Select(GhostGubOpaque), Fruits, Meteor]);
        Touch(Fruits, [Fruits, Meteor]);
        Touch(ArenaElement, [.. gubs, GhostGub, IgnoreOtherGubs]);
        Touch(Finger, [.. gubs, GhostGub, IgnoreOtherGubs]);
        Touch(Boundary, [.. gubs, GhostGub, IgnoreOtherGubs, Fruits, Meteor]);
    }

    private static void Touch(int layer, IEnumerable<int> others)
    {
        foreach (var other in others)
            Physics.SetLayersTouch(layer, other, true);
    }
}
