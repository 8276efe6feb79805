/*
 * Builds two small displays for a gub: a row of five stars, whose objects go back to the caller,
 * and a mastery bar with a badge, whose parts go to a GubMasteryProgressBar.
 */
namespace Mirelo.Content;

internal static class GubStars
{
    private const int Most = 5;

    /// <summary>One for each step of rarity; the missing ones leave no gap.</summary>
    public static RowLayout AddStars(this EngineObject parent, float size, out List<SceneObject> stars)
    {
        var row = parent.AddRow(size * 0.06f).Named("Stars");
        stars = [.. Enumerable.Range(0, Most).Select(_ => row.AddImage("Pictures/Icons/Star", size).Object)];
        return row;
    }

    public static GubMasteryProgressBar AddMasteryBar(this EngineObject parent, float width, float height)
    {
        var group = parent.AddRect("Mastery").Size(width, height);
        // The sizes follow the height. At 300 by 50 the bar is 260 wide and begins at 40, while
        // the badge is 65 wide and begins at -5, so it covers the first 20 of the bar.
        var bar = group.AddBar(Candy.Gold, width - height * 0.8f, height * 0.72f).At(Anchor.Right);
        var badge = group.AddChild<Image>(image => image.KeepAspect = true, "Badge").Size(height * 1.3f, height * 1.3f).At(Anchor.Left, -height * 0.1f, 0);
        return group.Object.Add<GubMasteryProgressBar>(mastery =>
        {
            (mastery.m_value, mastery.m_badgePlace, mastery.m_text) = (bar, badge, bar.GetInChildren<Label>()!);
            mastery.m_masteryBadgeSettings = Resources.Require<MasteryBadges>("Settings/MasteryBadges");
        });
    }
}
