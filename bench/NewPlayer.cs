/*
 * Plays the tutorial on a given home by scripted touches and tells whether it came to the end.
 * Play starts the game, then alternates Wait, which runs frames and counts seconds, with Act,
 * which picks one deed from what the scene shows. When the hub's stage overtakes m_stage,
 * PassStage sets the clock back and, if asked, restarts the game on the same home. Look saves
 * numbered pictures on the way when a folder for them was given.
 */
using QModules;

namespace Mirelo.Bench;

/// <summary>
/// Somebody who has never seen the game: presses where the hand points, drags where the finger drags, and closes what is in the way.
/// </summary>
internal sealed class NewPlayer(PlayerHome home, bool loses, bool restarts, HeadlessScreen screen, string? shots)
{
    /// <summary>
    /// Seconds allowed for one stage, not for the whole tutorial, since PassStage sets m_seconds
    /// back to 0.
    /// </summary>
    private const float Patience = 240;
    private const float LooksAround = 0.4f;

    private readonly ScriptedPlayer m_hands = new((int)Screen.Size.X, (int)Screen.Size.Y);
    /// <summary>
    /// Stages passed so far, and so the index of the one being played. It moves by one in a round
    /// of Play, even if the hub has jumped further.
    /// </summary>
    private int m_stage;
    private float m_seconds;
    private int m_pictures;

    private static MetagameInfo Hub => MetagameInfo.Instance;

    /// <summary>False when it got stuck.</summary>
    public bool Play()
    {
        Start();
        while (m_seconds < Patience)
        {
            Wait(LooksAround);
            if (Hub.CurrentTutorialStage > m_stage && !PassStage())
                return true;
            Act();
        }
        Console.WriteLine($"STUCK at stage {m_stage} in {Scenes.Current.Name}; usable: {string.Join(", ", UsableButtons().Select(button => button.Object.FullName))}");
        Look("stuck");
        return false;
    }

    /// <summary>Those that are seen and would react.</summary>
    public static List<Button> UsableButtons() =>
        [.. Scenes.FindComponents<Button>().Where(button => button.CanBeUsed && ScriptedPlayer.CanReach(button.Object))];

    private void Start()
    {
        home.StartGame();
        // Act runs here too, so that what asks for an answer during the start gets one. After 200
        // rounds of 0.4 s, 80 s in all, Play goes on with whatever scene there is.
        for (var i = 0; i < 200 && Scenes.Current.Name is "BootScene" or "Loading" or "Empty"; i++)
        {
            Wait(LooksAround);
            Act();
        }
    }

    /// <summary>False after the last one.</summary>
    private bool PassStage()
    {
        // Read before m_stage moves on, because it belongs to the stage just finished.
        var type = GubAssetsDatabase.Instance.tutorialDatabase.tutorials[m_stage].processorType;
        Console.WriteLine($"stage {m_stage,2} {type,-22} {m_seconds,5:0.0} s");
        (m_stage, m_seconds) = (m_stage + 1, 0);
        if (Hub.TutorialStagesFinished)
            return false;
        if (restarts)
        {
            // Written out before the reset, so that the next start finds this stage's progress in
            // the home. The seconds of that start count towards the next stage.
            Preferences.Flush();
            App.Reset();
            Start();
        }
        return true;
    }

    private void Wait(float seconds)
    {
        m_hands.Run(seconds);
        m_seconds += seconds;
    }

    private void Act()
    {
        if (Scenes.FindComponent<UserNamePopup>() is { } name && name.m_inputField.Text == "")
            name.m_inputField.Text = "ANN";
        // Order matters: a popup in the middle of a battle stops the fighting and is left to
        // FindWhatToPress.
        if (GameManager.Instance is { GameHasStarted: true, GameHasEnded: false } game && Scenes.FindComponent<SimplePopup>() == null)
            Fight(game);
        else if (Scenes.FindComponent<Tutorial10MenuProcessor>() is { } swipes && Scenes.FindObject("FingerTutorial") != null)
            Swipe(swipes.m_swipeFrom, swipes.m_swipeTo);
        else if (FindWhatToPress() is { } button)
            Press(button);
        else if (m_seconds % 1.2f < LooksAround)
            Look("waits");
    }

    private void Swipe(SceneObject from, SceneObject to)
    {
        Look("swipe");
        m_hands.Drag(from.Position, to.Position);
        Wait(1);
    }

    private void Press(Button button)
    {
        Look(button.Name);
        // Drawing takes a frame, in which the button may go.
        if (button.IsAlive() && ScriptedPlayer.CanReach(button.Object))
            m_hands.Tap(button.Object);
    }

    /// <summary>
    /// A hand on the screen decides alone: with no usable button within 60 of it the answer is null
    /// and Act waits, rather than trying another button.
    /// </summary>
    private Button? FindWhatToPress()
    {
        var usable = UsableButtons();
        if (Scenes.FindObject(thing => thing.Name.StartsWith("TutorialHand_")) is { } hand)
            return usable.Where(button => Vector2.Distance(ScriptedPlayer.PointOn(button.Object), hand.Position) < 60).FirstOrDefault();
        if (usable.Find(button => button.Name == "Accept") is { } accept)
            return accept;
        // The ground behind a popup is a button too, but nobody sees that.
        var popup = Scenes.FindComponents<SimplePopup>().LastOrDefault();
        return usable.Find(button => button == popup?.m_okButton || button == popup?.m_closeButton) ?? usable.Find(button => button.Glows);
    }

    private void Fight(GameManager game)
    {
        if (loses && m_seconds > 8)
        {
            game.KillHumanPlayer();
            return;
        }
        var spells = Scenes.FindComponents<SpellButton>().Where(spell => spell.spellIsAvailable).ToList();
        if (game.HumanPlayer?.FirstGub is not { } gub || spells.Count == 0)
            return;
        // A picture only in the first 0.8 of every 3 seconds, not for each spell.
        if (m_seconds % 3 < 2 * LooksAround)
            Look("battle");
        var from = ScriptedPlayer.PointOn(spells[Rng.Range(0, spells.Count)].Object);
        m_hands.Drag(from, ScriptedPlayer.PointOn(gub.Object));
    }

    private void Look(string what)
    {
        if (shots == null)
            return;
        screen.Settle(1);
        // The seventh picture, taken in stage 2 of a swipe, is 007-02-swipe.png. A slash in a
        // button's name would otherwise be taken for a folder.
        screen.Save(Path.Combine(shots, $"{++m_pictures:000}-{m_stage:00}-{what.Replace('/', '_')}.png"));
    }
}
