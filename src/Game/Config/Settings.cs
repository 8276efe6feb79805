using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

/// <summary>
/// The one door to the game configuration. Single rows are properties (<c>Settings.general.maxMana</c>),
/// other rows are found by their enumeration value or id; a row that does not exist is null.
/// What is returned belongs to the document: read it, never change it.
/// </summary>
public partial class Settings : Singleton<Settings>
{
    private static readonly AppWide<ConfigData> s_configData = new();

    public static ConfigData data => s_configData.Value;

    /// <summary>False until the boot has found a configuration; nothing else may be asked before.</summary>
    public static bool IsInitialized => s_configData.Current != null;

    public static string variant => data.variant;

    public static General general => data.General;
    public static MatchMaking matchMaking => data.MatchMaking;
    public static Energy energy => data.Energy;
    public static Popups popups => data.Popups;
    public static InApps inApps => data.InApps;
    public static Leaderboard leaderboard => data.Leaderboard;
    public static Ads ads => data.Ads;
    public static DailyMissionsSettingsData dailyMissionsSettingsData => data.DailyMissionsSettingsData;
    public static ArtefactSettings artefactSettings => data.ArtefactSettings;
    public static FreeGacha FreeGacha => data.FreeGacha;
    public static Decoration Decoration => data.Decoration;

    public static MissionsData[] missionsData => data.missionsData;
    public static TutorialMissionsData[] tutorialMissionsData => data.tutorialMissionsData;
    public static Artefacts[] artefacts => data.artefacts;
    public static ArtefactProgression[] artefactProgression => data.artefactProgression;
    public static GachaArtefactSettings[] gachaArtefactSettings => data.gachaArtefactSettings;
    public static GachaArtefactRaritySettings[] gachaArtefactRaritySettings => data.gachaArtefactRaritySettings;

    public static Notification? Notifications(LocalNotificationsId id) => data.GetNotification(id.ToString());
    public static Gubs? GubsData(GubRaceID race) => data.GetGubs(race.ToString());
    public static Spells? SpellsData(SpellID spell) => data.GetSpells(spell.ToString());
    public static GubRarities? GubRaritiesData(GubRarity rarity) => data.GetGubRarities(rarity.ToString());
    public static MissionsData? MissionsData(DailyMissionsSettings.DailyMissionId mission) => data.GetMissionsData(mission.ToString());
    public static TutorialMissionsData? TutorialMissionsData(DailyMissionsSettings.DailyMissionId mission) =>
        data.GetTutorialMissionsData(mission.ToString());
    public static EventCountries? EventCountriesData(string eventId) => data.GetEventCountries(eventId);
    public static MissionGubDistributions? MissionGubDistributions(string distributionId) => data.GetMissionGubDistributions(distributionId);

    public static List<GubRaceID> GetCurrentGubRaces(ConfigData? configData = null) =>
        Helper.EnumsFromArray<GubRaceID>((configData ?? data).gubs.Select(row => row.id));

    /// <summary>The seasons that have rewards, each once, in the order in which they first appear.</summary>
    public static List<string> PossibleGubPassSeasons => [.. data.gubPassRewards.Select(row => row.season).Distinct()];

    public static CurrencyItem GetCurrencyItem(string currencyType, int amount) =>
        new() { type = Helper.EnumFromValue<CurrencyType>(currencyType), amount = amount };

    /// <summary>What offers read.</summary>
    public static partial class Offers
    {
        public static GubPass gubPass => data.GubPass;

        /// <summary>How likely an offer gives each race of a rarity.</summary>
        public static Dictionary<GubRaceID, int> GubsWeights(GubRarity rarity) => data.offersDistributionWeight
            .Select(row => (Race: Helper.EnumFromValue<GubRaceID>(row.id), row.weight))
            .Where(pair => MetagameInfo.Instance.GubsData.GetGubRarity(pair.Race) == rarity)
            .ToDictionary(pair => pair.Race, pair => pair.weight);

        public static Dictionary<string, int> ArtefactsWeights(string rarity) => data.artefactOffersDistributionWeight
            .Where(row => ArtefactManager.Instance.GetArtefactConfigData(row.id)?.rarity == rarity)
            .ToDictionary(row => row.id, row => row.weight);
    }
}
