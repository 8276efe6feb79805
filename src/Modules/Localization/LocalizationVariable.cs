using Engine;

namespace QModules.Localization;

/// <summary>A place in translated texts, written %NAME% there, that is filled with a value.</summary>
public class LocalizationVariable(string name) : SettingsAsset
{
    public string? m_value;

    public string name { get; } = name;

    /// <summary>Its own name as long as it has no value. What is set here stands in every translation from then on.</summary>
    public string value
    {
        get => m_value ?? name;
        set
        {
            m_value = value;
            Localization.SetVariable(name, value);
        }
    }
}
