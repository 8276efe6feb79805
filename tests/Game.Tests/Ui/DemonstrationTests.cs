/*
 * Checks the small scenes that tutorial popups play with Gubs of their own while a match goes on
 * beneath. Show begins a match, opens a popup on the game's canvas and lets it play for a given
 * time. The tests depend on that timing: each looks at the Gubs in Shown at a chosen moment of the
 * scene.
 */
using Mirelo.Content;

namespace Mirelo.Tests;

/// <summary>Gubs within tutorial popups, over a match that goes on.</summary>
public class DemonstrationTests : BattleTest
{
    /// <summary>
    /// The popups' Gubs belong to neither player of the match, which tells them apart from those on
    /// the field.
    /// </summary>
    private static Gub[] Shown => [.. Scenes.FindComponents<Gub>().Where(gub => gub.playerManager != Human && gub.playerManager != Enemy)];

    [Fact]
    public void TheLargerGubEatsItsNeighbourAgainAndAgain()
    {
        var popup = Show(TutorialPopups.Eat, 1.3f);
        for (var cycle = 0; cycle < 2; cycle++)
        {
            Assert.Equal([2, 2], Shown.Select(gub => gub.sizeFactor));
            Run(0.6f);
            Assert.True(Shown.Max(gub => gub.sizeFactor) > 2);
            Run(0.6f);
            Assert.Single(Shown);
            // With the two runs above this makes 3.6 seconds, after which the scene must stand at
            // its beginning again for the second round.
            Run(2.4f);
        }
        popup.Object.Destroy();
        Run(0.1f);
        Assert.Empty(Shown);
        // The match beneath isn't touched: each side still has its one Gub, and the one eaten in
        // the popup doesn't count as a loss.
        Assert.Equal((1, 1, 0), (Human.gubsCount, Enemy.gubsCount, Human.GubsDeadCount));
    }

    [Fact]
    public void ChildrenAreAsLargeAsTheirParentHasBecome()
    {
        Show(TutorialPopups.Impulse, 1);
        Assert.Equal([1, 1, 1, 1], Shown.Select(gub => gub.sizeFactor));
        Run(3.2f);
        // Four Gubs have become seven: three are unchanged, and four larger ones stand in place of
        // the fourth.
        Assert.Equal((3, 4), (Shown.Count(gub => gub.sizeFactor == 1), Shown.Count(gub => gub.sizeFactor > 1)));
    }

    [Fact]
    public void TheGoalAppearsWithTheFirstChildren()
    {
        Show(TutorialPopups.Win, 6.4f);
        Assert.False(ScriptedPlayer.Sees("Family goal"));
        Run(1);
        Assert.True(ScriptedPlayer.Sees("Family goal"));
        Assert.Equal("x50", ScriptedPlayer.TextOf("Family goal"));
    }

    private TutorialPopup Show(Template<TutorialPopup> template, float seconds)
    {
        Begin(GubRaceID.Origin, GubRaceID.Origin);
        var popup = template.Instantiate(Scenes.FindByTag("GameCanvas"));
        Run(seconds);
        return popup;
    }
}
