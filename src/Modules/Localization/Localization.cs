namespace QModules.Localization;

/// <summary>Gives every text by its identifier, in the language of the player.</summary>
public static class Localization
{
    private static readonly Dictionary<string, string> s_texts = [];

    /// <summary>An identifier that is not known stands for itself.</summary>
    public static string GetTranslation(string identifier) => s_texts.GetValueOrDefault(identifier, identifier);

    public static void SetText(string identifier, string text) => s_texts[identifier] = text;
}
