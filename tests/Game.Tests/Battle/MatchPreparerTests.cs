namespace Mirelo.Tests;

public class MatchPreparerTests : GameTest
{
    public MatchPreparerTests()
    {
        Settings.LoadBuiltIn();
        MetagameInfo.Instance.ForceSkipTutorial();
    }

    public override void Dispose()
    {
        MatchInfo.instance.playersInfos = null;
        base.Dispose();
    }

    [Fact]
    public void TheRosterHasTheHumanFirstAndEverybodyInAnotherColour()
    {
        MatchInfo.instance.forfeitedGame = true;
        MatchPreparer.Prepare();
        var roster = MatchInfo.instance.playersInfos!;
        Assert.Equal(1 + Settings.general.defaultEnemiesAmount, roster.Count);
        Assert.Equal(Enumerable.Range(0, roster.Count), roster.Select(info => info.index));
        Assert.Equal(0, roster.FindIndex(info => info.human));
        Assert.Equal(roster.Count, roster.Select(info => info.gubColorPreset.bodyColor).Distinct().Count());
        Assert.All(roster, info => Assert.True(info.nickname != "" && info.battleSettings.attack > 0));
        Assert.False(MatchInfo.instance.forfeitedGame);
    }

    [Theory]
    [InlineData(-1, 2)]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    public void SettingsMayFixTheEnemiesAndTheirArtefacts(int numEnemies, int expected)
    {
        var artefact = new MatchInfo.GameplayArtefactData { artefactId = "Any" };
        MetagameInfo.Instance.MatchSettingsOverride = new MatchSettings
        {
            numEnemies = numEnemies,
            enemiesPool = [GubRaceID.Turtle],
            customEquippedArtefacts = [new() { playerIndex = 0, artefacts = [artefact] }],
        };
        MatchPreparer.Prepare();
        var roster = MatchInfo.instance.playersInfos!;
        Assert.Equal(expected, roster.Count - 1);
        Assert.Same(artefact, Assert.Single(roster[0].installedArtefacts));
    }
}
