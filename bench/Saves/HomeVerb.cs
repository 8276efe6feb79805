/*
 * Makes a folder with the stored files of an advanced player. Run has NewPlayer play the tutorial
 * first, then changes the live game, through Reach for a given island or ProgressVerb.GrowUp for
 * everything, and stores the result last.
 */
namespace Mirelo.Bench;

/// <summary>A player's folder to start the game with, for looking at what comes late.</summary>
internal static class HomeVerb
{
    // From here on opponents wear artefacts that a player has to match.
    private const int IslandWithArtefacts = 3;

    /// <summary>
    /// PlaysTutorial keeps Program from registering its own TutorialDatabase, so that there are
    /// stages to play.
    /// </summary>
    [Verb("home", "DIR [ISLAND]: makes the stored files of a player who has just reached this island, or who has everything; start the game with XDG_DATA_HOME=DIR", PlaysTutorial = true)]
    public static void Run(string[] arguments)
    {
        using var screen = new HeadlessScreen(1280, 720);
        using var home = PlayerHome.In(arguments[0]);
        if (!new NewPlayer(home, screen).Play())
            return;
        if (arguments.Length > 1)
            Reach(int.Parse(arguments[1]));
        else
            ProgressVerb.GrowUp(MetagameInfo.Instance);
        // First the progress goes to the preferences, then these go to the disk; the other way
        // round the changes above would miss the file.
        MetagameInfo.Instance.PlayerProgress.WriteData();
        Preferences.Flush();
    }

    /// <summary>Everything on the islands before it is done, and the Gubs have grown with them.</summary>
    private static void Reach(int number)
    {
        var hub = MetagameInfo.Instance;
        // Island 3 gives five races, each raised to level 6; from island 10 on the goal stays at
        // 20.
        var races = hub.GubsData.GetGubsIDs().Take(2 + number).ToList();
        foreach (var race in races)
        {
            hub.PlayerProgress.UnlockGub(race, "", sendVisualEvent: false);
            for (var level = hub.PlayerProgress.GetGubLevel(race); level < Math.Min(2 * number, 20) && !hub.PlayerProgress.IsGubAtMaxLevel(race); level++)
                hub.PlayerProgress.UpgradeGubLevel(race, "", sendVisualEvent: false);
        }
        if (number >= IslandWithArtefacts)
            ProgressVerb.GiveArtefacts(hub, number / IslandWithArtefacts);
        var islands = HexMapRegistry.GetAllHexMapIslands();
        // Counts from 1: island 3 takes the third lowest cost. With ten islands, number 10 is held
        // at the ninth.
        var trophies = HexMapRegistry.GetAllHexMapBridges().Select(bridge => bridge.trophiesCost).Order().ElementAt(Math.Min(number, islands.Count - 1) - 1);
        // The 5 points more for each race outweigh what the division drops.
        foreach (var race in races)
            MasteryManager.AddGubMasteryPoints(race, trophies / races.Count + 5);
        foreach (var cell in islands.Take(number - 1).SelectMany(island => island.cells))
        {
            var data = HexMapProgress.GetCellData(cell.position);
            (data.isAvailable, data.isCompleted, data.wasRewardReceived, data.battlesWon) = (true, true, true, cell.battlesToComplete);
        }
        // The game's own rule decides, so points and cells have to be set before.
        foreach (var bridge in HexMapRegistry.GetAllHexMapBridges().Where(bridge => HexMapProgress.ShouldBridgeBeUnlocked(bridge.positionFrom, bridge.positionTo)))
            HexMapProgress.GetBridgeData(bridge.positionFrom, bridge.positionTo).isUnlocked = true;
        HexMapProgress.UpdateMapProgress(animated: false);
        // Comes after the update, since it asks which cells are available; there must be at least
        // one with a battle.
        HexMapProgress.SelectCell(HexMapRegistry.GetAllHexMapCells().Last(cell => cell.contentType == HexMapCellContentType.Battle && HexMapProgress.IsCellAvailable(cell.position)));
    }
}
