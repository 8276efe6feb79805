namespace Mirelo.Content;

internal static class MeadowArenas
{
    /// <summary>Two hills with a valley between them, where everybody meets.</summary>
    [Asset("Arenas/Meadow/Valley")]
    public static ArenaTemplate Valley() => new("MeadowValley", root =>
    {
        var arena = new ArenaBuilder(root, "Meadow")
            .Ground(1, new(-22, -4), new(-22, 3), new(-17, 4), new(-12, 2.2f), new(-6, -0.4f), new(0, -1.2f), new(6, -0.4f), new(12, 2.2f), new(17, 4), new(22, 3), new(22, -4))
            .Spot(-16, 4.8f).Spot(16, 4.8f).Spot(0, -0.2f).Spot(-8, 1.6f);
        arena.Arena.leavesColor = Color.FromHex("#6FD34A");
    });
}
