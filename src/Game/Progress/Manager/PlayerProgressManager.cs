namespace Mirelo;

/// <summary>
/// Owns the live document of the player's progress. Features change their record of it in place and then call
/// <see cref="SaveToPrefs"/>, which only marks the document; the hub writes it once at the end of the frame.
/// </summary>
public partial class PlayerProgressManager
{
    private PlayerProgressData? m_playerProgressData;
    private bool m_needToWriteData;

    /// <summary>Null only until <see cref="Init"/> has begun.</summary>
    public PlayerProgressData PlayerProgressData => m_playerProgressData!;

    private static GubsDataProxy Gubs => MetagameInfo.Instance.GubsData;

    private static WorldsDataProxy Worlds => MetagameInfo.Instance.WorldsData;

    public PlayerProgressData GetFullData() => PlayerProgressData;

    public void InitFromLocalData()
    {
        var version = Preferences.GetString(PreferenceKeys.PreferenceVersion, AppConfig.CurrentSaveVersion);
        if (!AppConfig.IsKnownVersion(version))
        {
            SetAsideProgress.KeepNewer(version);
            // The steps for the oldest documents would take the player's name, coins and missions.
            version = AppConfig.CurrentSaveVersion;
        }
        Init(Preferences.GetString(PreferenceKeys.PlayerProgressData, ""), version, null);
    }

    /// <summary>Takes a document into use: a parsed one, else the saved text, else that of a new player.</summary>
    public void Init(string saveData, string saveVersion, PlayerProgressData? parsedData)
    {
        if (parsedData != null || saveData != "")
        {
            // Stored first, because the migration reaches other managers, which look for it here.
            m_playerProgressData = parsedData ?? ReadSaved(saveData, saveVersion);
            SavedDocument.CloseGaps(PlayerProgressData);
            ProgressLimits.Apply(PlayerProgressData);
            new PlayerProgressMigrationCommand(saveVersion, PlayerProgressData, fromRemote: false).Execute();
            ProgressLimits.EnsureOwnedGub(this);
        }
        else
            CreateNewPlayer();

        MigrateWorldsProgression();
        HexMapProgress.ValidateHexMapProgress();
        OnlineController.Instance.UpdateConfigLeaderboardEvents();
        WriteData();
    }

    public void SaveToPrefs(bool forceWrite)
    {
        if (forceWrite)
            WriteData();
        else
            m_needToWriteData = true;
    }

    /// <summary>Called once a frame.</summary>
    public void UpdateProgress()
    {
        if (!m_needToWriteData)
            return;
        WriteData();
        m_needToWriteData = false;
    }

    public void WriteData()
    {
        GenerateSerializedSaveData(out var saveData, out var saveVersion);
        Preferences.Together(() =>
        {
            Preferences.SetString(PreferenceKeys.PreferenceVersion, saveVersion);
            Preferences.SetString(PreferenceKeys.PlayerProgressData, saveData);
            RewardManager.WriteQueue();
        });
    }

    public void GenerateSerializedSaveData(out string saveData, out string saveVersion)
    {
        saveData = MireloJson.SerializeObject(PlayerProgressData);
        saveVersion = AppConfig.CurrentSaveVersion;
    }

    /// <summary>Fits the saved worlds to the configured ones, by their place in the list.</summary>
    public void MigrateWorldsProgression()
    {
        var old = PlayerProgressData.WorldProgressEntries ?? [];
        PlayerProgressData.WorldProgressEntries = [.. BuildWorldProgressEntries().Select((made, i) => old.ElementAtOrDefault(i) ?? made)];
        SaveToPrefs(false);
    }

    internal static IEnumerable<WorldProgressEntry> BuildWorldProgressEntries() =>
        Worlds.GetWorldsIds().Select((world, i) => new WorldProgressEntry(i, world));

    private static PlayerProgressData ReadSaved(string saveData, string saveVersion)
    {
        var document = SavedDocument.Read(saveData, out var isDamaged);
        // Only older versions knew fewer records.
        if (isDamaged || saveVersion == AppConfig.CurrentSaveVersion && SavedDocument.LacksRecords(saveData, document))
            SetAsideProgress.KeepMended();
        return document;
    }

    private void CreateNewPlayer()
    {
        var races = Gubs.GetGubsIDs();
        m_playerProgressData = new PlayerProgressData
        {
            WorldProgressEntries = [.. BuildWorldProgressEntries()],
            gubProgressEntries = [.. races.Select(CreateLockedGub)],
            gachaStoredValues = new GachaStoredValues(),
            gubPassStoredValues = new GubPassStoredValues(),
            currentOffersStatus = [],
            cachedActiveOffers = [],
            leaderboard = new LeaderboardProgressData(),
            artefacts = ArtefactManager.InitProgressData(),
            hexMap = HexMapProgress.InitProgressData(),
            gachaProgress = new GachaProgress(),
            offerSaveData = new OfferSaveData(),
            analyticsData = new AnalyticsData(),
            playerNickname = "",
            currencyData = new CurrencyData(),
            mmrData = MMRManager.MakeFirstMMR(),
            dailyMissionsData = new DailyMissionsData(),
            piggyBankData = new PiggyBankData(),
            simpleProgressData = new PlayerSimpleProgressData(),
            energyData = new EnergyData(),
            onlinePersistentData = new OnlinePersistentData(),
        };
        UnlockFirstGubs();
        HexMapMigrationController.InitMigrationData();
    }

    internal void UnlockFirstGubs()
    {
        foreach (var race in Gubs.GetGubsIDs().Where(Gubs.GetStartsUnlocked))
            UpgradeGubLevel(race, "initial", sendVisualEvent: true);
    }

    internal static GubProgressEntry CreateLockedGub(GubRaceID race) =>
        new() { gubRaceId = race, gubLevel = -1, currentMaxLevel = Gubs.GetMaxLevel(race) };
}
