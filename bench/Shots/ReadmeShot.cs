namespace Mirelo.Bench;

/// <summary>The picture in the README: a match in full swing.</summary>
internal static class ReadmeShot
{
    [Shot("Readme")]
    public static void Show(HeadlessScreen screen)
    {
        MatchRunner.SetUp(seed: 4, arena: "Arenas/Meadow/Burrow");
        MatchRunner.Start().HumanPlayer!.CreateAI(AIBehaviour.Mixed);
        screen.Run(48);
    }
}
