/*
 * Plays the tutorial by what it shows: Play starts the game, then waits a moment, checks whether
 * the game has moved to a later stage, and acts once, over and over. m_stage follows the game's
 * own stage one step at a time, and m_seconds counts the waiting within that stage, so patience is
 * measured per stage and not for the whole tutorial. Act picks one thing to do per round from what
 * the static finders see. These finders keep no state, so other players can use them too.
 */
namespace Mirelo.Bench;

/// <summary>
/// Somebody who has never seen the game: presses where the hand points, drags where the finger drags, and closes what is in the way.
/// </summary>
internal sealed class NewPlayer(PlayerHome home, HeadlessScreen screen, bool loses = false, bool restarts = false, string? shots = null)
{
    private const float Patience = 240;
    private const float LooksAround = 0.4f;

    /// <summary>
    /// The size is read once, so the screen must have its final size before a player is made.
    /// </summary>
    private readonly ScriptedPlayer m_hands = new((int)Screen.Size.X, (int)Screen.Size.Y);
    private int m_stage;
    private float m_seconds;
    private int m_pictures;

    /// <summary>Of a finger on the screen.</summary>
    public readonly record struct Way(Vector2 From, Vector2 To);

    /// <summary>
    /// Looked up at each use, so that no instance from before App.Reset is held on to.
    /// </summary>
    private static MetagameInfo Hub => MetagameInfo.Instance;

    /// <summary>False when it got stuck.</summary>
    public bool Play()
    {
        Start();
        while (m_seconds < Patience)
        {
            Wait(LooksAround);
            // If the game has gone ahead by several stages, each round passes one of them.
            // PassStage is false after the last, which is the only good end.
            if (Hub.CurrentTutorialStage > m_stage && !PassStage())
                return true;
            Act();
        }
        Console.WriteLine($"STUCK at stage {m_stage} in {Scenes.Current.Name}; usable: {string.Join(", ", UsableButtons().Select(button => button.Object.FullName))}");
        Look("stuck");
        return false;
    }

    /// <summary>Those that are seen and would react.</summary>
    public static List<Button> UsableButtons() => Usable<Button>();

    public static List<T> Usable<T>() where T : Control =>
        [.. Scenes.FindComponents<T>().Where(control => control.CanBeUsed && ScriptedPlayer.CanReach(control.Object))];

    /// <summary>When the game asks for one.</summary>
    public static void ChooseName()
    {
        // A name that is long enough already is left as it is.
        if (Scenes.FindComponent<UserNamePopup>() is { } popup && popup.m_inputField.Text.Length < popup.m_minNameLength)
            popup.m_inputField.Text = "ANN";
    }

    public static SceneObject? FindHand() => Scenes.FindObject(thing => thing.Name.StartsWith("TutorialHand_"));

    /// <summary>
    /// Within a twelfth of the screen's height, which is 60 pixels on 720 lines. The first such
    /// button wins, not the nearest.
    /// </summary>
    public static Button? FindPointedAt(SceneObject hand, IEnumerable<Button> usable) =>
        usable.FirstOrDefault(button => Vector2.Distance(ScriptedPlayer.PointOn(button.Object), hand.Position) < Screen.Size.Y / 12);

    /// <summary>Where the tutorial's finger swipes.</summary>
    public static Way? FindSwipe() => Scenes.FindComponent<Tutorial10MenuProcessor>() is { } swipes && Scenes.FindObject("FingerTutorial") != null
        ? new Way(swipes.m_swipeFrom.Position, swipes.m_swipeTo.Position)
        : null;

    /// <summary>From any spell that can be used onto one's own Gub.</summary>
    public static Way? FindSpell(GameManager game)
    {
        // Null while there is no Gub to drop a spell on or no spell is available; among several,
        // chance decides.
        var spells = Scenes.FindComponents<SpellButton>().Where(spell => spell.spellIsAvailable).ToList();
        return game.HumanPlayer?.FirstGub is { } gub && spells.Count > 0
            ? new Way(ScriptedPlayer.PointOn(spells[Rng.Range(0, spells.Count)].Object), ScriptedPlayer.PointOn(gub.Object))
            : null;
    }

    private void Start()
    {
        home.StartGame();
        // At most 200 rounds, which is at least 80 seconds, and they count against the patience
        // for the stage. Acting in between answers what asks for input during loading.
        for (var i = 0; i < 200 && Scenes.Current.Name is "BootScene" or "Loading" or "Empty"; i++)
        {
            Wait(LooksAround);
            Act();
        }
    }

    /// <summary>False after the last one.</summary>
    private bool PassStage()
    {
        // Read before m_stage goes up, since it is the index of the stage just finished.
        var type = GubAssetsDatabase.Instance.tutorialDatabase.tutorials[m_stage].processorType;
        Console.WriteLine($"stage {m_stage,2} {type,-22} {m_seconds,5:0.0} s");
        (m_stage, m_seconds) = (m_stage + 1, 0);
        if (Hub.TutorialStagesFinished)
            return false;
        if (restarts)
        {
            // Preferences are written out before the reset, so that the new start finds the
            // progress made so far.
            Preferences.Flush();
            App.Reset();
            Start();
        }
        return true;
    }

    /// <summary>
    /// Only this moves m_seconds; the time a tap or a drag takes isn't counted.
    /// </summary>
    private void Wait(float seconds)
    {
        m_hands.Run(seconds);
        m_seconds += seconds;
    }

    /// <summary>
    /// One action per round, the most urgent first. A battle with a popup over it is not fought:
    /// the popup has to be answered first. When there is nothing to do, about every third round
    /// leaves a picture.
    /// </summary>
    private void Act()
    {
        ChooseName();
        if (GameManager.Instance is { GameHasStarted: true, GameHasEnded: false } game && Scenes.FindComponent<SimplePopup>() == null)
            Fight(game);
        else if (FindSwipe() is { } swipe)
            Swipe(swipe);
        else if (FindWhatToPress() is { } button)
            Press(button);
        else if (m_seconds % 1.2f < LooksAround)
            Look("waits");
    }

    private void Swipe(Way swipe)
    {
        Look("swipe");
        m_hands.Drag(swipe.From, swipe.To);
        Wait(1);
    }

    private void Press(Button button)
    {
        Look(button.Name);
        // Drawing takes a frame, in which the button may go.
        if (button.IsAlive() && ScriptedPlayer.CanReach(button.Object))
            m_hands.Tap(button.Object);
    }

    private Button? FindWhatToPress()
    {
        var usable = UsableButtons();
        // While a hand is shown nothing else is pressed, even if it points at no usable button;
        // then the round is spent waiting.
        if (FindHand() is { } hand)
            return FindPointedAt(hand, usable);
        if (usable.Find(button => button.Name == "Accept") is { } accept)
            return accept;
        // The ground behind a popup is a button too, but nobody sees that.
        var popup = Scenes.FindComponents<SimplePopup>().LastOrDefault();
        // Without a popup both comparisons are with null, which no button equals, so the search
        // falls through to a button that glows.
        return usable.Find(button => button == popup?.m_okButton || button == popup?.m_closeButton) ?? usable.Find(button => button.Glows);
    }

    private void Fight(GameManager game)
    {
        // Counted from the start of the stage or of the last wait for it, not from the start of
        // the battle.
        if (loses && m_seconds > 8)
        {
            game.KillHumanPlayer();
            return;
        }
        if (FindSpell(game) is not { } spell)
            return;
        // With rounds of 0.4 seconds this draws about two of the seven or eight rounds in three
        // seconds.
        if (m_seconds % 3 < 2 * LooksAround)
            Look("battle");
        m_hands.Drag(spell.From, spell.To);
    }

    private void Look(string what)
    {
        // Without a folder nothing is drawn, so no extra frame passes in the game either.
        if (shots == null)
            return;
        screen.Settle(1);
        // The running number keeps the files in order, as in 007-02-swipe.png for the seventh
        // picture, in stage 2. A slash in a button's name would otherwise be taken for a folder.
        screen.Save(Path.Combine(shots, $"{++m_pictures:000}-{m_stage:00}-{what.Replace('/', '_')}.png"));
    }
}
