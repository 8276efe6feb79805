using Engine;

namespace QModules.ChilliConnect;

/// <summary>The player is known by an id and a secret that the backend made for him; nothing ties him to the device.</summary>
public class ChilliConnectStandaloneLogin(ChilliConnectSdk chilliSdk) : AChilliConnectLogin(chilliSdk)
{
    public const string CHILLI_USER_ID_KEY = "CHILLI_USER_ID_KEY";
    public const string CHILLI_USER_SECRET_KEY = "CHILLI_USER_SECRET_KEY";

    private const string SecretsFolder = "Secrets";
    private const string SecretFile = SecretsFolder + "/" + CHILLI_USER_SECRET_KEY;

    private bool m_hasCreatedUser;

    protected override Task<LoginResult> LoginInternal()
    {
        // Earlier versions kept the secret among the preferences.
        var (id, secret) = (Preferences.GetString(CHILLI_USER_ID_KEY), AppFiles.Read(SecretFile) ?? Preferences.GetString(CHILLI_USER_SECRET_KEY));
        return id == "" || secret == "" ? CreateUser() : LogIn(id, secret);
    }

    private async Task<LoginResult> CreateUser()
    {
        var reply = await chilliSdk.CreatePlayer();
        if (reply.data == null)
            return LoginResult.FromError(reply);
        var (id, secret) = (reply.data.GetString("ChilliConnectId"), reply.data.GetString("ChilliConnectSecret"));
        AppFiles.MakePrivateFolder(SecretsFolder);
        AppFiles.Write(SecretFile, secret);
        Preferences.SetString(CHILLI_USER_ID_KEY, id);
        m_hasCreatedUser = true;
        return await LogIn(id, secret);
    }

    private async Task<LoginResult> LogIn(string id, string secret)
    {
        var reply = await chilliSdk.LogInUsingChilliConnect(id, secret);
        if (reply.data != null)
            return new LoginResult(id, reply.data.GetString("CatalogVersion"));
        // A backend that is away has refused nobody.
        if (m_hasCreatedUser || reply.errorCode == ChilliErrorCode.CouldNotConnect)
            return LoginResult.FromError(reply);
        ChilliDebug.LogError($"Login failed, will create a new user :: {reply.errorCode} :: {reply.errorDescription}");
        return await CreateUser();
    }
}
