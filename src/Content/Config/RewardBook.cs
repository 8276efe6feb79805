/*
 * Collects reward rows while other code asks for them. Each maker builds an id from the kind and
 * contents of a reward, hands a new row to Add and returns only the id. Whatever tells two rewards
 * apart has to show in that id, because it is the key.
 */
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Content;

/// <summary>Names rewards by what they hold, so that the same reward is one row wherever it is given.</summary>
public class RewardBook
{
    private readonly Dictionary<string, Rewards> m_rows = [];

    public IEnumerable<Rewards> Rows => m_rows.Values;

    public string Coins(int amount) => Money("coins", CurrencyType.Soft, amount);

    public string Gems(int amount) => Money("gems", CurrencyType.Hard, amount);

    public string Dust(int amount) => Money("dust", CurrencyType.MagicCurrency, amount);

    public string Chest(string chest) => Add($"chest_{chest}", new Rewards { gachas = [chest] });

    public string Gub(GubRaceID race) => Add($"gub_{race}", new Rewards { gubs = [race.ToString()] });

    public string RandomGub(GubRarity rarity) => Add($"gub_any_{rarity}", new Rewards { randomGubsRarity = [rarity.ToString()] });

    public string Shards(GubRaceID race, int amount) =>
        Add($"shards_{race}_{amount}", new Rewards { gubShards = [new GubShards { gubRace = race, amount = amount }] });

    private string Money(string name, CurrencyType type, int amount) =>
        Add($"{name}_{amount}", new Rewards { currency = [new Currency { type = type, amount = amount }] });

    private string Add(string id, Rewards row)
    {
        row.id = id;
        // The first row under an id stays. A second Coins(100) builds another row, which is
        // dropped here, and its caller still gets coins_100.
        m_rows.TryAdd(id, row);
        return id;
    }
}
