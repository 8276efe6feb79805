/*
 * Checks what a finished match changes: streaks, counters, currency, mastery and, on the linear
 * map, milestones and worlds. The matches go through OnMatchCompleted, while the map test calls
 * the trophy step directly to choose the amounts.
 */
namespace Mirelo.Tests;

public class MatchProgressTests : ProgressTest
{
    private static readonly Reward s_reward = new() { currencies = { [CurrencyType.Soft] = 40 }, trophies = 5 };

    [Fact]
    public void AMatchCountsForPlayerGubAndWorld()
    {
        foreach (var won in new[] { true, true, true, false })
            Progress.OnMatchCompleted(s_reward, won, isTutorial: false);

        Assert.Equal((0, 1, 4, 3, 1), (Progress.GetWinstreak(), Progress.GetLosestreak(), Progress.GetTotalMatches(),
            Progress.GetTotalWonMatches(), Progress.GetGubTotalLostMatches(GubRaceID.Origin)));
        // The lost match pays too: the caller decides on the reward, and 4 * 40 = 160.
        Assert.Equal(160, Wallet.GetStoredAmount(CurrencyType.Soft));
        Assert.Equal(4, Progress.GetMatchesPlayed(WorldID.TutorialWorld));

        Progress.OnMatchCompleted(s_reward, won: true, isTutorial: true);
        // A tutorial match pays and counts for its world, but not among the player's matches.
        Assert.Equal((4, 200, 5), (Progress.GetTotalMatches(), Wallet.GetStoredAmount(CurrencyType.Soft), Progress.GetMatchesPlayed(WorldID.TutorialWorld)));
    }

    [Fact]
    public void ASelectedWorldThatDoesNotExistLosesNoResult()
    {
        Hub.SetSelectedWorldId(-1);
        Progress.OnMatchCompleted(s_reward, won: true, isTutorial: false);

        Assert.Equal((1, 40, 5), (Progress.GetTotalMatches(), Wallet.GetStoredAmount(CurrencyType.Soft), Progress.GetGubMasteryPoints(GubRaceID.Origin)));
    }

    [Fact]
    public void OnTheLinearMapTrophiesPayMilestonesAndOpenWorlds()
    {
        Config.General.hexMapEnabled = false;
        // Lifts the mastery limit, which would otherwise cut off the trophies given below.
        Config.Gubs.masteryLevels = [1000];
        Worlds[0].trophyRoadMilestones = [Milestone(30, 10), Milestone(60, 20), Milestone(90, 40)];
        Worlds[1].trophyRoadMilestones = [Milestone(10, 100), Milestone(150, 999)];
        Progress.OnMatchCompletedGainedTrophies(40);
        Assert.Equal(10, Wallet.GetStoredAmount(CurrencyType.Soft));

        ListenTo<WorldUnlocked>();
        Document.WorldProgressEntries[0].matchesPlayed = 7;
        Progress.OnMatchCompletedGainedTrophies(75); // through the end of the first world and past a milestone of the second

        // The total is now 40 + 75 = 115. Milestones are measured from the start of their world,
        // so the second world pays its 10 but not its 150.
        Assert.Equal(10 + 20 + 40 + 100, Wallet.GetStoredAmount(CurrencyType.Soft));
        Assert.Equal(WorldID.LevelOne, ((WorldUnlocked)Assert.Single(Raised)).worldId);
        // The matches played in the first world are kept as the number it took to unlock the next.
        Assert.Equal((true, 7), (Progress.IsWorldDebugUnlocked(WorldID.LevelOne), Progress.GetGamesToUnlock(WorldID.LevelOne)));

        Progress.OnMatchCompletedGainedTrophies(-20);
        Progress.OnMatchCompletedGainedTrophies(20);
        // Falling to 95 and climbing back to 115 pays no milestone a second time.
        Assert.Equal(170, Wallet.GetStoredAmount(CurrencyType.Soft));
    }

    /// <summary>
    /// Halves go to the even number, as Math.Round does by default: 7.5 becomes 8 and 2.5 becomes
    /// 2. A negative multiplier is ignored and the plain amount paid.
    /// </summary>
    [Theory]
    [InlineData(5, 1.5f, 8)]
    [InlineData(1, 2.5f, 2)]
    [InlineData(5, -1, 5)]
    public void MilestonesScaleAndRoundToTheEvenNumber(int amount, float multiplier, int expected)
    {
        Progress.ProvideReward(Milestone(0, amount), multiplier);
        Assert.Equal(expected, Wallet.GetStoredAmount(CurrencyType.Soft));
    }

    private static TrophyRoadMilestone Milestone(int trophies, int coins) => new() { trophiesToUnlock = trophies, amount = coins };
}
