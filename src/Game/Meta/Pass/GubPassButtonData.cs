namespace Mirelo;

/// <summary>What the menu tells of the pass: the next checkpoint that holds something for this player, and what waits already.</summary>
public class GubPassButtonData
{
    /// <summary>What it took to get to the last checkpoint.</summary>
    public int accumulatedPoints;

    public int checkpointIdx;
    public GubPassConfig.GubPassCheckpointConfig? nextCheckpoint;

    /// <summary>From the last checkpoint to the next.</summary>
    public int nextCheckpointAccumCost;

    public bool isRepeatableCheckpoint;
    public int prizesToCollect;

    public override string ToString() =>
        $"Checkpoint {checkpointIdx}, accumulatedPoints: {accumulatedPoints}, pointsToReachDiff: {nextCheckpointAccumCost}";
}
