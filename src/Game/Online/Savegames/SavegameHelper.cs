namespace Mirelo;

/// <summary>Between the running game and its saved copies.</summary>
public static class SavegameHelper
{
    public enum ProfileApplicationResult
    {
        Applied,
        ParsingError,
        VersionLower,
        VersionHigher,
    }

    public static MireloSavegame GenerateSavegame() => new() { playerProgressData = MetagameInfo.Instance.PlayerProgress.GetFullData() };

    /// <summary>A new player has no name yet, and nothing to lose.</summary>
    public static bool LocalProfileExists() => MetagameInfo.Instance.PlayerProgress.GetPlayerNickname() != "";

    /// <summary>Puts a copy of the cloud, brought to this version already, in the place of the player's progress.</summary>
    public static ProfileApplicationResult ApplyToProfile(MireloSavegame? savegame, MireloSavegameSummary? summary)
    {
        if (savegame?.playerProgressData != null && summary != null)
        {
            return MetagameInfo.ReloadPlayerProgress(savegame.playerProgressData, AppConfig.CurrentSaveVersion)
                ? ProfileApplicationResult.Applied
                : ProfileApplicationResult.ParsingError;
        }
        Log.Error("[PlayerSave] Savegame null");
        return ProfileApplicationResult.ParsingError;
    }
}
