namespace Mirelo.Bench;

/// <summary>Each spell a moment after it was cast on a crowd in a running match.</summary>
internal static class SpellShots
{
    public static IEnumerable<(string Name, Action<HeadlessScreen> Show)> All() =>
        Enum.GetValues<SpellID>().Select(spell => ($"Spell-{spell}", (Action<HeadlessScreen>)(screen => Cast(screen, spell))));

    private static void Cast(HeadlessScreen screen, SpellID spell)
    {
        MatchRunner.SetUp(seed: 13, arena: "Arenas/Meadow/Valley");
        var game = MatchRunner.Start();
        screen.Run(1);
        game.GetPlayerManagerList().ForEach(player => player.RemoveAI());
        var (human, middle) = (game.HumanPlayer!, game.HumanPlayer!.FirstGub!.Object.Position);
        for (var i = 0; i < 9; i++)
        {
            var gub = game.GetPlayerManager(i % 3 == 2 ? 1 : 0)!.SpawnNewGub(middle + new Vector2((i - 4) * 0.8f, 1.5f))!;
            // All alike, so that nobody eats anybody.
            gub.UpgradeSize(playVFX: false);
        }
        screen.Run(1.5f);
        game.CameraControllerGame!.PlaceAt(middle with { Y = game.CameraControllerGame.HeightToSee(middle.Y) });

        // No race has all spells, so the players' own way is left aside.
        var targets = human.GetAliveGubs().Where(SpellFactory.CreateSpell(spell).Validate).ToList();
        SpellFactory.CreateSpell(spell).Cast(targets, middle, scale: 1.6f, isHuman: true);
    }
}
