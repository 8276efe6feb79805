/*
 * Plays match after match: Play calls TryFight, which fights a battle to its end if one is
 * running, and until then LiveOn takes one step through the menus. Each step waits, lets the
 * critic look, and then restarts, gives up or presses something. m_curiosity is how many presses
 * are left before the player heads for a battle, and m_seconds is the time waited since the match
 * was sought or the game restarted. The device's clock is in the player's hands: it goes along
 * with each frame and leaps ahead when energy is short.
 */
using QModules.Localization;
using QModules.Outside;

namespace Mirelo.Bench;

/// <summary>
/// A player who knows the game: wanders through the menus pressing what was pressed least so far, then looks for a battle on
/// the map and plays it, match after match. What a player can't see or press, this one can't either.
/// </summary>
internal sealed class Traveller
{
    /// <summary>Seconds without a match after which a player would give up.</summary>
    private const float Patience = 400;
    private const float LooksAround = 0.45f;
    private const float BattleFrame = 1 / 30f;

    public static string[] Languages => [.. Localization.languages.Select(language => language.name)];

    private readonly PlayerHome m_home;
    private readonly HeadlessScreen m_screen;
    private readonly Findings m_findings;
    private readonly ScreenCritic m_critic;
    private readonly string? m_language;
    private readonly ScriptedPlayer m_hands = new((int)Screen.Size.X, (int)Screen.Size.Y);
    private readonly HandClock m_clock = new(DateTimeOffset.UtcNow);
    private readonly MapWalk m_map;
    /// <summary>
    /// By KeyOf, and kept over all matches and restarts, so that later wanderings reach what
    /// earlier ones left out.
    /// </summary>
    private readonly Dictionary<string, int> m_presses = [];
    private int m_curiosity;
    private float m_seconds;

    public Traveller(PlayerHome home, HeadlessScreen screen, Findings findings, string? language)
    {
        (m_home, m_screen, m_findings, m_critic, m_language) = (home, screen, findings, new ScreenCritic(findings), language);
        // The map gets the same hands, so the frames it runs move the clock as well.
        m_map = new MapWalk(m_hands, findings);
        m_hands.AfterFrame += () => m_clock.Pass(ScriptedPlayer.FrameTime);
        Time.Device = m_clock;
    }

    public void Play(int count)
    {
        for (var match = 1; match <= count; match++)
        {
            // Without a chosen language it changes with every third match: 1 and 2 take the first,
            // 3 to 5 the second, and so on round the list.
            Shots.Speak(m_language ?? Languages[match / 3 % Languages.Length]);
            (m_curiosity, m_seconds) = (Rng.Range(10, 40), 0);
            // TryFight doesn't only ask: when it returns true, the battle has already been fought.
            while (!TryFight())
                LiveOn();
            Tell(match);
        }
        Console.WriteLine($"{m_presses.Count} different buttons pressed, {m_presses.Values.Sum()} times");
    }

    private void LiveOn()
    {
        Wait(LooksAround);
        // Once per round, after the wait, so a fault that stands for two rounds is reported.
        m_critic.Look();
        if (App.WantsToQuit)
            Restart();
        else if (m_seconds > Patience)
            GiveUp();
        else
            Act();
    }

    private void GiveUp()
    {
        var buttons = NewPlayer.UsableButtons().Select(button => button.Name);
        m_findings.Add("stuck", $"{Scenes.Current.Name}; usable: {string.Join(", ", buttons.Take(12))}");
        // Also sets m_seconds back, without which the next round would give up again.
        Restart();
    }

    private void Restart()
    {
        Preferences.Flush();
        App.Reset();
        // App.Reset takes away the clock and the opener, so both are set again before the game
        // starts. The clock itself goes on from where it was, so time never runs backwards for the
        // player.
        Time.Device = m_clock;
        Engine.Desktop.Opener = _ => true;
        m_home.StartGame();
        m_seconds = 0;
    }

    private void Act()
    {
        // What opens over the menu, like a chest, covers its way to the Gubs too.
        var isOnMap = StageSelection.instance is { IsAnyPopupVisible: false } && Scenes.FindObject("Gubs") is { } gubs && ScriptedPlayer.CanReach(gubs);
        // Curiosity comes first, wherever the player is. On the map the play button is left to
        // HeadForBattle, which makes sure that the right battle is selected.
        if (m_curiosity > 0)
            LookInto();
        else if (FindPlayButton() is { } play && !isOnMap)
            m_hands.Tap(play.Object);
        else if (isOnMap)
            HeadForBattle();
        else
            GoBack();
    }

    private void HeadForBattle()
    {
        // Short of energy, three times out of four the player stays away for 2 to 29 hours;
        // otherwise the battle is tried anyway, which shows what the game does then. A map that
        // isn't ready, or a step that selected no battle yet, just ends the round.
        if (EnergyManager.Instance.currentEnergy < Settings.energy.matchEnergyCost && Rng.Range(0, 4) > 0)
            m_clock.Pass(Rng.Range(2, 30) * 3600f);
        else if (m_map.IsReady && m_map.GoToBattle() && FindPlayButton() is { } play)
            m_hands.Tap(play.Object);
    }

    private static Button? FindPlayButton() =>
        Scenes.FindComponents<MenuPlayButton>().Select(play => play.m_button).LastOrDefault(button => button.CanBeUsed && ScriptedPlayer.CanReach(button.Object));

    /// <summary>The back key leads home from everywhere; where it doesn't, a button does.</summary>
    private void GoBack()
    {
        if (Rng.Range(0, 2) == 0)
            m_hands.PressKey(Key.Escape);
        else
            LookInto();
    }

    private void LookInto()
    {
        // Goes below zero when GoBack comes here, which does no harm, as Act only asks whether it
        // is above.
        m_curiosity--;
        // Every other video is watched to its end, else nobody would ever see what it pays.
        if (Scenes.FindComponent<TestAdPanel>() != null && Rng.Range(0, 2) == 0)
            Wait(TestAdPanel.Length);
        if (Rng.Range(0, 6) == 0 && Scenes.FindComponents<ScrollView>().LastOrDefault(list => ScriptedPlayer.CanReach(list.Object)) is { } list)
        {
            Scroll(list);
            return;
        }
        // The random part stays below 1, so it only decides between buttons pressed equally often.
        // A button with an attention mark counts as pressed three times less: after 4 presses it
        // still comes before an unmarked one with 2.
        var button = NewPlayer.UsableButtons().OrderBy(button => m_presses.GetValueOrDefault(KeyOf(button)) + Rng.Range(0, 0.9f) - (Calls(button) ? 3 : 0)).FirstOrDefault();
        if (button == null)
        {
            m_hands.TapAt(Screen.Size / 2);
            return;
        }
        // Counted before the tap, because the tap may change the scene and with it the key.
        m_presses[KeyOf(button)] = m_presses.GetValueOrDefault(KeyOf(button)) + 1;
        m_hands.Tap(button.Object);
    }

    private void Scroll(ScrollView list)
    {
        // Three tenths of the list's view, forwards or backwards, and only along the axes it
        // scrolls. The view is measured on 1080 lines, so a list 600 high is dragged by 180 there
        // and by 120 pixels on a screen of 720.
        var way = list.UiRect.Size * (Rng.Range(0, 2) == 0 ? 0.3f : -0.3f);
        var from = ScriptedPlayer.PointOn(list.Object);
        m_hands.Drag(from, from + new Vector2(list.Horizontal ? way.X : 0, list.Vertical ? way.Y : 0) * Screen.Size.Y / 1080);
    }

    private static bool Calls(Button button) => button.Object.GetInChildren<AttentionMark>() is { } mark && mark.m_container.ActiveSelf;

    /// <summary>
    /// The scene and two parents tell apart buttons of the same name; rows whose names are all
    /// alike share one count.
    /// </summary>
    private static string KeyOf(Button button) => $"{Scenes.Current.Name}/{button.Object.Parent?.Parent?.Name}/{button.Object.Parent?.Name}/{button.Name}";

    /// <summary>False while there is no battle.</summary>
    private bool TryFight()
    {
        if (GameManager.Instance is not { GameHasStarted: true, GameHasEnded: false } game)
            return false;
        // From here the battle is played by this component and not by the hands.
        game.HumanPlayer!.Object.Add<MatchHuman>();
        var seconds = 0f;
        for (var frame = 1; !game.GameHasEnded; frame++)
        {
            GameLoop.FrameUndrawn(BattleFrame);
            // These frames don't go through the hands, so the clock has to be moved here.
            m_clock.Pass(BattleFrame);
            seconds += BattleFrame;
            // Frames 10, 100, 110, 200 and so on: two looks a third of a second apart, as the
            // critic only reports what it sees twice in a row.
            if (frame % 100 is 0 or 10)
                m_critic.Look();
            if (seconds < Patience)
                continue;
            // After the restart this still counts as a match, so one endless battle can't hold up
            // the journey.
            m_findings.Add("stuck", $"a battle in {game.CurrentArena!.ArenaID} never ended");
            Restart();
            break;
        }
        return true;
    }

    private void Wait(float seconds)
    {
        m_hands.Run(seconds);
        m_seconds += seconds;
        m_screen.Rehearse();
    }

    private void Tell(int match)
    {
        var (money, players) = (MetagameInfo.Instance.CurrencyManager, MatchInfo.instance.playersInfos!);
        Console.WriteLine($"match {match}: place {players.FindIndex(player => player.human) + 1} of {string.Join(", ", players.Select(Describe))}, "
            + $"skill {MatchPreparer.playerSkill:0}, cell {MatchComplexityHelper.GetCellMMR(HexMapProgress.GetSelectedMapConfig()!):0}, "
            + $"{HexMapProgress.GetCompletedCells()} cells, {HexMapProgress.GetUnlockedIslands()} islands, "
            + $"{money.GetStoredAmount(CurrencyType.Soft)} coins, {money.GetStoredAmount(CurrencyType.Hard)} gems, {m_presses.Count} buttons known, "
            + $"{MetagameInfo.Instance.PlayerProgress.GetAnalyticsData().offersReceived} offers popped up, {GC.GetTotalMemory(false) / 1e6:0} MB");
    }

    private static string Describe(MatchInfo.PlayerInfo player) => $"{player.mmrInfo.gubRaceId} {player.mmrInfo.gubLevel + 1}{(player.human ? " (human)" : "")}";
}
