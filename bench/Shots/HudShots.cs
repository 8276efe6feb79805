/*
 * Takes pictures of the battle's display by forcing a state onto a match that is already running.
 * Show carries them all: it starts a match, waits 8 seconds, applies the change it was given and
 * waits another 0.8 for the display to follow. Changes are passed as lambdas because the human
 * player exists only once the match has started. Aiming and NoMana then go on with pointer input,
 * Cast with a spell, and ShowEnd with a longer wait.
 */
namespace Mirelo.Bench;

/// <summary>The battle's display in all its states, over a running match.</summary>
internal static class HudShots
{
    [Shot("HudStart")]
    public static void Start(HeadlessScreen screen) => Show(screen, () => Human.manaPoints = 3.4f);

    [Shot("HudReady")]
    public static void Ready(HeadlessScreen screen) => Show(screen, () => Human.manaPoints = 10);

    [Shot("HudAiming")]
    public static void Aiming(HeadlessScreen screen)
    {
        Show(screen, () => Human.manaPoints = 8);
        // Starts at the middle of the action, on the spell's button, and ends one unit below the
        // human's first gub, both in screen coordinates as the input expects.
        var from = ScriptedPlayer.PointOn(GUIManager.instance!.GetSpellButton(SpellID.Offspring));
        var to = Camera.Main!.WorldToScreen(Human.FirstGub!.Object.Position - Vector2.UnitY);
        Input.FeedPointerDown(from);
        screen.Frame();
        // Twelve moves with a frame after each, so that the game sees a drag and not a jump: step
        // 3 is a quarter of the way. The pointer is never lifted, which keeps the spell in aiming
        // for the picture.
        for (var step = 1; step <= 12; step++)
        {
            Input.FeedPointerMove(Vector2.Lerp(from, to, step / 12f));
            screen.Frame();
        }
        screen.Run(0.4f);
    }

    [Shot("HudNoMana")]
    public static void NoMana(HeadlessScreen screen)
    {
        Show(screen, () => Human.manaPoints = 1.2f);
        // A press that is held; the 1.2 mana set above is too little for the spell, and the
        // picture shows the answer a quarter of a second later.
        Input.FeedPointerDown(ScriptedPlayer.PointOn(GUIManager.instance!.GetSpellButton(SpellID.Offspring)));
        screen.Run(0.25f);
    }

    [Shot("HudCast")]
    public static void Cast(HeadlessScreen screen)
    {
        Show(screen, () => Human.manaPoints = 9, GubRaceID.Splitter);
        // CastSpell is given a place but no gubs, so the gub has to be among the active ones
        // before the call.
        Human.ActiveSpellGubs.Add(Human.FirstGub!);
        Human.CastSpell(SpellID.Impulse, Human.FirstGub!.Object.Position, 1);
        screen.Run(0.3f);
    }

    /// <summary>At a sunflower, with more mana than fits, and a hint under the status bars.</summary>
    [Shot("HudFed")]
    public static void Fed(HeadlessScreen screen) => Show(screen, () =>
    {
        Human.manaPoints = 13.5f;
        GUIManager.instance!.ToggleManaRateBonusFeedback(true);
        GUIManager.instance.playerStatusBarPanel.ShowToolTipText("MRL_STR_GAME_MODE_MACEDONIA_TUTORIAL_CALLOUT", 5, showAnimation: true);
    });

    [Shot("HudFrozen")]
    public static void Frozen(HeadlessScreen screen) => Show(screen, () =>
    {
        Human.manaPoints = 6;
        Human.DisableSpellCasting(8);
    });

    [Shot("HudPause")]
    public static void Pause(HeadlessScreen screen) => Show(screen, () => GUIManager.instance!.PauseGamePopup());

    [Shot("HudVictory")]
    public static void Victory(HeadlessScreen screen) => ShowEnd(screen, () => GameManager.Instance!.KillEnemies());

    [Shot("HudDefeat")]
    public static void Defeat(HeadlessScreen screen) => ShowEnd(screen, () => GameManager.Instance!.ForceLoseByAmount());

    private static PlayerManager Human => GameManager.Instance!.HumanPlayer!;

    private static void ShowEnd(HeadlessScreen screen, Action end)
    {
        Show(screen, end);
        // The end needs longer than the 0.8 seconds in Show, so the picture comes 5.8 seconds
        // after the match is decided.
        screen.Run(5);
    }

    private static void Show(HeadlessScreen screen, Action change, GubRaceID race = GubRaceID.Origin)
    {
        MatchRunner.SetUp(seed: 13, race: race);
        // Training comes between SetUp and Start, so that the match begins with the race already
        // trained. The default race is left as it is.
        if (race != GubRaceID.Origin)
            PlayVerb.Train(race);
        MatchRunner.Start();
        screen.Run(8);
        change();
        screen.Run(0.8f);
    }
}
