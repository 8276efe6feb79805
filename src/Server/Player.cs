using System.Security.Cryptography;
using System.Text;

namespace Mirelo.Server;

/// <summary>What the server knows of one player. It follows from his device's id, so two copies of the game on one device are one player.</summary>
internal sealed class Player
{
    private const int IdLength = 24;

    private readonly string m_file;
    private readonly JsonObject m_record;

    private Player(string file, JsonObject record) => (m_file, m_record) = (file, record);

    public JsonObject Data
    {
        get
        {
            if (m_record["data"] is not JsonObject data)
                m_record["data"] = data = [];
            return data;
        }
    }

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

    public static string IdOf(string deviceId) => Convert.ToHexStringLower(Digest("player " + deviceId))[..IdLength];

    /// <summary>Ids from outside become names of files.</summary>
    public static bool IsId(string text) => text.Length == IdLength && text.All(char.IsAsciiHexDigitLower);

    /// <summary>Read anew for each request, since another copy of the game may have written meanwhile.</summary>
    public static Player? Find(string folder, string id)
    {
        var file = FileOf(folder, id);
        return AppFiles.Read(file) is { } text ? new Player(file, JsonNode.Parse(text)!.AsObject()) : null;
    }

    /// <param name="secret">By which a player without a device is known.</param>
    public static void Create(string folder, string id, string? secret = null) =>
        new Player(FileOf(folder, id), secret == null ? [] : new JsonObject { ["secret"] = Convert.ToHexStringLower(Digest(secret)) }).Save();

    public bool HasSecret(string secret) =>
        m_record["secret"]?.GetValue<string>() is { } kept && CryptographicOperations.FixedTimeEquals(Convert.FromHexString(kept), Digest(secret));

    public void SetProfile(JsonNode? profile) => m_record["profile"] = profile?.DeepClone();

    public void SetData(string key, string value, string? attachment) =>
        Data[key] = new JsonObject { ["value"] = value, ["attachment"] = attachment };

    public void Save() => AppFiles.Write(m_file, m_record.ToJsonString());

    private static byte[] Digest(string text) => SHA256.HashData(Encoding.UTF8.GetBytes(text));

    private static string FileOf(string folder, string id) => $"{folder}/Players/{id}.json";
}
