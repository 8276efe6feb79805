/*
 * Describes inbox messages in two shapes, one with texts per language and one with plain texts. A
 * plain message is read from json, and ToLocalized turns it into the other shape.
 */
namespace Mirelo;

/// <summary>A message to the player's inbox.</summary>
public class OnlineMessage
{
    public string message_unique_id = "";
    public OnlineLocalizedString title = new();
    public OnlineLocalizedString body = new();
    public List<OnlineReward> rewards = [];
}

/// <summary>One whose texts are the same in every language.</summary>
public class OnlineMessageNotLocalized
{
    public string message_unique_id = "";
    public string title = "";
    public string body = "";
    /// <summary>
    /// Stays empty when the json gives no list, which doesn't make the message invalid.
    /// </summary>
    public List<OnlineReward> rewards = [];

    /// <summary>Null unless id, title and body are there.</summary>
    public static OnlineMessageNotLocalized? FromJsonDictionary(MultiTypeDictionary json) =>
        json.TryGet<string>("message_unique_id", out var id) && json.TryGet<string>("title", out var title) && json.TryGet<string>("body", out var body)
            ? new OnlineMessageNotLocalized { message_unique_id = id, title = title, body = body, rewards = OnlineReward.FromJsonDictionaryList(json, "rewards") ?? [] }
            : null;

    /// <summary>
    /// The new message shares this one's rewards list, so a change to the list shows in both.
    /// </summary>
    public OnlineMessage ToLocalized() => new()
    {
        message_unique_id = message_unique_id,
        title = OnlineLocalizedString.FromUnlocalized(title),
        body = OnlineLocalizedString.FromUnlocalized(body),
        rewards = rewards,
    };
}
