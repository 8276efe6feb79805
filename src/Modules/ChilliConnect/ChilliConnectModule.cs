using Engine;

namespace QModules.ChilliConnect;

/// <summary>The connection to the backend. Until there is one, nobody is logged in and every request fails at once.</summary>
public static class ChilliConnectModule
{
    private const string TotalCallsKey = "CHILLI_MODULE_TOTAL_API_CALLS";

    private static ICloudDataSource? s_source;

    static ChilliConnectModule() => App.OnReset(() => s_source = null);

    public static bool isLoggedIn => s_source != null;

    public static Task<bool> LoginAsync() => Task.FromResult(isLoggedIn);

    public static void Connect(ICloudDataSource source) => s_source = source;

    /// <summary>True when the backend answered. Whatever happens, the getter hears of it: by its data or by its failure.</summary>
    public static async Task<bool> GetCloudDataAsync(ACloudDataGetter getter)
    {
        if (s_source == null)
        {
            await getter.HandleFailure();
            return false;
        }
        try
        {
            var reply = await s_source.GetData([getter.methodName], getter.extraData);
            await HandleReply(getter, reply);
            return true;
        }
        catch (Exception error)
        {
            ChilliDebug.LogException(error);
            await getter.HandleFailure();
            return false;
        }
    }

    public static void RegisterApiCall(string method, string arguments, int amount)
    {
        Preferences.SetInt(TotalCallsKey, Preferences.GetInt(TotalCallsKey) + amount);
        Preferences.Save();
    }

    private static async Task HandleReply(ACloudDataGetter getter, MultiTypeDictionary reply)
    {
        if (!reply.ContainsKey(getter.returnObjectData))
        {
            await getter.HandleFailure();
            return;
        }
        var data = reply.GetDictionary(getter.returnObjectData);
        RegisterApiCall(getter.methodName, getter.extraDataAsString, data.GetInt("apiCalls"));
        if (data.ContainsKey("error"))
        {
            ChilliDebug.LogError($"{getter.methodName} Error: {data.GetString("error")} | {data.GetString("errorText")}");
            await getter.HandleFailure();
            return;
        }
        await getter.ParseData(data);
    }
}
