using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;

namespace QModules.Outside;

/// <summary>
/// What a stand-in for an analytics service heard: a line of JSON for each call in a file that stays short. Keys of services
/// and what proves a purchase are never written.
/// </summary>
internal sealed class ServiceFile(string service)
{
    private static readonly JsonSerializerOptions s_options = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new JsonStringEnumConverter() },
    };

    private readonly string m_file = $"analytics-{service}.jsonl";

    public void Write(string call, params (string Name, object? Value)[] details)
    {
        var line = new Dictionary<string, object?> { ["time"] = Time.DeviceUtc, ["call"] = call };
        foreach (var (name, value) in details)
            line[name] = value;
        AppFiles.AddLine(m_file, JsonSerializer.Serialize(line, s_options));
    }
}
