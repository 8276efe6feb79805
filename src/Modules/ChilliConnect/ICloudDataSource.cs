namespace QModules.ChilliConnect;

/// <summary>The scripts of the backend, or what stands in for them.</summary>
public interface ICloudDataSource
{
    /// <summary>Asks for the named data. Throws when the backend can't be asked.</summary>
    Task<MultiTypeDictionary> GetData(IReadOnlyList<string> dataToGet, IReadOnlyDictionary<string, string> extraData);
}
