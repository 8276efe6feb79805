/*
 * Starts a free match with a chosen artefact and checks that the human has that one, that each
 * opponent has one too, and that the choice is remembered.
 */
namespace Mirelo.Tests;

public class FreeMatchArtefactTests : GameTest
{
    [Fact]
    public void EverybodyBringsAnArtefactOnceTheHumanHasChosenOne()
    {
        Settings.LoadBuiltIn();
        MetagameInfo.Instance.ForceSkipTutorial();
        new FreeMatch { Artefact = ArtefactEffectIds.MERGE, Opponents = 2 }.Start();
        // The limit of 2000 frames keeps a match that never starts from hanging the test.
        for (var i = 0; i < 2000 && GameManager.Instance is not { GameHasStarted: true }; i++)
            Frame();

        var players = GameManager.Instance!.GetPlayerManagerList();
        Assert.Equal(3, players.Count);
        Assert.IsType<ActiveEffectMerge>(Assert.Single(players[0].GetActiveArtefacts().Values));
        Assert.All(players, player => Assert.Single(player.GetActiveArtefacts()));
        Assert.Equal(ArtefactEffectIds.MERGE, new FreeMatch().Artefact);
    }
}
