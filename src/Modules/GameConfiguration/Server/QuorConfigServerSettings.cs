/*
 * Holds what QuorConfigServer needs for its requests: the selected application and server type,
 * the two addresses and the timeout. The requests go by the selected fields, while serverOptions
 * lists the choices and IsValid demands at least one.
 */
using Engine;

namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>Which configuration server to ask, and for which application.</summary>
public class QuorConfigServerSettings : SettingsAsset
{
    public enum EServerType
    {
        DEVELOPMENT,
        PRODUCTION,
    }

    public record ConfigServerData(string appId, EServerType serverType)
    {
        public string serverName { get; init; } = "";

        /// <summary>
        /// The name is left out, so two options that differ only in serverName are equal.
        /// GetHashCode has to use the same members, or equal options could land in different places
        /// of a hash table.
        /// </summary>
        public virtual bool Equals(ConfigServerData? other) => other != null && appId == other.appId && serverType == other.serverType;

        public override int GetHashCode() => HashCode.Combine(appId, serverType);
    }

    /// <summary>
    /// In seconds, for the client id and data version requests.
    /// </summary>
    public int requestTimeout = 4;
    public ConfigServerData[] serverOptions = [];
    public string selectedServerAppId = "";
    public EServerType selectedServerType;
    public int selectedIndex;

    /// <summary>Where the two servers are; both keep their service under the same path.</summary>
    public string developmentAddress = "";
    public string productionAddress = "";

    public bool IsValid(out List<string> errors)
    {
        errors = [];
        if (serverOptions is null or { Length: 0 })
            errors.Add("At least 1 server option has to be set");
        if (string.IsNullOrWhiteSpace(selectedServerAppId))
            errors.Add("the selected server option has to have 'appId' defined");
        return errors.Count == 0;
    }
}
