namespace Mirelo;

/// <summary>What must hold for an offer to be reachable.</summary>
public class OnlineOfferCondition : OnlineOfferRule
{
    private ConditionType? m_type;

    /// <summary>Named like the ids, but for <see cref="unknown"/>, which never holds.</summary>
    public enum ConditionType
    {
        own_GUB_gub,
        not_own_GUB_gub,
        has_GUB_gub_at_level_he_NUM,
        has_GUB_gub_at_level_le_NUM,
        leaderboards_active_STR,
        maxUsdSpent_he_NUM,
        maxUsdSpent_le_NUM,
        totalUsdSpent_he_NUM,
        totalUsdSpent_le_NUM,
        unknown,
    }

    public ConditionType GetConditionType() => m_type ??= ParseKind(ConditionType.unknown, "Condition");

    public override string ToString() => Describe(GetConditionType());

    public static OnlineOfferCondition? FromJsonDictionary(MultiTypeDictionary json) => Read<OnlineOfferCondition>(json);

    /// <summary>The readable ones in their order; null when it is no list.</summary>
    public static List<OnlineOfferCondition>? FromJsonDictionaryList(MultiTypeDictionary json, string key) => ReadList<OnlineOfferCondition>(json, key);
}
