/*
 * Picks the current chest from two indices kept in Progress, one for the tutorial's chests and one
 * for the circle. The tutorial index decides which row counts: once it reaches the number of
 * tutorial chests, the circle takes over.
 */
namespace Mirelo;

// The chest that the player's battle points collect for: first those of the tutorial, each once, then the others in a circle.
public partial class StageSelection
{
    private static bool IsTutorialChest => Progress.GetCurrentTutorialChestIdx() < EngagementChestsSettings.GetTutorialChestAmount();

    /// <param name="updateProgress">Goes on to the next one first.</param>
    public EngagementChestData GetCurrentEngagementChestData(bool updateProgress) =>
        IsTutorialChest ? GetTutorialChestData(updateProgress) : GetEngagementChestData(updateProgress);

    public EngagementChestData GetTutorialChestData(bool updateProgress)
    {
        var index = Progress.GetCurrentTutorialChestIdx();
        if (updateProgress)
        {
            index = Math.Min(index + 1, EngagementChestsSettings.GetTutorialChestAmount());
            Progress.UpdateTutorialChestProgression(index);
        }
        // Asked again because the index may just have moved. With 3 tutorial chests, going on from
        // index 2 stores 3, so the circle's current chest is returned, without advancing the
        // circle.
        return IsTutorialChest ? EngagementChestsSettings.GetTutorialChestByIdx(index) : GetEngagementChestData(false);
    }

    public EngagementChestData GetEngagementChestData(bool updateProgress)
    {
        var (index, count) = (Progress.GetCurrentEngagementChestIdx(), EngagementChestsSettings.GetEngagementChestAmount());
        if (index < 0 || index >= count)
        {
            QDebug.LogError($"Invalid chestIdx for engagement chest!! Fallback to zero. Id: {index}");
            index = 0;
        }
        if (updateProgress)
        {
            // After the last chest comes the first: with 4 chests, index 3 leads to 0.
            index = (index + 1) % count;
            Progress.UpdateEngagementChestProgression(index);
        }
        return EngagementChestsSettings.GetEngagementChestByIdx(index);
    }
}
