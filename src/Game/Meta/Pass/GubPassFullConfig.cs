using QModules.GameConfiguration.ConfigLoader;

namespace Mirelo;

/// <summary>All seasons of the pass as the configuration had them when the game started.</summary>
public class GubPassFullConfig
{
    private static readonly AppWide<GubPassFullConfig> m_instance = new();

    private readonly List<GubPassConfig> m_configs = [.. Settings.PossibleGubPassSeasons.Select(GubPassConfig.Read)];
    private readonly GubPassFallbackSettings m_fallbackSettings = new();

    /// <summary>Without its row there are no seasons.</summary>
    internal static GubPass Rules => Settings.Offers.gubPass ?? new GubPass();

    private static List<string> Sequence => Rules.sequence;

    /// <summary>The boot calls it once the configuration is there.</summary>
    public static void Initialize() => m_instance.Current = new GubPassFullConfig();

    /// <summary>The season in which new players learn what a pass is. Its track is that of the first real one.</summary>
    public static string GetTutorialId() => "reserve_tutorial_season_id";

    public static string GetFirstRealConfigId() => Sequence.FirstOrDefault() ?? "";

    /// <summary>The seasons follow each other in a circle; what isn't in it leads to its beginning.</summary>
    public static string GetNextConfigId(string currentId) =>
        Sequence.Count == 0 ? "" : Sequence[(Sequence.IndexOf(currentId) + 1) % Sequence.Count];

    /// <summary>In whole seconds.</summary>
    public static int GetSeasonLength() => (int)Rules.lengthSeconds.secondsValue;

    public static string GetInappId() => Rules.inAppId;

    /// <summary>None before <see cref="Initialize"/>.</summary>
    public static GubPassFallbackSettings? GetFallbackSettings() => m_instance.Current?.m_fallbackSettings;

    /// <summary>A season that the configuration doesn't have is replaced by the first one that it has.</summary>
    public static GubPassConfig? GetCurrentPassConfig(string seasonId)
    {
        if (m_instance.Current is not { m_configs: { Count: > 0 } configs })
            return null;
        if (seasonId == "")
            Log.Info("[GubPass] trying to get a config with empty name");
        if (seasonId == "" || seasonId == GetTutorialId())
            seasonId = GetFirstRealConfigId();
        if (configs.Find(config => config.GetConfigId() == seasonId) is { } found)
            return found;
        Log.Error($"[GubPass] can't find config with name {seasonId}");
        return configs[0];
    }
}
