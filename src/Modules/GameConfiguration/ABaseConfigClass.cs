namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>A row of a configuration table. Its public fields are the keys of the row.</summary>
public abstract class ABaseConfigClass
{
    private Dictionary<string, object?>? m_dict;

    public string id = "";

    /// <summary>The values by the names of their fields, without the id. Made at the first look.</summary>
    public IReadOnlyDictionary<string, object?> dict =>
        m_dict ??= GetType().GetFields().Where(key => key.Name != nameof(id)).ToDictionary(key => key.Name, key => key.GetValue(this));

    /// <summary>An object that is missing gives false. A missing number or flag, and a value of another type, throw.</summary>
    public bool TryGetValue<T>(string fieldName, out T value)
    {
        value = default!;
        if (!dict.TryGetValue(fieldName, out var found))
            return typeof(T).IsValueType ? throw new KeyNotFoundException($"{GetType().Name} has no '{fieldName}'") : false;
        value = (T)found!;
        return true;
    }
}
