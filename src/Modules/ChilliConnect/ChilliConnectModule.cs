using Engine;

namespace QModules.ChilliConnect;

/// <summary>
/// The connection to the backend. Nothing here throws: what goes wrong is logged, and the answer is false or null. Requests
/// may overlap.
/// </summary>
public static class ChilliConnectModule
{
    private static readonly AppWide<ChilliConnectModuleInstance> m_instance = new(() => new ChilliConnectModuleInstance());

    public static ChilliConnectSdk chilliConnectSdk => m_instance.Value.chilliSdk;

    public static bool isLoggedIn => m_instance.Value.isLoggedIn;

    public static Task<bool> LoginAsync() => Run(() => m_instance.Value.Login());

    /// <summary>True when the backend answered. Whatever happens, the getter hears of it: by its data or by its failure.</summary>
    public static Task<bool> GetCloudDataAsync(ACloudDataGetter getter) => GetCloudDataAsync([getter]);

    public static Task<bool> GetCloudDataAsync(ACloudDataGetter[] getters) => Run(() => m_instance.Value.GetCloudData(getters));

    public static Task<bool> SetCloudDataAsync(ACloudDataSetter setter) => SetCloudDataAsync([setter]);

    public static Task<bool> SetCloudDataAsync(ACloudDataSetter[] setters) => Run(() => m_instance.Value.SetCloudData(setters));

    public static Task<string?> GetPlayerDataAttachmentAsync(string key) => Run<string?>(async () => await m_instance.Value.GetPlayerDataAttachment(key));

    /// <summary>Counts what this installation has cost the backend.</summary>
    public static void RegisterApiCall(string method, string arguments, int amount) => m_instance.Value.RegisterApiCall(method, arguments, amount);

    private static async Task<T?> Run<T>(Func<Task<T>> operation) => await new AsyncTask<T>(operation).Execute();
}
