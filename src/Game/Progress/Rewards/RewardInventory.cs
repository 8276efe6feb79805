/*
 * Finds a shop item's pack, or the item that sells a given chest, by scanning one array from the
 * front.
 */
namespace Mirelo;

/// <summary>What the shop gives for each of its items.</summary>
public class RewardInventory : SettingsAsset
{
    /// <summary>
    /// Order matters: among duplicates, the first entry wins.
    /// </summary>
    public RewardEntry[] rewardPacks = [];

    public RewardPack? FindItemWithID(string gameID) => rewardPacks.FirstOrDefault(entry => entry.gameItemID == gameID)?.rewardPack;

    public string? FindGameIdByGatchaId(string gatchaId) =>
        rewardPacks.FirstOrDefault(entry => entry.rewardPack.itemsInPack.Any(item => item.gachaId == gatchaId))?.gameItemID;
}

public class RewardEntry
{
    public string gameItemID = "";
    public RewardPack rewardPack = new();
}
