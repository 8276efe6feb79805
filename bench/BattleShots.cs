namespace Mirelo.Bench;

/// <summary>Pictures of a match at several moments.</summary>
internal static class BattleShots
{
    [Shot("BattleStart")]
    public static void Start(HeadlessScreen screen) => Play(screen, 1);

    [Shot("BattleMiddle")]
    public static void Middle(HeadlessScreen screen) => Play(screen, 40);

    [Shot("BattleCrowd")]
    public static void Crowd(HeadlessScreen screen) => Play(screen, 64);

    private static void Play(HeadlessScreen screen, float seconds)
    {
        MatchRunner.SetUp(seed: 13);
        Scenes.Load("GameplayScene");
        for (var i = 0; i < 3000 && GameManager.Instance is not { GameHasStarted: true }; i++)
            screen.Frame();
        screen.Run(seconds);
        // Bodies move while they are drawn.
        for (var i = 0; i < 30; i++)
        {
            screen.Frame();
            screen.Draw().Dispose();
        }
    }
}
