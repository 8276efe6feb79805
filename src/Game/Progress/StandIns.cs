/*
 * Answers questions about the player's progress mostly with fixed, neutral values: zeros, empty
 * lists, nulls and fresh objects. MetagameInfo is the way in: its Instance creates one component
 * on first use, and that component holds the managers for progress, Gubs and worlds. The win
 * streak, the chosen Gub and the tutorial stage are kept on it and go when the game resets.
 * Mastery, artefacts and the hex map are reached through classes of their own. Reward's two
 * methods change the reward they are called on.
 */
namespace Mirelo;

// Stands in for the player's progress until that lands. Whoever brings the real classes deletes this file.

public partial class MetagameInfo : Component
{
    private static MetagameInfo? m_instance;

    /// <summary>
    /// Runs before the first use of Instance, so the reset is registered before there is anything
    /// to drop. After a reset the next access builds a new component with new managers.
    /// </summary>
    static MetagameInfo() => App.OnReset(() => m_instance = null);

    public static MetagameInfo Instance
    {
        get
        {
            if (m_instance != null)
                return m_instance;
            var holder = new SceneObject("Metagame Info");
            // The static field outlives a change of scene, so the object must too, or the field
            // would point at a component that went with its scene.
            holder.KeepAcrossScenes();
            return m_instance = holder.Add<MetagameInfo>();
        }
    }

    /// <summary>
    /// Created once with the component, so callers share the same managers until a reset.
    /// </summary>
    public PlayerProgressManager PlayerProgress { get; } = new();
    public GubsDataProxy GubsData { get; } = new();
    public WorldsDataProxy WorldsData { get; } = new();
    public int winStreak { get; set; }
    public GubRaceID PlayerGubSelected { get; set; }
    /// <summary>
    /// Follows PlayerGubSelected; set that one to change both.
    /// </summary>
    public GubRaceID PlayerGubRace => PlayerGubSelected;
    public int CurrentTutorialStage { get; set; }
    /// <summary>
    /// Doesn't depend on CurrentTutorialStage: whatever stage is set, the tutorial counts as
    /// finished and both entries are null.
    /// </summary>
    public bool TutorialStagesFinished => true;
    public TutorialSettings? CurrentTutorialEntry => null;
    public TutorialSettings? PreviousTutorialEntry => null;
    /// <summary>
    /// The same world as the selected one, so the selection never lies beyond what is unlocked.
    /// </summary>
    public WorldID GetHighestUnlockedWorldId() => WorldID.LevelOne;
    public WorldID GetSelectedWorldId() => WorldID.LevelOne;
    public void SaveCachedReward(Reward? reward) { }
    public Reward? GetCachedReward() => null;
    public void SetNeedShowGubLeveledUp(bool need) { }
    public bool IsLeaderboardMatch() => false;
}

public partial class PlayerProgressManager
{
    /// <summary>
    /// These three live as long as the manager, and the getters return them instead of building new
    /// ones.
    /// </summary>
    private readonly HexMapProgressData m_hexMap = new();
    private readonly MMRData m_mmr = new();
    private readonly ArtefactProgressData m_artefacts = new();

    public void SaveToPrefs(bool forceWrite) { }
    public void SetMatchUnfinishedFlag(bool unfinished) { }
    public MMRData GetMMRData() => m_mmr;
    public HexMapProgressData GetHexMapProgressData() => m_hexMap;
    public ArtefactProgressData GetArtefactProgressData() => m_artefacts;
    public int GetGubLevel(GubRaceID race) => 0;
    public List<GubRaceID> GetUnlockedGubs() => [];
    public string GetPlayerNickname() => "";
    public void OnMatchCompleted(Reward reward, bool won, bool isTutorial) { }
}

public partial class GubsDataProxy
{
    public List<GubRaceID> GetGubsIDs() => [GubRaceID.Origin];
    /// <summary>
    /// Builds a new configuration at each call, so changes to one don't reach the next caller.
    /// </summary>
    public PlayerConfiguration CalcPlayerConfiguration(GubRaceID race, int level, bool nightmareOn, bool isBot) => new();
    public GubBattleSettings GetGubBattleSettings(GubRaceID race, int level, bool isNightmare) => new();
    public Template? GetBattleTemplate(GubRaceID race) => null;
    public GubVisualInfo? GetVisualInfo(GubRaceID race) => null;
    public SpellID GetSpellCastedOnMaxHp(GubRaceID race) => SpellID.Offspring;
    public string GetAnalyticsName(GubRaceID race) => "";
    public int GetMaxLevel(GubRaceID race) => 0;
    public float GetUpgradeRatingBase(GubRaceID race) => 0;
    public float GetUpgradeRatingGrowth(GubRaceID race) => 0;
    public GubArtefactStats GetArtefactStats(GubRaceID race, int gubLevel, bool isNightmare, bool isBot) => new();

    public class GubArtefactStats
    {
        public int unlockedPassiveSlots;
        public int unlockedActiveSlots;
    }

    public class MasteryRangeInfo
    {
        public int maxReachedLevel;
    }
}

public class PlayerConfiguration
{
    public List<SpellID> GetSpellIds() => [];
    public int GetSpellManaCost(SpellID spellId) => 0;
    public float GetSpellCastRadius(SpellID spellId) => 1;
    /// <summary>
    /// A factor of 1 leaves a product as it was: 5 * 1 = 5.
    /// </summary>
    public float GetGrowSpellMultipler() => 1;
    public float GetShrinkSpellMultipler() => 1;
    public float GetJumpSpellMultipler() => 1;
    public int GetSubdivideSpellMultipler() => 1;
    public bool IsFullManaStart() => false;
    /// <summary>
    /// Read from the general settings at each call, so a change there shows at once.
    /// </summary>
    public int GetMaxManaPoints() => Settings.general.maxMana;
    public void SetMaxManaPoints(int points) { }
    public int GetAdditionalSizesStart() => 0;
}

public class GubLoadingInfo : SettingsAsset
{
    public static List<GubColorPreset> GetColorPresets(GubRaceID race) => [];
    public static GubColorPreset? GetHumanColorPreset(GubRaceID race) => null;
}

public static partial class MasteryManager
{
    public static int GetGubMasteryPoints(GubRaceID race) => 0;
    public static int GetMaxMasteryPoints(GubRaceID race, int forcedGubLevel = -1) => 0;
    /// <summary>
    /// Null for each race, so callers must check before they read maxReachedLevel.
    /// </summary>
    public static GubsDataProxy.MasteryRangeInfo? GetMasteryInfo(GubRaceID race) => null;
    /// <summary>
    /// Hands the change back as it came, without limits: 7 stays 7 and -3 stays -3.
    /// </summary>
    public static int GetAdjustedPoints(GubRaceID race, int change) => change;
}

public partial class ArtefactManager : Singleton<ArtefactManager>
{
    public MatchInfo.GameplayArtefactData? GetGameplayData(string artefactId, int level, int slotId) => null;
    public int GetArtefactLevel(string artefactId) => 0;
    public int GetMaxLevel(string artefactId) => 0;
    /// <summary>
    /// Lies below the 0 of GetArtefactLevel, so the two answers can be told apart.
    /// </summary>
    public int GetPlayersActiveArtefactLevel() => -1;
    /// <summary>
    /// Null means that nothing was chosen; alreadySelected is left as it was.
    /// </summary>
    public string? ChooseRandomArtefact(GubRaceID race, bool isActive, int gubLevel, List<string> alreadySelected,
        MatchPreparer.MinMaxSelection minMaxSelection) => null;
}

public class GubArtefactSlotsData
{
    public List<GubSlotData> gubSlots = [];
    public int unlockedPassiveSlots;
    public int unlockedActiveSlots;
    public void Init(GubRaceID race, int gubLevel, bool isNightmare, bool isPlayer, bool needUnlockData) { }
}

public partial class Reward
{
    /// <summary>
    /// Adds to what is there and has no lower limit: from 0, calls with 5 and -8 leave -3.
    /// </summary>
    public void AddTrophies(int amount) => trophies += amount;
    /// <summary>
    /// Replaces the amount instead of adding: 10 and then 5 leaves 5. An amount of 0 makes an entry
    /// too, which RewardCommonVisual counts as a currency to show.
    /// </summary>
    public void SetCurrency(CurrencyType currency, int amount) => currencies[currency] = amount;
}

public class RewardMasterySettings : SettingsAsset
{
    public int GetResultTrophies(int masteryLevel, bool won) => 0;
    public int GetSpread() => 0;
}

public static class HexMapSettings
{
    /// <summary>
    /// Not cached, so it follows the setting while the game runs.
    /// </summary>
    public static bool IsEnabled => Settings.general.hexMapEnabled;
}

public static partial class HexMapRegistry
{
    public static HexMapCellConfig? FindHexMapCell(GridPosition position) => null;
}

public class WorldsDataProxy
{
    public List<string>? GetArenasForWorld(WorldID world) => null;
    public int GetEarningsSoftCurrency(WorldID world, int rank) => 0;
}

public static class WorldProgress
{
    /// <summary>
    /// A new object at each call; a value written to it isn't seen by the next caller.
    /// </summary>
    public static WorldInfo GetCurrentWorldInfo() => new();

    public class WorldInfo
    {
        public int currentLocalValue;
    }
}
