/*
 * Checks the content of the game modes rather than their rules: arena lists and stats, the arenas
 * that map cells point to, and the geometry that fruits and acid rain rely on. The geometry tests
 * build an arena and probe its colliders with rays, so BattleLayers.SetUp and Settings.LoadBuiltIn
 * come before CreateArena. The last test goes the way of a player, from the map through the popup
 * into a running match.
 */
namespace Mirelo.Tests;

public class GameModeContentTests : GameTest
{
    /// <summary>
    /// Enum values come sorted by number, so Skip(1) leaves out the lowest one; a mode added after
    /// it is tested without a change here.
    /// </summary>
    public static TheoryData<GameModeType> Modes => new(Enum.GetValues<GameModeType>().Skip(1));

    [Theory]
    [MemberData(nameof(Modes))]
    public void EachModeHasArenasWithItsNumbers(GameModeType mode)
    {
        var folder = $"GameModes/{mode}/Arenas";
        var arenas = Resources.Require<GameModeArenasInfo>(folder + "/ArenasInfo");
        Assert.Equal(mode, arenas.gameModeType);
        Assert.True(arenas.listArenaPrefabNames.Count >= 2);
        // The stats type must carry the name of the mode, as MacedoniaGameModeStats does for
        // Macedonia; an arena without stats yields null and fails too.
        Assert.All(arenas.listArenaPrefabNames, name => Assert.Equal($"{mode}GameModeStats", Resources.Require<ArenaTemplate>($"{folder}/{name}").gameModeStats?.GetType().Name));
    }

    [Fact]
    public void CellsAreFoughtInTheLandOfTheirWorld()
    {
        BattleLayers.SetUp();
        Settings.LoadBuiltIn();
        foreach (var cell in HexMapRegistry.GetAllHexMapCells().FindAll(cell => cell.gameMode != GameModeType.Classic))
            foreach (var name in HexMapHelper.GetArenas(cell)!)
            {
                var folder = GameModeFactory.ArenasFolder(cell.gameMode);
                // A cell names its arena as world/arena. The part after the slash is the plain
                // arena, and the dressed one must share its very stats object and have an equal
                // physics material, so a world cannot alter the numbers.
                var (dressed, own) = (Resources.Require<ArenaTemplate>($"{folder}/{name}"), Resources.Require<ArenaTemplate>($"{folder}/{name.Split('/')[1]}"));
                Assert.StartsWith(cell.worldId.ToString(), name);
                Assert.Same(own.gameModeStats, dressed.gameModeStats);
                Assert.Equal(own.CreateArena().m_physicsMaterial, dressed.CreateArena().m_physicsMaterial);
            }
    }

    [Theory]
    [InlineData("Orchard")]
    [InlineData("Basket")]
    public void FruitsFallOnGroundEverywhere(string name)
    {
        BattleLayers.SetUp();
        Settings.LoadBuiltIn();
        var arena = Resources.Require<ArenaTemplate>("GameModes/Macedonia/Arenas/" + name).CreateArena();
        // Sweeps the width of the spawner area in quarter units, as a fruit over a gap would meet
        // no terrain within 30 units.
        foreach (var area in arena.Object.GetInChildren<MacedoniaArenaFruitSpawnerProvider>()!.ListSpawnerAreas)
            for (var x = area.Bounds.Min.X; x <= area.Bounds.Max.X; x += 0.25f)
                Assert.NotNull(Physics.CastRay(new Vector2(x, area.Bounds.Center.Y), -Vector2.UnitY, 30, 1 << BattleLayers.Terrain));
    }

    /// <summary>Wherever a Gub fits, up to the vault of a roof. Those that stick out from under one are left to the rules.</summary>
    [Theory]
    [InlineData("Roofs")]
    [InlineData("Cavern")]
    public void AcidRainReachesWhatHasNoRoof(string name)
    {
        BattleLayers.SetUp();
        Settings.LoadBuiltIn();
        var arena = Resources.Require<ArenaTemplate>("GameModes/AcidRain/Arenas/" + name).CreateArena();
        var open = arena.Object.GetInChildren<IAcidRainArenaProvider>()!.ListOpenedAreas;
        var terrain = 1 << BattleLayers.Terrain;
        for (var x = -17.6f; x < 17.7f; x += 0.2f)
            for (var y = -2f; y < 8; y += 0.2f)
            {
                var place = new Vector2(x, y);
                if (Physics.OverlapCircle(place, 0.3f, terrain) != null || Physics.CastRay(place, -Vector2.UnitY, layers: terrain) == null)
                    continue;
                // Three rays look up from the middle and both sides. None blocked means open sky
                // and three mean a roof; one or two mean an edge, which is skipped. Open areas
                // must then cover the place exactly when the count is 0.
                var roofs = new[] { -0.32f, 0, 0.32f }.Count(side => Physics.CastRay(place + new Vector2(side, 0), Vector2.UnitY, layers: terrain) != null);
                if (roofs is 0 or 3)
                    Assert.True(open.Exists(area => area.Overlaps(Rect.Around(place, new Vector2(0.58f)))) == (roofs == 0), $"{place} has {roofs} roofs");
            }
    }

    [Theory]
    [MemberData(nameof(Modes))]
    public void EachModeCanBePlayedFromTheMenu(GameModeType mode)
    {
        Settings.LoadBuiltIn();
        MetagameInfo.Instance.ForceSkipTutorial();
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData().multipleBattlesPopupShown = true;
        var player = new ScriptedPlayer();
        var cell = HexMapRegistry.GetAllHexMapCells().First(cell => cell.contentType == HexMapCellContentType.Battle && cell.gameMode == mode);
        // The cell is opened and selected before the scene loads, so that Play leads to a match of
        // this mode.
        HexMapProgress.GetCellData(cell.position).isAvailable = true;
        HexMapProgress.SelectCell(cell);
        player.Load("StageSelectScene");
        player.Tap("Play");
        player.WaitFor(() => Scenes.FindComponent<GameModePrematchPopup>()?.m_hideButton is { Interactable: true }, atMost: 30, "the popup");
        player.Run(1);
        var popup = Scenes.FindComponent<GameModePrematchPopup>()!;
        // Localization keys start with this prefix, so finding it in the text means a missing
        // translation.
        Assert.DoesNotContain("MRL_STR_", $"{popup.m_titleText.Text} {popup.m_descriptionText.Text}");
        player.Tap(popup.m_hideButton.Object);
        player.WaitFor(() => GameManager.Instance is { GameHasStarted: true }, what: "the match");
        player.Run(15);
        Assert.Equal(mode, GameModeManager.Instance.CurrentGameMode);
        Assert.Empty(Errors);
    }
}
