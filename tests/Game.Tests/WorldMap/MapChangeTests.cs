namespace Mirelo.Tests;

/// <summary>The configuration changes between the hex map and the linear one, with the game's own worlds, menu and popup.</summary>
public class MapChangeTests : GameTest
{
    private static MetagameInfo Hub => MetagameInfo.Instance;

    private static int Coins => Hub.CurrencyManager.GetStoredAmount(CurrencyType.Soft);

    /// <summary>The first change is taken back before the player gets to the menu, where it would have been carried out.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void MilestonesArePaidOnceHoweverOftenTheMapChanges(bool isWonOnHexMap)
    {
        const int trophies = 30;
        Start(isWonOnHexMap);
        Hub.ForceSkipTutorial();
        var before = Coins;
        Hub.PlayerProgress.OnMatchCompleted(new Reward { trophies = trophies }, won: true, isTutorial: false);
        Restart(!isWonOnHexMap);
        Restart(isWonOnHexMap);
        SeeTheChange();
        if (isWonOnHexMap)
        {
            Restart(hexMap: false);
            SeeTheChange();
        }

        var passed = Hub.WorldsData.GetTrophyRoadMilestones(WorldID.TutorialWorld).FindAll(milestone => milestone.trophiesToUnlock <= trophies);
        Assert.Equal(Assert.Single(passed).amount, Coins - before);
        Assert.Empty(Errors);
    }

    private static void Start(bool hexMap)
    {
        Settings.LoadBuiltIn();
        Settings.general.hexMapEnabled = hexMap;
        _ = Hub;
    }

    private void Restart(bool hexMap)
    {
        EndGame();
        Start(hexMap);
    }

    private static void SeeTheChange()
    {
        var player = new ScriptedPlayer();
        player.Load("StageSelectScene");
        player.WaitFor(() => HexMapMigrationController.IsShowing, what: "the explanation");
        player.Run(1);
        var popup = Scenes.FindComponent<HexMapMigrationPopup>()!;
        for (; popup.m_forwardButton.Object.Active; player.Run(0.3f))
            player.Tap(popup.m_forwardButton.Object);
        player.Tap(popup.m_completeButton.Object);
        player.WaitFor(() => !HexMapMigrationController.IsShowing, what: "the map");
    }
}
