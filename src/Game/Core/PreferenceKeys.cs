/*
 * Gives writers and readers of a preference one shared spelling, so that both meet at the same
 * entry. The class only holds text: it does not touch the store, and nothing here ties a key to a
 * value type or a default. Renaming a field is harmless to existing saves, but changing its string
 * leaves whatever was stored under the former one unfound.
 */
namespace Mirelo;

/// <summary>
/// Names in the preference store. Those below the line are left by old versions and are only read
/// when such a save is taken over.
/// </summary>
public static class PreferenceKeys
{
    public static readonly string PlayerProgressData = "PlayerProgressData";
    /// <summary>
    /// The stored text differs from the field name, so look for PlayerPrefsVersion when inspecting
    /// a save.
    /// </summary>
    public static readonly string PreferenceVersion = "PlayerPrefsVersion";
    public static readonly string SettingsData = "SettingsData";
    /// <summary>
    /// Stored without the "Has" of the field name.
    /// </summary>
    public static readonly string HasDislikedTheGame = "DislikedTheGame";
    public static readonly string ShowPrematchInfoPopupOnMenuStart = "ShowPrematchInfoPopupOnMenuStart";
    public static readonly string BattlePointChestPriceExplained = "BattlePointChestPriceExplained";

    // ----
    public static readonly string CurrentTutorialStageNumber = "CurrentTutorialStageNumber";
    public static readonly string MainMenuPopupShown = "MainMenuPopupShown";
    public static readonly string PlayerGubSelected = "PlayerGubSelected";
    public static readonly string SelectedWorldIndex = "SelectedWorldIndex";
    /// <summary>
    /// A separate entry from SelectedWorldIndex, despite the similar wording; swapping the two
    /// reads another value.
    /// </summary>
    public static readonly string LastWorldSelectedIndex = "LastWorldSelectedIndex";
    public static readonly string LastGubsNumSeenInGubSelectionScreen = "LastGubsNumSeenInGubSelectionScreen";
    public static readonly string OffersReceived = "OffersReceived";
    public static readonly string OffersPurchased = "OffersPurchased";
    public static readonly string PlayerNickname = "PlayerNickname";
    public static readonly string LastUnlockedWorldIndex = "LastUnlockedWorldIndex";
    public static readonly string LastSelectedGubInSelectionScreen = "LastSelectedGubInSelectionScreen";
    public static readonly string MacedoniaGameModeTutorialCompleted = "MacedoniaGameModeTutorialCompleted";
    public static readonly string LastPlayedHexMap = "LastPlayedHexMap";
    /// <summary>
    /// Independent of NeedToMigrateToOldMap: nothing here stops a save from holding both.
    /// </summary>
    public static readonly string NeedToMigrateToHexMap = "NeedToMigrateToHexMap";
    public static readonly string NeedToMigrateToOldMap = "NeedToMigrateToOldMap";
    public static readonly string TutorialPrematchInfoPopupCompleted = "TutorialPrematchInfoPopupCompleted";
}
