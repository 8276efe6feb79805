namespace Mirelo.Content;

/// <summary>
/// Trophies for a match by mastery level: the better a Gub is known, the more a defeat costs. With all luck it costs nothing, but it never
/// brings any.
/// </summary>
internal static class MatchTrophies
{
    private const int HighestMasteryLevel = 10;

    [Asset("Settings/RewardsMasterySettigs")]
    public static RewardMasterySettings Make() => new()
    {
        m_settings = [.. Enumerable.Range(0, HighestMasteryLevel + 1)
            .Select(level => new RewardMasterySettings.RewardSettings { winTrophies = 20 + level, loseTrophies = -Math.Max(level, 1) })],
        m_spread = 1,
    };
}
