using System.Security.Cryptography;
using System.Text;

namespace Mirelo.Server;

/// <summary>What the server knows of one player. It follows from his device's id, so two copies of the game on one device are one player.</summary>
internal sealed class Player
{
    private readonly string m_file;
    private readonly JsonObject m_record;

    private Player(string file, JsonObject record) => (m_file, m_record) = (file, record);

    public JsonObject Data => Part("data");

    /// <summary>Set by support: the next save gives way to what lies here.</summary>
    public bool MustTakeCloud
    {
        get => m_record["mustTakeCloud"]?.GetValue<bool>() ?? false;
        set => m_record["mustTakeCloud"] = value;
    }

    public string Properties
    {
        get => m_record["properties"]?.GetValue<string>() ?? "{}";
        set => m_record["properties"] = value;
    }

    public static string IdOf(string deviceId) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes("player " + deviceId)))[..24];

    /// <summary>Read anew for each request, since another copy of the game may have written meanwhile.</summary>
    public static Player? Find(string folder, string id)
    {
        var file = FileOf(folder, id);
        return AppFiles.Read(file) is { } text ? new Player(file, JsonNode.Parse(text)!.AsObject()) : null;
    }

    public static void Create(string folder, string id) => new Player(FileOf(folder, id), []).Save();

    public void SetProfile(JsonNode? profile) => m_record["profile"] = profile?.DeepClone();

    public void SetData(string key, string value, string? attachment) =>
        Data[key] = new JsonObject { ["value"] = value, ["attachment"] = attachment };

    public void Save() => AppFiles.Write(m_file, m_record.ToJsonString());

    private static string FileOf(string folder, string id) => $"{folder}/Players/{id}.json";

    private JsonObject Part(string name)
    {
        if (m_record[name] is JsonObject part)
            return part;
        var made = new JsonObject();
        m_record[name] = made;
        return made;
    }
}
