/*
 * Builds the progress of a player who owns everything and times what is done with it. Run lets
 * GrowUp fill the live progress, takes its text and its document, and hands each job to the
 * private Measure, which compares the median with a limit in milliseconds. Settings have to be
 * loaded first, since the races, artefacts and map cells come from the game's data. GrowUp and
 * GiveArtefacts change the progress they are given and are open to the rest of the assembly.
 */
using System.Diagnostics;

namespace Mirelo.Bench;

/// <summary>How long the saved document of a player takes who has everything and has been everywhere.</summary>
internal static class ProgressVerb
{
    private const int Rounds = 200;

    [Verb("progress", "times loading, migrating and saving a grown player's document")]
    public static void Run(string[] args)
    {
        Settings.LoadBuiltIn();
        var hub = MetagameInfo.Instance;
        GrowUp(hub);
        // Only after growing up, so that text and version belong to the full document.
        hub.PlayerProgress.GenerateSerializedSaveData(out var text, out var version);
        var document = hub.PlayerProgress.PlayerProgressData;

        Console.WriteLine($"{text.Length / 1024} KB, {document.hexMap.cells.Count} cells, {document.artefacts.artefactsData.Count} artefacts");
        Measure("load", 20, () => MireloJson.DeserializeObject<PlayerProgressData>(text));
        // All runs get the same document, so from the second on the migration meets what the one
        // before it left.
        Measure("migrate from 2.9", 20, () => new PlayerProgressMigrationCommand("2.9", document, fromRemote: false).Execute());
        Measure($"migrate from {version}", 20, () => new PlayerProgressMigrationCommand(version, document, fromRemote: false).Execute());
        Measure("save", 5, hub.PlayerProgress.WriteData);
        Measure("a frame that saves", 5, () =>
        {
            // The coin changes the progress, so that the frame has something to save.
            hub.CurrencyManager.IncreaseBalance(CurrencyType.Soft, 1, "", "", "");
            GameLoop.FrameUndrawn(0.02f);
        });
    }

    internal static void GrowUp(MetagameInfo hub)
    {
        var progress = hub.PlayerProgress;
        foreach (var race in hub.GubsData.GetGubsIDs())
        {
            // Goes up level by level until the progress itself reports the maximum, so no level
            // table is needed here.
            while (!progress.IsGubAtMaxLevel(race))
                progress.UpgradeGubLevel(race, "", sendVisualEvent: false);
            MasteryManager.AddGubMasteryPoints(race, 99999);
        }
        // GiveArtefacts cuts this down to the highest level of each artefact.
        GiveArtefacts(hub, int.MaxValue);

        var map = progress.GetHexMapProgressData();
        // The map's lists are replaced, not added to: one finished entry for each cell, bridge and
        // island in the settings.
        map.cells = [.. Settings.data.hexMapCells.Select(cell => new HexMapCellProgressData
        {
            position = new GridPosition(cell.x, cell.y), isAvailable = true, isCompleted = true, wasRewardReceived = true, battlesWon = 3, bakedMMR = 1234.5f,
        })];
        map.bridges = [.. Settings.data.hexMapBridges.Select(bridge => new HexMapBridgeProgressData
        {
            from = new GridPosition(bridge.fromX, bridge.fromY), to = new GridPosition(bridge.toX, bridge.toY), isUnlocked = true,
        })];
        map.islands = [.. Settings.data.hexMapIslands.Select(island => new HexMapIslandProgressData { id = island.id, isUnlocked = true, isCompleted = true })];
    }

    /// <summary>All of them, trained up to a level, and each Gub wears what it has room for.</summary>
    internal static void GiveArtefacts(MetagameInfo hub, int level)
    {
        var (progress, artefacts) = (hub.PlayerProgress, ArtefactManager.Instance);
        progress.GetArtefactProgressData().completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.TribeTutorialShown;
        foreach (var artefact in artefacts.GetAllArtefactIDs())
        {
            // Unlocked first, then levelled: a level of 5 for an artefact that ends at 3 gives 3.
            artefacts.UnlockArtefact(artefact, "");
            artefacts.SetArtefactLevel(artefact, Math.Min(level, artefacts.GetMaxLevel(artefact)));
        }
        // Where is lazy, so whether an artefact fits is asked after those before it were put on. A
        // negative slot means there is no room left for its kind, active or not, and the artefact
        // is passed over.
        foreach (var race in hub.GubsData.GetGubsIDs())
            foreach (var artefact in artefacts.GetAllArtefactIDs().Where(id => artefacts.CanInstallArtefactToGub(id, race)))
                if (artefacts.GetFirstEmptySlot(race, progress.GetGubLevel(race), artefacts.IsArtefactActive(artefact)) is >= 0 and var slot)
                    artefacts.AddArtefactToGub(race, artefact, slot, artefacts.IsArtefactActive(artefact));
    }

    private static void Measure(string what, double allowed, Action action)
    {
        var clock = Stopwatch.StartNew();
        action();
        // The first run stands apart, as it also pays for compiling and filling caches; it takes
        // no part in the verdict.
        var first = clock.Elapsed.TotalMilliseconds;
        var times = new List<double>();
        for (var i = 0; i < Rounds; i++)
        {
            clock.Restart();
            action();
            times.Add(clock.Elapsed.TotalMilliseconds);
        }
        // Sorted, so the middle one of 200 is at index 100 and the worst at the end. Only the
        // median decides between ok and too slow.
        times.Sort();
        Console.WriteLine($"{what,-20}{times[Rounds / 2],8:0.00} ms, worst {times[^1],6:0.00}, first {first,6:0.0}   {(times[Rounds / 2] <= allowed ? "ok" : "TOO SLOW")} (allowed {allowed})");
    }
}
