/*
 * Brings the game back to its menu, or one stage further in the tutorial, by acting on what the
 * screen offers. FindTheWay lets some time pass, checks whether it has arrived and otherwise calls
 * Act, which does one thing: fight, swipe, press or go back. Input takes effect only as game.Frame
 * runs on. During one search m_presses counts how often each button was pressed, which steers Act
 * to those tried least, and m_stage keeps the tutorial stage to get beyond.
 */
namespace Mirelo.Bench;

/// <summary>A sensible player, who takes over from the monkey and has to find the way back to the menu, or on in the tutorial.</summary>
internal sealed class CalmPlayer(WatchedGame game, Random random)
{
    /// <summary>After looking around so often a player would give up.</summary>
    private const int Patience = 500;
    private const float LooksAround = 0.4f;

    /// <summary>After pressing so often where the hand points, a player tries something else.</summary>
    private const int Trust = 20;

    /// <summary>
    /// Counted by name, so a button that is built anew keeps its count, and buttons of the same
    /// name share one.
    /// </summary>
    private readonly Dictionary<string, int> m_presses = [];
    private int m_stage;

    /// <summary>Presses again or goes back just after each press, at the worst moment if there is one.</summary>
    public bool IsInHurry { get; set; }

    private static MetagameInfo Hub => MetagameInfo.Instance;

    private static bool IsInTutorial => MetagameInfo.HasInstance && !Hub.TutorialStagesFinished;

    /// <summary>
    /// The menu counts as reached only if nothing else is loaded or lies over it and the play
    /// button can be reached. A development build may pass with a play button that can't be used.
    /// </summary>
    private static bool IsAtMenu => MetagameInfo.HasInstance && Hub.TutorialStagesFinished && Scenes.Loaded.Count == 1
        && StageSelection.instance is { IsAnyPopupVisible: false } menu && menu.m_playButton.m_button is { } play && (play.CanBeUsed || App.IsDevelopmentBuild) && ScriptedPlayer.CanReach(play.Object);

    /// <summary>False when there is none.</summary>
    public bool FindTheWay()
    {
        m_presses.Clear();
        m_stage = -1;
        for (var looks = 0; looks < Patience; looks++)
        {
            // Lets 0.4 s go by in frames, so that the game can answer the last act. A frame counts
            // for no more than Time.LongestFrame, so longer ones don't cut the wait short.
            for (var left = LooksAround; left > 0; left -= Math.Min(game.FrameTime, Time.LongestFrame))
                game.Frame(game.FrameTime);
            // Comes before Act, so nothing is pressed once the goal is reached. In the tutorial a
            // stage must have been noted first, or there would be nothing to compare with.
            if (IsAtMenu || IsInTutorial && m_stage >= 0 && Hub.CurrentTutorialStage > m_stage)
                return true;
            Act();
            // Noted once, when the hub first exists, and then left alone: progress is measured
            // from there.
            if (m_stage < 0 && MetagameInfo.HasInstance)
                m_stage = Hub.CurrentTutorialStage;
        }
        game.FindStuck($"stage {m_stage}, usable: {string.Join(", ", NewPlayer.UsableButtons().Select(MonkeyHands.NameOf).Take(12))}");
        return false;
    }

    private void Act()
    {
        NewPlayer.ChooseName();
        // The developers' menu may be open when this player takes over. It is closed, and time set
        // back to its normal pace.
        if (Scenes.FindComponent<DebugMenuController>() is { } developersMenu)
        {
            developersMenu.SetDebugMenuShown(false);
            Time.Scale = 1;
        }
        // A running battle comes before swipes and buttons, but not while a popup is open, which
        // has to be answered first.
        if (GameManager.Instance is { GameHasStarted: true, GameHasEnded: false } battle && Scenes.FindComponent<SimplePopup>() == null && !Sandbox.instance.IsAlive())
        {
            Fight(battle);
            return;
        }
        if (NewPlayer.FindSwipe() is { } swipe)
        {
            game.Hands.Drag(swipe.From, swipe.To);
            return;
        }
        var usable = NewPlayer.UsableButtons().Where(button => button.Name != "Leave" && button.GetInParents<DebugMenuController>() == null).ToList();
        // With both on screen, the player could go to and fro without end.
        if (usable.Exists(button => button.Name == "Forward"))
            usable.RemoveAll(button => button.Name == "Back");
        // The hand is followed first, until its button has been pressed 20 times. Next, outside
        // the tutorial, one look in four goes back, and one in four of the rest presses "Back" if
        // there is one. With nothing usable it has to go back, so the last branch always finds a
        // button. There the least pressed one wins: the random part stays below 1 and only decides
        // between equal counts.
        if (NewPlayer.FindHand() is { } hand && NewPlayer.FindPointedAt(hand, usable) is { } pointed && m_presses.GetValueOrDefault(MonkeyHands.NameOf(pointed)) < Trust)
            Press(pointed);
        else if (usable.Count == 0 || !IsInTutorial && random.Next(4) == 0)
            GoBack();
        else if (!IsInTutorial && random.Next(4) == 0 && usable.Find(button => button.Name == "Back") is { } back)
            Press(back);
        else
            Press(usable.MinBy(button => m_presses.GetValueOrDefault(MonkeyHands.NameOf(button)) + random.NextSingle())!);
    }

    /// <summary>
    /// Outside the tutorial the battle is simply cut short. In it a spell has to be dragged as a
    /// player would, and if none is found, nothing happens until the next look.
    /// </summary>
    private void Fight(GameManager battle)
    {
        if (!IsInTutorial)
            battle.KillEnemies();
        else if (NewPlayer.FindSpell(battle) is { } spell)
            game.Hands.Drag(spell.From, spell.To);
    }

    private void GoBack()
    {
        game.Diary.Write("goes back");
        Input.FeedKey(Key.Escape);
    }

    private void Press(Button button)
    {
        // Both are read before the press, which may remove the button; a second press needs the
        // place again.
        var (name, place) = (MonkeyHands.NameOf(button), ScriptedPlayer.PointOn(button.Object));
        m_presses[name] = m_presses.GetValueOrDefault(name) + 1;
        game.Diary.Write($"presses {name}");
        Press(place);
        if (IsInHurry)
            PressOnceMore(place);
    }

    /// <summary>Whatever comes next shares the frame of the release.</summary>
    private void Press(Vector2 place)
    {
        // One frame has to pass between down and up, so that the game sees the pointer held.
        Input.FeedPointerDown(place);
        game.Frame(game.FrameTime);
        Input.FeedPointerUp(place);
    }

    /// <summary>
    /// Adds none to two more acts, each after 0 to 24 frames, and either goes back or presses the
    /// same place, whatever is there by then. A wait of 0 puts it in the same frame as the release.
    /// </summary>
    private void PressOnceMore(Vector2 place)
    {
        const int latest = 25;
        for (var times = random.Next(3); times > 0; times--)
        {
            for (var frames = random.Next(latest); frames > 0; frames--)
                game.Frame(game.FrameTime);
            if (random.Next(2) == 0)
            {
                GoBack();
                continue;
            }
            game.Diary.Write("presses again");
            Press(place);
        }
    }
}
