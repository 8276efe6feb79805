namespace Mirelo;

/// <summary>A text that arrives from the server in every language.</summary>
public class OnlineLocalizedString
{
    /// <summary>False for one text that stands for all languages; it is in <see cref="EN"/>.</summary>
    public bool localized = true;
    public string EN = "";
    public string ES = "";
    public string IT = "";
    public string FR = "";
    public string DE = "";
    public string RU = "";
    public string PT = "";

    private string FirstNonEmpty => new[] { EN, ES, IT, FR, DE, RU, PT }.FirstOrDefault(text => text != "", EN);

    public static OnlineLocalizedString FromUnlocalized(string text) => new() { localized = false, EN = text };

    public static OnlineLocalizedString FromJsonDictionary(MultiTypeDictionary json)
    {
        return new OnlineLocalizedString { EN = Read("EN"), ES = Read("ES"), IT = Read("IT"), FR = Read("FR"), DE = Read("DE"), RU = Read("RU"), PT = Read("PT") };

        string Read(string key) => json.TryGet<string>(key, out var text) ? text : "";
    }

    /// <summary>In the player's language, else in English, else in whatever there is.</summary>
    public string GetLocalized()
    {
        var own = localized ? GetLocalizedByLanguage(Localization.language.name) : EN;
        return own != "" ? own : FirstNonEmpty;
    }

    public string GetLocalizedByLanguage(string language) => language switch
    {
        "German" => DE,
        "Russian" => RU,
        "French" => FR,
        "Spanish" => ES,
        "Portuguese, Brazilian" => PT,
        "Italian" => IT,
        _ => EN,
    };
}
