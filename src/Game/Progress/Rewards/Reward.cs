namespace Mirelo;

/// <summary>
/// The unit in which the game grants things. The three maps are the working form; the pair lists
/// mirror them for the stored form (see <see cref="PrepareForSerialization"/> and
/// <see cref="OnValidated"/>).
/// </summary>
public partial class Reward
{
    public Dictionary<CurrencyType, int> currencies = [];
    public Dictionary<GubRaceID, int> shards = [];
    public List<GubRaceID> gubs = [];
    public List<string> gachas = [];
    public List<GubRarity> randomGubsOfRarity = [];
    public int shardsForGubGiven;
    public int shardsForArtefactGiven;
    public int energy;
    public int trophies;
    public bool isSurprise;
    public List<string> artefactIds = [];
    public Dictionary<string, int> artefactShards = [];
    public List<CurrencyPair> currencyPairs = [];
    public List<ShardsPair> shardPairs = [];
    public List<ArtefactShardsPair> artefactShardPairs = [];

    public class CurrencyPair
    {
        public CurrencyType type;
        public int value;
    }

    public class ShardsPair
    {
        public GubRaceID gubRaceID;
        public int amount;
    }

    public class ArtefactShardsPair
    {
        public string artefactId = "";
        public int amount;
    }
}
