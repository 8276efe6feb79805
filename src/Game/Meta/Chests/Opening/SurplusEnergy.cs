namespace Mirelo;

/// <summary>Energy that no longer fits into the bar becomes coins, at the rate of the chests.</summary>
public static class SurplusEnergy
{
    /// <summary>The same things as the player will really get them. What stays as it was is still the same object.</summary>
    public static List<Reward> IntoCoins(List<Reward> rewards)
    {
        var (given, room) = (new List<Reward>(), EnergyManager.Instance.EnergyMissing());
        foreach (var reward in rewards)
        {
            var surplus = Math.Max(0, reward.energy - room);
            room -= reward.energy - surplus;
            var coins = (int)MathF.Round(CoinsForOne * surplus);
            if (coins <= 0)
            {
                given.Add(reward);
                continue;
            }
            var rest = reward.Clone();
            rest.energy -= surplus;
            if (!rest.IsEmpty())
                given.Add(rest);
            given.Add(new Reward { currencies = { [CurrencyType.Soft] = coins } });
        }
        return given;
    }

    private static float CoinsForOne =>
        GachaSettings.GetGachaItemSettings()?.GetItemSettings(new PoolItemSetting { itemType = PoolItemType.Energy })?.conversionRate ?? 0;
}
