/*
 * Wraps a dictionary that holds a version and a serialised progress document. FromString fills it
 * from stored text, FromMemory from the running game, and AsString turns it back into text.
 * ParsePlayerProgressData checks the version before it reads the document.
 */
namespace Mirelo;

/// <summary>The player's document as earlier versions sent it to the cloud: stored texts by their keys.</summary>
public class OnlineSaveData(Dictionary<string, string> storedValues)
{
    private const string VersionKey = "version";
    private const string ProgressKey = "PlayerProgressData";

    /// <summary>Older documents can't be read any more.</summary>
    private const string OldestVersion = "2.5";

    /// <summary>
    /// Without a version the data counts as 0.0.0, which lies below the oldest readable one, so
    /// ParsePlayerProgressData gives null for it.
    /// </summary>
    public string Version => storedValues.GetValueOrDefault(VersionKey, "0.0.0");

    public static OnlineSaveData FromString(string text) => new(MireloJson.DeserializeObject<Dictionary<string, string>>(text) ?? []);

    public static OnlineSaveData FromMemory()
    {
        MetagameInfo.Instance.PlayerProgress.GenerateSerializedSaveData(out var document, out var version);
        return new OnlineSaveData(new() { [VersionKey] = version, [ProgressKey] = document });
    }

    public string AsString() => MireloJson.SerializeObject(storedValues);

    public string GetPlayerProgressDataSerialized() => storedValues.GetValueOrDefault(ProgressKey, "");

    /// <summary>
    /// Null stands for a missing document as well as for one that is too old.
    /// </summary>
    public PlayerProgressData? ParsePlayerProgressData()
    {
        var document = GetPlayerProgressDataSerialized();
        return document == "" || AppConfig.VersionIsLess(Version, OldestVersion) ? null : MireloJson.DeserializeObject<PlayerProgressData>(document);
    }
}
