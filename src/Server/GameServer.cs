/*
 * Answers HTTP requests inside the process: the constructor registers the handler for a host, and
 * SendAsync then reads each request, applies the planned trouble and calls Handle. Handle serves
 * plain paths through Find and those under "/api/" through Operate, which logs players in, gives
 * out session tokens and runs scripts for the player behind a token. A lock keeps the requests of
 * this instance apart, and a claim on the folder does so between copies of the game. Players are
 * read from their files for each request, while sessions and packages live in memory only.
 */
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Mirelo.Server;

/// <summary>
/// The game's own backend: clock, country, versions, packages, players and their data. It answers the real requests of the real
/// clients, inside the program. What it knows lies in files of its own; two copies of the game that share the folder
/// share their players.
/// </summary>
public sealed class GameServer : HttpMessageHandler
{
    /// <summary>
    /// When this has passed without a claim on the folder, the request goes on without one.
    /// </summary>
    private static readonly TimeSpan s_longestTurn = TimeSpan.FromSeconds(5);

    private readonly string m_folder;
    private readonly Packages m_packages = new();
    private readonly Scripts m_scripts;
    /// <summary>
    /// From session token to player id. A restart empties it, so a client with an older token gets
    /// ExpiredSession and must log in again.
    /// </summary>
    private readonly Dictionary<string, string> m_sessions = [];
    /// <summary>
    /// Held for the whole of Handle, so that only one request at a time changes the sessions, the
    /// packages and Calls.
    /// </summary>
    private readonly Lock m_lock = new();

    /// <param name="address">Where it answers from now on.</param>
    /// <param name="folder">Of the application's files, or a whole path.</param>
    public GameServer(string address, string folder = "Server")
    {
        m_folder = folder;
        m_scripts = new Scripts(m_packages, address);
        // Comes last, since requests can arrive from here on and need the fields above.
        Http.AnswerInside(new Uri(address).Host, this);
    }

    public ServerTrouble? Trouble { get; set; }

    /// <summary>Leaves the caller's thread alone while it works and writes.</summary>
    public bool WorksAside { get; init; }

    /// <summary>The newest version, and the oldest that may play.</summary>
    public (string Last, string Min) Versions { get; set; } = (App.Version, App.Version);

    public string Country { get; set; } = "US";

    /// <summary>The text of a configuration to hand out instead of the built-in one.</summary>
    public string? Configuration
    {
        get => m_scripts.Configuration;
        set => m_scripts.Configuration = value;
    }

    /// <summary>The names of the calls that came, in their order.</summary>
    public List<string> Calls { get; } = [];

    /// <summary>What support does for a player who lost his progress: his next save takes the server's copy.</summary>
    public void ForceCloudCopy(string deviceId)
    {
        // The flag must go into the file, because the next request reads the player anew.
        // SavegameDesk.Take clears it once it accepts a save.
        var player = Player.Find(m_folder, Player.IdOf(deviceId)) ?? throw new ArgumentException("This device has no player");
        player.MustTakeCloud = true;
        player.Save();
    }

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop)
    {
        var body = request.Content == null ? "" : await request.Content.ReadAsStringAsync(stop).ConfigureAwait(false);
        var path = request.RequestUri!.AbsolutePath;
        // A request without a body, such as one for "/time", counts as an empty object, so the
        // code below can look up parameters without a check for null.
        var parameters = body == "" ? [] : JsonNode.Parse(body)!.AsObject();
        var name = NameOf(path, parameters);
        // Read once, so that a change of Trouble during the delay doesn't alter a request that is
        // already on its way.
        var trouble = Trouble is { } planned && name.Contains(planned.At, StringComparison.Ordinal) ? planned : null;

        // The troubles from here to the odd body come before Handle, so a request that they end
        // changes no data and doesn't appear in Calls. Being offline fails at once, without the
        // delay; the delay can go together with a status, a body or a lost answer.
        if (trouble?.IsOffline == true)
            throw new HttpRequestException("The server is away");
        if (trouble?.Delay > TimeSpan.Zero)
            await Task.Delay(trouble.Delay, stop).ConfigureAwait(false);
        if (trouble?.Status is { } status)
            return Reply(status, "The server has a bad day"u8.ToArray());
        if (trouble?.Body is { } odd)
            return Reply(HttpStatusCode.OK, Encoding.UTF8.GetBytes(odd));

        // The token can keep the work from starting, but doesn't break it off once it runs: Handle
        // doesn't know of it.
        var reply = WorksAside ? await Task.Run(() => Handle(path, parameters, name), stop).ConfigureAwait(false) : Handle(path, parameters, name);
        // By now Handle has done its work. A lost answer to SET_DATA_INTERFACE therefore leaves
        // the data saved, though the sender sees a failure and may send it again.
        return trouble?.LosesAnswer == true ? throw new HttpRequestException("The answer got lost") : reply;
    }

    /// <summary>With what a script is asked for, like "RunScript GET_DATA_INTERFACE CATALOG".</summary>
    private static string NameOf(string path, JsonObject parameters)
    {
        var asked = parameters["Params"]?["dataToGet"] ?? parameters["Params"]?["dataToSet"];
        // The path comes whole, as in "/api/RunScript GET_DATA_INTERFACE CATALOG". For "/time" the
        // missing key is joined as nothing and leaves a space at the end, which TrimEnd takes off.
        return string.Join(' ', [path, parameters["Key"]?.GetValue<string>(), .. asked?.AsArray().Select(data => data!.GetValue<string>()) ?? []]).TrimEnd();
    }

    private static HttpResponseMessage Reply(HttpStatusCode status, byte[] body) => new(status) { Content = new ByteArrayContent(body) };

    private static HttpResponseMessage Answer(HttpStatusCode status, JsonObject body) => Reply(status, JsonSerializer.SerializeToUtf8Bytes(body));

    private HttpResponseMessage Handle(string path, JsonObject parameters, string name)
    {
        const string operations = "/api/";
        lock (m_lock)
        {
            Calls.Add(name);
            if (path.StartsWith(operations, StringComparison.Ordinal))
                return Operate(path[operations.Length..], parameters);
            return Find(path) is { } found ? Reply(HttpStatusCode.OK, found) : Reply(HttpStatusCode.NotFound, []);
        }
    }

    /// <summary>
    /// Only the path counts; the query, with its app id, is ignored. The members "last" and "min"
    /// must keep the names of the fields in VersionsFile, into which the version check reads this
    /// answer.
    /// </summary>
    private byte[]? Find(string path) => path switch
    {
        "/time" => Encoding.UTF8.GetBytes(new DateTimeOffset(Time.DeviceUtc).ToUnixTimeSeconds().ToString()),
        "/feeder/geo" => Encoding.UTF8.GetBytes(Country),
        "/configuration-feeder/config" => Encoding.UTF8.GetBytes(new JsonObject { ["last"] = Versions.Last, ["min"] = Versions.Min }.ToJsonString()),
        _ => m_packages.Find(path),
    };

    private HttpResponseMessage Operate(string operation, JsonObject parameters)
    {
        // Kept until the answer is made, so that reading a player, changing him and saving him is
        // one step for other copies of the game too.
        using var turn = AwaitTurn();
        try
        {
            // Only the three named operations do without a session. For all others PlayerOf runs
            // first, so an unknown operation without a valid token gives ExpiredSession and not
            // InvalidRequest.
            return Answer(HttpStatusCode.OK, operation switch
            {
                "LogInUsingMobileDeviceId" => LogInDevice(parameters),
                "CreatePlayer" => CreatePlayer(),
                "LogInUsingChilliConnect" => LogInWithSecret(parameters),
                _ => Operate(operation, parameters, PlayerOf(parameters)),
            });
        }
        catch (ServerError error)
        {
            return Answer(HttpStatusCode.UnprocessableEntity, new JsonObject { ["Code"] = error.Code, ["Message"] = error.Message, ["Data"] = new JsonObject() });
        }
        catch (Exception error) when (error is JsonException or NullReferenceException or InvalidOperationException or FormatException)
        {
            // The operations read their parameters without checks and rely on this: a missing one
            // shows as a NullReferenceException, one of the wrong type as an
            // InvalidOperationException.
            return Answer(HttpStatusCode.BadRequest, new JsonObject { ["Code"] = ServerError.InvalidRequest, ["Message"] = "The request can't be read" });
        }
    }

    /// <summary>Another copy of the game may be about to change the same player.</summary>
    private FolderClaim? AwaitTurn()
    {
        FolderClaim? turn = null;
        // Tries again and again until Take gives a claim. Where the application has no folder for
        // files, there is nothing to claim and no wait.
        if (AppFiles.Folder is { } files)
            SpinWait.SpinUntil(() => (turn = FolderClaim.Take(Path.Combine(files, m_folder))) != null, s_longestTurn);
        return turn;
    }

    /// <summary>
    /// The id follows from the device's id, so the same device finds the same player each time. A
    /// new one is made only if the request allows it with CreatePlayer.
    /// </summary>
    private JsonObject LogInDevice(JsonObject parameters)
    {
        var id = Player.IdOf(parameters["DeviceId"]!.GetValue<string>());
        if (Player.Find(m_folder, id) == null)
        {
            if (!parameters["CreatePlayer"]!.GetValue<bool>())
                throw new ServerError(ServerError.PlayerNotFound, "This device has no player");
            Player.Create(m_folder, id);
        }
        return BeginSession(id);
    }

    private JsonObject CreatePlayer()
    {
        // IdOf gives the random id the form that IsId demands at login. The player's file keeps
        // only a hash of the secret, so this answer is the one chance to learn it. No session
        // begins here; the client logs in with both values.
        var (id, secret) = (Player.IdOf(Guid.NewGuid().ToString()), RandomNumberGenerator.GetHexString(32));
        Player.Create(m_folder, id, secret);
        return new JsonObject { ["ChilliConnectId"] = id, ["ChilliConnectSecret"] = secret };
    }

    private JsonObject LogInWithSecret(JsonObject parameters)
    {
        var id = parameters["ChilliConnectId"]!.GetValue<string>();
        // IsId has to come before Find, which makes a file name of the id. A player made for a
        // device has no secret and can't log in this way. Each failure gives the same error,
        // whichever part was wrong.
        return Player.IsId(id) && Player.Find(m_folder, id) is { } player && player.HasSecret(parameters["ChilliConnectSecret"]!.GetValue<string>())
            ? BeginSession(id)
            : throw new ServerError(ServerError.PlayerNotFound, "No player has this id and secret");
    }

    private JsonObject BeginSession(string id)
    {
        var token = Guid.NewGuid().ToString("N");
        // Earlier tokens of the same player stay valid beside the new one.
        m_sessions[token] = id;
        return new JsonObject { ["ChilliConnectId"] = id, ["CatalogVersion"] = "1", ["SessionToken"] = token };
    }

    /// <summary>
    /// A missing token, an unknown one and a player whose file is gone all end in ExpiredSession.
    /// </summary>
    private Player PlayerOf(JsonObject parameters) =>
        m_sessions.TryGetValue(parameters["SessionToken"]?.GetValue<string>() ?? "", out var id) && Player.Find(m_folder, id) is { } player
            ? player
            : throw new ServerError(ServerError.ExpiredSession, "Log in first");

    /// <summary>
    /// PlayerOf has already found the token among the sessions, so the lookup in GetPlayerDetails
    /// can't miss.
    /// </summary>
    private JsonObject Operate(string operation, JsonObject parameters, Player player) => operation switch
    {
        "RunScript" => new JsonObject { ["Output"] = m_scripts.Run(parameters["Key"]!.GetValue<string>(), player, parameters["Params"]!.AsObject()) },
        "GetPlayerDataAttachment" => new JsonObject { ["Attachment"] = AttachmentOf(player, parameters["Key"]!.GetValue<string>()) },
        "GetPlayerDetails" => new JsonObject { ["ChilliConnectId"] = m_sessions[parameters["SessionToken"]!.GetValue<string>()], ["UserName"] = "" },
        _ => throw new ServerError(ServerError.InvalidRequest, $"There is no operation '{operation}'"),
    };

    /// <summary>
    /// An unknown key and an entry stored without an attachment give the same KeyNotFound. A saved
    /// game's text is fetched this way, since SavegameDesk keeps it as the attachment.
    /// </summary>
    private static string AttachmentOf(Player player, string key) =>
        player.Data[key]?["attachment"]?.GetValue<string>() ?? throw new ServerError(ServerError.KeyNotFound, $"Nothing is kept under '{key}'");
}
