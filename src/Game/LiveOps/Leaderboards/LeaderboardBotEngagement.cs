/*
 * Grades how often a bot plays; lookups use the values 0 to 2, so their order matters.
 */
namespace Mirelo;

public enum LeaderboardBotEngagement
{
    Low,
    Medium,
    High,
}
