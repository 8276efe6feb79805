using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine;

/// <summary>
/// Asks servers. Nothing is thrown: every outcome is a reply, see <see cref="HttpReply"/>. Awaited on the main thread, it
/// goes on there.
/// </summary>
public static class Http
{
    private static readonly TimeSpan s_longest = TimeSpan.FromSeconds(60);

    /// <summary>Of IPv6. Where it works it has connected by then, so that a server gets one connection and not two.</summary>
    private static readonly TimeSpan s_headStart = TimeSpan.FromSeconds(0.25);

    /// <summary>Far more than any answer is meant to have.</summary>
    private const int LongestBody = 32 << 20;

    private static readonly Dictionary<string, HttpMessageInvoker> s_inside = [];

    private static HttpClient s_client = Make(Network());

    static Http() => App.OnReset(() =>
    {
        s_inside.Clear();
        Use(Network());
    });

    /// <summary>
    /// Answers the requests to one host inside the process, for the services that the game brings along. A handler that
    /// doesn't wait for anything has answered before the caller goes on.
    /// </summary>
    public static void AnswerInside(string host, HttpMessageHandler handler) => s_inside[host] = new HttpMessageInvoker(handler);

    /// <summary>Puts something else in the place of the network: a test's answers, or a local stand-in.</summary>
    public static void Use(HttpMessageHandler handler) => s_client = Make(handler);

    public static Task<HttpReply> Get(string url, TimeSpan? timeout = null) =>
        SideWork.Note(Send(() => new HttpRequestMessage(HttpMethod.Get, url), timeout));

    public static Task<HttpReply> Post(string url, string body, string contentType = "application/json", TimeSpan? timeout = null) =>
        SideWork.Note(Send(() => new HttpRequestMessage(HttpMethod.Post, url) { Content = new StringContent(body, Encoding.UTF8, contentType) }, timeout));

    private static SocketsHttpHandler Network() => new() { AutomaticDecompression = DecompressionMethods.All, ConnectCallback = Connect };

    /// <summary>
    /// Some networks give their users an IPv6 address from which nothing is reached. Who waits for it before he tries the server's other
    /// address never gets there.
    /// </summary>
    private static async ValueTask<Stream> Connect(SocketsHttpConnectionContext context, CancellationToken stop)
    {
        using var decided = CancellationTokenSource.CreateLinkedTokenSource(stop);
        var newer = Open(AddressFamily.InterNetworkV6);
        await Task.WhenAny(newer, Task.Delay(s_headStart, stop)).ConfigureAwait(false);
        var older = newer.IsCompletedSuccessfully ? newer : Open(AddressFamily.InterNetwork);
        var first = await Task.WhenAny(newer, older).ConfigureAwait(false);
        var socket = await (first.IsCompletedSuccessfully ? first : first == newer ? older : newer).ConfigureAwait(false);
        await decided.CancelAsync().ConfigureAwait(false);
        return new NetworkStream(socket, ownsSocket: true);

        async Task<Socket> Open(AddressFamily family)
        {
            var socket = new Socket(family, SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
            try
            {
                await socket.ConnectAsync(context.DnsEndPoint, decided.Token).ConfigureAwait(false);
                return socket;
            }
            catch
            {
                socket.Dispose();
                throw;
            }
        }
    }

    private static HttpClient Make(HttpMessageHandler handler) => new(handler) { Timeout = Timeout.InfiniteTimeSpan, MaxResponseContentBufferSize = LongestBody };

    private static HttpMessageInvoker ClientFor(HttpRequestMessage request) =>
        request.RequestUri is { IsAbsoluteUri: true } address && s_inside.TryGetValue(address.Host, out var inside) ? inside : s_client;

    private static async Task<HttpReply> Send(Func<HttpRequestMessage> makeRequest, TimeSpan? timeout)
    {
        var limit = timeout ?? s_longest;
        using var outOfTime = CancellationTokenSource.CreateLinkedTokenSource(App.Ended);
        outOfTime.CancelAfter(limit);
        try
        {
            using var request = makeRequest();
            var client = ClientFor(request);
            // Some systems search for a proxy first, for seconds, and keep the thread that asks, whether time is up or not.
            using var response = await (client == s_client
                ? Task.Run(() => client.SendAsync(request, outOfTime.Token)).WaitAsync(outOfTime.Token)
                : client.SendAsync(request, outOfTime.Token)).ConfigureAwait(false);
            var body = await response.Content.ReadAsByteArrayAsync(outOfTime.Token).ConfigureAwait(false);
            var status = (int)response.StatusCode;
            return new HttpReply(status, body, response.IsSuccessStatusCode ? "" : $"{status} {response.ReasonPhrase}");
        }
        catch (OperationCanceledException)
        {
            return new HttpReply(0, [], $"No reply within {limit.TotalSeconds:0.#} s");
        }
        catch (Exception error)
        {
            // What is wrong with a certificate, or who closed the connection, is only told by the inner one.
            return new HttpReply(0, [], $"{error.Message} {error.InnerException?.Message}".TrimEnd());
        }
    }
}
