/*
 * Splits each drawn item into a part the player has room for and a rest paid in soft currency.
 * GetRewardFromPool looks up the rules for the item's kind, draws an amount, has a race or
 * artefact chosen where the item leaves it open, and passes the result to the Give method for that
 * kind. Those methods fill one Reward and leave any surplus to Convert, which adds the coins to
 * that same Reward and reports their number. GachaManager.OpenGacha must record each reward in the
 * temp container before it resolves the next item, since later items read their remaining room
 * from there.
 */
namespace Mirelo;

/// <summary>
/// Turns a drawn item into what the player really gets: which Gub, whose shards, how much. Whatever can't be used becomes
/// coins at the rate of its kind.
/// </summary>
public static partial class GachaItemResolver
{
    private static GubsDataProxy Gubs => MetagameInfo.Instance.GubsData;

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    /// <summary>
    /// Null means there was no item or its kind has no rules; OpenGacha then skips it without
    /// recording anything. An item type that has no case below comes back as an empty reward
    /// instead, which the caller does record.
    /// </summary>
    public static ResolveRewards? GetRewardFromPool(
        PoolItemSetting? itemSetting, float multiplier, GachaItemSetting? gachaItemSetting, GachaManager.GachaTempContainer gachaTempContainer)
    {
        if (itemSetting == null || gachaItemSetting?.GetItemSettings(itemSetting) is not { } rules)
            return null;
        var rate = rules.conversionRate;
        // Only the currency, energy and shard cases use the amount. A Gub or an artefact counts as
        // one unit, so its rate alone is the price in coins.
        var amount = DrawAmount(itemSetting, rules, multiplier);
        var result = new ResolveRewards();
        switch (itemSetting.itemType)
        {
            case PoolItemType.Currency:
                result.mainReward.AddCurrency(itemSetting.currencyType, amount);
                break;
            case PoolItemType.Energy:
                result.convertedEnergy = GiveEnergy(result.mainReward, amount, rate, gachaTempContainer);
                break;
            case PoolItemType.Shard:
                // The race has to be known first, because its rarity changes the amount. The
                // change comes before GiveShards so that the room is compared with the final
                // number, not the drawn one.
                var race = ChooseShard(gachaItemSetting, gachaTempContainer);
                amount = ForRarity(amount, Gubs.GetGubRarity(race), gachaItemSetting);
                result.convertedShards = GiveShards(result.mainReward, race, amount, rate, gachaTempContainer.GetShardsFor(race));
                break;
            case PoolItemType.SpecificShard:
                result.convertedShards = GiveShards(result.mainReward, itemSetting.gubRace, amount, rate, pending: 0);
                break;
            case PoolItemType.Gub:
                result.convertedGubs = GiveGub(result.mainReward, ChooseNewGub(itemSetting.gubRarity, gachaTempContainer), rate);
                break;
            case PoolItemType.AnyGub:
                result.convertedGubs = GiveGub(result.mainReward, ChooseAnyGub(gachaTempContainer, gachaItemSetting), rate);
                break;
            // The guard splits SpecificGub in two: a Gub that is still locked is given, and one
            // that isn't falls through to the next case and becomes coins. The guarded case must
            // stay first.
            case PoolItemType.SpecificGub when IsLocked(itemSetting.gubRace, gachaTempContainer):
                result.mainReward.AddGub(itemSetting.gubRace, surprise: false);
                break;
            case PoolItemType.SpecificGub:
                result.convertedGubs = Convert(result.mainReward, MathF.Round(rate), $"predetermined {itemSetting.gubRace}");
                break;
            case PoolItemType.Artefact:
                result.convertedArtefacts = GiveArtefact(result.mainReward, ChooseNewArtefact(itemSetting.artefactRarity, gachaTempContainer), rate);
                break;
            case PoolItemType.AnyArtefact:
                result.convertedArtefacts = GiveArtefact(result.mainReward, ChooseNewArtefact(null, gachaTempContainer), rate);
                break;
            case PoolItemType.ArtefactShard:
                result.convertedArtefactShards = GiveArtefactShards(result.mainReward, ChooseArtefactShard(gachaTempContainer), amount, rate, gachaTempContainer);
                break;
        }
        return result;
    }

    // Each of these puts what fits into the reward and returns the coins for the rest.

    private static int GiveEnergy(Reward reward, int amount, float rate, GachaManager.GachaTempContainer container)
    {
        // Energy drawn earlier from this chest isn't in the player's account yet, so it is taken
        // off the room. With 5 missing, 3 in the container, 4 drawn and a rate of 2, the room is
        // 2: 2 energy are given and the other 2 become 4 coins.
        var room = Math.Max(0, EnergyManager.Instance.EnergyMissing() - container.energy);
        var given = Math.Min(amount, room);
        if (given > 0)
            reward.AddEnergy(given);
        return Convert(reward, MathF.Round(rate * (amount - given)), $"{amount} energy");
    }

    private static int GiveShards(Reward reward, GubRaceID race, int amount, float rate, int pending)
    {
        // Can fall below zero when owned and pending shards exceed the limit, hence the clamp in
        // the next step. With a limit of 100, 90 owned and 4 pending, 6 of 10 shards fit; at a
        // rate of 0.5 the other 4 become 2 coins.
        var room = ShardManager.GetMaxShardGubCarReceive(race) - ShardManager.GetGubShards(race) - pending;
        var given = Math.Min(amount, Math.Max(0, room));
        if (given != 0)
            reward.AddShards(race, given);
        return Convert(reward, MathF.Round(rate * (amount - given)), $"{amount} {race} shards");
    }

    /// <summary>
    /// Works like GiveShards, but for an artefact id. Without room no shard entry is added and the
    /// full amount is converted: 6 shards at a rate of 1.5 make 9 coins.
    /// </summary>
    private static int GiveArtefactShards(Reward reward, string artefactId, int amount, float rate, GachaManager.GachaTempContainer container)
    {
        var room = artefactId == "" ? 0 : GetRoomForShards(artefactId, container);
        var given = Math.Min(amount, Math.Max(0, room));
        if (given != 0)
            reward.AddArtefactShards(artefactId, given);
        return Convert(reward, MathF.Round(rate * (amount - given)), $"{amount} shards of artefact '{artefactId}'");
    }

    /// <summary>
    /// The price is rounded up, so that a positive rate below one still pays a coin: 0.2 gives 1,
    /// where MathF.Round would give 0. A return of 0 means the Gub itself was given.
    /// </summary>
    private static int GiveGub(Reward reward, GubChoiceResult choice, float rate)
    {
        if (!choice.found)
            return Convert(reward, MathF.Ceiling(rate), "a gub");
        reward.AddGub(choice.gubRaceID, surprise: true);
        return 0;
    }

    private static int GiveArtefact(Reward reward, ArtefactChoiceResult choice, float rate)
    {
        if (!choice.found)
            return Convert(reward, MathF.Ceiling(rate), "an artefact");
        reward.AddArtefact(choice.artefactId);
        return 0;
    }

    /// <summary>
    /// Returns exactly what it added, so the converted totals match the coins in the reward.
    /// Callers pass whole numbers, so the cast cuts nothing off. Zero or less adds no currency
    /// entry; MathF.Round takes 0.5 to the even 0, so such a small rest pays nothing.
    /// </summary>
    private static int Convert(Reward reward, float coins, string what)
    {
        if (coins <= 0)
            return 0;
        Log.Info($"[gacha] trying to give {what}; converting {coins} gold");
        reward.AddCurrency(CurrencyType.Soft, (int)coins);
        return (int)coins;
    }

    /// <summary>One item as it is given, and the coins among it that stand for something else.</summary>
    public class ResolveRewards
    {
        /// <summary>
        /// Already contains the converted coins. The numbers below only report them, and adding
        /// those to the player's balance as well would pay them twice.
        /// </summary>
        public Reward mainReward = Reward.Empty();
        /// <summary>
        /// Counted in coins, not in shards; the same holds for the other converted fields.
        /// </summary>
        public int convertedShards;
        public int convertedGubs;
        public int convertedEnergy;
        public int convertedArtefacts;
        public int convertedArtefactShards;
    }

    /// <summary>
    /// The race means something only when found is true; otherwise GiveGub ignores it and pays
    /// coins.
    /// </summary>
    public record struct GubChoiceResult(GubRaceID gubRaceID, bool found);

    public record struct ArtefactChoiceResult(string artefactId, bool found);
}
