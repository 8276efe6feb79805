/*
 * Copies progress from single Preferences keys into the records of the document, replacing what
 * those fields held. Execute calls ReadLegacyKeys after AddRecordsOfPlayer, because the records
 * are written to here without a check for null. The values are mostly copied as they are; only
 * flags are turned from numbers into bool.
 */
namespace Mirelo;

// Versions before 2.6 kept much of the progress under single keys. They are read and left where they are.
public partial class PlayerProgressMigrationCommand
{
    /// <summary>
    /// The index of the world is appended, so world 3 has its key ending in introduced_3.
    /// </summary>
    private const string m_unlockedWorldIntroducedKey = "player_progress_unlocked_world_introduced_";

    private void ReadLegacyKeys()
    {
        ReadAnalytics(progressData.analyticsData);
        progressData.playerNickname = Preferences.GetString(PreferenceKeys.PlayerNickname, "");
        CurrencyManager.MigrateCurrencyData(progressData);
        // A player without a stored skill begins with the configured one.
        progressData.mmrData.playerSkill = Preferences.GetFloat(MatchPreparer.playerSkillKey, Settings.matchMaking.startingPlayerSkill);
        progressData.mmrData.matchesHistory = Preferences.GetString(MatchPreparer.playerMatchesHistoryKey, "");
        ReadMissions(progressData.dailyMissionsData);
        // Stays serialized text here and isn't parsed, like the progress of the daily missions
        // below.
        progressData.piggyBankData.serialized = Preferences.GetString("piggy_progress", "");
        ReadSimpleValues(progressData.simpleProgressData);
        // Only the presence of the key counts, not its value. A document without worlds is passed
        // over.
        foreach (var world in progressData.WorldProgressEntries ?? [])
            world.introduced = Preferences.HasKey(m_unlockedWorldIntroducedKey + world.worldIndex);
        HexMapProgress.Migrate(progressData);
    }

    /// <summary>
    /// The spelling of the keys varies, as in matches_played and BestWinStreak, and has to stay so:
    /// under another spelling the stored value isn't found.
    /// </summary>
    private static void ReadAnalytics(AnalyticsData data)
    {
        data.offersReceived = Preferences.GetInt(PreferenceKeys.OffersReceived);
        data.offersPurchased = Preferences.GetInt(PreferenceKeys.OffersPurchased);
        data.maxPurchase = Preferences.GetFloat("max_purchase");
        data.matchesPlayed = Preferences.GetInt("matches_played");
        data.matchesWon = Preferences.GetInt("matches_won");
        data.gubsUnlocked = Preferences.GetInt("gubs_unlocked");
        data.energyGainedOverall = Preferences.GetInt("energy_gained_overall");
        data.energySpentOverall = Preferences.GetInt("energy_spent_overall");
        data.previousWinStreak = Preferences.GetInt("PreviousWinStreak");
        data.currentWinStreak = Preferences.GetInt("WinStreak");
        data.bestWinStreak = Preferences.GetInt("BestWinStreak");
    }

    private static void ReadMissions(DailyMissionsData data)
    {
        data.completed = Preferences.GetInt("dailyMissionsCompleted");
        data.collected = Preferences.GetInt("dailyMissionsCollected");
        // The flag was stored as a number, and anything but 0 means true.
        data.introduced = Preferences.GetInt("dailyMissionsIntroduced") != 0;
        data.progressSerialized = Preferences.GetString("dailyMissionsProgress", "");
    }

    private static void ReadSimpleValues(PlayerSimpleProgressData data)
    {
        data.selectedGub = Preferences.GetInt(PreferenceKeys.PlayerGubSelected);
        data.lastSelectedGub = Preferences.GetInt(PreferenceKeys.LastSelectedGubInSelectionScreen);
        data.lastUnlockedWorldIndex = Preferences.GetInt(PreferenceKeys.LastUnlockedWorldIndex);
        data.selectedWorld = Preferences.GetInt(PreferenceKeys.SelectedWorldIndex);
        data.lastSelectedWorld = Preferences.GetInt(PreferenceKeys.LastWorldSelectedIndex);
        data.mainMenuPopupShown = Preferences.GetInt(PreferenceKeys.MainMenuPopupShown) != 0;
        // Read before Execute comes to FinishTutorial, so the old stage can't overwrite what that
        // step sets in this record.
        data.tutorialStageNumber = Preferences.GetInt(PreferenceKeys.CurrentTutorialStageNumber);
        data.lastGubsNumSeenGubSelectionScreen = Preferences.GetInt(PreferenceKeys.LastGubsNumSeenInGubSelectionScreen);
        // Needs exactly 1, unlike mainMenuPopupShown above: a stored 2 gives false here and true
        // there.
        data.macedoniaTutorialCompleted = Preferences.GetInt(PreferenceKeys.MacedoniaGameModeTutorialCompleted) == 1;
    }
}
