/*
 * Keeps the number of backend calls as analytics user data: the tracker overwrites the total, and
 * Populate copies it with the module's version into the given properties.
 */
using QModules.Analytics;

namespace QModules.ChilliConnect;

/// <summary>Reports how much the backend is used.</summary>
public class ChilliModuleTracker : AScriptableTracker<ChilliModuleUserData>
{
    public override string playerPrefsKey => "CHILLI_MODULE_USER_DATA";

    public override void Initialize()
    {
    }

    /// <summary>
    /// Takes the whole total, not an increment: 5 followed by 7 leaves 7.
    /// </summary>
    public void SetApiCalls(int total) => userData.totalApiCalls = total;
}

public class ChilliModuleUserData : AUserData
{
    private const string ModuleVersion = "1.1.3";

    public int totalApiCalls;

    public override void InitializeUserData() => totalApiCalls = 0;

    public override bool IsValid() => totalApiCalls >= 0;

    public override void Populate(Dictionary<string, object?> properties)
    {
        properties["chilli_total_api_calls"] = totalApiCalls;
        properties["chilli_connect_module_version"] = ModuleVersion;
    }
}
