/*
 * Turns the configuration's artefact rows into lists of ids by kind and a table of levels for each
 * artefact, which the rest of the manager reads. Both are filled on first use and then kept; Load
 * and Generate build them anew, and Init calls these two so that a changed configuration takes
 * effect. A level's row holds the price of reaching that level, so going from 2 to 3 is paid by
 * the row of level 3.
 */
namespace Mirelo;

// What the configuration says about all artefacts, put in order once.
public partial class ArtefactManager
{
    private readonly ArtefactsData m_artefactData = new();
    private readonly ArtefactProgressionSettings m_artefactProgressionSettings = new();

    // Callers only read the lists.
    public List<string> GetAllArtefactIDs() => m_artefactData.GetAllArtefactIDs();
    public List<string> GetActiveArtefactIDs() => m_artefactData.GetActiveArtefactIDs();
    public List<string> GetPassiveArtefactIDs() => m_artefactData.GetPassiveArtefactIDs();

    /// <summary>
    /// The last level, not the number of levels: five rows are levels 0 to 4 and give 4. Without
    /// rows the sum is -1, which is raised to 0, so such an artefact counts as being at its highest
    /// level.
    /// </summary>
    public int GetMaxLevel(string artefactId) =>
        Math.Max(0, (m_artefactProgressionSettings.GetData(artefactId)?.levelData.Count ?? 0) - 1);

    /// <summary>Also above it, which happens when a new configuration has fewer levels or no such artefact any more.</summary>
    public bool IsArtefactAtMaxLevel(string artefactId) => GetArtefactLevel(artefactId) >= GetMaxLevel(artefactId);

    public ArtefactLevelData? GetLevelData(string artefactId, int level) =>
        m_artefactProgressionSettings.GetLevelData(artefactId, level);

    /// <summary>The price of reaching a level; a negative one stands for the current level. Past the last it is nothing.</summary>
    public UpgradeCost GetUpgradeCost(string artefactId, int requiredLevel)
    {
        // At level 2 a negative argument gives the price of level 2, which has been reached
        // already. For the next upgrade pass the level plus one, as IsReadyToUpgrade does.
        if (requiredLevel < 0)
            requiredLevel = GetArtefactLevel(artefactId);
        // Zero costs spare callers a null check but look like a free upgrade, so ask
        // IsArtefactAtMaxLevel before offering one.
        return GetLevelData(artefactId, requiredLevel)?.upgradeCost ?? new UpgradeCost();
    }

    public class UpgradeCost
    {
        public int magicCurrency;
        public int shards;
    }

    public class ArtefactLevelData
    {
        public UpgradeCost upgradeCost = new();
        public float customParam1;
        public float customParam2;
        public float initialCooldownSeconds;
        public float repeatedCooldownSeconds;
        public int numberOfUses;
        public int powerIncrease;
    }

    public class ArtefactProgression
    {
        public List<ArtefactLevelData> levelData = [];
    }

    /// <summary>All ids in the order of the configuration, and those of each kind.</summary>
    public class ArtefactsData
    {
        /// <summary>
        /// Null means not loaded yet. Loaded tests only this list, so Load has to fill all three
        /// together.
        /// </summary>
        private List<string>? m_artefactIDs;
        private List<string> m_activeArtefactIDs = [];
        private List<string> m_passiveArtefactIDs = [];

        public List<string> GetAllArtefactIDs() => Loaded().m_artefactIDs!;
        public List<string> GetActiveArtefactIDs() => Loaded().m_activeArtefactIDs;
        public List<string> GetPassiveArtefactIDs() => Loaded().m_passiveArtefactIDs;

        public void Load()
        {
            // Keeps the first row of each id, the same one that GetArtefactConfigData finds. A
            // repeated id would make ToDictionary throw where the weights are built from these
            // lists.
            var rows = Settings.artefacts.DistinctBy(row => row.id).ToList();
            m_artefactIDs = rows.ConvertAll(row => row.id);
            // Both kinds come from the same rows, so an id is in one of the two lists and not in
            // both.
            m_activeArtefactIDs = [.. rows.Where(row => row.active).Select(row => row.id)];
            m_passiveArtefactIDs = [.. rows.Where(row => !row.active).Select(row => row.id)];
        }

        private ArtefactsData Loaded()
        {
            if (m_artefactIDs == null)
                Load();
            return this;
        }
    }

    /// <summary>The levels of each artefact. A row's place among those of its artefact is its level.</summary>
    public class ArtefactProgressionSettings
    {
        private Dictionary<string, ArtefactProgression>? m_artefactProgression;

        public Dictionary<string, ArtefactProgression> GetData()
        {
            if (m_artefactProgression == null)
                Generate();
            return m_artefactProgression!;
        }

        public ArtefactProgression? GetData(string artefactId) => GetData().GetValueOrDefault(artefactId);

        /// <summary>
        /// Null for an unknown artefact, a negative level or one past the end: with three rows,
        /// level 3 gives null.
        /// </summary>
        public ArtefactLevelData? GetLevelData(string artefactId, int level) =>
            level < 0 ? null : GetData(artefactId)?.levelData.ElementAtOrDefault(level);

        public void Generate()
        {
            // Starts from an empty table, since adding to the old one would append the same levels
            // a second time.
            m_artefactProgression = [];
            foreach (var row in Settings.artefactProgression)
            {
                // Rows of different artefacts may be mixed, but moving a row among those of its
                // own artefact changes its level.
                if (!m_artefactProgression.TryGetValue(row.artefactId, out var progression))
                    m_artefactProgression[row.artefactId] = progression = new ArtefactProgression();
                progression.levelData.Add(new ArtefactLevelData
                {
                    upgradeCost = new UpgradeCost { magicCurrency = row.upgradePriceMagicCurrency, shards = row.upgradePriceShards },
                    customParam1 = row.customParam1,
                    customParam2 = row.customParam2,
                    initialCooldownSeconds = row.initialCooldown.secondsValue,
                    repeatedCooldownSeconds = row.repeatedCooldown.secondsValue,
                    numberOfUses = row.numberOfUses,
                    powerIncrease = row.powerIncrease,
                });
            }
        }
    }
}
