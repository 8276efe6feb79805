/*
 * Takes the catalog's address and checksum from the backend's answer, lets CatalogController find
 * the entries, and gives each parser those of its type. Without a catalog each parser gets
 * HandleFailure instead. A parser has to be registered before the answer is parsed to take part.
 */
namespace QModules.ChilliConnect;

/// <summary>Fetches the server's catalog and hands its documents to the parsers of their types.</summary>
public class CatalogDataGetter : ACloudDataGetter
{
    private readonly CatalogController m_controller = new();
    private readonly List<ICatalogParser> m_parsers = [];

    public CatalogDataGetter()
    {
    }

    public CatalogDataGetter(IEnumerable<ICatalogParser> parsers)
    {
        ArgumentNullException.ThrowIfNull(parsers);
        m_parsers.AddRange(parsers);
    }

    public override string methodName => "CATALOG";
    public override string returnObjectData => "catalog";

    public void RegisterParser(ICatalogParser parser) => m_parsers.Add(parser);

    public override Task HandleFailure() => Task.WhenAll(m_parsers.Select(parser => parser.HandleFailure()));

    public override async Task ParseData(MultiTypeDictionary data)
    {
        var catalog = await m_controller.GetCatalog(data.GetString("catalogUrl"), data.GetString("catalogChecksum"));
        // Parsers may overlap. One whose type has no entries still gets ParseData, with an empty
        // list, and entries of a type without a parser are passed over.
        if (catalog == null)
            await HandleFailure();
        else
            await Task.WhenAll(m_parsers.Select(parser => parser.ParseData(catalog.FindAll(entry => entry.type == parser.type))));
    }
}
