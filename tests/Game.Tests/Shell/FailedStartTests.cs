/*
 * Checks that a match which can't begin leads back to StageSelectScene with the energy full, a
 * popup shown and no unfinished match left. The constructor spends one energy before each test,
 * each test breaks the start in its own way, and AssertBackAtMenu makes the checks they share.
 */
using System.Collections;

namespace Mirelo.Tests;

public class FailedStartTests : GameTest
{
    private readonly ScriptedPlayer m_player = new();

    public FailedStartTests()
    {
        Settings.LoadBuiltIn();
        Frame();
        // Without a spent point the later IsFull check would hold even if nothing had been given
        // back.
        EnergyManager.Instance.SpendEnergy(1);
    }

    [Theory]
    [InlineData("MatchMakingScene")]
    [InlineData("GameplayScene")]
    public void AMatchThatCanTBeginLeadsBackWithTheEnergy(string scene)
    {
        MetagameInfo.Instance.PlayerGubSelected = GubRaceID.Undefined; // nobody knows how to make one
        Scenes.Load(scene);
        AssertBackAtMenu();
    }

    [Fact]
    public void MoreOpponentsThanTheSearchHasCardsLeadBackToo()
    {
        MetagameInfo.Instance.MatchSettingsOverride = new MatchSettings { numEnemies = 4 };
        Scenes.Load("MatchMakingScene");
        AssertBackAtMenu();
    }

    [Fact]
    public void ALoadingThatFailsLeadsBackToo()
    {
        LoadingController.Instance.SetLoadRoutine(Fail());
        LoadingController.Instance.Load();
        AssertBackAtMenu();

        static IEnumerator Fail()
        {
            // One step succeeds first, so the exception comes from a routine that is already under
            // way.
            yield return null;
            throw new InvalidOperationException("on purpose");
        }
    }

    private void AssertBackAtMenu()
    {
        m_player.WaitFor(() => Scenes.Current.Name == "StageSelectScene", what: "the way back");
        m_player.Run(0.1f);
        Assert.True(EnergyManager.Instance.IsFull());
        Assert.Equal("No match this time", Scenes.FindComponent<SimpleTextPopup>()!.m_title.Text);
        Assert.False(MetagameInfo.Instance.PlayerProgress.HasUnfinishedMatch());
        Assert.Null(GameModeManager.Instance.ArenaPrefab);
    }
}
