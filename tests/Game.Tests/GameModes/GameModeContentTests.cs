/*
 * Checks that the content of the special game modes fits together: the arenas listed for a mode,
 * the ground below the fruit spawners, and a whole way from the menu into a match. The first two
 * tests read the resources directly, while the last one plays through the scenes with a scripted
 * player and expects an error-free log.
 */
namespace Mirelo.Tests;

public class GameModeContentTests : GameTest
{
    [Theory]
    [InlineData(GameModeType.Drowning, typeof(DrowningGameModeStats))]
    [InlineData(GameModeType.Faster, typeof(FasterGameModeStats))]
    [InlineData(GameModeType.AcidRain, typeof(AcidRainGameModeStats))]
    [InlineData(GameModeType.Macedonia, typeof(MacedoniaGameModeStats))]
    public void EachModeHasArenasWithItsNumbers(GameModeType mode, Type stats)
    {
        // The folder bears the name of the enum member, so Drowning is looked for in
        // GameModes/Drowning/Arenas. Renaming a member would break the path.
        var folder = $"GameModes/{mode}/Arenas";
        var arenas = Resources.Require<GameModeArenasInfo>(folder + "/ArenasInfo");
        Assert.Equal(mode, arenas.gameModeType);
        Assert.True(arenas.listArenaPrefabNames.Count >= 2);
        // IsType wants exactly this type; a derived one fails too.
        Assert.All(arenas.listArenaPrefabNames, name => Assert.IsType(stats, Resources.Require<ArenaTemplate>($"{folder}/{name}").gameModeStats));
    }

    [Theory]
    [InlineData("Orchard")]
    [InlineData("Basket")]
    public void FruitsFallOnGroundEverywhere(string name)
    {
        BattleLayers.SetUp();
        Settings.LoadBuiltIn();
        var arena = Resources.Require<ArenaTemplate>("GameModes/Macedonia/Arenas/" + name).CreateArena();
        foreach (var area in arena.Object.GetInChildren<MacedoniaArenaFruitSpawnerProvider>()!.ListSpawnerAreas)
            for (var x = area.Bounds.Min.X; x <= area.Bounds.Max.X; x += 0.25f)
                Assert.NotNull(Physics.CastRay(new Vector2(x, area.Bounds.Center.Y), -Vector2.UnitY, 30, 1 << BattleLayers.Terrain));
    }

    [Theory]
    [InlineData(GameModeType.Drowning)]
    [InlineData(GameModeType.Faster)]
    [InlineData(GameModeType.AcidRain)]
    [InlineData(GameModeType.Macedonia)]
    public void EachModeCanBePlayedFromTheMenu(GameModeType mode)
    {
        Settings.LoadBuiltIn();
        // The tutorial, the greeting and the popup about multiple battles are marked as done, so
        // that nothing comes between the script and the play button.
        MetagameInfo.Instance.ForceSkipTutorial();
        MetagameInfo.Instance.PlayerProgress.SetGreetingShown(true);
        MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData().multipleBattlesPopupShown = true;
        var player = new ScriptedPlayer();
        var cell = HexMapRegistry.GetAllHexMapCells().First(cell => cell.contentType == HexMapCellContentType.Battle && cell.gameMode == mode);
        // The cell is opened and selected before the scene loads, so that the menu starts with it.
        HexMapProgress.GetCellData(cell.position).isAvailable = true;
        HexMapProgress.SelectCell(cell);
        player.Load("StageSelectScene");
        player.Tap("Play");
        player.WaitFor(() => Scenes.FindComponent<GameModePrematchPopup>()?.m_hideButton is { Interactable: true }, atMost: 30, "the popup");
        player.Run(1);
        player.Tap(Scenes.FindComponent<GameModePrematchPopup>()!.m_hideButton.Object);
        player.WaitFor(() => GameManager.Instance is { GameHasStarted: true }, what: "the match");
        // Fifteen seconds of play give the mode time to log an error.
        player.Run(15);
        Assert.Equal(mode, GameModeManager.Instance.CurrentGameMode);
        Assert.Empty(Errors);
    }
}
