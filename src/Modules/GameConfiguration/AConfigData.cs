namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>The root of a configuration document: the name of its variant and the tables.</summary>
public abstract class AConfigData
{
    public string variant = "";

    private readonly Dictionary<object, object> m_rowsById = [];

    /// <summary>The row of a table that holds only one. A document without it is completed before anybody reads it.</summary>
    protected static T First<T>(T[] rows) where T : ABaseConfigClass => rows.FirstOrDefault()!;

    /// <summary>Of rows with the same id the last one is found. The index is made at the first search of a table.</summary>
    protected T? Find<T>(T[] rows, string id) where T : ABaseConfigClass
    {
        if (!m_rowsById.TryGetValue(rows, out var map))
            m_rowsById[rows] = map = IndexById(rows);
        return ((Dictionary<string, T>)map).GetValueOrDefault(id);
    }

    private static Dictionary<string, T> IndexById<T>(T[] rows) where T : ABaseConfigClass
    {
        var map = new Dictionary<string, T>();
        foreach (var row in rows)
            map[row.id] = row;
        return map;
    }
}
