/*
 * Checks artefacts from unlocking and levelling through slots and start-up repairs to what
 * matches, opponents and chests draw from them. The tests change the config and the saved document
 * directly, then ask ArtefactManager, ArtefactShardManager or MatchPreparer, which read both. The
 * ids come from the test config: A is active, P and Q are passive, and Misfits belongs to a tribe
 * that Origin does not match. Messages are recorded from ListenTo onwards, so whatever is raised
 * earlier is missing from Raised.
 */
namespace Mirelo.Tests;

public class ArtefactTests : ProgressTest
{
    private const GubRaceID Race = GubRaceID.Origin;

    private static ArtefactManager Artefacts => ArtefactManager.Instance;

    public ArtefactTests()
    {
        // Opens the artefact feature; without this step slots stay closed whatever the level. At
        // gub level 2 both slots of Origin are open, the passive one from level 1 and the active
        // one from level 2.
        Document.artefacts.completedTutorialStep = ArtefactTutorialController.ArtefactTutorialStep.CanShortcut;
        Progress.GetGubProgress(Race)!.gubLevel = 2;
    }

    [Fact]
    public void ALevelCostsShardsAndMagic()
    {
        Artefacts.UnlockArtefact("A", "");
        Assert.True(Artefacts.IsArtefactUnseen("A"));
        ArtefactShardManager.AddShards("A", 12, "");
        ListenTo<ArtefactShardsAmountChanged>();
        ListenTo<ArtefactUpgraded>();

        // Of the 12 shards, 10 pay for level 1 and the 2 left over are too few for the 5 of level
        // 2, so one upgrade is available.
        Assert.Equal((2, 1, 50), (Artefacts.GetMaxLevel("A"), Artefacts.GetArtefactAvailableUpgradesCount("A"), Artefacts.GetUpgradeCost("A", 1).magicCurrency));
        Artefacts.UpgradeArtefact("A", 10);
        Assert.Equal((1, 2), (Artefacts.GetArtefactLevel("A"), ArtefactShardManager.GetShards("A")));
        Assert.Equal((-10, 1), (((ArtefactShardsAmountChanged)Raised[0]).count, ((ArtefactUpgraded)Raised[1]).newLevel));

        ArtefactShardManager.AddShards("A", 25, ""); // the last level costs 5; the rest is lost
        // The stock stops at the 5 shards still needed, but the message carries the 25 that were
        // given.
        Assert.Equal((5, 25), (ArtefactShardManager.GetShards("A"), ((ArtefactShardsAmountChanged)Raised[2]).count));
        // Levels outside the table, below the first step or above the last, cost nothing instead
        // of failing.
        Assert.Equal((0, 0), (Artefacts.GetUpgradeCost("A", 3).shards, Artefacts.GetUpgradeCost("A", 0).shards));
        Assert.Equal(0, ArtefactShardManager.GetShardsCap("Q", -1));
    }

    [Fact]
    public void MarksShowNewArtefactsAndAffordableLevels()
    {
        Artefacts.UnlockArtefact("A", "");
        ArtefactShardManager.AddShards("P", 10, ""); // still locked
        Assert.Equal((2, 1), (Artefacts.GetArtefactsNotificationsCount(GubRaceID.Undefined), Artefacts.GetArtefactsNotificationsCount(Race)));
        Assert.Equal((true, false), (Artefacts.HaveUnseenArtefactsForGub(Race, true), Artefacts.HaveUnseenArtefactsForGub(Race, false)));
        Artefacts.OnSeenArtefactsScreen();
        // Seeing the screen takes away the mark of the new A, which has no shards. The mark that
        // stays comes from P, whose 10 shards count although it is locked.
        Assert.Equal(1, Artefacts.GetArtefactsReadyToDisplayNotification());
    }

    [Fact]
    public void AnArtefactThatLostLevelsOrLeftTheGameAsksForNothing()
    {
        Artefacts.UnlockArtefact("P", "");
        Artefacts.SetArtefactLevel("P", 5); // there are only two now
        // Goes straight into the document, as a save made while this artefact still existed would
        // carry it. The queries below have to pass over an id that the config does not know.
        Document.artefacts.artefactsData.Add(new ArtefactStats { artefactId = "Gone", isUnlocked = true, level = 2 });
        Artefacts.OnSeenArtefactsScreen();

        Assert.Equal(0, Artefacts.GetArtefactsReadyToDisplayNotification());
        Assert.Equal(Reward.RewardAvailabilityStatus.SHARDS_FOR_MAX_LVL_ARTEFACT, ArtefactShardManager.CanGiveShardsToPlayer("P"));
        Assert.Empty(Artefacts.GetUnlockedArtefactWeights(null));

        Artefacts.AddArtefactToGub(Race, "P", 0, isActive: false);
        var carried = MatchPreparer.GetPlayerInstalledArtefacts(Race, 2, human: true, isNightmare: false, -1, MatchPreparer.MinMaxSelection.RegularStats);
        // P has levels 0 and 1, so the match gets level 1 and not the 5 that was set.
        Assert.Equal(1, Assert.Single(carried).level);
    }

    [Fact]
    public void AnArtefactTakesThePlaceOfAnother()
    {
        foreach (var id in new[] { "P", "Q", "Misfits" })
            Artefacts.UnlockArtefact(id, "");
        ListenTo<ArtefactInstalled>();
        Artefacts.AddArtefactToGub(Race, "P", 0, isActive: false);
        // P fills the one open passive slot, so there is no empty one (-1). HaveAvailableSlots
        // still says true, because it asks for open slots and not for empty ones.
        Assert.Equal((-1, true), (Artefacts.GetFirstEmptySlot(Race, 2, false), Artefacts.HaveAvailableSlots(Race, false)));
        Artefacts.AddArtefactToGub(Race, "Q", 0, isActive: false);

        // Installing into a taken slot first reports the old artefact as uninstalled and then the
        // new one as installed; listeners see them in this order.
        Assert.Equal([("P", false), ("P", true), ("Q", false)], Raised.Cast<ArtefactInstalled>().Select(m => (m.artefactId, m.uninstalled)));
        Assert.Equal("Q", Artefacts.GetInstalledArtefact(Race, 0, false));
        Assert.Equal(0, Artefacts.GetPlayersHighestEquippedArtefactLevel());

        Artefacts.AddArtefactToGub(Race, "Misfits", 0, isActive: false);
        // The log line starts with a coloured prefix; what follows its closing tag is the message
        // itself.
        Assert.Equal("Can't install artefact 'Misfits' into slot '0' of 'Origin' gub.", Assert.Single(Errors).Split("</color>")[1]);
        // Q has left the slot although Misfits was refused, so a refused install ends with an
        // empty slot.
        Assert.Null(Artefacts.GetInstalledArtefact(Race, 0, false));
    }

    [Fact]
    public void AGubMustHaveTheLevelThatAnArtefactAsksFor()
    {
        // The config counts gub levels from 1 and the document from 0: the stored level 2
        // satisfies a minimum of 3 but not one of 4.
        Config.artefacts[0].minGubLevel = 3;
        Artefacts.UnlockArtefact("A", "");
        Assert.True(Artefacts.CanInstallArtefactToGub("A", Race));
        Config.artefacts[0].minGubLevel = 4;
        Assert.False(Artefacts.CanInstallArtefactToGub("A", Race));
    }

    [Fact]
    public void TheStartTakesOutWhatMayNotSitThere()
    {
        foreach (var id in new[] { "A", "P", "Misfits" })
            Artefacts.UnlockArtefact(id, "");
        // This is the live list of the document, so the same variable shows what Init has removed.
        var assigned = Artefacts.GetArtefactGubData(Race).assignedArtefacts;
        // Written past AddArtefactToGub, which would refuse some of these. Just the first entry is
        // valid.
        assigned.AddRange([Installed("A", 0, true), Installed("P", 0), Installed("P", 1), Installed("Q", 0), Installed("Misfits", 0)]);
        Artefacts.GetArtefactGubData(GubRaceID.Frog).assignedArtefacts.Add(Installed("A", 0, true)); // still locked
        Artefacts.Init();

        Assert.Equal(["A"], assigned.Select(installed => installed.artefactId));
        // The warnings follow the order of the checks, not of the list: P stands before Q but is
        // reported later. Both entries of P go, even the one in the open slot 0.
        Assert.Equal(
            [
                "'Q' was unequipped on 'Origin' gub: artefact not unlocked.",
                "'Misfits' was unequipped on 'Origin' gub: does not match tribe.",
                "'P' was unequipped on 'Origin' gub: duplicate artefacts equipped.",
                "'P' was unequipped on 'Origin' gub: duplicate artefacts equipped.",
                "'A' was unequipped on 'Frog' gub: invalid slot.",
            ],
            Logged.Where(line => line.Level == LogLevel.Warning).Select(line => line.Text.Replace("Artefact ", "")));
    }

    [Fact]
    public void SlotsAreListedWithTheirLevels()
    {
        var slots = new GubArtefactSlotsData();
        slots.Init(Race, 1, isNightmare: false, isPlayer: true, needUnlockData: true);
        // The gub is on level 1, so the passive slot is open and the active one, due at level 2,
        // is locked.
        Assert.Equal([(true, true, 2), (false, false, 1)], slots.gubSlots.Select(slot => (slot.isActive, slot.isLocked, slot.unlocksAt)));

        Preferences.SetInt("SORT_SLOTS_BY_UNLOCK", 1);
        slots.Init(Race, 1, isNightmare: false, isPlayer: false, needUnlockData: false);
        // Sorting by unlock level puts the passive slot first, while outerInd keeps the place each
        // slot had before sorting.
        Assert.Equal([(1, ""), (0, "")], slots.gubSlots.Select(slot => (slot.outerInd, slot.installedArtefact)));
    }

    [Fact]
    public void AMatchGetsTheFiguresOfTheLevel()
    {
        var data = Artefacts.GetGameplayData("A", 1, 0)!;
        Assert.Equal(("EffectA", 5f, true), (data.effectId, data.customParam1, data.isActive));
        // A level without a row gives null and a single error, so callers have to expect null.
        Assert.Null(Artefacts.GetGameplayData("A", 5, 0));
        Assert.Contains("no level data for A at 5", Assert.Single(Errors));
    }

    [Fact]
    public void OpponentsGetArtefactsThatFitThem()
    {
        var row = Config.ArtefactSettings;
        // With weight left on Rare alone the draw has one possible outcome, which makes a random
        // choice testable. Q is the rare passive one that fits Origin, P the common one.
        row.matchmakingArtefactCommonWeightPassive = 0;
        row.matchmakingArtefactRareWeightPassive = 5;
        Assert.Equal("Rare", Artefacts.ChooseArtefactRarity(false, MatchPreparer.MinMaxSelection.MaxStats));
        Assert.Equal("Q", Choose());
        // Nothing else is rare, but something fits.
        Assert.Equal("P", Choose("Q"));
        row.matchmakingArtefactRareWeightPassive = 0;
        // With the weights of both fitting rarities at 0 no artefact is chosen, and callers get
        // null.
        Assert.Null(Choose());
        row.matchmakingArtefactCommonWeightPassive = 1;
        Assert.Equal("P", Artefacts.ChooseRandomArtefact(Race, false, 0, [], MatchPreparer.MinMaxSelection.MinStats));
        Assert.Equal("Epic", Artefacts.ChooseArtefactRarity(true, MatchPreparer.MinMaxSelection.MinStats)); // nothing has a weight
        // The strongest that fits, where nothing of the highest rarity does.
        row.matchmakingArtefactAbsoluteWeightPassive = 1;
        // Repeated because P fits as well: an even draw between the two would give Q nine times
        // running once in 512 runs.
        Assert.All(Enumerable.Range(0, 9), _ => Assert.Equal("Q", Artefacts.ChooseRandomArtefact(Race, false, 0, [], MatchPreparer.MinMaxSelection.MaxStats)));

        string? Choose(params string[] chosen) =>
            Artefacts.ChooseRandomArtefact(Race, false, 0, [.. chosen], MatchPreparer.MinMaxSelection.RegularStats);
    }

    /// <summary>
    /// On gub level 1 the player is one level short. With a lead of 0 levels opponents have no
    /// artefacts yet, with a lead of 1 they do.
    /// </summary>
    [Theory]
    [InlineData(0, 1, false)]
    [InlineData(0, 0, false)]
    [InlineData(1, 1, true)]
    public void OpponentsHaveArtefactsOnceThePlayerComesNearThem(int levelsBefore, int gubLevel, bool expected)
    {
        // Takes back the step set by the constructor, so that the answer depends on the level.
        Document.artefacts.completedTutorialStep = 0;
        Config.ArtefactSettings.levelsToBotsUsingArtefacts = levelsBefore;
        Progress.GetGubProgress(Race)!.gubLevel = gubLevel;
        Artefacts.CheckFeatureUnlockForBots();
        Assert.Equal(expected, Artefacts.FeatureUnlockedForBots());
    }

    [Fact]
    public void ChestsPreferArtefactsThatNeedMost()
    {
        Config.gachaArtefactSettings = [new() { id = "A", weight = 7 }, new() { id = "P", weight = 3 }, new() { id = "Misfits", weight = 1 }];
        Config.gachaArtefactRaritySettings = [new() { id = "Common", shardsWeight = 10, shardsCount = 1 }];
        Config.artefacts[1].chanceUnlocksAtLevel = 2;
        // Misfits is left out because the list names it, P because of chanceUnlocksAtLevel. A
        // keeps its weight of 7.
        Assert.Equal([new("A", 7)], Artefacts.GetLockedArtefactWeights("Common", ["Misfits"]));

        Artefacts.UnlockArtefact("A", "");
        ArtefactShardManager.AddShards("A", 4, ""); // of 15
        // The weight follows the share of shards still missing: A lacks 11 of 15, and 10 * 11 / 15
        // = 7.33 is rounded up to 8. P has none and weighs the full 10; being named in the list is
        // enough for it to count as unlocked.
        Assert.Equal([new("A", 8), new("P", 10)], Artefacts.GetUnlockedArtefactWeights(["P", "Misfits"]));
    }

    [Fact]
    public void OfArtefactsWithTheSameIdTheFirstCounts()
    {
        // The second A is Epic and has weight 8. If it counted, A would be missing among the
        // common ones or would weigh 8; a repeated id must not make the lookup fail either.
        Config.artefacts = [.. Config.artefacts, new() { id = "A", rarity = "Epic" }];
        Config.gachaArtefactSettings = [new() { id = "A", weight = 7 }, new() { id = "A", weight = 8 }];
        Assert.Equal([new("A", 7)], Artefacts.GetLockedArtefactWeights("Common", ["P", "Misfits"]));
    }

    private static InstalledArtefactData Installed(string id, int slotId, bool isActive = false) =>
        new() { artefactId = id, slotId = slotId, isActive = isActive };
}
