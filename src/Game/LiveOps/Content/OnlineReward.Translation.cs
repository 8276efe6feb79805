/*
 * Turns server entries of id and amount into one game Reward. Both ToGameReward methods create a
 * Translation, which takes the entries one at a time, matches each id against races, prefixes and
 * fixed names, and adds to its Reward as it goes. Shards for an offered Gub or artefact are only
 * counted meanwhile, since their owner is known at the end; the list version hands them out in
 * FinishWithOfferedShards. Counters and queues change on the way, so a Translation serves a single
 * conversion.
 */
namespace Mirelo;

// From the server's words to the game's bundles. Content that already runs on servers relies on every id here.
public partial class OnlineReward
{
    /// <summary>A player opens them one by one.</summary>
    private const int MostChests = 100;

    /// <summary>
    /// ArtefactShardsPrefix begins with this too, so Add has to test the longer one first.
    /// </summary>
    private const string ArtefactPrefix = "artefact_";
    private const string ArtefactShardsPrefix = "artefact_shards_";
    private const string GachaPrefix = "gacha_";
    /// <summary>
    /// Stands before a race, but fixed ids such as shards_gub_random begin with it as well, so
    /// AddAmount tries it last.
    /// </summary>
    private const string GubShardsPrefix = "shards_";

    /// <summary>Entries that name a Gub or artefact only by rarity take the decided ones, in the order of both lists.</summary>
    public static Reward ToGameReward(List<OnlineReward> entries, List<GubRaceID>? decidedGubs = null, List<string>? decidedArtefacts = null)
    {
        var translation = new Translation(decidedGubs, decidedArtefacts);
        entries.ForEach(translation.Add);
        return translation.FinishWithOfferedShards();
    }

    /// <summary>Of one entry by itself, so shards for what is offered have no owner and are left out.</summary>
    public Reward ToGameReward(List<GubRaceID>? decidedGubs = null, List<string>? decidedArtefacts = null)
    {
        var translation = new Translation(decidedGubs, decidedArtefacts);
        translation.Add(this);
        return translation.Reward;
    }

    /// <summary>
    /// Runs a full translation and keeps only the Gubs. An entry with DecidedGubPrefix adds none
    /// unless decidedGubs still has one for it.
    /// </summary>
    public static List<GubRaceID> GetOfferedGubs(List<OnlineReward> entries, List<GubRaceID>? decidedGubs) => ToGameReward(entries, decidedGubs).gubs;

    /// <summary>
    /// The Gubs can stay undecided, because only the artefact ids are read from the result.
    /// </summary>
    public static List<string> GetOfferedArtefacts(List<OnlineReward> entries, List<string>? decidedArtefacts) =>
        ToGameReward(entries, null, decidedArtefacts).artefactIds;

    private sealed class Translation(List<GubRaceID>? decidedGubs, List<string>? decidedArtefacts)
    {
        /// <summary>
        /// The queues are copies, so taking from them leaves the caller's lists as they were. Null
        /// counts as nothing decided.
        /// </summary>
        private readonly Queue<GubRaceID> m_gubs = new(decidedGubs ?? []);
        private readonly Queue<string> m_artefacts = new(decidedArtefacts ?? []);
        private int m_offeredGubShards;
        private int m_offeredArtefactShards;

        public Reward Reward { get; } = new();

        /// <summary>
        /// The first matching test wins, so their order is part of the grammar. Amounts matter for
        /// shards, chests and currencies only; a Gub or artefact entry gives one thing, so
        /// artefact_x:3 adds x once.
        /// </summary>
        public void Add(OnlineReward entry)
        {
            // A null id becomes empty text, because StartsWith would throw on it.
            var (id, amount) = (entry.id ?? "", entry.amount);
            if (Helper.ChilliConnect.ParseGubRace(id, out var race))
                Reward.AddGub(race, surprise: false);
            else if (id == "artefact_shards_offered")
                Log.Error("unsupported reward artefact_shards_offered");
            else if (id.StartsWith(ArtefactShardsPrefix, StringComparison.Ordinal))
                Reward.AddArtefactShards(id[ArtefactShardsPrefix.Length..], amount);
            else if (id.StartsWith(ArtefactPrefix, StringComparison.Ordinal))
                Reward.AddArtefact(id[ArtefactPrefix.Length..]);
            else if (id.StartsWith(GachaPrefix, StringComparison.Ordinal))
                AddChests(id[GachaPrefix.Length..], amount);
            else if (TryParseRarity(id, RandomGubPrefix, out var rarity))
                Reward.AddRandomGubOfRarity(rarity);
            else if (TryParseRarity(id, DecidedGubPrefix, out _))
                AddDecidedGub();
            else if (TryParseRarity(id, DecidedArtefactPrefix, out _))
                AddDecidedArtefact();
            else
                AddAmount(id, amount);
        }

        /// <summary>Offered shards belong to the first thing that the bundle gives, or to one that comes with it.</summary>
        public Reward FinishWithOfferedShards()
        {
            // Waiting for the last entry lets shards stand before their owner:
            // shards_offered_gub:10 followed by a Gub entry still gives that Gub 10 shards.
            if (m_offeredGubShards > 0 && Reward.gubs.Count > 0)
                Reward.AddShards(Reward.gubs[0], m_offeredGubShards);
            else if (m_offeredGubShards > 0)
                Reward.AddShardsForGubGiven(m_offeredGubShards);
            if (m_offeredArtefactShards > 0 && Reward.artefactIds.Count > 0)
                Reward.AddArtefactShards(Reward.artefactIds[0], m_offeredArtefactShards);
            else if (m_offeredArtefactShards > 0)
                Reward.AddShardsForArtefactGiven(m_offeredArtefactShards);
            return Reward;
        }

        private void AddAmount(string id, int amount)
        {
            switch (id)
            {
                case "coins":
                    Reward.AddCurrency(CurrencyType.Soft, amount);
                    break;
                case "gems":
                    Reward.AddCurrency(CurrencyType.Hard, amount);
                    break;
                case "leaderboard_tokens":
                    Reward.AddCurrency(CurrencyType.LeaderboardToken, amount);
                    break;
                case "magic_dust" or "magic_currency":
                    Reward.AddCurrency(CurrencyType.MagicCurrency, amount);
                    break;
                // Drawn anew in each translation, so converting the same list twice can name
                // different Gubs. Nothing is added when ChooseGubShards returns null.
                case "shards_gub_random":
                    if (OnlineRewardChoices.ChooseGubShards(amount) is { } shards)
                        Reward.AddShards(shards.Id, shards.Amount);
                    break;
                case "shards_random_artefact":
                    if (OnlineRewardChoices.ChooseArtefactShards(amount) is { } artefactShards)
                        Reward.AddArtefactShards(artefactShards.Id, artefactShards.Amount);
                    break;
                // Several such entries add up, and the whole sum goes to one owner.
                case "shards_offered_gub":
                    m_offeredGubShards += amount;
                    break;
                case "shards_offered_artefact":
                    m_offeredArtefactShards += amount;
                    break;
                // An id that matches nothing is dropped silently, and the other entries still
                // count.
                default:
                    if (id.StartsWith(GubShardsPrefix, StringComparison.Ordinal) && Helper.ChilliConnect.ParseGubRace(id[GubShardsPrefix.Length..], out var race))
                        Reward.AddShards(race, amount);
                    break;
            }
        }

        private void AddChests(string name, int count)
        {
            // Five names get a capital letter, so gacha_free becomes Free. Others, such as
            // ArtefactsPremium, pass as written.
            var chestId = name is "free" or "standard" or "rare" or "premium" or "championship" ? char.ToUpperInvariant(name[0]) + name[1..] : name;
            // The limit holds for each entry: 250 chests become 100, and a count of zero or less
            // gives none.
            for (var i = 0; i < Math.Min(count, MostChests); i++)
                Reward.AddGachaId(chestId);
        }

        private void AddDecidedGub()
        {
            // The rarity in the id isn't compared with the race taken here, so decidedGubs must
            // follow the order of the entries. Once the queue is empty, further entries add
            // nothing.
            if (m_gubs.TryDequeue(out var race))
                Reward.AddGub(race, surprise: false);
        }

        private void AddDecidedArtefact()
        {
            if (m_artefacts.TryDequeue(out var artefactId))
                Reward.AddArtefact(artefactId);
            else
                Log.Info("Did nothing because no overrides");
        }
    }
}
