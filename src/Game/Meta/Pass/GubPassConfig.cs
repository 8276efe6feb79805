namespace Mirelo;

/// <summary>One season's track: the checkpoints in their order, and the one that comes again and again after them.</summary>
public class GubPassConfig(string passId)
{
    public readonly List<GubPassCheckpointConfig> m_checkpoints = [];
    private GubPassCheckpointConfig m_repeatedCheckpoint = new(0, new Reward(), new Reward());

    public string GetConfigId() => passId;

    public List<GubPassCheckpointConfig> GetCheckpoints() => m_checkpoints;

    /// <summary>Without rewards and steps where the season has none.</summary>
    public GubPassCheckpointConfig GetRepeatedCheckpoint() => m_repeatedCheckpoint;

    /// <summary>Reads the season's rows.</summary>
    public static GubPassConfig Read(string passId)
    {
        var season = new GubPassConfig(passId);
        var hasRepeated = false;
        foreach (var row in Settings.data.gubPassRewards.Where(row => row.season == passId))
        {
            var checkpoint = new GubPassCheckpointConfig(row.points, Settings.FindReward(row.freeRewardId), Settings.FindReward(row.paidRewardId));
            if (!row.repeated)
            {
                season.m_checkpoints.Add(checkpoint);
                continue;
            }
            if (hasRepeated)
                QDebug.LogError($"There are several repeated checkpoints in the '{passId}' gub pass!");
            (season.m_repeatedCheckpoint, hasRepeated) = (checkpoint, true);
        }
        return season;
    }

    /// <param name="pointsToReach">From the checkpoint before it.</param>
    public record GubPassCheckpointConfig(int pointsToReach, Reward freeReward, Reward paidReward)
    {
        public string GetName() => $"{freeReward.GetString()}, {paidReward.GetString()}";
    }
}
