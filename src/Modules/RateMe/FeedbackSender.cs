using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Engine;
using QModules.Analytics;

namespace QModules.RateMe;

/// <summary>Brings what players write to a chat of the makers, with what helps to find their case.</summary>
public static class FeedbackSender
{
    private static readonly JsonSerializerOptions s_options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    private static readonly string[] s_extraData = ["uuid", "adjust_adid_act", "device_type", "app_version", "session", "time_spent_in_game"];

    /// <summary>Nobody waits for it. Without an address the message stays in the log.</summary>
    public static void Send(string slackWebhookURL, string feedback, string action)
    {
        var message = WriteMessage(feedback, action);
        if (string.IsNullOrWhiteSpace(slackWebhookURL))
            Log.Info("[feedback] " + message);
        else
            Post(slackWebhookURL, message).Unattended();
    }

    private static async Task Post(string address, string message)
    {
        var reply = await Http.Post(address, JsonSerializer.Serialize(new { text = message }, s_options));
        if (!reply.IsSuccess)
            Log.Error($"[feedback] {reply.Failure}; what was lost: {message}");
    }

    /// <summary>Each line of the player's is quoted, and none can pass for the chat's own marks.</summary>
    private static string WriteMessage(string feedback, string action)
    {
        var quoted = feedback.Replace("&", "&amp;").Replace("<", "&lt;").Replace(">", "&gt;").Replace("\n", "\n>");
        var text = new StringBuilder($">{quoted}\n\nEXTRA DATA\n*Button pressed*: {action}\n");
        var userData = AnalyticsModule.GetAllUserData();
        foreach (var key in s_extraData)
            text.Append(CultureInfo.InvariantCulture, $"*{key}*: {userData.GetValueOrDefault(key)}\n");
        return text.ToString();
    }
}
