using Engine;

namespace QModules.ChilliConnect;

/// <summary>Counts the requests that the backend charges for.</summary>
public class ApiCallsController(ChilliConnectSettings settings)
{
    private const string TotalCallsKey = "CHILLI_MODULE_TOTAL_API_CALLS";

    /// <summary>Of this installation, over all its runs.</summary>
    public int totalCount { get; private set; } = Preferences.GetInt(TotalCallsKey);

    public int sessionCount { get; private set; }

    public void RegisterCalls(string method, string arguments, int amount)
    {
        totalCount += amount;
        sessionCount += amount;
        Preferences.SetInt(TotalCallsKey, totalCount);
        Preferences.Save();
        settings.tracker.SetApiCalls(totalCount);
    }
}
