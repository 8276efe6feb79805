using System.Text.Json;
using System.Text.Json.Nodes;
using Engine;

namespace QModules.ChilliConnect;

/// <summary>
/// Speaks with the backend. Each operation ends with a reply, good or bad. The log tells which were made and how they ended;
/// tokens, ids and contents never stand in it.
/// </summary>
public class ChilliConnectSdk(string gameToken)
{
    /// <summary>A backend that is slower than this counts as away.</summary>
    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(8);

    /// <summary>One that has left a question open gets this for the next ones, else a start and the end of each match would wait for each of them.</summary>
    private static readonly TimeSpan s_patienceAfterSilence = TimeSpan.FromSeconds(2);

    /// <summary>In seconds, some matches long. Then a question gets its full time again, for a slow line may need that.</summary>
    private const double RemembersSilence = 300;

    private string m_sessionToken = "";
    private Func<Task<ChilliReply>>? m_logInAgain;
    private double m_silentUntil;

    /// <summary>Gives ChilliConnectId and CatalogVersion. All but the creation of a player needs one of the two logins.</summary>
    public Task<ChilliReply> LogInUsingMobileDeviceId(string deviceId, string platform, bool createPlayer) =>
        LogIn("LogInUsingMobileDeviceId", new JsonObject { ["DeviceId"] = deviceId, ["Platform"] = platform, ["CreatePlayer"] = createPlayer });

    /// <summary>Gives CatalogVersion.</summary>
    public Task<ChilliReply> LogInUsingChilliConnect(string id, string secret) =>
        LogIn("LogInUsingChilliConnect", new JsonObject { ["ChilliConnectId"] = id, ["ChilliConnectSecret"] = secret });

    /// <summary>Gives ChilliConnectId and ChilliConnectSecret.</summary>
    public Task<ChilliReply> CreatePlayer() => Send("CreatePlayer", []);

    /// <summary>Gives the script's Output.</summary>
    public Task<ChilliReply> RunScript(string key, JsonObject parameters) =>
        Send("RunScript", new JsonObject { ["Key"] = key, ["Params"] = parameters }, key);

    /// <summary>Gives the Attachment.</summary>
    public Task<ChilliReply> GetPlayerDataAttachment(string key) => Send("GetPlayerDataAttachment", new JsonObject { ["Key"] = key });

    /// <summary>Gives ChilliConnectId and UserName.</summary>
    public Task<ChilliReply> GetPlayerDetails() => Send("GetPlayerDetails", []);

    private async Task<ChilliReply> LogIn(string operation, JsonObject parameters)
    {
        m_logInAgain = () => LogIn(operation, parameters);
        var reply = await SendOnce(operation, parameters);
        if (reply.data != null && reply.data.TryGet<string>("SessionToken", out var token))
            m_sessionToken = token;
        return reply;
    }

    /// <summary>A backend forgets its sessions, at the latest when it starts again. The player never hears of it.</summary>
    private async Task<ChilliReply> Send(string operation, JsonObject parameters, string label = "")
    {
        var reply = await SendOnce(operation, parameters, label);
        return reply.errorCode == ChilliErrorCode.ExpiredSession && m_logInAgain != null && (await m_logInAgain()).data != null
            ? await SendOnce(operation, parameters, label)
            : reply;
    }

    private async Task<ChilliReply> SendOnce(string operation, JsonObject parameters, string label = "")
    {
        parameters["GameToken"] = gameToken;
        parameters["SessionToken"] = m_sessionToken;
        var asked = Time.UnscaledNow;
        var wasSilent = asked < m_silentUntil;
        var answer = await Http.Post($"{ServerAddress.Base}/api/{operation}", parameters.ToJsonString(), timeout: wasSilent ? s_patienceAfterSilence : s_patience);
        if (!answer.IsNetworkError)
            m_silentUntil = 0;
        else if (!wasSilent && Time.UnscaledNow - asked > s_patienceAfterSilence.TotalSeconds) // a refusal, as without a network, costs no time
            m_silentUntil = Time.UnscaledNow + RemembersSilence;
        ChilliSDKDebug.Log($"{operation} {label}: {(answer.IsSuccess ? $"{answer.Bytes.Length} bytes" : answer.Failure)}");
        if (answer.IsNetworkError)
            return ChilliReply.FromError(ChilliErrorCode.CouldNotConnect, answer.Error);
        try
        {
            var data = MultiTypeDictionary.Parse(answer.Text);
            return answer.IsSuccess ? ChilliReply.FromData(data) : ReadError(data);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or NullReferenceException)
        {
            return ChilliReply.FromError(ChilliErrorCode.UnexpectedError, answer.IsSuccess ? "The answer can't be read" : answer.Error);
        }
    }

    private static ChilliReply ReadError(MultiTypeDictionary data)
    {
        data.TryGet<int>("Code", out var code);
        data.TryGet<string>("Message", out var description);
        data.TryGetDictionary("Data", out var details);
        return ChilliReply.FromError((ChilliErrorCode)code, description ?? "", details);
    }
}
