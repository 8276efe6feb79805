using QModules.ShopCore;

namespace Mirelo;

// What was bought becomes the player's.
public partial class ShopManager
{
    private const string PromisesKey = "shop_promised_content";

    /// <summary>The last thing bought for gems or nothing was paid by watching a video.</summary>
    public bool purchaseFromAds;

    /// <summary>
    /// For products whose content isn't in their pack, such as offers: call it before the purchase. The payout then keeps the
    /// rewards for later, so that they survive whatever happens between; when the purchase has succeeded, show them with
    /// <see cref="RewardManager.ShowAllUnopenedGachas"/>. Don't grant them yourself. A failed purchase leaves the promise: an
    /// earlier one of the same product may still be open at the store.
    /// </summary>
    public void PromiseContent(string gameItemId, List<Reward> rewards, string reason)
    {
        var promises = LoadPromises();
        promises[gameItemId] = new Promise { rewards = rewards, reason = reason };
        SavePromises(promises);
    }

    /// <summary>All of it at once and into the preferences, as the purchase module wants it.</summary>
    public Task<PurchaseOperation> HandlePurchasePayoutAsync(string gameItemId)
    {
        if (GetRewardPack(gameItemId) is not { } pack)
            return Task.FromResult(new PurchaseOperation(EPurchaseResult.ERROR_GAME_SPECIFIC, "The item does not exist"));
        var isGranted = Grant(pack);
        if (isGranted)
            KeepPromise(gameItemId);
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs(true);
        return Task.FromResult(new PurchaseOperation(isGranted ? EPurchaseResult.SUCCESSFUL : EPurchaseResult.ERROR_GAME_SPECIFIC));
    }

    /// <summary>
    /// False when nothing was given. Once something was, the pack counts as given: to give it all again would be worse than
    /// the log's telling what went wrong.
    /// </summary>
    private bool Grant(RewardPack pack)
    {
        var isAnyGiven = pack.itemsInPack.Length == 0;
        foreach (var item in pack.itemsInPack)
        {
            var before = MetagameInfo.Instance.CurrencyManager.GetStoredAmount(item.currencyType);
            try
            {
                Apply(item);
                isAnyGiven = true;
            }
            catch (Exception error)
            {
                Log.Error($"Granting {item.rewardType} of '{pack.name}' failed: {error}");
                // Somebody who only heard of the money may have failed.
                isAnyGiven |= MetagameInfo.Instance.CurrencyManager.GetStoredAmount(item.currencyType) != before;
            }
        }
        return isAnyGiven;
    }

    private void Apply(RewardItem item)
    {
        var hub = MetagameInfo.Instance;
        switch (item.rewardType)
        {
            case RewardType.Gub:
                hub.PlayerProgress.UnlockGub(item.gubRaceID, "shop", sendVisualEvent: true);
                break;
            case RewardType.Currency:
                hub.CurrencyManager.IncreaseBalance(
                    item.currencyType, item.currencyAmount, AnalyticsKeys.PurchaseReasons.ShopPurchase, AnalyticsKeys.PurchaseTypes.Paid, "");
                break;
            case RewardType.PiggyBank:
                PiggyBankController.instance.ResetPiggy(advanceTier: true);
                TimersManager.Instance.StopTimer(TimerId.PiggyBank);
                break;
            case RewardType.Gacha:
                OpenChest(item.gachaId);
                break;
            case RewardType.GubPass when GubPassManager.HaveGubPassPurchased():
                Log.Error("[Shop] Attempting to restore gubpass while the player already has it!");
                break;
            case RewardType.GubPass:
                GubPassManager.SetPremiumPass(true);
                break;
        }
    }

    private void OpenChest(string gachaId)
    {
        var source = purchaseFromAds ? "ad_watched" : gachaId == "Free" ? "free" : "gems_purchase";
        // During the loading there is no place for a chest; the main menu shows it.
        if (m_isResuming)
            GachaManager.SaveUnopenedGacha(gachaId, source);
        else
            GachaManager.OpenGachaScene(gachaId, SyncSaveGame, source);
    }

    private void KeepPromise(string gameItemId)
    {
        var promises = LoadPromises();
        if (!promises.Remove(gameItemId, out var promise))
            return;
        if (m_isResuming)
            OffersManager.OnPurchaseResumed(promise.reason);
        RewardManager.KeepForLater(promise.rewards, promise.reason);
        SavePromises(promises);
    }

    private static Dictionary<string, Promise> LoadPromises() =>
        Preferences.GetString(PromisesKey) is { Length: > 0 } text ? MireloJson.DeserializeObject<Dictionary<string, Promise>>(text) : [];

    private static void SavePromises(Dictionary<string, Promise> promises) => Preferences.SetString(PromisesKey, MireloJson.SerializeObject(promises));

    private class Promise
    {
        public List<Reward> rewards = [];
        public string reason = "";
    }
}
