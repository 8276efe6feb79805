/*
 * Turns a MonkeyStep into input or into a change of the game's surroundings. Do looks the deed up
 * in a table that the constructor fills, and the handlers feed Input, run frames or call Fortune.
 * Press, Move, Release and Tap share m_held, the last place of each finger that a Press left down,
 * so that a held finger isn't pressed again and a free one isn't released. NameOf makes the names
 * by which MonkeyIdeas chooses a control and Tap finds it again.
 */
using System.Net;
using System.Text.RegularExpressions;
using Mirelo.Server;
using QModules.Localization;

namespace Mirelo.Bench;

/// <summary>Does what a monkey thinks of, as far as it can be done at the moment.</summary>
internal sealed partial class MonkeyHands
{
    /// <summary>
    /// A step keeps only the index, so another order would change what recorded runs do; a size
    /// added at the end leaves them alone.
    /// </summary>
    public static readonly (int Width, int Height)[] Sizes = [(1280, 720), (960, 540), (1920, 1080), (1000, 760), (2400, 1080), (960, 1400), (1024, 768)];

    /// <summary>Null for a server that works again.</summary>
    public static readonly ServerTrouble?[] Troubles =
    [
        new ServerTrouble { IsOffline = true }, new ServerTrouble { LosesAnswer = true }, new ServerTrouble { Body = "{}" },
        new ServerTrouble { Status = HttpStatusCode.InternalServerError }, null, null, null, null,
    ];

    private const int RemindersOfHiddenWindow = 3;

    private readonly WatchedGame m_game;
    private readonly Dictionary<MonkeyDeed, Action<MonkeyStep>> m_deeds;
    private readonly Dictionary<int, Vector2> m_held = [];

    public MonkeyHands(WatchedGame game)
    {
        m_game = game;
        // CalmDown and Hurry have no entry because Monkey handles them itself; Do would throw on
        // them.
        m_deeds = new Dictionary<MonkeyDeed, Action<MonkeyStep>>
        {
            [MonkeyDeed.Wait] = Wait,
            [MonkeyDeed.Tap] = Tap,
            [MonkeyDeed.Press] = step => Press(PlaceOf(step), (int)step.N),
            [MonkeyDeed.Move] = step => Move(PlaceOf(step), (int)step.N),
            [MonkeyDeed.Release] = step => Release(PlaceOf(step), (int)step.N),
            [MonkeyDeed.Wheel] = step => Input.FeedWheel(step.N),
            [MonkeyDeed.Key] = step => Input.FeedKey(Enum.Parse<Key>(step.What)),
            [MonkeyDeed.Type] = Type,
            [MonkeyDeed.Resize] = step => Screen.Resize(Sizes[(int)step.N].Width, Sizes[(int)step.N].Height),
            [MonkeyDeed.Focus] = step => SetFocus(step.N > 0),
            [MonkeyDeed.Hide] = Hide,
            [MonkeyDeed.Language] = step => Localization.SetLanguage(step.What),
            [MonkeyDeed.Clock] = step => game.Clock.Pass(step.N),
            [MonkeyDeed.Online] = step => Engine.Desktop.IsOnline = step.N > 0,
            [MonkeyDeed.Trouble] = step => game.Server.Trouble = Troubles[(int)step.N],
            [MonkeyDeed.Restart] = _ => Restart(game.Restart),
            [MonkeyDeed.ChangeDevice] = _ => Restart(game.ChangeDevice),
            [MonkeyDeed.Win] = _ => Fortune.Win(),
            [MonkeyDeed.Lose] = _ => Fortune.Lose(),
            [MonkeyDeed.Gift] = _ => Fortune.Give(),
            [MonkeyDeed.Tire] = _ => Fortune.Tire(),
            [MonkeyDeed.Chest] = step => Fortune.GiveChest(step.What),
            [MonkeyDeed.FinishMissions] = _ => Fortune.FinishMissions(),
            [MonkeyDeed.Succeed] = _ => Fortune.Succeed(),
        };
    }

    /// <summary>How often each control was tapped.</summary>
    public Dictionary<string, int> Taps { get; } = [];

    /// <summary>Its place in the tree, alike for all of a list. In the developers' menu only the words tell them apart.</summary>
    public static string NameOf(Control control)
    {
        var path = control.Object.FullName.Split('/');
        var name = control.GetInParents<DebugMenuController>() != null && control.Object.GetInChildren<Label>() is { Text: not "" } label
            ? $"{path[0]}/{label.Text}"
            : string.Join('/', path.TakeLast(4));
        // Each row of digits becomes a single 0: A/B/C/D/Item12 ends up as B/C/D/Item0, and so
        // does Item3 beside it. That is why Tap needs N to choose among controls of one name.
        return Digits().Replace(name, "0");
    }

    public void Do(MonkeyStep step) => m_deeds[step.Deed](step);

    /// <summary>Takes all fingers off.</summary>
    public void LetGo()
    {
        foreach (var (finger, place) in m_held)
            Input.Feed(new InputEvent(InputKind.PointerUp, place, finger));
        m_held.Clear();
    }

    /// <summary>
    /// Shares still fit after a resize: 0.5 and 0.5 mean 640, 360 in a window of 1280 x 720, and
    /// 480, 270 in one of 960 x 540.
    /// </summary>
    private static Vector2 PlaceOf(MonkeyStep step) => new Vector2(step.X, step.Y) * Screen.Size;

    private static void Type(MonkeyStep step)
    {
        if (Input.WantsText)
            Input.FeedText(step.What);
    }

    private void Wait(MonkeyStep step)
    {
        for (var i = 0; i < step.N; i++)
            m_game.Frame(step.X);
    }

    private void Tap(MonkeyStep step)
    {
        // The control may be gone since the step was thought of, or be missing in a shortened run.
        // Then nothing is fed and no tap is counted.
        if (NewPlayer.Usable<Control>().Where(control => NameOf(control) == step.What).ElementAtOrDefault((int)step.N) is not { } control)
            return;
        Taps[step.What] = Taps.GetValueOrDefault(step.What) + 1;
        var (place, finger) = (ScriptedPlayer.PointOn(control.Object), (int)step.X);
        // A finger that an earlier Press left down has to come up first, or it would go down
        // twice. For a free finger the default place doesn't matter, as Release then does nothing.
        Release(m_held.GetValueOrDefault(finger), finger);
        Input.Feed(new InputEvent(InputKind.PointerDown, place, finger, IsFinger: finger > 0));
        if (step.Y > 0)
            m_game.Frame(m_game.FrameTime);
        Input.Feed(new InputEvent(InputKind.PointerUp, place, finger, IsFinger: finger > 0));
    }

    private void Press(Vector2 place, int finger)
    {
        if (m_held.TryAdd(finger, place))
            Input.Feed(new InputEvent(InputKind.PointerDown, place, finger));
    }

    /// <summary>Only a mouse moves without being held.</summary>
    private void Move(Vector2 place, int finger)
    {
        // The place is kept up to date because LetGo and Tap lift the finger where it was last.
        if (m_held.ContainsKey(finger))
            m_held[finger] = place;
        else if (finger > 0)
            return;
        Input.Feed(new InputEvent(InputKind.PointerMoved, place, finger));
    }

    private void Release(Vector2 place, int finger)
    {
        if (m_held.Remove(finger))
            Input.Feed(new InputEvent(InputKind.PointerUp, place, finger));
    }

    private void SetFocus(bool hasFocus)
    {
        if (!hasFocus)
        {
            // Cancelled pointers must be forgotten here too; otherwise a later Release would feed
            // an up for a press that no longer counts, and Press would ignore the finger.
            Input.CancelPointers();
            m_held.Clear();
        }
        App.SetFocus(hasFocus);
    }

    private void Hide(MonkeyStep step)
    {
        // The pause lasts until the method returns, so the clock moves on by N seconds while the
        // game is paused, and no frame is run meanwhile.
        using var pause = App.Pause();
        for (var i = 0; i < RemindersOfHiddenWindow; i++)
            App.RaiseHidden();
        m_game.Clock.Pass(step.N);
    }

    private void Restart(Action restart)
    {
        // Fingers come up while the old game still runs. Left in m_held, they would be taken for
        // held after the restart, and Press would ignore them.
        LetGo();
        restart();
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();
}
