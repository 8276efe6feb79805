/*
 * Covers two other sources of a configuration: a server that is asked for a client id, a version
 * and then the document, and variants built into the game. LoaderOf puts a fake server behind Http
 * that records each request, and Load stores the variant of the document the loader hands over in
 * m_loaded. Preferences carry the id, the copy and the drawn variant from one load to the next, so
 * the order of loads within a test matters.
 */
using System.Net;
using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo.Tests;

/// <summary>The loaders for built-in variants and for a configuration server.</summary>
public class OtherLoadersTests : GameTest
{
    private readonly List<string> m_requests = [];
    private string m_loaded = "";

    /// <summary>
    /// The app id holds a space and an ampersand so that the recorded addresses show whether it is
    /// escaped.
    /// </summary>
    private QuorConfigServerDataLoader LoaderOf(Func<string, HttpResponseMessage> answer)
    {
        Http.Use(new Server(request =>
        {
            m_requests.Add(request);
            return answer(request);
        }));
        return new QuorConfigServerDataLoader
        {
            m_configServerSettings = { selectedServerAppId = "gubs & co", developmentAddress = "https://example.com" },
        };
    }

    private void Load(QuorConfigServerDataLoader loader) =>
        Finish(loader.LoadAsync<ConfigData>(document => m_loaded = document.variant));

    /// <summary>
    /// Tells the three requests apart by their address: the id is "me", a request naming that id
    /// gets the document, and any other gets the version "7".
    /// </summary>
    private static HttpResponseMessage Answer(string request) => new(HttpStatusCode.OK)
    {
        Content = new StringContent(
            request.Contains("/clientId") ? "me" : request.Contains("clientId=me") ? "{\"variant\":\"served\"}" : "7"),
    };

    [Fact]
    public void TheServerGivesAnIdAVersionAndTheDocument()
    {
        var loader = LoaderOf(Answer);
        Load(loader);
        // The id is already known and the version is still "7", so a single request is enough and
        // the kept document serves.
        Load(loader);

        Assert.Equal("served", m_loaded);
        var versionRequest = "GET https://example.com/configuration-feeder/config?coordinate.appId=gubs%20%26%20co&protocolVersion=2.0"
            + $"&coordinate.appVersion={App.Version}&coordinate.dataVersion=";
        Assert.Equal(
            [
                "POST https://example.com/configuration-feeder/clientId",
                versionRequest + "0.0.0",
                versionRequest + "7&coordinate.clientId=me",
                versionRequest + "0.0.0", // the second time only the version is asked for
            ],
            m_requests);
    }

    [Fact]
    public void WithoutTheServerTheCopyServesAndThenTheBuiltInOne()
    {
        // Each request fails, beginning with the one for the id, so the first error is that of the
        // login.
        var loader = LoaderOf(_ => new HttpResponseMessage(HttpStatusCode.BadGateway));
        Load(loader);
        Assert.Equal("default", m_loaded);
        Assert.Contains("Login Error: 502 :: HttpError: ", Errors.First());

        Preferences.SetString(QuorConfigServerDataLoader.CACHED_GAME_CONFIG_KEY, "{\"variant\":\"kept\"}");
        Load(loader);
        Assert.Equal("kept", m_loaded);
    }

    [Fact]
    public void ATextThatCantBeReadGivesWayToTheBuiltInOneAndIsForgotten()
    {
        // Only the request for the document gets a text that is no JSON; id and version are
        // answered properly.
        Load(LoaderOf(request => request.Contains("clientId=me") ? new(HttpStatusCode.OK) { Content = new StringContent("<html>") } : Answer(request)));
        Assert.Equal("default", m_loaded);

        // The version is "7" again. Had the bad text been kept under it, the document would not be
        // asked for and "served" could not appear.
        Load(LoaderOf(Answer));
        Assert.Equal("served", m_loaded);
    }

    [Fact]
    public void AVariantOnceDrawnStays()
    {
        var selector = new OfflineVariantSelector(new());
        // Without any variants to draw from, the selection is empty.
        Assert.Equal("", selector.Select());

        Preferences.SetString(OfflineVariantSelector.PLAYER_PREFS_KEY, "B");
        Assert.Equal("B", selector.Select());
        // A stored variant is used without checking that its file exists; the loader then gives
        // null and logs one error.
        Assert.Null(new OfflineConfigDataLoader().Load<ConfigData>());
        Assert.EndsWith("Couldn't find 'Configs/GameConfig_B' file on a Resource folder. Variant = B", Assert.Single(Errors));
    }

    private sealed class Server(Func<string, HttpResponseMessage> answer) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken stop) =>
            Task.FromResult(answer($"{request.Method} {request.RequestUri!.AbsoluteUri}"));
    }
}
