using Engine;

namespace QModules.ChilliConnect;

/// <summary>Which of the backend's environments this program belongs to.</summary>
public class ChilliConnectSettings : SettingsAsset
{
    public const string PATH = "ChilliConnect/Settings";

    /// <summary>Gets the total of calls, to report it.</summary>
    public ChilliModuleTracker tracker = new();
    public ChilliConnectServerData[] serverOptions = [];
    public string gameToken = "";
    public int selectedIndex;

    public bool IsValid(out List<string> errors)
    {
        errors = string.IsNullOrWhiteSpace(gameToken) ? ["Define at least 1 server option"] : [];
        return errors.Count == 0;
    }
}

public record ChilliConnectServerData(string serverName, string gameToken);
