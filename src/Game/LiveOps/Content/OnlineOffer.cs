/*
 * Holds the offers of the catalog and turns server data into them. An offer comes either from
 * FromJsonDictionary, which reads the json field by field, or from OnlineOfferNotLocalized, whose
 * ToLocalized wraps the plain texts and copies the shared fields by reflection. The json reader
 * leaves the id empty, so it has to be set before GetBaseOfferID can cut the postfix off. The
 * print methods join conditions, triggers and content into one line of text.
 */
namespace Mirelo;

/// <summary>What the two kinds of offers share; they differ in their texts.</summary>
public abstract class OnlineOfferBase
{
    /// <summary>The key of the catalog's document and the postfix.</summary>
    public string id = "";
    public string layout = "";
    public string background = "";
    public string product_id = "";
    public List<OnlineOfferCondition> conditions = [];
    public List<OnlineOfferTrigger> first_time_triggers = [];
    public int offer_duration_seconds;
    public int priority;
    public string offer_type = "";
    public int value_label;
    public string? particles_id;
    public string? text_color_title;
    public string? text_color_description;
    public string? text_color_items;
    public List<OnlineReward> content = [];
    /// <summary>
    /// FromJsonDictionary doesn't read this field or popup_shown_limit, so offers made there keep 5
    /// and 3.
    /// </summary>
    public int popup_show_match_frame = 5;
    public int popup_shown_limit = 3;
    /// <summary>
    /// GetBaseOfferID cuts this from the end of the id: "summer_b" with "_b" gives "summer". An
    /// empty postfix, or one the id doesn't end with, leaves the id whole.
    /// </summary>
    public string postfix = "";
    public int max_offer_shown = 1;
    public int max_offer_purchase = 1;

    protected void CopyTo(OnlineOfferBase other)
    {
        // GetFields yields the public fields of the base class, so a new one is copied without a
        // change here, while private fields and properties are not. Lists are copied by reference
        // and then belong to both offers.
        foreach (var field in typeof(OnlineOfferBase).GetFields())
            field.SetValue(other, field.GetValue(this));
    }
}

/// <summary>An offer of the server's catalog.</summary>
public partial class OnlineOffer : OnlineOfferBase
{
    public OnlineLocalizedString title = new();
    public OnlineLocalizedString body = new();

    /// <summary>Reads the answer of the offer check; null when something is missing. The caller sets the id.</summary>
    public static OnlineOffer? FromJsonDictionary(MultiTypeDictionary json)
    {
        // Both texts, the layout, the background and the product have to be there; what is read
        // below falls back to a default.
        if (!ReadTexts(json, out var title, out var body)
            || !json.TryGet<string>("layout", out var layout)
            || !json.TryGet<string>("background", out var background)
            || !json.TryGet<string>("product_id", out var product))
            return null;
        // Numbers fall back to 0, except for the two limits, which fall back to 1 and also turn a
        // 0 from the server into 1.
        return new OnlineOffer
        {
            title = title,
            body = body,
            layout = layout,
            background = background,
            product_id = product,
            offer_type = ReadText("offer_type") ?? "",
            particles_id = ReadText("particles_id"),
            text_color_title = ReadColor("text_color_title"),
            text_color_description = ReadColor("text_color_description"),
            text_color_items = ReadColor("text_color_items"),
            offer_duration_seconds = ReadNumber("offer_duration_seconds", 0),
            priority = ReadNumber("priority", 0),
            value_label = ReadNumber("value_label", 0),
            max_offer_shown = ReadNumber("max_offer_shown", 1) is var shown and not 0 ? shown : 1,
            max_offer_purchase = ReadNumber("max_offer_purchase", 1) is var bought and not 0 ? bought : 1,
            postfix = ReadText("postfix") ?? "",
            content = OnlineReward.FromJsonDictionaryList(json, "content") ?? [],
            conditions = OnlineOfferCondition.FromJsonDictionaryList(json, "conditions") ?? [],
            first_time_triggers = OnlineOfferTrigger.FromJsonDictionaryList(json, "first_time_triggers") ?? [],
        };

        string? ReadText(string key) => json.TryGet<string>(key, out var text) ? text : null;
        // A color that can't be parsed becomes null and doesn't make the offer unreadable.
        string? ReadColor(string key) => Helper.ChilliConnect.ParseColor(json, key, out var color) ? color : null;
        int ReadNumber(string key, int fallback) => Helper.ChilliConnect.ParseIntOrDefault(json, key, fallback);
    }

    /// <summary>The name under which the server knows the offer.</summary>
    public string GetBaseOfferID() => postfix != "" && id.EndsWith(postfix, StringComparison.Ordinal) ? id[..^postfix.Length] : id;

    /// <summary>
    /// Puts the color texts into upper case whatever the device's culture is; null stays null.
    /// </summary>
    public void CleanColors()
    {
        text_color_title = text_color_title?.ToUpperInvariant();
        text_color_description = text_color_description?.ToUpperInvariant();
        text_color_items = text_color_items?.ToUpperInvariant();
    }

    public override string ToString() => $"id: {id}, Product Id: {product_id}";

    public string PrintConditions() => Number(conditions);

    public string PrintFirstTriggers() => Number(first_time_triggers);

    /// <summary>
    /// Two rewards a and b give "a, b" for analytics and "1: a, 2: b" otherwise.
    /// </summary>
    public string PrintContent(bool forAnalytics) =>
        string.Join(", ", content.Select((entry, i) => forAnalytics ? entry.ToString() : $"{i + 1}: {entry}"));

    /// <summary>
    /// Counts from 1 and separates with a space, as in "1: a 2: b"; an empty list gives an empty
    /// text.
    /// </summary>
    private static string Number<T>(List<T> items) => string.Join(" ", items.Select((item, i) => $"{i + 1}: {item}"));

    /// <summary>Both in all languages, or both in one.</summary>
    private static bool ReadTexts(MultiTypeDictionary json, out OnlineLocalizedString title, out OnlineLocalizedString body)
    {
        (title, body) = (new OnlineLocalizedString(), new OnlineLocalizedString());
        // A dictionary for one text and a plain string for the other match neither branch, and the
        // offer is refused.
        if (json.TryGetDictionary("title", out var titles) && json.TryGetDictionary("body", out var bodies))
            (title, body) = (OnlineLocalizedString.FromJsonDictionary(titles), OnlineLocalizedString.FromJsonDictionary(bodies));
        else if (json.TryGet<string>("title", out var plainTitle) && json.TryGet<string>("body", out var plainBody))
            (title, body) = (OnlineLocalizedString.FromUnlocalized(plainTitle), OnlineLocalizedString.FromUnlocalized(plainBody));
        else
            return false;
        return true;
    }
}

/// <summary>An offer whose texts are the same in every language.</summary>
public class OnlineOfferNotLocalized : OnlineOfferBase
{
    public string title = "";
    public string body = "";

    public OnlineOffer ToLocalized()
    {
        var offer = new OnlineOffer { title = OnlineLocalizedString.FromUnlocalized(title), body = OnlineLocalizedString.FromUnlocalized(body) };
        // Copies only what the base class declares, the id included, so the texts have to be set
        // on the new offer separately.
        CopyTo(offer);
        return offer;
    }
}
