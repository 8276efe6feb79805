using System.Text.Json;

namespace Mirelo;

/// <summary>One reading of the server's catalog.</summary>
public class OnlineConfig
{
    public List<OnlineMessage> m_messages = [];
    public List<OnlineOffer> m_offers = [];
    public List<LeaderboardEvent> m_leaderboardEvents = [];
    public List<string> m_debugTexts = [];

    /// <summary>A slow server's clock may answer after its catalog.</summary>
    private readonly List<LeaderboardEvent> m_eventsWithoutClock = [];

    /// <summary>False when the server had one to give that got lost on the way. To take that for an empty one would forget all offers.</summary>
    public bool HasArrived { get; set; } = true;

    public List<OnlineMessage> GetMessages() => m_messages;

    public List<OnlineOffer> GetOffers() => m_offers;

    /// <summary>The server's contests are there as soon as the clock can be trusted.</summary>
    public List<LeaderboardEvent> GetLeaderboardEvents()
    {
        if (ProtectedTime.Instance.IsProtected)
        {
            m_leaderboardEvents.AddRange(m_eventsWithoutClock.Where(contest => contest.ParseTimes()));
            m_eventsWithoutClock.Clear();
        }
        return m_leaderboardEvents;
    }

    public List<string> GetDebugTexts() => m_debugTexts;

    public void ParseOfferLocalized(string key, string value) => AddOffer(key, Read<OnlineOfferLocalizedParser>(key, value)?.Data);

    public void ParseOfferNotLocalized(string key, string value) => AddOffer(key, Read<OnlineOfferNotLocalizedParser>(key, value)?.Data?.ToLocalized());

    public void ParseLeaderboardEvent(string key, string value)
    {
        if (Read<LeaderboardEventParser>(key, value)?.Data is not { } contest)
            return;
        (contest.id, contest.isLocal) = (key, false);
        m_eventsWithoutClock.Add(contest);
    }

    public void ParseDebugText(string key, string value)
    {
        if (Read<OnlineDebugTextParser>(key, value)?.Data is { } debug)
            m_debugTexts.Add($"{key} : {debug.text}");
    }

    public void ParseMessageLocalized(string key, string value)
    {
        if (Read<OnlineMessageLocalizedParser>(key, value)?.Data is { } message)
            m_messages.Add(message);
    }

    public void ParseMessageNotLocalized(string key, string value)
    {
        if (Read<OnlineMessageNotLocalizedParser>(key, value)?.Data is { } message)
            m_messages.Add(message.ToLocalized());
    }

    /// <summary>Each message once.</summary>
    public void AddMessage(OnlineMessage message)
    {
        if (!m_messages.Exists(known => known.message_unique_id == message.message_unique_id))
            m_messages.Add(message);
    }

    public void ClearOnlineMessagesRead(List<string> ids) => m_messages.RemoveAll(message => ids.Contains(message.message_unique_id));

    public void AddLeaderboardEvent(LeaderboardEvent contest) => m_leaderboardEvents.Add(contest);

    public void RemoveAllLeaderboardEvents() => m_leaderboardEvents.Clear();

    private void AddOffer(string key, OnlineOffer? offer)
    {
        if (offer == null)
            return;
        offer.id = key + offer.postfix;
        offer.CleanColors();
        m_offers.Add(offer);
    }

    /// <summary>One document that can't be read is left out; the others are of use all the same.</summary>
    private static T? Read<T>(string key, string value) where T : class
    {
        try
        {
            return MireloJson.DeserializeObject<T>(value);
        }
        catch (JsonException error)
        {
            Log.Error($"[Online] The catalog's document '{key}' can't be read: {error.Message}");
            return null;
        }
    }
}

public class OnlineDebugTextParser
{
    public OnlineDebugText? Data;
}

public class OnlineDebugText
{
    public string text = "";
}
