using System.Net;
using System.Text.RegularExpressions;
using Mirelo.Server;
using QModules;
using QModules.Localization;

namespace Mirelo.Bench;

/// <summary>Does what a monkey thinks of, as far as it can be done at the moment.</summary>
internal sealed partial class MonkeyHands(WatchedGame game)
{
    public static readonly (int Width, int Height)[] Sizes = [(1280, 720), (960, 540), (1920, 1080), (1000, 760), (2400, 1080), (960, 1400), (1024, 768)];

    /// <summary>Null for a server that works again.</summary>
    public static readonly ServerTrouble?[] Troubles =
    [
        new ServerTrouble { IsOffline = true }, new ServerTrouble { LosesAnswer = true }, new ServerTrouble { Body = "{}" },
        new ServerTrouble { Status = HttpStatusCode.InternalServerError }, null, null, null, null,
    ];

    private const int RemindersOfHiddenWindow = 3;
    private const int GiftOfCoins = 5000;
    private const int GiftOfGems = 1500;
    private const int LongStreak = 10;

    private readonly Dictionary<int, Vector2> m_held = [];

    /// <summary>How often each control was tapped.</summary>
    public Dictionary<string, int> Taps { get; } = [];

    private static MetagameInfo Hub => MetagameInfo.Instance;

    private static bool HasPlayer => MetagameInfo.HasInstance && Hub.CurrencyManager != null;

    private static GameManager? Battle => GameManager.Instance is { GameHasStarted: true, GameHasEnded: false } game && !Sandbox.instance.IsAlive() ? game : null;

    /// <summary>Its place in the tree, alike for all of a list. In the developers' menu only the words tell them apart.</summary>
    public static string NameOf(Control control)
    {
        var path = control.Object.FullName.Split('/');
        var name = control.GetInParents<DebugMenuController>() != null && control.Object.GetInChildren<Label>() is { Text: not "" } label
            ? $"{path[0]}/{label.Text}"
            : string.Join('/', path.TakeLast(4));
        return Digits().Replace(name, "0");
    }

    public void Do(MonkeyStep step)
    {
        var (count, place) = ((int)step.N, new Vector2(step.X, step.Y) * Screen.Size);
        switch (step.Deed)
        {
            case MonkeyDeed.Wait:
                for (var i = 0; i < count; i++)
                    game.Frame(step.X);
                break;
            case MonkeyDeed.Tap when NewPlayer.Usable<Control>().Where(control => NameOf(control) == step.What).ElementAtOrDefault(count) is { } control:
                Taps[step.What] = Taps.GetValueOrDefault(step.What) + 1;
                Tap(ScriptedPlayer.PointOn(control.Object), (int)step.X, isHeld: step.Y > 0);
                break;
            case MonkeyDeed.Press:
                Press(place, count);
                break;
            case MonkeyDeed.Move:
                Move(place, count);
                break;
            case MonkeyDeed.Release:
                Release(place, count);
                break;
            case MonkeyDeed.Wheel:
                Input.FeedWheel(step.N);
                break;
            case MonkeyDeed.Key:
                Input.FeedKey(Enum.Parse<Key>(step.What));
                break;
            case MonkeyDeed.Type when Input.WantsText:
                Input.FeedText(step.What);
                break;
            case MonkeyDeed.Resize:
                Screen.Resize(Sizes[count].Width, Sizes[count].Height);
                break;
            case MonkeyDeed.Focus:
                SetFocus(count > 0);
                break;
            case MonkeyDeed.Hide:
                Hide(step.N);
                break;
            case MonkeyDeed.Language:
                Localization.SetLanguage(step.What);
                break;
            case MonkeyDeed.Clock:
                game.Clock.Pass(step.N);
                break;
            case MonkeyDeed.Online:
                Engine.Desktop.IsOnline = count > 0;
                break;
            case MonkeyDeed.Trouble:
                game.Server.Trouble = Troubles[count];
                break;
            case MonkeyDeed.Restart:
                LetGo();
                game.Restart();
                break;
            case MonkeyDeed.ChangeDevice when HasPlayer && Hub.TutorialStagesFinished:
                LetGo();
                game.ChangeDevice();
                break;
            case MonkeyDeed.Win:
                Battle?.KillEnemies();
                break;
            case MonkeyDeed.Lose:
                Battle?.KillHumanPlayer();
                break;
            default:
                if (HasPlayer)
                    ChangeFortune(step);
                break;
        }
    }

    /// <summary>Takes all fingers off.</summary>
    public void LetGo()
    {
        foreach (var (finger, place) in m_held)
            Input.Feed(new InputEvent(InputKind.PointerUp, place, finger));
        m_held.Clear();
    }

    private static void ChangeFortune(MonkeyStep step)
    {
        switch (step.Deed)
        {
            case MonkeyDeed.Gift:
                Hub.CurrencyManager.IncreaseBalance(CurrencyType.Soft, GiftOfCoins, "gift", "", "");
                Hub.CurrencyManager.IncreaseBalance(CurrencyType.Hard, GiftOfGems, "gift", "", "");
                EnergyManager.Instance.AddEnergy(Math.Max(1, EnergyManager.Instance.EnergyMissing()), "gift");
                break;
            case MonkeyDeed.Tire when Hub.TutorialStagesFinished:
                EnergyManager.Instance.SpendEnergy(EnergyManager.Instance.currentEnergy);
                break;
            case MonkeyDeed.Chest when Hub.TutorialStagesFinished:
                GachaManager.OpenGachaScene(step.What, null, "monkey");
                break;
            case MonkeyDeed.FinishMissions when Hub.TutorialStagesFinished:
                DailyMissionsManager.instance.CompleteAllActiveMissions();
                break;
            case MonkeyDeed.Succeed when Hub.TutorialStagesFinished:
                var race = Hub.PlayerGubSelected;
                MasteryManager.AddGubMasteryPoints(race, MasteryManager.GetMaxMasteryPoints(race) - MasteryManager.GetGubMasteryPoints(race) - 1);
                Hub.PlayerProgress.UpdateLeaderboardWinsteak(LongStreak, evenIfThereIsNoLeaderboard: false);
                break;
        }
    }

    private void Tap(Vector2 place, int finger, bool isHeld)
    {
        Release(m_held.GetValueOrDefault(finger), finger);
        Input.Feed(new InputEvent(InputKind.PointerDown, place, finger, IsFinger: finger > 0));
        if (isHeld)
            game.Frame(game.FrameTime);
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
            Input.CancelPointers();
            m_held.Clear();
        }
        App.SetFocus(hasFocus);
    }

    private void Hide(float seconds)
    {
        using var pause = App.Pause();
        for (var i = 0; i < RemindersOfHiddenWindow; i++)
            App.RaiseHidden();
        game.Clock.Pass(seconds);
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Digits();
}
