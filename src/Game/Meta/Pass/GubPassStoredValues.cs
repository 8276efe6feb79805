namespace Mirelo;

/// <summary>The season pass as saved; the two sets hold the indices of collected checkpoints.</summary>
public class GubPassStoredValues
{
    public HashSet<int>? collectedFreeRewards;
    public HashSet<int>? collectedPaidRewards;
    public int collectedRepeatedRewards;
    public long currentSeasonEndsTimestamp;
    public string? currentConfig;
    public List<Reward>? uncollectedRewards;
    public int timesForcedMainScreenOffer;
    public bool hasPremium;
    public int seasonMatches;
    public int offerShownCooldown;
}
