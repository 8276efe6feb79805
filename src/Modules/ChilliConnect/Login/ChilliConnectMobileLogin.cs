using Engine;

namespace QModules.ChilliConnect;

/// <summary>The device is the player: the backend makes a new one for a device that it doesn't know.</summary>
public class ChilliConnectMobileLogin(ChilliConnectSdk chilliSdk) : AChilliConnectLogin(chilliSdk)
{
    public const string DEVICE_UNIQUE_IDENTIFIER_KEY = "DeviceUniqueIdentifier";
    public const string PLATFORM = "ANDROID";

    /// <summary>The first one stays this installation's, whatever the system says later.</summary>
    public static string GetDeviceUniqueIdentifier()
    {
        var id = Preferences.GetString(DEVICE_UNIQUE_IDENTIFIER_KEY);
        if (id != "")
            return id;
        id = Desktop.DeviceId;
        Preferences.SetString(DEVICE_UNIQUE_IDENTIFIER_KEY, id);
        return id;
    }

    protected override async Task<LoginResult> LoginInternal()
    {
        var reply = await chilliSdk.LogInUsingMobileDeviceId(GetDeviceUniqueIdentifier(), PLATFORM, createPlayer: true);
        return reply.data != null
            ? new LoginResult(reply.data.GetString("ChilliConnectId"), reply.data.GetString("CatalogVersion"))
            : LoginResult.FromError(reply);
    }
}
