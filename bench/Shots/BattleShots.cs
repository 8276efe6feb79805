/*
 * Takes pictures of whole matches, with fixed seeds so that they can be compared. Most moments go
 * through Play, which gives all players an aggressive AI, lets the match run and turns the camera
 * to the human's crowd. States and Fire do the opposite: they remove the AIs and spawn their gubs
 * around the camera's position, so that the staged scene stays as it is laid out. Settings are
 * changed between MatchRunner.SetUp and Start.
 */
namespace Mirelo.Bench;

/// <summary>Pictures of a match at several moments, played by the computer on all sides.</summary>
internal static class BattleShots
{
    [Shot("BattlePan")]
    public static void Pan(HeadlessScreen screen)
    {
        // Loads the scene directly instead of calling MatchRunner.Start, and stops after 1.6
        // seconds, while the opening pan is still to be seen.
        MatchRunner.SetUp(seed: 13);
        Scenes.Load("GameplayScene");
        screen.Run(1.6f);
    }

    [Shot("BattleStart")]
    public static void Start(HeadlessScreen screen) => Play(screen, 1);

    [Shot("BattleMiddle")]
    public static void Middle(HeadlessScreen screen) => Play(screen, 30);

    [Shot("BattleCrowd")]
    public static void Crowd(HeadlessScreen screen) => Play(screen, 55);

    /// <summary>
    /// The timer runs out at 22 of the 30 seconds, which leaves the water 8 seconds to rise before
    /// the camera moves.
    /// </summary>
    [Shot("BattleFlood")]
    public static void Flood(HeadlessScreen screen) => Play(screen, 30, suddenDeath: 22);

    /// <summary>Slime on the ground, and enemies who sit in it.</summary>
    [Shot("BattleSlime")]
    public static void Slime(HeadlessScreen screen) => Play(screen, 30, race: GubRaceID.Frog);

    /// <summary>From the left: selected, half slimed, grey, poisoned, pricked, and an enemy.</summary>
    [Shot("BattleStates")]
    public static void States(HeadlessScreen screen)
    {
        MatchRunner.SetUp(seed: 13, arena: "Arenas/Meadow/Burrow");
        var game = MatchRunner.Start();
        var players = game.GetPlayerManagerList();
        players.ForEach(player => player.RemoveAI());
        var middle = game.CameraControllerGame!.GameCamera.Position;
        // i / 5 is 0 for the first five and 1 for the last, so the sixth gub is the enemy. They
        // stand 1.2 apart, from 3 left of the middle to 3 right of it.
        var gubs = Enumerable.Range(0, 6).Select(i => players[i / 5].SpawnNewGub(middle + new Vector2(i * 1.2f - 3, 0))!).ToList();
        // Lets the gubs land first; the states are put on afterwards, so they are fresh in the
        // picture.
        screen.Run(1.5f);
        gubs[0].GetVisual.OnSelected();
        gubs[1].ZombiProgress = 0.5f;
        gubs[2].Unteam();
        gubs[3].GetVisual.OnInfected(1);
        // Takes the mark's colour from the enemy, as the one who pricked.
        gubs[4].GetVisual.SetCactusMarkColor(players[1].GetGubColorPreset.bodyColor);
        gubs[4].GetVisual.SetCactusEffected(true);
    }

    /// <summary>Fireballs over a crowd that already burns.</summary>
    [Shot("BattleFire")]
    public static void Fire(HeadlessScreen screen)
    {
        MatchRunner.SetUp(seed: 16, race: GubRaceID.Flame, arena: "Arenas/Meadow/Burrow");
        var game = MatchRunner.Start();
        var players = game.GetPlayerManagerList();
        players.ForEach(player => player.RemoveAI());
        var thrower = players[0].FirstGub!;
        var place = game.CameraControllerGame!.GameCamera.Position;
        // Five victims from -2.4 to 2.4 in steps of 1.2; Throw aims above the first, the third and
        // the fifth.
        for (var i = 0; i < 5; i++)
            players[1].SpawnNewGub(place + new Vector2(i * 1.2f - 2.4f, 0));
        screen.Run(1);
        // The first volley sets the crowd alight, and the second is caught in the air 0.15 seconds
        // after its start, which is why the waits differ.
        Throw();
        screen.Run(0.9f);
        Throw();
        screen.Run(0.15f);

        void Throw()
        {
            // Takes the projectile from the thrower's FlameGub, so the match must be set up with
            // the Flame race. The owner is set at once, before the fireball gets a frame.
            foreach (var x in (float[])[-2.4f, 0, 2.4f])
                thrower.Object.GetInChildren<FlameGub>()!.projectilePrefabs[0].Instantiate(game.GetObjectsContainer, place + new Vector2(x, 2)).SetOwner(thrower);
        }
    }

    private static void Play(HeadlessScreen screen, float seconds, int? suddenDeath = null, GubRaceID race = GubRaceID.Origin)
    {
        MatchRunner.SetUp(seed: 13, race: race);
        // Nobody wins by numbers, so that the crowds get large.
        Settings.general.gubsVictoryAmount = 200;
        if (suddenDeath != null)
            Settings.general.suddenDeathTimer = (QModules.GameConfiguration.SpecialTypes.Duration)suddenDeath.Value;
        var game = MatchRunner.Start();
        game.GetPlayerManagerList().ForEach(player => player.CreateAI(AIBehaviour.Aggressive));
        screen.Run(seconds);
        // At the start the camera is left to the game's own opening. Later it glides to the crowd
        // during the last 1.2 seconds, so BattleMiddle is taken after 31.2 seconds and not 30.
        if (seconds > 2)
            LookAt(game.CameraControllerGame!, game.HumanPlayer!.MedianGubsPosition);
        screen.Run(1.2f);
    }

    private static void LookAt(CameraControllerGame camera, Vector2 place) =>
        camera.AnimateTo(place with { Y = camera.HeightToSee(place.Y) }, useCurve: true);
}
