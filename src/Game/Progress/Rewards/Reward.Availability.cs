namespace Mirelo;

public partial class Reward
{
    public enum RewardAvailabilityStatus
    {
        CAN_GIVE,
        SHARDS_FOR_MISSING_GUB,
        SHARDS_FOR_MAX_LVL_GUB,
        GUB_OWNED,
        TOKENS_FOR_INACTIVE_LEADERBOARD,
        ARTEFACT_OWNED,
        SHARDS_FOR_MISSING_ARTEFACT,
        SHARDS_FOR_MAX_LVL_ARTEFACT,
        ARTEFACT_FEATURE_LOCKED,
    }

    /// <summary>
    /// Whether this player can use every item now; else the reason of the first that can't be given. Whoever asks finds
    /// something in its place. Shards may belong to a Gub or artefact that the bundle itself gives.
    /// </summary>
    public RewardAvailabilityStatus CanGiveFullReward()
    {
        var progress = MetagameInfo.Instance.PlayerProgress;
        if (gubs.Exists(progress.IsGubUnlocked) || randomGubsOfRarity.Exists(progress.AreAllGubsUnlocked))
            return RewardAvailabilityStatus.GUB_OWNED;
        foreach (var race in shards.Keys.Except(gubs))
            if (ShardManager.CanGiveShardsToPlayer(race) is not RewardAvailabilityStatus.CAN_GIVE and var reason)
                return reason;
        if (GetCurrency(CurrencyType.LeaderboardToken) > 0 && !LeaderboardManager.Instance.IsLeaderboardActive())
            return RewardAvailabilityStatus.TOKENS_FOR_INACTIVE_LEADERBOARD;

        var needsArtefacts = GetCurrency(CurrencyType.MagicCurrency) > 0 || artefactIds.Count > 0 || artefactShards.Count > 0;
        if (needsArtefacts && !ArtefactTutorialController.IsFeatureUnlocked())
            return RewardAvailabilityStatus.ARTEFACT_FEATURE_LOCKED;
        if (artefactIds.Exists(ArtefactManager.Instance.IsArtefactUnlocked))
            return RewardAvailabilityStatus.ARTEFACT_OWNED;
        foreach (var artefactId in artefactShards.Keys.Except(artefactIds))
            if (ArtefactShardManager.CanGiveShardsToPlayer(artefactId) is not RewardAvailabilityStatus.CAN_GIVE and var reason)
                return reason;
        return RewardAvailabilityStatus.CAN_GIVE;
    }
}
