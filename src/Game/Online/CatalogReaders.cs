/*
 * Each reader ties one document type to the OnlineConfig method that parses it, and runs that
 * method on the entries it is given. OnlineController builds them over one new OnlineConfig, which
 * it takes only if HasArrived is still true at the end.
 */
namespace Mirelo;

/// <summary>Hands the catalog's documents of one type to the reading of the catalog that is being filled.</summary>
public abstract class CatalogReader(string type, OnlineConfig config, Action<string, string> read) : ICatalogParser
{
    public string type { get; } = type;

    public Task ParseData(IReadOnlyList<CatalogEntry> entries)
    {
        foreach (var entry in entries)
            read(entry.key, entry.value);
        return Task.CompletedTask;
    }

    public Task HandleFailure()
    {
        // One type that fails spoils the whole config: RetrieveConfigDataAsync then ends in ERROR
        // and the catalog in use stays.
        config.HasArrived = false;
        return Task.CompletedTask;
    }
}

public class LeaderboardEventsCatalogDataGetter(OnlineConfig config) : CatalogReader("LEADERBOARDEVENT", config, config.ParseLeaderboardEvent);

public class OfferLocalizedCatalogDataGetter(OnlineConfig config) : CatalogReader("OFFERLOCALIZED", config, config.ParseOfferLocalized);

public class OfferNotLocalizedCatalogDataGetter(OnlineConfig config) : CatalogReader("OFFERNOTLOCALIZED", config, config.ParseOfferNotLocalized);

public class DebugTextCatalogDataGetter(OnlineConfig config) : CatalogReader("DEBUGTEXT", config, config.ParseDebugText);
