namespace Mirelo;

/// <summary>What the player gets in place of a reward that can't be given, in proportion to its amount.</summary>
public class GubPassFallbackSettings
{
    private readonly List<GubPassFallbackOption> m_fallbackSettings =
    [
        .. Settings.data.gubPassFallback.Select(row => new GubPassFallbackOption(Settings.FindReward(row.rewardFrom), Settings.FindReward(row.rewardTo))),
    ];

    /// <summary>A new bundle in which every such part is replaced; the same one when there is nothing to do.</summary>
    public Reward GetSubstituteReward(Reward reward)
    {
        if (reward.IsEmpty() || m_fallbackSettings.Count == 0)
            return reward;
        var result = new Reward();
        foreach (var part in reward.SplitSorted())
            result.MergeWith(ReplacePart(part));
        return result;
    }

    /// <summary>In place of a single thing. Null when the configuration has nothing else for its kind.</summary>
    public Reward? FindSubstitute(Reward part)
    {
        if (m_fallbackSettings.Find(option => option.original.IsSameType(part).sameType) is not { } option)
            return null;
        var substitute = option.fallback.Clone();
        substitute.Multiply(option.original.IsSameType(part).ratio);
        return substitute.IsSameType(part).sameType ? null : substitute;
    }

    private Reward ReplacePart(Reward part) =>
        part.CanGiveFullReward() == Reward.RewardAvailabilityStatus.CAN_GIVE ? part : FindSubstitute(part) ?? part;

    private record GubPassFallbackOption(Reward original, Reward fallback)
    {
        public string GetName() => $"{original.GetString()} -> {fallback.GetString()}";
    }
}
