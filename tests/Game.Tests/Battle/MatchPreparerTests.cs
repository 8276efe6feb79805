/*
 * Checks how a match is set up before it begins: who takes part, under which name, with which
 * artefacts and with how much power. The constructor loads the built-in settings and skips the
 * tutorial, and since xUnit builds a new instance for each case, this comes before every test
 * body. Some tests run the whole of Prepare and read the outcome from the shared
 * MatchInfo.instance, others call single steps such as GetPlayerInfos. The two power tests read
 * the range first and then hold enemies made afterwards against it.
 */
namespace Mirelo.Tests;

public class MatchPreparerTests : GameTest
{
    public MatchPreparerTests()
    {
        Settings.LoadBuiltIn();
        MetagameInfo.Instance.ForceSkipTutorial();
    }

    [Fact]
    public void TheRosterHasTheHumanFirstAndEverybodyInAnotherColour()
    {
        // Set beforehand so that the last assertion proves that Prepare clears a flag left by an
        // earlier match.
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

    /// <summary>So many enemies that all other names are needed.</summary>
    [Fact]
    public void NobodyIsCalledLikeThePlayerOrAnotherEnemy()
    {
        var names = PlayerNames.GetRandomNames(int.MaxValue);
        // The first name goes to the player and one enemy is made for each name left, so a single
        // repeat or a reuse of the player's name makes the sorted lists differ.
        MetagameInfo.Instance.PlayerProgress.SetPlayerNickname(names[0]);
        var enemies = MatchPreparer.GetPlayerInfos(
            [.. names.Skip(1).Select(_ => new MMRManager.MMRInfo { gubRaceId = GubRaceID.Origin })], null, MatchPreparer.MinMaxSelection.RegularStats);
        Assert.Equal(names.Skip(1).Order(), enemies.Select(enemy => enemy.nickname).Order());
    }

    /// <summary>
    /// A wish of 99 still gives 2, since the number of passive ones is capped; the active one comes
    /// on top of them.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 1)]
    [InlineData(99, 2)]
    public void AnEnemyCarriesOneActiveArtefactAndAsManyOthersAsItsRatingWants(int wanted, int expected)
    {
        MetagameInfo.Instance.PlayerProgress.GetArtefactProgressData().featureUnlockedForBots = true;
        var level = MetagameInfo.Instance.GubsData.GetMaxLevel(GubRaceID.Origin);
        var artefacts = MatchPreparer.GetPlayerInstalledArtefacts(
            GubRaceID.Origin, level, human: false, isNightmare: false, wanted, MatchPreparer.MinMaxSelection.RegularStats);
        Assert.Single(artefacts, artefact => artefact.isActive);
        Assert.Equal(expected, artefacts.Count(artefact => !artefact.isActive));
        Assert.Equal(artefacts.Count, artefacts.Select(artefact => artefact.artefactId).Distinct().Count());
    }

    [Fact]
    public void WhoeverComesHasThePowerThatWasShownBefore()
    {
        MetagameInfo.Instance.PlayerProgress.GetArtefactProgressData().featureUnlockedForBots = true;
        foreach (var cell in HexMapRegistry.GetAllHexMapIslands().Select(island => island.cells[0]))
        {
            MatchComplexityHelper.BakeCellMMR(cell, 1400);
            HexMapProgress.SelectCell(cell);
            var (min, max) = MatchPreparer.GetPowerRange();
            // A second call must give the same pair, or the range shown could differ from the one
            // the match keeps to.
            Assert.Equal((min, max), MatchPreparer.GetPowerRange());
            for (var match = 0; match < 9; match++)
            {
                MatchPreparer.Prepare();
                Assert.All(MatchInfo.instance.playersInfos!.Where(player => !player.human), enemy => Assert.InRange(enemy.battleSettings.power, min, max));
            }
        }
    }

    /// <summary>Who has just gained a level may have less power than with all artefacts on the level before.</summary>
    [Fact]
    public void ThePowerShownBeforeHoldsForEachRatingOfAnEnemy()
    {
        MetagameInfo.Instance.PlayerProgress.GetArtefactProgressData().featureUnlockedForBots = true;
        var cell = HexMapProgress.GetSelectedMapConfig()!;
        // Nobody lives there, so only an Origin comes and no other race widens the range.
        cell.worldId = WorldID.Undefined;
        HexMapProgress.GetCellData(cell.position).bakedMMR = 1435;
        var (min, max) = MatchPreparer.GetPowerRange();
        var fitting = MMRManager.CanAdjustGubToMMR(GubRaceID.Origin, new MMRManager.EloInfo { bakedMMR = MatchComplexityHelper.GetCellMMR(cell) });
        for (var rating = fitting.lowBound; rating <= fitting.highBound; rating++)
        {
            var enemy = MMRManager.GetEnemyMMRInfo(0, GubRaceID.Origin, rating, null, nightmareChosen: true, MMRManager.NightmareTreatment.ForceOff);
            // The same enemy goes in twice because ByIndex makes the place in the list matter, so
            // both places are held against the range.
            var infos = MatchPreparer.GetPlayerInfos([enemy, enemy], null, MatchPreparer.MinMaxSelection.ByIndex);
            MatchPreparer.CalculateBattleStats(infos);
            Assert.All(infos, info => Assert.InRange(info.battleSettings.power, min, max));
        }
    }

    /// <summary>
    /// With -1 the number is left open and two enemies come, both from a pool of one race; 0 leaves
    /// the human alone.
    /// </summary>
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
        // It must be the very object from the settings, and the only artefact the human has.
        Assert.Same(artefact, Assert.Single(roster[0].installedArtefacts));
    }
}
