/*
 * Loads a built-in configuration without a server: the selector names a variant, the settings turn
 * that into a file name, and the text found there is read as T.
 */
namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>Takes one of several built-in configurations.</summary>
public class OfflineConfigDataLoader : ADataLoader
{
    public GeneratedFileSettings fileSettings = new();

    public T? Load<T>() where T : AConfigData
    {
        var variant = new OfflineVariantSelector(fileSettings).Select();
        if (string.IsNullOrWhiteSpace(variant))
        {
            GameConfigDebug.LogError("Bad variant selection. Variant is null or empty :: variant = " + variant);
            return null;
        }
        // A variant without a file ends here, before SetCurrentConfig, so the configuration
        // reported so far stays in place.
        if (LoadVariant<T>(variant) is not { } document)
            return null;
        GameConfigDebug.Log($"Loading Variant: {variant},force? (False)");
        SetCurrentConfig(document.variant);
        return document;
    }

    public T? LoadVariant<T>(string variant) where T : AConfigData =>
        LoadResource(fileSettings.GetNameForVariant(variant), $". Variant = {variant}") is { } text ? PlainJson.Read<T>(text) : null;

    /// <summary>
    /// The detailed messages are dropped; the caller gets one line for them.
    /// </summary>
    public override bool IsValid(out List<string> errors)
    {
        errors = fileSettings.IsValid(out _) ? [] : ["Invalid File settings"];
        return errors.Count == 0;
    }
}
