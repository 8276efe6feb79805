namespace Mirelo.Bench;

/// <summary>The picture in the README: a match in full swing.</summary>
internal static class ReadmeShot
{
    [Shot("Readme")]
    public static void Show(HeadlessScreen screen)
    {
        MatchRunner.SetUp(seed: 13, arena: "Arenas/Meadow/Valley");
        var game = MatchRunner.Start();
        var middle = Camera.Main!.Position;
        var players = game.GetPlayerManagerList();
        for (var i = 0; i < 36; i++)
            players[i % players.Count].SpawnNewGub(middle + new Vector2(i % 12 * 1.1f - 6, 1 + i / 12));
        game.HumanPlayer!.manaPoints = 9;
        screen.Run(2.6f);
    }
}
