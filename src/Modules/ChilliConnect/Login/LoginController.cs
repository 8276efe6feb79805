/*
 * Logs in through the mobile login and keeps the resulting id and catalog version for later
 * readers.
 */
namespace QModules.ChilliConnect;

public class LoginController(ChilliConnectSdk chilliSdk)
{
    private readonly AChilliConnectLogin m_platformLogin = new ChilliConnectMobileLogin(chilliSdk);

    public string userId { get; private set; } = "";
    public string catalogVersion { get; private set; } = "";
    public bool isLoggedIn { get; private set; }

    public async Task<bool> Login()
    {
        var result = await m_platformLogin.Login();
        if (result.wasSuccessful)
            (userId, catalogVersion) = (result.chilliConnectId!, result.catalogVersion ?? "");
        else
            ChilliDebug.LogError($"Login Failed with code ({result.errorCode}): {result.errorDescription}");
        // A failed login clears only this flag; userId and catalogVersion keep the values of the
        // last success.
        return isLoggedIn = result.wasSuccessful;
    }
}
