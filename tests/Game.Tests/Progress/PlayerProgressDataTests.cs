/*
 * Checks the saved form of the player's progress: the order and names of its members, the way
 * nested records pass through MireloJson and back, and the rule that the mastery maximum only
 * rises. Each test builds its own document or text and reads it back through the same serializer,
 * so no state is shared and the order of the tests doesn't matter.
 */
namespace Mirelo.Tests;

public class PlayerProgressDataTests
{
    [Fact]
    public void TheDocumentHasItsMembersInTheStoredOrder()
    {
        var text = MireloJson.SerializeObject(new PlayerProgressData { playerNickname = "", currencyData = new CurrencyData() });

        // Exact text is compared at both ends, so moving or renaming one of these members fails
        // here. References that were not set have to be written as null rather than left out.
        Assert.StartsWith("""{"gubProgressEntries":null,"gachaStoredValues":null,"engagementChestIndex":0,"turorialChestIndex":0,""", text);
        Assert.EndsWith(""","onlinePersistentData":null,"MaxReachedMasteryPoints":0,"MaxReachedMasteryPointsInLinear":0,"WorldProgressEntries":null}""", text);
        Assert.Contains("\"playerNickname\":\"\",\"currencyData\":{\"currencyEntries\":{}}", text);
    }

    [Fact]
    public void EveryRecordSurvivesTheText()
    {
        // Initializers in braces without new, such as cells and currencies, add to a collection
        // the object has already made; a member that started as null would throw here.
        var document = new PlayerProgressData
        {
            gubProgressEntries = [new GubProgressEntry { gubRaceId = GubRaceID.Bee, gubLevel = -1 }],
            gachaStoredValues = new GachaStoredValues { unopenedGachas = [new UnopenedGachaData { type = "Free" }] },
            gubPassStoredValues = new GubPassStoredValues
            {
                collectedFreeRewards = [3, 1],
                uncollectedRewards = [new Reward { currencies = { [CurrencyType.Hard] = 5 }, shards = { [GubRaceID.Frog] = 2 } }],
            },
            leaderboard = new LeaderboardProgressData { pendingRewards = { new LeaderboardManager.LeaderboardResultInfo { resultPlace = 2 } } },
            hexMap = new HexMapProgressData
            {
                lastSelectedCell = new GridPosition(-3, 4),
                cells = { new HexMapCellProgressData { position = new GridPosition(7, 8), bakedMMR = 1500 } },
            },
            onlinePersistentData = new OnlinePersistentData { debugLeaderboardEvents = { new LeaderboardEvent { id = "a" } } },
            WorldProgressEntries = [new WorldProgressEntry(1, WorldID.LevelOne) { unlocked = true }],
            MaxReachedMasteryPoints = 12,
        };

        var text = MireloJson.SerializeObject(document);
        var read = MireloJson.DeserializeObject<PlayerProgressData>(text);

        // Comparing the two texts covers what is written in one go, but a member missing from both
        // would pass. That is why single values are checked as well.
        Assert.Equal(text, MireloJson.SerializeObject(read));
        Assert.Equal(new GridPosition(-3, 4), read.hexMap.lastSelectedCell);
        Assert.Equal(new GridPosition(7, 8), read.hexMap.cells[0].position);
        Assert.Equal(5, read.gubPassStoredValues.uncollectedRewards![0].currencies[CurrencyType.Hard]);
        Assert.Equal(WorldID.LevelOne, read.WorldProgressEntries[0].worldId);
        Assert.Contains("\"lastSelectedCell\":{\"x\":-3,\"y\":4}", text);
        // A whole number in bakedMMR keeps its fraction in the text, and a date that was not set
        // is written as the default DateTime.
        Assert.Contains("\"bakedMMR\":1500.0", text);
        Assert.Contains("\"lastTokensRefillDate\":\"0001-01-01T00:00:00\"", text);
    }

    [Fact]
    public void TheHighestMasteryOnlyRises()
    {
        // The key starts with a small w although the member has a capital, so names have to be
        // matched without regard to case. The -5 can't push the maximum below the 0 it starts
        // with.
        var read = MireloJson.DeserializeObject<PlayerProgressData>("""{"MaxReachedMasteryPoints":-5,"worldProgressEntries":[]}""");
        Assert.Equal(0, read.MaxReachedMasteryPoints);
        Assert.Empty(read.WorldProgressEntries);

        read.MaxReachedMasteryPoints = 12;
        read.MaxReachedMasteryPoints = 4;
        Assert.Equal(12, read.MaxReachedMasteryPoints);

        // Assigning a smaller value has no effect, so going back to 0 needs this separate call.
        read.ResetMastery();
        Assert.Equal(0, read.MaxReachedMasteryPoints);
    }
}
