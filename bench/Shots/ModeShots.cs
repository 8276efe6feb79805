/*
 * Takes pictures of the game modes, either of the popup before a match or of a chosen second
 * within one. Popup loads the gameplay scene and leaves it waiting, while Play starts the match,
 * lets an AI play the human's side and brings the camera to a given x. The seconds in the marked
 * methods are tied to the timetable of their mode, so a change to a mode's timing calls for new
 * numbers here.
 */
namespace Mirelo.Bench;

/// <summary>Each mode in its popup and at its height.</summary>
internal static class ModeShots
{
    [Shot("ModePopupDrowning")]
    public static void PopupDrowning(HeadlessScreen screen) => Popup(screen, GameModeType.Drowning);

    [Shot("ModePopupFaster")]
    public static void PopupFaster(HeadlessScreen screen) => Popup(screen, GameModeType.Faster);

    [Shot("ModePopupAcidRain")]
    public static void PopupAcidRain(HeadlessScreen screen) => Popup(screen, GameModeType.AcidRain);

    [Shot("ModePopupMacedonia")]
    public static void PopupMacedonia(HeadlessScreen screen) => Popup(screen, GameModeType.Macedonia);

    [Shot("ModeDrowningWarning")]
    public static void HighTideAhead(HeadlessScreen screen) => Play(screen, GameModeType.Drowning, "Lagoon", 88, 0);

    /// <summary>
    /// Seven seconds after the warning's picture, in another arena.
    /// </summary>
    [Shot("ModeDrowningHigh")]
    public static void HighTide(HeadlessScreen screen) => Play(screen, GameModeType.Drowning, "Reef", 95, 10);

    [Shot("ModeFasterCountdown")]
    public static void Countdown(HeadlessScreen screen) => Play(screen, GameModeType.Faster, "Aurora", 22, -3);

    /// <summary>
    /// The camera sets off at 22.4 seconds and arrives for the picture at 25.4, just after the
    /// countdown that the shot above catches at 22.
    /// </summary>
    [Shot("ModeFasterBegins")]
    public static void RushBegins(HeadlessScreen screen) => Play(screen, GameModeType.Faster, "Fireflies", 25.4f, -10);

    [Shot("ModeFasterRush")]
    public static void Rush(HeadlessScreen screen) => Play(screen, GameModeType.Faster, "Fireflies", 56, 4);

    [Shot("ModeAcidRainWarning")]
    public static void RainAhead(HeadlessScreen screen) => Play(screen, GameModeType.AcidRain, "Roofs", 29, 6);

    [Shot("ModeAcidRainFalls")]
    public static void Rain(HeadlessScreen screen) => Play(screen, GameModeType.AcidRain, "Roofs", 34.4f, -7);

    [Shot("ModeFruitFalls")]
    public static void Fruits(HeadlessScreen screen) => Play(screen, GameModeType.Macedonia, "Orchard", 30, 2);

    [Shot("ModeFruitFeast")]
    public static void Feast(HeadlessScreen screen) => Play(screen, GameModeType.Macedonia, "Basket", 38, 0);

    /// <summary>
    /// Doesn't call MatchRunner.Start, so the popup is still open after two seconds.
    /// </summary>
    private static void Popup(HeadlessScreen screen, GameModeType mode)
    {
        MatchRunner.SetUp(seed: 5, mode);
        Scenes.Load("GameplayScene");
        screen.Run(2);
    }

    /// <param name="lookAt">Null looks at a fruit.</param>
    private static void Play(HeadlessScreen screen, GameModeType mode, string arena, float seconds, float? lookAt)
    {
        // The mode's enum name is part of the path: Drowning with "Reef" loads
        // "GameModes/Drowning/Arenas/Reef". Renaming a member or a folder breaks the shot.
        MatchRunner.SetUp(seed: 5, mode, arena: $"GameModes/{mode}/Arenas/{arena}");
        var game = MatchRunner.Start();
        // Nobody wins before the picture is taken.
        game.gubsVictoryAmount = 200;
        game.HumanPlayer!.CreateAI(AIBehaviour.Mixed);
        // Keeps the last three seconds for the camera's way, so the whole adds up to the given
        // time: 95 runs 92 and then 3. Values below 3 would make this negative.
        screen.Run(seconds - 3);
        // Zero is a place like any other and looks at x 0. Null needs a fruit in the scene at this
        // moment, three seconds before the picture.
        game.CameraControllerGame!.AnimateToX(lookAt ?? Scenes.FindComponent<MacedoniaWorldItem>()!.Object.Position.X, useCurve: false);
        screen.Run(3);
    }
}
