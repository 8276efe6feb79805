/*
 * Names the built-in configuration files and checks that these names can be used. The plain config
 * name is the default file, a variant's file adds the separator and the variant to it, and the
 * list of variants has a file of its own. GetResourcePath puts the common folder in front.
 */
using Engine;
using QModules.EditorGoodies;

namespace QModules.GameConfiguration;

/// <summary>The names of the built-in configuration files.</summary>
public class GeneratedFileSettings : SettingsAsset
{
    public const string RESOURCE_SUB_FOLDER = "Configs";

    public string m_masterClassName = "ConfigData";
    public string m_configName = "GameConfig";
    public string m_nameSeparator = "_";
    public string m_variantName = "VariantConfig";
    public FolderReference m_outputFolder = new();

    public static string GetResourcePath(string fileName) => $"{RESOURCE_SUB_FOLDER}/{fileName}";

    /// <summary>
    /// With the defaults, variant "B" gives "GameConfig_B".
    /// </summary>
    public string GetNameForVariant(string variant) => m_configName + m_nameSeparator + variant;

    /// <summary>
    /// Collects all the problems instead of stopping at the first.
    /// </summary>
    public bool IsValid(out List<string> errors)
    {
        errors = [];
        if (string.IsNullOrWhiteSpace(m_masterClassName))
            errors.Add("Master Class Name cannot be empty");
        if (m_masterClassName.Contains(' '))
            errors.Add("Master Class Name cannot contain spaces");
        if (string.IsNullOrWhiteSpace(m_outputFolder?.Path))
            errors.Add("Please set Output folder");
        if (string.IsNullOrEmpty(m_configName))
            errors.Add("Config Name cannot be empty");
        if (string.IsNullOrEmpty(m_nameSeparator))
            errors.Add("Name separator cannot be empty");
        // With equal names the variant list and the default configuration would share one resource
        // path.
        if (string.IsNullOrEmpty(m_variantName))
            errors.Add("Variant Name cannot be empty");
        else if (m_variantName == m_configName)
            errors.Add("Variant Name cannot be the same as Config Name");
        return errors.Count == 0;
    }
}
