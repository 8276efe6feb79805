/*
 * Starts the game for a player without a save and checks what is written, which messages go out
 * and what a second start adds. Reading Hub is what sets the start off: it builds the document,
 * saves it together with the version and raises the messages for the first gub. Listeners
 * therefore have to be registered before Hub is touched. The second test restarts on the saved
 * document and compares it with the counts taken before.
 */
namespace Mirelo.Tests;

public class NewPlayerTests : ProgressTest
{
    /// <summary>
    /// The whole save, compared character by character. A field that is added, renamed, moved or
    /// given another default changes the saved text, so this constant has to change with it, and
    /// existing players' documents may need a migration step. Level 0 marks the gub a player owns
    /// from the start, and -1 the locked ones. The line breaks are for reading only and are taken
    /// out before the comparison.
    /// </summary>
    private const string NewPlayersDocument =
        """
        {"gubProgressEntries":[{"gubRaceId":0,"gubLevel":0,"masteryPoints":0,"maxMasteryLevel":0,"shards":0,"totalMatches":0,"totalWonMatches":0,"currentMaxLevel":2,"currentShardsForNextLevel":10},{"gubRaceId":1,"gubLevel":-1,"masteryPoints":0,"maxMasteryLevel":0,"shards":0,"totalMatches":0,"totalWonMatches":0,"currentMaxLevel":2,"currentShardsForNextLevel":0},{"gubRaceId":15,"gubLevel":-1,"masteryPoints":0,"maxMasteryLevel":0,"shards":0,"totalMatches":0,"totalWonMatches":0,"currentMaxLevel":2,"currentShardsForNextLevel":0}],
        "gachaStoredValues":{"poolSettings":null,"unopenedGachas":null},"engagementChestIndex":0,"turorialChestIndex":0,
        "freeChestReadyTiestamp":0,"winstreak":0,"losestreak":0,"totalMatches":0,"totalWonMatches":0,"activeChestId":0,
        "isGreetingShown":false,
        "gubPassStoredValues":{"collectedFreeRewards":null,"collectedPaidRewards":null,"collectedRepeatedRewards":0,"currentSeasonEndsTimestamp":0,"currentConfig":null,"uncollectedRewards":null,"timesForcedMainScreenOffer":0,"hasPremium":false,"seasonMatches":0,"offerShownCooldown":0},
        "currentOffersStatus":[],"cachedActiveOffers":[],"currentCachedOffersMatchesThreshold":0,
        "leaderboard":{"bots":{"lastUpdateDate":"0001-01-01T00:00:00","nextDayDate":"0001-01-01T00:00:00","bots":null},"lastTokensRefillDate":"0001-01-01T00:00:00","lastPlayedLeaderboardId":null,"lastStartedLeaderboardId":null,"leaderboardWinstreak":0,"leaderboardMatches":0,"allConvertedTokens":0,"currentLeaderboardEndDate":"0001-01-01T00:00:00","pendingRewards":[],"localLeaderboardStartDate":"0001-01-01T00:00:00","leaderboardsUnlocked":false,"leaderboardCooldownPendingMatches":0,"lastLeaderboardEndTime":"0001-01-01T00:00:00","totalLeaderboardsBeingPlayed":0,"localLeaderboardBeingPlayed":0,"lastRunningLeaderboardType":0,"lastAddedLocalLbId":null},
        "artefacts":{"artefactsGubData":[],"artefactsData":[],"completedTutorialStep":0,"hasSeenGameplayTutorial":false,"featureUnlockedForBots":false},
        "unfinishedMatch":false,
        "hexMap":{"cells":[{"position":{"x":2,"y":3},"battlesWon":0,"isAvailable":true,"isCompleted":false,"wasRewardReceived":false,"justUnlocked":true,"bakedMMR":1000.0,"rewardMultiplier":0.0}],"bridges":[],"islands":[{"id":"start","isUnlocked":true,"isCompleted":false}],"lastSelectedCell":{"x":2,"y":3},"lastSelectedPlayableCell":{"x":2,"y":3},"cellsJustUnlocked":[],"cellsJustWon":[],"cellsJustCollectedRewards":[],"bridgesJustUnlocked":[],"islandMatchesPlayed":0,"islandsJustUnlocked":null,"multipleBattlesPopupShown":false,"lastPlayedHexMap":true,"needToMigrateToHexMap":false,"needToMigrateToLinearMap":false,"DifficultyTutorialPopupShown":false},
        "gachaProgress":{"totalChestsOpened":0,"totalFreeChestOpened":0},
        "offerSaveData":{"offerTypeSaveData":[],"offerActivationCounter":0},
        "analyticsData":{"offersReceived":0,"offersPurchased":0,"maxPurchase":0.0,"matchesPlayed":0,"matchesWon":0,"gubsUnlocked":0,"energySpentOverall":0,"energyGainedOverall":0,"previousWinStreak":0,"currentWinStreak":0,"bestWinStreak":0},
        "playerNickname":"","currencyData":{"currencyEntries":{}},"mmrData":{"playerSkill":1000.0,"matchesHistory":""},
        "dailyMissionsData":{"progressSerialized":null,"introduced":false,"completed":0,"collected":0},
        "piggyBankData":{"serialized":null},
        "simpleProgressData":{"selectedGub":0,"lastSelectedGub":0,"selectedWorld":0,"lastSelectedWorld":0,"lastUnlockedWorldIndex":0,"mainMenuPopupShown":false,"tutorialStageNumber":0,"lastGubsNumSeenGubSelectionScreen":0,"macedoniaTutorialCompleted":false},
        "energyData":{"currentEnergy":0,"replenishTimestamp":0,"inited":false},
        "onlinePersistentData":{"messagesRead":[],"randomPlayerString":null,"playerStringSaved":false,"highestPurchasePrice":0.0,"offersShown":[],"offersPurchased":[],"debugLeaderboardEvents":[]},
        "MaxReachedMasteryPoints":0,"MaxReachedMasteryPointsInLinear":0,
        "WorldProgressEntries":[{"worldIndex":0,"trophiesWon":0,"worldId":1,"matchesPlayed":0,"matchesUntilUnlocking":0,"unlocked":false,"introduced":false},{"worldIndex":1,"trophiesWon":0,"worldId":2,"matchesPlayed":0,"matchesUntilUnlocking":0,"unlocked":false,"introduced":false},{"worldIndex":2,"trophiesWon":0,"worldId":3,"matchesPlayed":0,"matchesUntilUnlocking":0,"unlocked":false,"introduced":false}]}
        """;

    [Fact]
    public void ANewPlayersDocumentIsWrittenAtOnce()
    {
        // Must come before Hub is read, since the messages are raised during the start and would
        // be missed afterwards.
        ListenTo<GubUnlocked>();
        ListenTo<GubUnlockedVisual>();
        ListenTo<GubUpgraded>();

        _ = Hub;

        // The next start reads this key to learn which version the document is migrated from, so
        // it has to be written along with the first save.
        Assert.Equal(AppConfig.CurrentSaveVersion, Preferences.GetString("PlayerPrefsVersion"));
        // The literal's indentation is already stripped by its closing quotes, so with the line
        // breaks removed only the JSON itself is left.
        Assert.Equal(NewPlayersDocument.ReplaceLineEndings(""), SavedText);
        // The order counts too: the unlock is announced before its visual counterpart, and the
        // upgrade comes last.
        Assert.Equal([typeof(GubUnlocked), typeof(GubUnlockedVisual), typeof(GubUpgraded)], Raised.Select(message => message.GetType()));
        // The casts rely on the order checked just above.
        Assert.Equal((GubRaceID.Origin, "initial"), (((GubUnlocked)Raised[0]).gubRaceId, ((GubUnlocked)Raised[0]).reason));
    }

    [Fact]
    public void TheSecondStartAddsALockedEntryForEveryOtherRace()
    {
        // Both counts describe the first start and must be read before Restart. The second also
        // serves as the index of the first entry that the restart appends: with three entries, 0
        // to 2, the new ones begin at 3.
        var owned = Progress.NumUnlockedGubs;
        var entries = Document.gubProgressEntries.Length;
        Restart();

        // Locked entries do not count as owned, so the number stays the same although the array
        // grows.
        Assert.Equal(owned, Progress.NumUnlockedGubs);
        // One entry for each value of the enum: none may be missing, and a race that already had
        // one must not get a second.
        Assert.Equal(Enum.GetValues<GubRaceID>().Length, Document.gubProgressEntries.Length);
        // The added entry is locked at -1 and has a maximum of 0, unlike the 2 that the entries of
        // the first start carry. Code that reads currentMaxLevel has to cope with that 0.
        Assert.Equal((GubRaceID.Blob, -1, 0), (Document.gubProgressEntries[entries].gubRaceId, Document.gubProgressEntries[entries].gubLevel,
            Document.gubProgressEntries[entries].currentMaxLevel));
        Assert.Empty(Errors);
    }
}
