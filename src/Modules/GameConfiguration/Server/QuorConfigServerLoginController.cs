/*
 * Logs in with up to two requests: one for a client id, left out when this device has one stored,
 * and one for the data version. The first failure ends the login through onLoginError; otherwise
 * onLogin gets both values. The callbacks are awaited, so Initialize finishes only after the
 * loading that they start.
 */
using Engine;

namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>Gets this device an id on the configuration server, once, and the version of the data there.</summary>
public class QuorConfigServerLoginController
{
    public const string CACHED_CLIENT_ID_KEY = "QUOR_CACHED_CLIENT_ID";

    public string clientId { get; private set; } = "";
    public string dataVersion { get; private set; } = "";

    public async Task Initialize(QuorConfigServerSettings settings, Func<string, string, Task> onLogin, Func<int, string, Task> onLoginError)
    {
        var server = new QuorConfigServer(settings);
        clientId = Preferences.GetString(CACHED_CLIENT_ID_KEY);
        if (clientId == "")
        {
            GameConfigDebug.Log("CreateClientId");
            var created = await server.CreateClientId();
            if (!created.IsSuccess)
            {
                await onLoginError(created.Status, created.Failure);
                return;
            }
            clientId = created.Text;
            // Stored before the version is asked for, so if that request fails, the next attempt
            // keeps this id.
            Preferences.SetString(CACHED_CLIENT_ID_KEY, clientId);
        }
        GameConfigDebug.Log("Client id: " + clientId);

        GameConfigDebug.Log("DownloadConfigVersion");
        var version = await server.GetDataVersion();
        if (!version.IsSuccess)
        {
            await onLoginError(version.Status, version.Failure);
            return;
        }
        dataVersion = version.Text;
        await onLogin(clientId, dataVersion);
    }

    /// <summary>
    /// The clientId property keeps its value until the next Initialize, which then asks the server
    /// for a new id.
    /// </summary>
    public void ClearUserCache() => Preferences.DeleteKey(CACHED_CLIENT_ID_KEY);
}
