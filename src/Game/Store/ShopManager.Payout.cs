using QModules.ShopCore;

namespace Mirelo;

// What was bought becomes the player's.
public partial class ShopManager
{
    /// <summary>The last thing bought for gems or nothing was paid by watching a video.</summary>
    public bool purchaseFromAds;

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
            isAnyGiven |= Attempt.To($"grant {item.rewardType} of '{pack.name}'", () => Apply(item));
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
            case RewardType.GubPass:
                var isGiven = GivePass();
                // A season that ended while the game was closed leaves what the pass has opened in it, but takes the pass with it.
                GubPassSeasonManager.Instance.InitializeSeasonTimer();
                isGiven |= GivePass();
                // Not given, it stays open at the store: what was paid is worth the next season's pass.
                if (!isGiven)
                    throw new InvalidOperationException("[Shop] Attempting to restore gubpass while the player already has it!");
                break;
        }
    }

    private static bool GivePass()
    {
        if (GubPassManager.HaveGubPassPurchased())
            return false;
        GubPassManager.SetPremiumPass(true);
        return true;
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
}
