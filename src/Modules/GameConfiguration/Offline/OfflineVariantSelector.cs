/*
 * Picks a variant by a weighted draw and stores its name in the preferences, so that later calls
 * return it without drawing again. The list comes from the resource that the settings name; a
 * missing list counts as an empty one.
 */
using Engine;

namespace QModules.GameConfiguration.ConfigLoader;

/// <summary>Draws one of the built-in variants by weight and keeps to it on this device.</summary>
public class OfflineVariantSelector(GeneratedFileSettings fileSettings)
{
    public const string PLAYER_PREFS_KEY = "QModules.GameConfiguration.ConfigData_Variant";

    /// <summary>Empty when there is none to choose.</summary>
    public string Select()
    {
        // The stored name wins over the list, so changed weights matter only where nothing is
        // stored yet.
        if (Preferences.HasKey(PLAYER_PREFS_KEY))
            return Preferences.GetString(PLAYER_PREFS_KEY);

        var variants = LoadVariantData()?.Variants ?? [];
        var drawn = Rng.Range(0, variants.Sum(variant => variant.weight));
        var sum = 0f;
        foreach (var variant in variants)
        {
            sum += variant.weight;
            // Weights 1 and 3 give a sum of 4: a draw of 0.5 takes the first, a draw of 2 passes
            // it and takes the second. A weight of 0 leaves the sum as it was and is passed over.
            if (sum <= drawn)
                continue;
            Preferences.SetString(PLAYER_PREFS_KEY, variant.variant);
            Preferences.Save();
            return variant.variant;
        }
        return "";
    }

    public BaseVariantData? LoadVariantData() =>
        Resources.LoadText(GeneratedFileSettings.GetResourcePath(fileSettings.m_variantName)) is { } text ? PlainJson.Read<BaseVariantData>(text) : null;

    public string[] GetAllVariants() => [.. (LoadVariantData()?.Variants ?? []).Select(variant => variant.variant)];

    public string GetAllVariantsInString() => string.Join("|", GetAllVariants());
}
