namespace Mirelo;

/// <summary>
/// Carries the player over when the configuration changes between the linear map and the hex map. That it is due is noticed
/// while the document loads; the menu then shows it. The progress changes as soon as the popup opens
/// (HexMapMigrationController.Logic.cs), the map plays it back once the popup has gone.
/// </summary>
public partial class HexMapMigrationController
{
    // Set to 1 they ask for a migration at the next start, in development builds.
    public static readonly string debugForceMigrationToHex = "debugForceMigrationToHex";
    public static readonly string debugForceMigrationToLinear = "debugForceMigrationToLinear";

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    private static HexMapProgressData Record => Progress.GetHexMapProgressData();

    /// <summary>For a new player.</summary>
    public static void InitMigrationData()
    {
        Record.lastPlayedHexMap = HexMapSettings.IsEnabled;
        Progress.SaveToPrefs(false);
    }

    /// <summary>Notices, on each load of a document, that the other map was played last.</summary>
    public static void CheckMigration(PlayerProgressData document)
    {
        var record = document.hexMap;
        var enabled = HexMapSettings.IsEnabled;
        if (TakeForced(debugForceMigrationToHex))
        {
            SetPending(document, toHexMap: true);
            return;
        }
        if (TakeForced(debugForceMigrationToLinear))
        {
            SetPending(document, toHexMap: false);
            return;
        }
        if (enabled != record.lastPlayedHexMap)
        {
            PlayerProgressManager.ForceSkipTutorial(document, dontPostAnalytics: false);
            SetPending(document, toHexMap: enabled);
        }
        record.lastPlayedHexMap = enabled;
    }

    public static bool ShouldMigrateToHexMap() => HexMapSettings.IsEnabled && Record.needToMigrateToHexMap;

    public static bool ShouldMigrateToOldMap() => !HexMapSettings.IsEnabled && Record.needToMigrateToLinearMap;

    private static void SetPending(PlayerProgressData document, bool toHexMap)
    {
        var record = document.hexMap;
        // Up to here the linear map has paid, unless no start on it has got as far as the menu.
        if (toHexMap && !record.lastPlayedHexMap && !record.needToMigrateToLinearMap)
            document.MaxReachedMasteryPointsInLinear = document.MaxReachedMasteryPoints;
        record.needToMigrateToHexMap = toHexMap;
        record.needToMigrateToLinearMap = !toHexMap;
    }

    private static bool TakeForced(string key)
    {
        if (!App.IsDevelopmentBuild || Preferences.GetInt(key) != 1)
            return false;
        Preferences.SetInt(key, 0);
        return true;
    }
}
