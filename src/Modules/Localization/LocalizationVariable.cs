using Engine;

namespace QModules.Localization;

/// <summary>A place in translated texts, written %NAME% there, that is filled with a value.</summary>
public class LocalizationVariable(string name) : SettingsAsset
{
    public string? m_value;

    public string name { get; } = name;

    /// <summary>Its own name as long as it has no value.</summary>
    public string value => m_value ?? name;
}
