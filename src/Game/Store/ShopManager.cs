using QModules.ShopCore;

namespace Mirelo;

/// <summary>
/// Everything that is sold goes through here: for money by the purchase module, for gems from the wallet. Each request to buy
/// calls back once with whether it was bought; by then the player owns it. The store opens only for a player whom the backend
/// knows.
/// </summary>
public partial class ShopManager : IPurchasePayoutHandler
{
    private static readonly AppWide<ShopManager> s_instance = new(() => new ShopManager());

    /// <summary>The start has gone through, whether the store opened or not.</summary>
    public bool m_initializationAttempted;

    /// <summary>Comes with the last request to buy; the purchase's reports carry it.</summary>
    public string lastPurchaseOfferContent = "";

    /// <summary>Told of each successful purchase in the store.</summary>
    public OnPurchaseSucceededDel? onPurchaseSucceded;

    private bool m_isResuming;

    public delegate void OnPurchaseSucceededDel(ShopItemData item, bool isRestore);

    public static ShopManager Instance
    {
        get
        {
            var isNew = !s_instance.Exists;
            var instance = s_instance.Value;
            if (isNew)
                instance.InitializeShopAsync().Unattended();
            return instance;
        }
    }

    public bool IsInitializationAttempted => m_initializationAttempted;

    /// <summary>Whether the store can be bought from.</summary>
    public bool isInitialized => ShopModule.isInitialized;

    public IReadOnlyList<ShopItemData>? VerifiedProductList => ShopModule.verifiedItems;

    public RewardInventory rewardInventory => GubAssetsDatabase.Instance.rewardInventory;

    /// <summary>Whether the configuration keeps something from being sold: it names packs, or products by the game's or the store's id.</summary>
    public static bool IsInAppExcluded(string id) => id != "" && Settings.inApps.exclusions.Contains(id);

    public RewardPack? GetRewardPack(string gameItemId) => rewardInventory.FindItemWithID(gameItemId);

    public ShopItemData? GetShopItemDataFromGameItemID(string gameItemId) =>
        isInitialized ? VerifiedProductList!.FirstOrDefault(item => item.gameItemId == gameItemId) : null;

    /// <summary>Opens the store when the start has gone by without it.</summary>
    public static void OnLateLogin()
    {
        if (s_instance.Current is { m_initializationAttempted: true, isInitialized: false } shop)
            shop.InitializeShopAsync().Unattended();
    }

    private async Task InitializeShopAsync()
    {
        try
        {
            if (!ChilliConnectModule.isLoggedIn)
                return;
            EventManager.Instance.AddListener<GameConfigUpdated>(OnConfigUpdated);
            if (await ShopModule.InitializeAsync(this) == EInitializeResult.SUCCESSFUL)
                await ResumePendingPurchases();
        }
        catch (Exception error)
        {
            Log.Error($"The shop has to do without the store: {error}");
        }
        finally
        {
            m_initializationAttempted = true;
        }
    }

    private async Task ResumePendingPurchases()
    {
        m_isResuming = true;
        try
        {
            await ShopModule.ResumePurchasesAsync();
            NoteUnansweredPromises();
        }
        finally
        {
            m_isResuming = false;
        }
    }

    private void OnConfigUpdated(GameConfigUpdated message) => InitializeFreeChest(scheduleNotifications: true);
}
