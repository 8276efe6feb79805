namespace Mirelo;

public partial class HexMapMigrationController
{
    /// <summary>One thing the migration opens; exactly one of the two is set.</summary>
    public class HexMigrationAnimationStep
    {
        public HexMapCellConfig? cellToUnlock;
        public HexMapBridgeConfig? bridgeToUnlock;
    }

    public class HexMigrationData
    {
        public List<HexMigrationAnimationStep> animationSteps = [];
        public HexMapCellConfig? cellToSelect;
    }

    /// <summary>A milestone of the trophy road that is paid out.</summary>
    public class TrophyRoadMilestoneData
    {
        public WorldID worldID;
        public int trophiesToUnlock;
    }

    public class MigrationDataToLinear
    {
        public List<TrophyRoadMilestoneData> rewardsToProvide = [];
        public float multiplier;
    }
}
