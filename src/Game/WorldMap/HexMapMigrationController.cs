namespace Mirelo;

/// <summary>Carries the player over when the game changes between the linear map and the hex map.</summary>
public partial class HexMapMigrationController
{
    public static void InitMigrationData()
    {
        MetagameInfo.Instance.PlayerProgress.GetHexMapProgressData().lastPlayedHexMap = HexMapSettings.IsEnabled;
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
    }

    /// <summary>Notices, on each load of a document, that the other map was played last.</summary>
    public static void CheckMigration(PlayerProgressData document)
    {
        var record = document.hexMap;
        var enabled = HexMapSettings.IsEnabled;
        if (enabled != record.lastPlayedHexMap)
        {
            PlayerProgressManager.ForceSkipTutorial(document, dontPostAnalytics: false);
            record.needToMigrateToHexMap = enabled;
            record.needToMigrateToLinearMap = !enabled;
        }
        record.lastPlayedHexMap = enabled;
    }
}
