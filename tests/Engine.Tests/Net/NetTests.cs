/*
 * Checks Http against scripted answers and one real local socket, and Zip against archives made in
 * memory. Answer stands in for the network: Http.Use installs it, and its delegate decides what
 * each request gets. Failures of a request are expected as values in the reply and not as
 * exceptions, whereas Zip is expected to throw InvalidDataException.
 */
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine.Tests.Net;

public class NetTests : EngineTest
{
    private sealed class Answer(Func<HttpRequestMessage, CancellationToken, Task<HttpResponseMessage>> answer) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token) => answer(request, token);
    }

    /// <summary>
    /// Claims to have filled the buffer at every read, so a body made from it never ends.
    /// </summary>
    private sealed class Endless : MemoryStream
    {
        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken stop = default) => ValueTask.FromResult(buffer.Length);
    }

    [Fact]
    public async Task RepliesTellABadStatusFromNoNetwork()
    {
        // Each path is one kind of outcome. /slow ends only when the token is cancelled, and
        // unknown paths such as /gone fall to the last arm.
        Http.Use(new Answer(async (request, token) => request.RequestUri!.AbsolutePath switch
        {
            "/echo" => new HttpResponseMessage { Content = new StringContent(request.Method + " " + await request.Content!.ReadAsStringAsync(token)) },
            "/endless" => new HttpResponseMessage { Content = new StreamContent(new Endless()) },
            "/missing" => new HttpResponseMessage(HttpStatusCode.NotFound) { Content = new StringContent("nö") },
            "/slow" => await Task.Delay(Timeout.Infinite, token).ContinueWith<HttpResponseMessage>(_ => throw new TaskCanceledException(), token),
            "/broken" => throw new UnauthorizedAccessException("its disk can't be written"),
            _ => throw new HttpRequestException("no such host"),
        }));

        var echo = await Http.Post("http://test/echo", "{}");
        Assert.Equal((true, "POST {}", ""), (echo.IsSuccess, echo.Text, echo.Error));
        var missing = await Http.Get("http://test/missing");
        Assert.Equal((false, false, 404, "nö"), (missing.IsSuccess, missing.IsNetworkError, missing.Status, missing.Text));
        // The short limit is what ends /slow. The last two addresses test a text that is no
        // address and a foreign scheme; they too must come back as replies.
        foreach (var url in (string[])["http://test/slow", "http://test/gone", "http://test/broken", "no url", "other://test/"])
        {
            var lost = await Http.Get(url, TimeSpan.FromSeconds(0.05));
            Assert.True(lost is { IsNetworkError: true, IsSuccess: false, Error.Length: > 0 }, url);
        }
        // The server did answer, so the error must not claim that no reply came, though reading
        // the body has to be given up.
        var endless = await Http.Get("http://test/endless");
        Assert.True(endless.IsNetworkError);
        Assert.DoesNotContain("No reply", endless.Error);
    }

    [Fact]
    public async Task ATextIsReadHoweverAServerPacksIt()
    {
        using var packed = new MemoryStream();
        // The inner using has to close before the bytes are read, since GZipStream writes its end
        // only then. The text is UTF-16 with its byte order mark and the reply names no charset,
        // so the mark alone tells how to decode it.
        using (var zip = new GZipStream(packed, CompressionMode.Compress, leaveOpen: true))
            zip.Write([.. Encoding.Unicode.Preamble, .. Encoding.Unicode.GetBytes("nö")]);
        // One that the machine uses would look for this server elsewhere.
        HttpClient.DefaultProxy = new WebProxy();
        // Port 0 lets the system pick a free one, which LocalEndpoint then tells.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var reply = Http.Get($"http://{server.LocalEndpoint}/", TimeSpan.FromSeconds(20));
        using var connection = await server.AcceptTcpClientAsync();
        connection.GetStream().Write(
            [.. Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Encoding: gzip\r\nContent-Length: {packed.Length}\r\n\r\n"), .. packed.ToArray()]);

        Assert.Equal(("nö", ""), ((await reply).Text, (await reply).Error));
    }

    [Fact]
    public async Task WhoAsksGoesOnWhileTheSystemLooksForAWay()
    {
        using var found = new ManualResetEventSlim();
        // Blocks the calling thread instead of awaiting. If Get ran this on the caller's thread,
        // Set would come too late: the wait would run out after 5 seconds and give RequestTimeout.
        // The second request has to meet its own limit while its handler still blocks.
        Http.Use(new Answer((_, _) => Task.FromResult(new HttpResponseMessage(found.Wait(TimeSpan.FromSeconds(5)) ? HttpStatusCode.OK : HttpStatusCode.RequestTimeout))));
        var reply = Http.Get("http://test/");
        Assert.True((await Http.Get("http://test/", TimeSpan.FromSeconds(0.05))).IsNetworkError);
        found.Set();
        Assert.True((await reply).IsSuccess);
    }

    [Fact]
    public void ZipGivesTextsByFullNameAndTheLastOfEqualNames()
    {
        var stream = new MemoryStream();
        using (var zip = new ZipArchive(stream, ZipArchiveMode.Create, leaveOpen: true))
        {
            // An entry for a folder has no text, so only two of the four entries count.
            zip.CreateEntry("folder/");
            foreach (var (name, text) in ((string, string)[])[("a.txt", "old"), ("folder/ü.json", "ß"), ("a.txt", "new")])
                using (var entry = zip.CreateEntry(name).Open())
                    entry.Write(Encoding.UTF8.GetBytes(text));
        }

        var texts = Zip.ReadTexts(stream.ToArray());
        Assert.Equal(2, texts.Count);
        Assert.Equal(("new", "ß"), (texts["a.txt"], texts["folder/ü.json"]));
        Assert.Throws<InvalidDataException>(() => Zip.ReadTexts([1, 2, 3]));
        // 40 << 20 is 41,943,040 spaces. They pack into little, but reading must refuse them for
        // what they unpack to.
        Assert.Throws<InvalidDataException>(() => Zip.ReadTexts(Zip.WriteTexts([new("a", new string(' ', 40 << 20))])));
    }

    [Fact]
    public void AnArchiveThatNamesTheSameBytesOverAndOverIsRefused()
    {
        const int Times = 1000;
        var whole = Zip.WriteTexts([new("a", System.Security.Cryptography.RandomNumberGenerator.GetHexString(2000))]);
        // The end record of a zip without a comment is 22 bytes long. At 16 it holds the offset of
        // the directory, at 8 and 10 the number of entries, at 12 the size of the directory.
        var end = whole[^22..];
        var from = BitConverter.ToInt32(end, 16);
        var directory = whole[from..^22];
        BitConverter.TryWriteBytes(end.AsSpan(8), (short)Times);
        BitConverter.TryWriteBytes(end.AsSpan(10), (short)Times);
        BitConverter.TryWriteBytes(end.AsSpan(12), directory.Length * Times);

        // The data stays there once, followed by 1000 copies of its directory entry that all point
        // to it. The offset remains right because the directory still starts at the same place;
        // count and size were adapted above, so only the overlap is left to object to.
        byte[] crowded = [.. whole[..from], .. Enumerable.Repeat(directory, Times).SelectMany(entry => entry), .. end];
        Assert.Contains("overlap", Assert.Throws<InvalidDataException>(() => Zip.ReadTexts(crowded)).Message);
    }
}
