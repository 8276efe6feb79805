/*
 * Hands out the records of the live document, so that a feature changes them in place and then
 * asks for a save. The first group goes through PlayerProgressData and throws while that is null;
 * the second reads the field itself and answers null or an empty list instead.
 */
namespace Mirelo;

// The records of the document itself, never copies.
public partial class PlayerProgressManager
{
    public AnalyticsData GetAnalyticsData() => PlayerProgressData.analyticsData;
    public CurrencyData GetCurrencyData() => PlayerProgressData.currencyData;
    public MMRData GetMMRData() => PlayerProgressData.mmrData;
    public DailyMissionsData GetDailyMissionsData() => PlayerProgressData.dailyMissionsData;
    public PiggyBankData GetPiggyBankData() => PlayerProgressData.piggyBankData;
    public PlayerSimpleProgressData GetSimpleProgressData() => PlayerProgressData.simpleProgressData;
    public ArtefactProgressData GetArtefactProgressData() => PlayerProgressData.artefacts;
    public HexMapProgressData GetHexMapProgressData() => PlayerProgressData.hexMap;
    public GachaProgress GetGachaProgressData() => PlayerProgressData.gachaProgress;
    public EnergyData GetEnergyData() => PlayerProgressData.energyData;
    public OnlinePersistentData GetOnlineData() => PlayerProgressData.onlinePersistentData;

    // These also answer before a document is there.
    public GachaStoredValues? GetStoredGachaValues() => m_playerProgressData?.gachaStoredValues;
    public GubPassStoredValues? GetGubPassStoredValues() => m_playerProgressData?.gubPassStoredValues;
    public OfferSaveData? GetOfferSaveData() => m_playerProgressData?.offerSaveData;
    public LeaderboardProgressData? GetLeaderboard() => m_playerProgressData?.leaderboard;
    public LeaderboardBotsGroup? GetLeaderboardBots() => GetLeaderboard()?.bots;
    /// <summary>
    /// The empty list belongs to no document, so what is added to it is not saved.
    /// </summary>
    public List<SmartOfferData> GetCurrentOffersStatus() => m_playerProgressData?.currentOffersStatus ?? [];
    public List<string> GetCachedActiveOffers() => m_playerProgressData?.cachedActiveOffers ?? [];

    /// <summary>Made when it is first asked for.</summary>
    public CurrencyDataEntry GetCurrencyDataEntry(CurrencyType currency) => GetCurrencyDataEntry(currency, PlayerProgressData);

    /// <summary>
    /// Takes the document as a parameter, so it also serves one that isn't live. Asking for a
    /// missing currency adds an entry to that document, which the next write of it includes.
    /// </summary>
    public static CurrencyDataEntry GetCurrencyDataEntry(CurrencyType currency, PlayerProgressData document)
    {
        var entries = document.currencyData.currencyEntries;
        // The key is the text of the currency, so a saved balance is found only as long as that
        // text stays the same.
        if (!entries.TryGetValue(currency.ToString(), out var entry))
            entries[currency.ToString()] = entry = new CurrencyDataEntry();
        return entry;
    }

    /// <summary>
    /// Takes no values, because the caller changes them in the record from GetStoredGachaValues;
    /// this only marks the document.
    /// </summary>
    public void SaveGachaValues() => SaveToPrefs(false);

    public void SaveGubPassStoredValues() => SaveToPrefs(false);
}
