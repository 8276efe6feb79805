/*
 * Builds the addresses of the configuration server from its settings and sends the two requests
 * that a login needs. The configuration itself is not fetched here: GetConfigUrl only gives the
 * address, and the data loader sends the request.
 */
using Engine;

namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>The questions that a configuration server answers.</summary>
internal class QuorConfigServer(QuorConfigServerSettings settings)
{
    private TimeSpan Timeout => TimeSpan.FromSeconds(settings.requestTimeout);

    public static string GetUrl(QuorConfigServerSettings settings, QuorConfigServerSettings.EServerType type) =>
        (type == QuorConfigServerSettings.EServerType.PRODUCTION ? settings.productionAddress : settings.developmentAddress) + "/configuration-feeder";

    public Task<HttpReply> CreateClientId() => WebRequestHelper.StartWebRequest(Url("/clientId"), url =>
        Http.Post(url, Form(("appId", settings.selectedServerAppId)), "application/x-www-form-urlencoded", Timeout));

    /// <summary>
    /// Asks the same address as a download, but with version 0.0.0 and without a client id. The
    /// login controller takes the text of the reply as the current data version.
    /// </summary>
    public Task<HttpReply> GetDataVersion() =>
        WebRequestHelper.StartWebRequest(ConfigUrl(("coordinate.dataVersion", "0.0.0")), url => Http.Get(url, Timeout));

    public string GetConfigUrl(string dataVersion, string clientId) =>
        ConfigUrl(("coordinate.dataVersion", dataVersion), ("coordinate.clientId", clientId));

    private string Url(string path) => GetUrl(settings, settings.selectedServerType) + path;

    private string ConfigUrl(params (string, string)[] more) => Url("/config?" + Form(
        [("coordinate.appId", settings.selectedServerAppId), ("protocolVersion", "2.0"), ("coordinate.appVersion", App.Version), .. more]));

    /// <summary>
    /// Serves both the query and the posted form. Only values are escaped ("a b" becomes "a%20b"),
    /// so names must already be fit for an address.
    /// </summary>
    private static string Form(params (string Name, string Value)[] values) =>
        string.Join("&", values.Select(pair => $"{pair.Name}={Uri.EscapeDataString(pair.Value)}"));
}
