/*
 * The number of each name is the notification's id in the stored schedule, so reordering or
 * inserting names would make saved entries mean another notification.
 */
namespace Mirelo;

public enum LocalNotificationsId
{
    Day1,
    Day3,
    Day7,
    DailyMissionsReset,
    TimedOfferReset,
    PiggyBankExpire,
    FullEnergy,
    FreeChestReady,
    LeaderboardEndSoon,
    LeaderboardEnded,
    LeaderboardStart,
    LeaderboardReward,
    LeaderboardDailyTokens,
}
