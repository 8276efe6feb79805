/*
 * Brings matches to a chosen moment, each from the same seed, so that a picture can be taken. Pan
 * stops soon after loading, while the other shots go through Play, which sets the rules, waits for
 * the start, hands the players to the computer and lets the match run. Both end in Settle.
 */
namespace Mirelo.Bench;

/// <summary>Pictures of a match at several moments, played by the computer on all sides.</summary>
internal static class BattleShots
{
    [Shot("BattlePan")]
    public static void Pan(HeadlessScreen screen)
    {
        MatchRunner.SetUp(seed: 13);
        Scenes.Load("GameplayScene");
        screen.Run(1.6f);
        Settle(screen);
    }

    [Shot("BattleStart")]
    public static void Start(HeadlessScreen screen) => Play(screen, 1);

    [Shot("BattleMiddle")]
    public static void Middle(HeadlessScreen screen) => Play(screen, 30);

    [Shot("BattleCrowd")]
    public static void Crowd(HeadlessScreen screen) => Play(screen, 55);

    [Shot("BattleFlood")]
    public static void Flood(HeadlessScreen screen) => Play(screen, 30, suddenDeath: 22);

    /// <summary>Slime on the ground, and enemies who sit in it.</summary>
    [Shot("BattleSlime")]
    public static void Slime(HeadlessScreen screen) => Play(screen, 30, race: GubRaceID.Frog);

    private static void Play(HeadlessScreen screen, float seconds, int? suddenDeath = null, GubRaceID race = GubRaceID.Origin)
    {
        MatchRunner.SetUp(seed: 13, race: race);
        // Nobody wins by numbers, so that the crowds get large.
        Settings.general.gubsVictoryAmount = 200;
        // Changed before the scene loads, so that the match starts with it. Flood sets 22, which
        // lies within the 30 seconds that it plays.
        if (suddenDeath != null)
            Settings.general.suddenDeathTimer = (QModules.GameConfiguration.SpecialTypes.Duration)suddenDeath.Value;
        Scenes.Load("GameplayScene");
        for (var i = 0; i < 3000 && GameManager.Instance is not { GameHasStarted: true }; i++)
            screen.Frame();
        var game = GameManager.Instance!;
        game.GetPlayerManagerList().ForEach(player => player.CreateAI(AIBehaviour.Aggressive));
        screen.Run(seconds);
        // The shot after 1 second keeps the camera's opening view; the later ones turn to the
        // human player's crowd.
        if (seconds > 2)
            LookAt(game.CameraControllerGame!, game.HumanPlayer!.MedianGubsPosition);
        // Gives the camera time to get there, so a picture shows the match at least 1.2 s later
        // than the seconds asked for.
        screen.Run(1.2f);
        Settle(screen);
    }

    private static void LookAt(CameraControllerGame camera, Vector2 place) =>
        camera.AnimateTo(place with { Y = camera.HeightToSee(place.Y) }, useCurve: true);

    // Bodies move while they are drawn.
    private static void Settle(HeadlessScreen screen)
    {
        for (var i = 0; i < 30; i++)
        {
            screen.Frame();
            screen.Rehearse();
        }
    }
}
