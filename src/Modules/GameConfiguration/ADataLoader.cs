using Engine;

namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>Where configuration documents come from.</summary>
public abstract class ADataLoader : SettingsAsset
{
    /// <summary>One for all loaders, so that the analytics know it.</summary>
    public GameConfigurationTracker m_tracker = Resources.Load<GameConfigurationTracker>("Configs/Tracker") ?? new GameConfigurationTracker();

    public GameConfigurationTracker tracker => m_tracker;

    public void SetCurrentConfig(string config) => m_tracker.SetCurrentConfig(config);

    /// <summary>Tells the mistakes in the asset.</summary>
    public abstract bool IsValid(out List<string> errors);

    /// <summary>Reads a document and remembers its variant. A broken text throws.</summary>
    public T Parse<T>(string text) where T : AConfigData
    {
        var document = PlainJson.Read<T>(text);
        SetCurrentConfig(document.variant);
        return document;
    }

    /// <summary>A text among the built-in configurations; null and a line in the log when there is none.</summary>
    protected static string? LoadResource(string name, string remark = "")
    {
        var path = GeneratedFileSettings.GetResourcePath(name);
        var text = Resources.LoadText(path);
        if (text == null)
            GameConfigDebug.LogError($"Couldn't find '{path}' file on a Resource folder{remark}");
        return text;
    }
}
