using System.Text.Json.Serialization;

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

    /// <summary>The end of a season that was cut, in case it was the clock that was wrong; 0 without.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)]
    public long uncutSeasonEndsTimestamp;
}
