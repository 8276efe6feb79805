using System.Text.Json.Serialization;
using Engine;

namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>The root of a configuration document: the name of its variant and the tables, each an array of rows.</summary>
public abstract class AConfigData : IJsonOnDeserialized
{
    private static readonly AppWide<AConfigData> m_instance = new();

    private readonly Dictionary<object, Dictionary<string, ABaseConfigClass>> m_rowsById = [];

    public string variant = "";

    /// <summary>Looks a single value up by the name of a row class, the id of a row and the name of a field, in the document read last.</summary>
    public static bool TryGetValue<T>(string table, string rowId, string field, out T value)
    {
        value = default!;
        return m_instance.Current is { } document && document.InternalTryGetValue(table, rowId, field, out value);
    }

    /// <summary>The same with the three names joined by full stops.</summary>
    public static bool TryGetValue<T>(string fullPath, out T value) where T : class
    {
        value = default!;
        return fullPath.Split('.') is [var table, var rowId, var field, ..] && TryGetValue(table, rowId, field, out value);
    }

    void IJsonOnDeserialized.OnDeserialized() => m_instance.Current = this;

    /// <summary>The row of a table that holds only one. A document without it is never taken into use.</summary>
    protected static T First<T>(T[] rows) where T : ABaseConfigClass => rows.FirstOrDefault()!;

    /// <summary>Of rows with the same id the last one is found. The index is made at the first search of a table.</summary>
    protected T? Find<T>(T[] rows, string id) where T : ABaseConfigClass
    {
        if (!m_rowsById.TryGetValue(rows, out var map))
            m_rowsById[rows] = map = IndexById(rows);
        return (T?)map.GetValueOrDefault(id);
    }

    private static Dictionary<string, ABaseConfigClass> IndexById(ABaseConfigClass[] rows)
    {
        var map = new Dictionary<string, ABaseConfigClass>();
        foreach (var row in rows)
            map[row.id] = row;
        return map;
    }

    private bool InternalTryGetValue<T>(string table, string rowId, string field, out T value)
    {
        value = default!;
        var tableField = GetType().GetFields().FirstOrDefault(candidate => candidate.FieldType.GetElementType()?.Name == table);
        if (tableField == null)
            return false;
        try
        {
            var row = Find((ABaseConfigClass[])tableField.GetValue(this)!, rowId) ?? throw new KeyNotFoundException($"{table} has no row '{rowId}'");
            return row.TryGetValue(field, out value);
        }
        catch (Exception error) when (error is KeyNotFoundException or InvalidCastException)
        {
            GameConfigDebug.LogException(error);
            return false;
        }
    }
}
