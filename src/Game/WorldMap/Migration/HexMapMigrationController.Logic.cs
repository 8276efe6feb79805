namespace Mirelo;

// What a migration does to the player's progress. Each may run again: nothing is paid twice and nothing gets lost.
public partial class HexMapMigrationController
{
    private readonly int m_victoriesToCompleteTutorialCells = 3;

    /// <summary>The matches won so far open and win cells from the start outward. Null on a map without a start.</summary>
    public HexMigrationData? DoMigrationLogicToHex()
    {
        var document = Progress.PlayerProgressData;
        if (HexMapProgress.GetInitialCell() is not { } start)
            return null;
        var victories = document.totalWonMatches + m_victoriesToCompleteTutorialCells;
        var multiplier = Settings.general.hexMapMigrationVictoryMultiplier;
        if (multiplier > 0)
            victories = (int)MathF.Round(multiplier * victories);
        var data = AddCellsToUnlock(start, victories);
        Progress.SaveToPrefs(false);
        return data;
    }

    public HexMigrationData AddCellsToUnlock(HexMapCellConfig start, int victories) =>
        new HexMapMigrationWalk(victories, Progress.PlayerProgressData.MaxReachedMasteryPoints).From(start);

    /// <summary>Pays the milestones of the trophy road that were passed while the hex map was played.</summary>
    public MigrationDataToLinear DoMigrationLogicToLinear()
    {
        var document = Progress.PlayerProgressData;
        var result = new MigrationDataToLinear { multiplier = Settings.general.oldMapMigrationPrizeMultiplier };
        Progress.ForgetAllWorlds();
        foreach (var world in CatchUpWithWorlds())
        {
            result.rewardsToProvide.AddRange(Progress.CheckMilestoneRewards(
                world, document.MaxReachedMasteryPointsInLinear, result.multiplier, isMigration: true));
        }
        document.MaxReachedMasteryPointsInLinear = document.MaxReachedMasteryPoints;
        Progress.SaveToPrefs(false);
        return result;
    }

    /// <summary>The open worlds. Which is the highest was noted when the linear map was last played; trophies have come since.</summary>
    private static IEnumerable<WorldID> CatchUpWithWorlds()
    {
        var hub = MetagameInfo.Instance;
        var highest = Math.Max(hub.GetHighestUnlockedWorldInd(), hub.WorldsData.GetWorldIndex(hub.GetHighestUnlockedWorldId()));
        hub.SetHighestUnlockedWorldInd(highest);
        return hub.WorldsData.GetWorldsIds().Take(highest + 1);
    }
}
