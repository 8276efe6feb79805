using QModules.Savegames;

namespace Mirelo;

// Takes the cloud's copy in the place of this device's.
public partial class SavegameManager : ISavegameDownloadHandler<MireloSavegame, MireloSavegameSummary>
{
    public void ApplyRemote() => Watch(TakeCloudCopy());

    public Task<bool> HandleSavegame(MireloSavegame? savegame, MireloSavegameSummary? summary)
    {
        if (summary != null)
            AnalyticsController.Instance.SolvedProgressConflictRemote(summary);
        LogSave("applying to local profile");
        if (SavegameHelper.ApplyToProfile(savegame, summary) == SavegameHelper.ProfileApplicationResult.Applied)
        {
            AnalyticsController.Instance.AppliedRemoteProgress(summary!);
            NoteLastPlayed(summary!.last_save_timestamp);
            // What was wrong with the progress before it.
            PlayerNews.Tell("");
            StoreOnDevice();
            m_needToRestartGame = true;
            return Task.FromResult(true);
        }
        // It stays in the cloud: the player has just chosen it, and another version of the game may be able to read it.
        LogSave("parsing error");
        m_isCloudCopyUnreadable = true;
        ShowError("MRL_STR_PROFILE_APPLY_ERROR_TEXT");
        return Task.FromResult(false);
    }

    /// <summary>The copy didn't arrive. It stays where it is, and the next save asks again.</summary>
    Task ISavegameDownloadHandler<MireloSavegame, MireloSavegameSummary>.HandleFailure()
    {
        Log.Error("[PlayerSave] error loading from cloud");
        ShowError("MRL_STR_CHECK_INTERNET");
        return Task.CompletedTask;
    }

    private async Task TakeCloudCopy()
    {
        await Online.DownloadAndApplyRemoteProgress(this);
        if (m_needToRestartGame)
            StorePlayerProfile();
    }

    private void ShowError(string text)
    {
        ShowBackground();
        if (SimpleTextPopup.Create("MRL_STR_PROFILE_APPLY_ERROR_TITLE", text, m_localCanvas) is not { } popup)
        {
            ClearBackground();
            EndSave();
            return;
        }
        popup.OnClosed += () =>
        {
            ClearBackground();
            EndSave();
        };
    }
}
