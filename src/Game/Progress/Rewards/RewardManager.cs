using System.Text.Json;

namespace Mirelo;

/// <summary>
/// The rewards that wait to be shown. The scene that shows a bundle also gives it, so the queue is written together with
/// the player's document: whatever happens to the game, each bundle is given once.
/// </summary>
public static partial class RewardManager
{
    private const string QueueKey = "QueuedRewards";

    private static Queue<RewardOpeningInfo>? m_rewardOpeningInfos;
    private static Action? m_finalAction;

    static RewardManager() => App.OnReset(() =>
    {
        m_rewardOpeningInfos = null;
        m_finalAction = null;
    });

    private static Queue<RewardOpeningInfo> Waiting => m_rewardOpeningInfos ??= LoadQueue();

    public static void QueueRewardForShowing(Reward reward, Action? onFinished, string reason) =>
        QueueRewardForShowing([reward], onFinished, reason);

    public static void QueueRewardForShowing(List<Reward> rewards, Action? onFinished, string reason)
    {
        Waiting.Enqueue(new RewardOpeningInfo { rewards = [.. rewards], onFinished = onFinished, reason = reason });
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
    }

    public static bool HasRewardsToShow() => Waiting.Count > 0;

    public static void ShowQueuedRewards()
    {
        if (HasRewardsToShow())
            Scenes.Load("GachaScene", additive: true);
    }

    public static void Show(Reward reward, Action? onFinished, string reason) => Show([reward], onFinished, reason);

    public static void Show(List<Reward> rewards, Action? onFinished, string reason)
    {
        QueueRewardForShowing(rewards, onFinished, reason);
        ShowQueuedRewards();
    }

    /// <summary>Takes the oldest entry. Whoever takes it gives its rewards before the frame ends.</summary>
    public static RewardOpeningInfo? GetRewardOpeningInfo()
    {
        if (!Waiting.TryDequeue(out var info))
            return null;
        MetagameInfo.Instance.PlayerProgress.SaveToPrefs(false);
        return info;
    }

    /// <summary>Called whenever the document is written.</summary>
    internal static void WriteQueue()
    {
        if (m_rewardOpeningInfos == null)
            return;
        if (Waiting.Count == 0)
            Preferences.DeleteKey(QueueKey);
        else
            Preferences.SetString(QueueKey, MireloJson.SerializeObject(
                Waiting.Select(info => new StoredEntry { rewards = info.rewards, reason = info.reason }).ToList()));
    }

    private static Queue<RewardOpeningInfo> LoadQueue()
    {
        var text = Preferences.GetString(QueueKey, "");
        if (text == "")
            return [];
        try
        {
            // Left from an earlier run; what was to happen afterwards is gone, but the chain goes on.
            return new(MireloJson.DeserializeObject<List<StoredEntry?>>(text)
                .OfType<StoredEntry>()
                .Select(WithoutGaps)
                .Select(entry => new RewardOpeningInfo { rewards = entry.rewards, reason = entry.reason, onFinished = OnRewardGiven }));
        }
        catch (JsonException error)
        {
            // Another version may have known other Gubs. Later rewards must not wait behind these for ever.
            QDebug.LogError($"The rewards that were left to show can't be read and were put aside: {error.Message} {text}");
            Preferences.SetAside(QueueKey);
            return [];
        }
    }

    private static StoredEntry WithoutGaps(StoredEntry entry)
    {
        SavedDocument.CloseGaps(entry);
        return entry;
    }

    public class RewardOpeningInfo
    {
        public List<Reward> rewards = [];
        public Action? onFinished;
        public string reason = "";
    }

    private class StoredEntry
    {
        public List<Reward> rewards = [];
        public string reason = "";
    }
}
