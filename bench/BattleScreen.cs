namespace Mirelo.Bench;

/// <summary>What all pictures of matches need.</summary>
internal static class BattleScreen
{
    private const int LongestStart = 3000;

    /// <summary>Loads the battle that <see cref="MatchRunner.SetUp"/> has prepared, up to the moment in which the players may act.</summary>
    public static GameManager StartMatch(this HeadlessScreen screen)
    {
        Scenes.Load("GameplayScene");
        for (var i = 0; i < LongestStart && GameManager.Instance is not { GameHasStarted: true }; i++)
            screen.Frame();
        return GameManager.Instance!;
    }

    /// <summary>Gubs take their pose, and trails their way, while they are drawn.</summary>
    public static void Settle(this HeadlessScreen screen, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            screen.Frame();
            screen.Rehearse();
        }
    }
}
