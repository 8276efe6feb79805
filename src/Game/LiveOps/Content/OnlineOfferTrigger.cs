namespace Mirelo;

/// <summary>What must have happened before an offer is made for the first time.</summary>
public class OnlineOfferTrigger : OnlineOfferRule
{
    private TriggerType? m_type;

    /// <summary>Named like the ids, but for <see cref="unknown"/>, which never happens.</summary>
    public enum TriggerType
    {
        won_NUM_matches,
        lost_NUM_matches,
        played_NUM_matches,
        won_NUM_matches_GUB_gub,
        lost_NUM_matches_GUB_gub,
        played_NUM_matches_GUB_gub,
        won_streak_NUM_matches,
        lost_streak_NUM_matches,
        opened_GUB_gub,
        unlocked_NUM_world,
        unlocked_NUM_island,
        unknown,
    }

    public TriggerType GetTriggerType() => m_type ??= ParseKind(TriggerType.unknown, "Trigger");

    public override string ToString() => Describe(GetTriggerType());

    public static OnlineOfferTrigger? FromJsonDictionary(MultiTypeDictionary json) => Read<OnlineOfferTrigger>(json);

    /// <summary>The readable ones in their order; null when it is no list.</summary>
    public static List<OnlineOfferTrigger>? FromJsonDictionaryList(MultiTypeDictionary json, string key) => ReadList<OnlineOfferTrigger>(json, key);
}
