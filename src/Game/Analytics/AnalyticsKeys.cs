/*
 * Holds the words that explain a gain or a spend, grouped by the question they answer: reason,
 * type or origin. Nothing is computed here, so the string itself is the contract: a renamed
 * constant leaves the reports as they are, while a changed value splits them into an old and a new
 * word. As constants, the strings are compiled into the code that uses them.
 */
namespace Mirelo;

/// <summary>The words with which gains and spends are explained.</summary>
public static partial class AnalyticsKeys
{
    public static class PurchaseReasons
    {
        public const string BuyStreak = "buy_streak";
        public const string OfferPopup = "offer_popup";
        public const string Piggybank = "piggybank";
        public const string Gacha = "gacha";
        /// <summary>
        /// Kept apart from milestone_unlocked, so that the two kinds of gain can be told from one
        /// another by the reason alone.
        /// </summary>
        public const string MilestoneUnlockedMigration = "milestone_unlocked_migration";
        public const string Debug = "debug";
        public const string MissionCollect = "mission_collect";
        public const string BattleReward = "battle_reward";
        public const string MilestoneUnlocked = "milestone_unlocked";
        public const string ShopPurchase = "shop_purchase";
        public const string RewardedAds = "rewarded_ads";
        public const string FreeDailyTokens = "free_daily_tokens";
        public const string TokensConversion = "tokens_conversion";
        public const string LeaderboardReward = "leaderboard_reward";
        public const string LeaderboardStart = "leaderboard_start";
    }

    /// <summary>
    /// Has the same three strings as SpendTypes, yet the two classes are independent: a change in
    /// one does not reach the other.
    /// </summary>
    public static class PurchaseTypes
    {
        public const string Debug = "debug";
        public const string Free = "free";
        public const string Paid = "paid";
    }

    public static class SpendReasons
    {
        public const string UpgradeGub = "upgrade_gub";
        public const string EnergyRefill = "energy_refill";
        public const string DailyMissionRefresh = "daily_mission_refresh";
        public const string EngagementChests = "engagement_chests";
        public const string UpgradeArtefact = "upgrade_artefact";
    }

    public static class SpendTypes
    {
        public const string Debug = "debug";
        public const string Free = "free";
        public const string Paid = "paid";
    }

    public static class PurchaseOrigins
    {
        public const string ShopItem = "shop_item";
        public const string OfferShopItem = "offer_shop_item";
        /// <summary>
        /// The same string as PurchaseReasons.OfferPopup, so only the parameter that carries it
        /// tells an origin from a reason.
        /// </summary>
        public const string OfferPopup = "offer_popup";
        public const string NoMoneyPopup = "no_money_popup";
        public const string PbPopup = "pb_popup";
        public const string OfferDebug = "offer_debug";
    }
}
