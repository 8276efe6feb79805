namespace Mirelo;

/// <summary>
/// The one saved document of the player's progress. Everything in it is written as JSON with the
/// names and the order given here, so renaming or moving a member breaks saved games.
/// The records start as null; a new player's document and the migration fill in every one before
/// anybody else reads them.
/// </summary>
public class PlayerProgressData
{
    public GubProgressEntry[] gubProgressEntries = null!;
    public GachaStoredValues gachaStoredValues = null!;
    public int engagementChestIndex;
    public int turorialChestIndex;
    public long freeChestReadyTiestamp;
    public int winstreak;
    public int losestreak;
    public int totalMatches;
    public int totalWonMatches;
    public int activeChestId;
    public bool isGreetingShown;
    public GubPassStoredValues gubPassStoredValues = null!;
    public List<SmartOfferData> currentOffersStatus = null!;
    public List<string> cachedActiveOffers = null!;
    public int currentCachedOffersMatchesThreshold;
    public LeaderboardProgressData leaderboard = null!;
    public ArtefactProgressData artefacts = null!;
    public bool unfinishedMatch;
    public HexMapProgressData hexMap = null!;
    public GachaProgress gachaProgress = null!;
    public OfferSaveData offerSaveData = null!;
    public AnalyticsData analyticsData = null!;
    public string playerNickname = "";
    public CurrencyData currencyData = null!;
    public MMRData mmrData = null!;
    public DailyMissionsData dailyMissionsData = null!;
    public PiggyBankData piggyBankData = null!;
    public PlayerSimpleProgressData simpleProgressData = null!;
    public EnergyData energyData = null!;
    public OnlinePersistentData onlinePersistentData = null!;

    private int maxReachedMasteryPoints;
    private int maxReachedMasteryPointsInLinear;
    private WorldProgressEntry[] worldProgressEntries = null!;

    public int MaxReachedMasteryPoints
    {
        get => maxReachedMasteryPoints;
        set => SetMaxReachedMasteryPoints(value);
    }

    public int MaxReachedMasteryPointsInLinear
    {
        get => maxReachedMasteryPointsInLinear;
        set => SetMaxReachedMasteryPointsInLinear(value);
    }

    public WorldProgressEntry[] WorldProgressEntries
    {
        get => worldProgressEntries;
        set => worldProgressEntries = value;
    }

    /// <summary>The highest totals only ever rise; a smaller value is ignored.</summary>
    public void SetMaxReachedMasteryPoints(int value) =>
        maxReachedMasteryPoints = Math.Max(maxReachedMasteryPoints, value);

    public void SetMaxReachedMasteryPointsInLinear(int value) =>
        maxReachedMasteryPointsInLinear = Math.Max(maxReachedMasteryPointsInLinear, value);

    public void ResetMastery()
    {
        maxReachedMasteryPoints = 0;
        maxReachedMasteryPointsInLinear = 0;
    }
}
