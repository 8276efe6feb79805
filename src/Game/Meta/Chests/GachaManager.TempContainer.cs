/*
 * Keeps the running tally of one chest opening, whose rewards the player doesn't own yet.
 * OpenGacha creates a container for each opening and calls OnItemAdded after each resolved item;
 * GachaItemResolver reads the tally when it works out the remaining room.
 */
namespace Mirelo;

public static partial class GachaManager
{
    /// <summary>What one chest holds so far. Its later draws take account of it, as if the player had it already.</summary>
    public class GachaTempContainer
    {
        public List<PoolItemSetting> itemsAlreadySelected = [];
        public List<GubRaceID> newUnlockedGubs = [];
        public Dictionary<GubRaceID, int> gubShards = [];
        public int energy;
        public List<string> newUnlockedArtefactIds = [];
        public Dictionary<string, int> artefactShards = [];

        public void OnItemAdded(PoolItemSetting poolItem, Reward? reward)
        {
            // Noted even without a reward, so that HasItemOfType still knows the item was drawn.
            itemsAlreadySelected.Add(poolItem);
            if (reward == null)
                return;
            // Only what was really given takes up room; a surplus turned into coins isn't part of
            // the reward's energy or shards.
            energy += reward.energy;
            foreach (var (race, amount) in reward.shards)
                gubShards[race] = GetShardsFor(race) + amount;
            // Union drops duplicates, so each Gub is listed once.
            newUnlockedGubs = [.. newUnlockedGubs.Union(reward.gubs)];
            newUnlockedArtefactIds = [.. newUnlockedArtefactIds.Union(reward.artefactIds)];
            foreach (var (artefactId, amount) in reward.artefactShards)
                artefactShards[artefactId] = artefactShards.GetValueOrDefault(artefactId) + amount;
        }

        public int GetShardsFor(GubRaceID race) => gubShards.GetValueOrDefault(race);

        public bool HasItemOfType(GachaItemSetting.ItemSettings itemSettings) => itemsAlreadySelected.Exists(itemSettings.MatchesItem);
    }
}
