/*
 * Grades how well a bot plays; lookups use the values 0 to 2, so their order matters.
 */
namespace Mirelo;

public enum LeaderboardBotWinRate
{
    Low,
    Medium,
    High,
}
