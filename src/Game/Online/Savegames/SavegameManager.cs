using QModules;
using QModules.Savegames;

namespace Mirelo;

/// <summary>
/// Keeps the saved game in the cloud while the player is logged in. When another device has saved meanwhile, the player
/// chooses between the two. Every save ends, whatever the server or the player do.
/// </summary>
public partial class SavegameManager : Singleton<SavegameManager>, ISavegameSetterHandler<MireloSavegameSummary>, IProfileStoreHandler
{
    private const string ForcedBySupport = "FORCED_SUPPORT";
    private const string SaveSlot = "AUTO";

    /// <summary>When the progress of this device was last played, in Unix seconds.</summary>
    private const string LastPlayedKey = "SavegameLastPlayed";

    /// <summary>The save in progress; null between two.</summary>
    private TaskCompletionSource? m_waiting;

    private MireloSavegameSummary m_localSummary = new();
    private MireloSavegame m_localSavegame = new();
    private bool m_waitingForConflictResolution;
    private bool m_needToRestartGame;
    private bool m_isCloudCopyUnreadable;

    private static OnlineController Online => OnlineController.Instance;

    /// <summary>False only when another copy was taken over and the game starts again. A second save while one runs does nothing.</summary>
    public async Task<bool> SaveGameAsync(bool blockScreen)
    {
        if (m_waiting != null)
            return true;
        // The start saves too, before anybody has played. By that time the oldest progress would look like the newest.
        if (blockScreen)
            NoteLastPlayed(MireloSavegameSummary.Now);
        if (!Online.IsLoggedIn())
        {
            LogSave("can't load save game as not logged in");
            return true;
        }
        LogSave("starting save game");
        var waiting = m_waiting = new TaskCompletionSource();
        if (blockScreen)
            ShowBackground();
        try
        {
            m_localSummary = Online.GenerateSaveSummary();
            if (long.TryParse(Preferences.GetString(LastPlayedKey), out var lastPlayed))
                m_localSummary.last_save_timestamp = lastPlayed;
            m_localSavegame = SavegameHelper.GenerateSavegame();
            StoreOnDevice();
            Watch(Online.SyncSaveGame(m_localSavegame, m_localSummary, this));
            await waiting.Task;
        }
        catch (Exception error)
        {
            Log.Error($"[PlayerSave] The save broke off: {error}");
        }
        m_waiting = null;
        if (blockScreen)
            ClearBackground();
        if (!m_needToRestartGame)
            return true;
        Init();
        RestartGame();
        return false;
    }

    /// <summary>Forgets everything about earlier saves.</summary>
    public void Init()
    {
        m_needToRestartGame = m_waitingForConflictResolution = false;
        RemoveBackground();
    }

    public Task ParseReturn(SavegameResponse<MireloSavegameSummary> response)
    {
        if (response.conflict is { } conflict)
        {
            OnConflict(conflict.conflictType, conflict.summary ?? new MireloSavegameSummary());
            return Task.CompletedTask;
        }
        LogSave("saved");
        if (m_waitingForConflictResolution)
            AnalyticsController.Instance.SolvedProgressConflictLocal(m_localSummary);
        m_waitingForConflictResolution = m_isCloudCopyUnreadable = false;
        StorePlayerProfile();
        return Task.CompletedTask;
    }

    public Task HandleFailure()
    {
        Log.Error("[PlayerSave] error saving to cloud");
        EndSave();
        return Task.CompletedTask;
    }

    public void OnProfileStoreScriptSuccess()
    {
        LogSave("storing profile succeeded");
        EndSave();
    }

    public void OnProfileStoreScriptError()
    {
        LogSave("storing profile failed");
        EndSave();
    }

    public void StorePlayerProfile()
    {
        LogSave("storing profile");
        Watch(Online.StorePlayerProfile(SaveSlot, this));
    }

    /// <summary>The player keeps the progress of this device.</summary>
    public void ApplyLocal()
    {
        StoreOnDevice();
        Watch(Online.ForceLocalProgressSavegame(m_localSavegame, m_localSummary, this));
    }

    public void RestartGame() => Scenes.Load("BootScene");

    internal void EndSave() => m_waiting?.TrySetResult();

    /// <summary>Comes before the note that this device knows a copy. A kill between the two would else send older progress after it.</summary>
    private static void StoreOnDevice() => MetagameInfo.Instance.PlayerProgress.SaveToPrefs(true);

    private static void NoteLastPlayed(long seconds) => Preferences.SetString(LastPlayedKey, $"{seconds}");

    private static void LogSave(string message) => Log.Info("[PlayerSave] " + message);

    private void OnConflict(string type, MireloSavegameSummary cloudSummary)
    {
        LogSave("save found conflict");
        m_waitingForConflictResolution = true;
        AnalyticsController.Instance.OnProgressConflictDetected(type, m_localSummary, cloudSummary);
        // One that can't be read would be forced on the player again and again, and none of his own would reach the cloud.
        if (type == ForcedBySupport && !m_isCloudCopyUnreadable)
        {
            LogSave("forced change, apply remote save");
            ApplyRemote();
        }
        else
            ShowPopup(m_localSummary, cloudSummary);
    }

    /// <summary>A step that breaks ends the save, for nothing else would.</summary>
    private void Watch(Task step)
    {
        EndWhenItBreaks().Unattended();

        async Task EndWhenItBreaks()
        {
            if (!(await new AsyncTask(() => step).Execute()).wasSuccessful)
                EndSave();
        }
    }
}
