/*
 * Gathers the small and big badges and the name ids for mastery levels 0 to 10, eleven entries in
 * each list, so that a level serves directly as index.
 */
namespace Mirelo.Content;

internal static class MasteryLooks
{
    private const int HighestLevel = 10;

    [Asset("Settings/MasteryBadges")]
    public static MasteryBadges Make() => new()
    {
        m_badges = Pictures("Mastery"),
        m_veryBigbadges = Pictures("MasteryBig"),
        m_nameIds = [.. Enumerable.Range(0, HighestLevel + 1).Select(level => $"MRL_STR_MASTERY_NAME_LEVEL_{level}")],
    };

    private static List<Sprite> Pictures(string name) =>
        [.. Enumerable.Range(0, HighestLevel + 1).Select(level => Resources.Require<Sprite>($"Pictures/Badges/{name}{level}"))];
}
