/*
 * Checks that Hub builds the tutorial's own arena, with its match settings and processor, and
 * after the tutorial an arena of the selected world. Everything is registered before Hub is first
 * read, because that already creates an arena.
 */
namespace Mirelo.Tests;

public class NextArenaTests : ProgressTest
{
    private class Guide : BaseTutorialProcessor;

    [Fact]
    public void TheTutorialHasItsOwnArenasAndThenTheSelectedWorldHas()
    {
        var settings = new MatchSettings { numEnemies = 1 };
        Resources.Register("Arenas/Tutorial/Lesson", () => Arena("Lesson"));
        Resources.Register("Arenas/Test/Wide", () => Arena("Wide"));
        Worlds[0].m_arenasResourcesPath = "Arenas/Test/";
        Worlds[0].m_arenaNames = ["Wide"];
        UseTutorials(new TutorialSettings { arenaName = "Lesson", matchSettings = settings, tutorialProcessor = new("Guide", root => root.Add<Guide>()) });

        Assert.Equal((true, "Lesson"), (Hub.arena.IsTutorial, Hub.arena.m_arenaID));
        Assert.Same(settings, Hub.MatchSettingsOverride);
        // The player and the one enemy from the settings.
        Assert.Equal(2, MatchInfo.instance.playersInfos!.Count);
        Assert.Single(Scenes.FindComponents<Guide>());

        // There is a single stage, so index 1 means that the tutorial is over.
        Hub.CurrentTutorialStage = 1;
        Hub.CreateArena(null);
        Frame();
        Assert.Equal((false, "Wide"), (Hub.arena.IsTutorial, Hub.arena.m_arenaID));
        Assert.Null(Hub.MatchSettingsOverride);
        Assert.Empty(Scenes.FindComponents<Guide>());
        // Inactive objects are counted too, so the tutorial's arena must really be gone.
        Assert.False(Assert.Single(Scenes.FindComponents<Arena>(includeInactive: true)).Object.Active);
    }

    private static ArenaTemplate Arena(string id) => new(id, root => root.Add<Arena>());
}
