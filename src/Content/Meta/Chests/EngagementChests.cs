/*
 * Makes two ordered lists that pair a chest's id with a number; an id may come more than once.
 */
namespace Mirelo.Content;

internal static class EngagementChests
{
    [Asset("Settings/EngagementChestsSettings")]
    public static EngagementChestsSettings Make() => new()
    {
        tutorialChests = [new("Free", 20), new("Standard", 50)],
        engagementChests = [new("Free", 60), new("Free", 60), new("Standard", 120), new("Free", 60), new("Rare", 250)],
    };
}
