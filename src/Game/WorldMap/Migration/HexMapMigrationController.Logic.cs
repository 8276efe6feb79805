namespace Mirelo;

// What a migration does to the player's progress. Each may run again: nothing is paid twice and nothing gets lost.
public partial class HexMapMigrationController
{
    private readonly int m_victoriesToCompleteTutorialCells = 3;

    /// <summary>The matches won so far open and win cells from the start outward. Null on a map without a start.</summary>
    public HexMigrationData? DoMigrationLogicToHex()
    {
        var document = Progress.PlayerProgressData;
        document.MaxReachedMasteryPointsInLinear = document.MaxReachedMasteryPoints;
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
        var worlds = MetagameInfo.Instance.WorldsData.GetWorldsIds().Take(MetagameInfo.Instance.GetHighestUnlockedWorldInd() + 1);
        foreach (var world in worlds)
        {
            result.rewardsToProvide.AddRange(Progress.CheckMilestoneRewards(
                world, document.MaxReachedMasteryPointsInLinear, result.multiplier, isMigration: true));
        }
        document.MaxReachedMasteryPointsInLinear = document.MaxReachedMasteryPoints;
        Progress.SaveToPrefs(false);
        return result;
    }
}
