/*
 * Keys TimersManager's countdowns; Undefined comes first, so an unset field holds it.
 */
namespace Mirelo;

/// <summary>The named countdowns.</summary>
public enum TimerId
{
    Undefined,
    DailyMissionsReset,
    PiggyBank,
    Energy,
    FreeChest,
    GubPassSeason,
    SmartOfferExpire,
    Token,
    Leaderboard,
    NextLeaderboard,
}
