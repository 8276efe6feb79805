namespace Mirelo;

/// <summary>The order in which Gubs are shown: those of the player first, each part from the common to the rarest.</summary>
public class GubCarouselSortCommand(int itemsToSetup)
{
    private const int Unlocked = 1000;
    private const int Rarity = 10;

    /// <summary>Places in the catalogue.</summary>
    public int[] Execute()
    {
        var (gubs, progress) = (MetagameInfo.Instance.GubsData, MetagameInfo.Instance.PlayerProgress);
        return [.. Enumerable.Range(0, itemsToSetup).OrderByDescending(index =>
        {
            var race = gubs.GetGubRaceIdByIndex(index);
            return (progress.IsGubUnlocked(race) ? Unlocked : 0) - Rarity * (int)gubs.GetGubRarity(race);
        })];
    }
}
