/*
 * Drives the sandbox scene with a scripted pointer and checks what its drags, taps and sliders do
 * to the players, gubs, arena and spells of the running game. The constructor loads the scene
 * before each test, and the static shortcuts look up the sandbox, the players and the list entries
 * anew at each use, so they follow a change of scene or list. Most tests act through AddPlayer,
 * DropOn and SpawnGub, which turn a goal into pointer moves, and then compare the game's own state
 * with what the list shows. The base class resets the application around each test, so nothing is
 * carried over.
 */
namespace Mirelo.Tests;

/// <summary>The developers' battlefield, used by hand.</summary>
public class SandboxTests : GameTest
{
    /// <summary>
    /// A screen point away from the player list. A card let go here adds nobody, while an entry
    /// dragged here spawns a gub of its player.
    /// </summary>
    private static readonly Vector2 s_sky = new(900, 900);

    private readonly ScriptedPlayer m_player = new();

    public SandboxTests()
    {
        Settings.LoadBuiltIn();
        m_player.Load("SandboxScene");
        // Gives the scene a few frames to set itself up before a test looks for its entries.
        m_player.Run(0.1f);
    }

    private static Sandbox Sandbox => Sandbox.instance!;

    private static List<PlayerManager> Players => GameManager.Instance!.GetPlayerManagerList();

    private static List<SandboxPlayerManager> Entries => Scenes.FindComponents<SandboxPlayerManager>();

    [Fact]
    public void ARaceDraggedAmongThePlayersBecomesOneAndGivesGubs()
    {
        Assert.True(Assert.Single(Players).playerInfo.human);
        AddPlayer(GubRaceID.Turtle);
        Assert.Equal([0, 1], Players.Select(player => player.index));
        Assert.False(Players[1].playerInfo.human);

        SpawnGub(1);
        SpawnGub(1);
        SpawnGub(0);
        // Two drags from the second entry and one from the first, counted in the order of the
        // players.
        Assert.Equal([1, 2], Players.Select(player => player.gubsCount));
        Assert.All(Players[1].GetAliveGubs(), gub => Assert.Equal(GubRaceID.Turtle, gub.GetGubRaceId));
        Assert.True(Players[0].GetAliveGubs()[0].ShouldLogEvents);
        m_player.Run(1);
        Assert.Empty(Errors);
    }

    [Fact]
    public void WhoClosesTheGameHereLeavesNoMatch()
    {
        // The value is thrown away; only the read matters, and it has to come before quitting is
        // raised.
        _ = AnalyticsController.Instance;
        App.RaiseQuitting();
        Assert.Empty(Errors);
    }

    [Fact]
    public void DraggedInAndOutAgainNothingChanges()
    {
        OpenGubs();
        var card = Card(GubRaceID.Blob);
        m_player.Press(card);
        m_player.MoveTo(card + new Vector2(0, 60));
        m_player.MoveTo(ScriptedPlayer.PointOn(ScriptedPlayer.Find("Player List")));
        m_player.Frame();
        // The list holds the new entry while the card is merely held over it, before any release.
        // Leaving the list must take it away again.
        Assert.Equal(2, Entries.Count);
        m_player.MoveTo(s_sky);
        m_player.Release(s_sky);
        m_player.Frame();
        Assert.Single(Entries);
        Assert.Single(Players);
        Assert.False(ScriptedPlayer.Sees("Dragged"));
    }

    [Fact]
    public void ARaceDroppedOnAPlayerTakesThePlaceOfTheOldOne()
    {
        SpawnGub(0);
        // A level other than zero, so that the check below can tell whether the newcomer starts
        // from zero or inherits it.
        Players[0].playerInfo.mmrInfo.gubLevel = 3;
        DropOn(GubRaceID.Frog, Entries[0]);
        m_player.Run(1);
        Assert.Equal((GubRaceID.Frog, 0, 0), (Players[0].GubRaceID, Players[0].playerInfo.mmrInfo.gubLevel, Players[0].gubsCount));
        // A gub spawned after the change shows that the new race is really used and not only
        // displayed.
        SpawnGub(0);
        Assert.Equal(GubRaceID.Frog, Players[0].GetAliveGubs()[0].GetGubRaceId);
    }

    [Fact]
    public void OnePlayerIsHumanAtMostAndADeletedOneLeavesNoTrace()
    {
        AddPlayer(GubRaceID.Blob);
        AddPlayer(GubRaceID.Frog);
        m_player.Tap(Entries[1].Object);
        m_player.Tap("Is Human");
        Assert.Equal(1, Sandbox.humanIndex);
        Assert.Equal([false, true, false], Players.Select(player => player.playerInfo.human));
        // The human of the start has lost that role to the second player, so an agent must now
        // play in its place.
        Assert.Equal(AIBehaviour.Aggressive, Players[0].AIAgent!.behaviour);

        m_player.Tap("Delete");
        m_player.Frame();
        Assert.Equal(-1, Sandbox.humanIndex);
        Assert.False(ScriptedPlayer.Sees("Player Settings"));
        m_player.TapAt(s_sky);
        AddPlayer(GubRaceID.Turtle);
        // Of the players 0, 1 and 2 the middle one was deleted. The newcomer gets the free index 1
        // but stands last in the list, hence 0, 2, 1.
        Assert.Equal([0, 2, 1], Players.Select(player => player.index));
        Assert.Equal(3, Entries.Count);
        Assert.Empty(Errors);
    }

    [Fact]
    public void TheHumanDiesWhenADeveloperWantsIt()
    {
        SpawnGub(0);
        AddPlayer(GubRaceID.Blob);
        SpawnGub(1);
        GameManager.Instance!.KillHumanPlayer();
        m_player.Run(2);
        // Only the human's gubs die; the other player must keep at least one.
        Assert.Equal((0, true), (Players[0].gubsCount, Players[1].gubsCount > 0));
    }

    [Fact]
    public void TheLevelSliderReachesTheRacesLastLevel()
    {
        m_player.Tap(Entries[0].Object);
        var panel = Scenes.FindComponent<SandboxGubSettings>()!;
        // The slider counts levels from one and the player's data from zero, so its maximum is the
        // last level plus one.
        Assert.Equal(MetagameInfo.Instance.GubsData.GetMaxLevel(GubRaceID.Origin) + 1, panel.m_levelSlider.Max);
        // Meant to lie beyond the end: the slider has to stop at its maximum, and the stored level
        // is one less than that.
        panel.m_levelSlider.Value = 99;
        Assert.Equal(panel.m_levelSlider.Max - 1, Players[0].playerInfo.mmrInfo.gubLevel);
        // A second tap on the same entry closes its settings.
        m_player.Tap(Entries[0].Object);
        Assert.False(ScriptedPlayer.Sees("Player Settings"));
    }

    [Fact]
    public void AnotherArenaTakesThePlaceOfTheFirst()
    {
        var before = Sandbox.arena;
        m_player.Tap(Scenes.FindComponents<SandboxArenaUIContainer>()[3].Object);
        m_player.Run(0.1f);
        Assert.NotEqual(before!.m_arenaID, Sandbox.arena!.m_arenaID);
        // The old arena must be gone from the scene, not just replaced in the sandbox, and the
        // game manager has to point to the new one as well.
        Assert.Equal([Sandbox.arena], Scenes.FindComponents<Arena>());
        Assert.Equal(Sandbox.arena, GameManager.Instance!.CurrentArena);
    }

    [Fact]
    public void ItHasItsGroundWhileTheNextMatchIsPrepared()
    {
        m_player.Load("MatchMakingScene");
        // An arena made for the next match exists when the scene changes. The sandbox must still
        // end up with one that is alive.
        MetagameInfo.Instance.CreateArena(null);
        m_player.Load("SandboxScene");
        m_player.Run(0.1f);
        Assert.True(Sandbox.arena.IsAlive());
    }

    [Fact]
    public void ItOpensFromTheMiddleOfABattle()
    {
        m_player.Load("GameplayScene");
        m_player.Load("SandboxScene");
        m_player.Run(0.1f);
        Assert.Same(Sandbox.arena, Assert.Single(Scenes.FindComponents<Arena>()));
    }

    [Fact]
    public void SpellsAreDraggedOntoGubsAndCostNothing()
    {
        SpawnGub(0);
        m_player.Run(2);
        ListenTo<SpellCasted>();
        Sandbox.ChooseTab(2);
        m_player.Run(0.1f);
        var button = ScriptedPlayer.PointOn(Scenes.FindComponents<SandboxSpellUIContainer>()[0].Object);
        var mana = Players[0].manaPoints;
        m_player.Press(button);
        // The pointer leaves the button in steps before it goes to the gub, so that the press
        // becomes a drag and not a tap.
        m_player.MoveTo(button + new Vector2(0, 60));
        m_player.MoveTo(button + new Vector2(0, 160));
        m_player.MoveTo(GubOnScreen());
        m_player.Run(0.1f);
        m_player.Release(GubOnScreen());
        Assert.Single(Raised);
        // Mana may grow while frames run, so only a loss would show that the spell was paid for.
        Assert.True(Players[0].manaPoints >= mana);
    }

    [Fact]
    public void RecordingRunsAtHalfSpeedWithOneCastForEachTap()
    {
        SpawnGub(0);
        m_player.Run(2);
        ListenTo<SpellCasted>();
        m_player.Tap("Record");
        Assert.Equal(0.5f, Time.Scale);
        m_player.Run(0.1f);
        m_player.Tap(Scenes.FindComponents<SandboxSpellUIContainer>()[0].Object);
        // The spell was tapped once but the gub is pressed twice: the first press uses up the tap,
        // so a single cast is expected.
        for (var i = 0; i < 2; i++)
        {
            m_player.Press(GubOnScreen());
            m_player.Run(0.2f);
            m_player.Release(GubOnScreen());
        }
        Assert.Single(Raised);

        m_player.Tap("Regular mode");
        // Leaving the recording keeps the half speed; only going back restores the full one.
        Assert.Equal(0.5f, Time.Scale);
        m_player.Tap("Back");
        m_player.Run(0.1f);
        Assert.Equal(1, Time.Scale);
    }

    /// <summary>
    /// Worked out at each call, so that press and release follow a gub that has moved.
    /// </summary>
    private static Vector2 GubOnScreen() => ScriptedPlayer.PointOn(Players[0].GetAliveGubs()[0].Object);

    private void OpenGubs()
    {
        Sandbox.ChooseTab(1);
        m_player.Run(0.1f);
    }

    /// <summary>
    /// Finds the card by its displayed title. Single throws if no card or more than one carries it,
    /// so the tab with the gubs must be open first.
    /// </summary>
    private static Vector2 Card(GubRaceID race) => ScriptedPlayer.PointOn(
        Scenes.FindComponents<SandboxGubUIContainer>().Single(card => card.m_gubLabel.Text == MetagameInfo.Instance.GubsData.GetTitle(race)).Object);

    private void AddPlayer(GubRaceID race) => DropOn(race, null);

    /// <summary>Without an entry on the new one that the list offers.</summary>
    private void DropOn(GubRaceID race, SandboxPlayerManager? entry)
    {
        OpenGubs();
        var card = Card(race);
        m_player.Press(card);
        m_player.MoveTo(card + new Vector2(0, 60));
        m_player.MoveTo(ScriptedPlayer.PointOn(ScriptedPlayer.Find("Player List")));
        m_player.Run(0.1f);
        // To be read only after the pointer is over the list: then the last entry is the
        // additional one that the list offers for the drag. Any earlier, it would be an existing
        // player.
        var target = ScriptedPlayer.PointOn((entry ?? Entries[^1]).Object);
        m_player.MoveTo(target);
        m_player.Release(target);
        m_player.Frame();
    }

    /// <summary>
    /// Takes the position in the list, not the player's index; the two differ once a player has
    /// been deleted. The entry is first pulled sideways out of the list and then let go in the sky.
    /// </summary>
    private void SpawnGub(int player)
    {
        var entry = ScriptedPlayer.PointOn(Entries[player].Object);
        m_player.Press(entry);
        m_player.MoveTo(entry - new Vector2(60, 0));
        m_player.MoveTo(s_sky);
        m_player.Release(s_sky);
    }
}
