namespace Mirelo;

/// <summary>
/// The chests. Whoever gives one calls <see cref="OpenGachaScene"/>: it is recorded as won at once, and the scene on top
/// opens it. A chest that was won but not opened when the game ended waits in the player's progress.
/// </summary>
public static partial class GachaManager
{
    private const string FreeChest = "Free";

    private static readonly AppWide<Queue<GachaOpeningInfo>> s_gachaOpeningInfos = new(() => []);

    /// <summary>Chests that couldn't be drawn. They stay recorded for a start at which they can.</summary>
    private static readonly AppWide<HashSet<string>> s_putOff = new(() => []);

    private static PlayerProgressManager Progress => MetagameInfo.Instance.PlayerProgress;

    public static void OpenGachaScene(string gachaId, Action? onFinished, string type)
    {
        QueueGachaForShowing(gachaId, onFinished, type, addToProfile: true);
        ShowQueuedGachas();
    }

    public static void QueueGachasForShowing(List<string> gachaIds, Action? onFinished, string type, bool addToProfile)
    {
        foreach (var gachaId in gachaIds)
            QueueGachaForShowing(gachaId, onFinished, type, addToProfile);
    }

    public static void QueueGachaForShowing(string gachaId, Action? onFinished, string type, bool addToProfile)
    {
        if (addToProfile)
            SaveUnopenedGacha(gachaId, type);
        s_gachaOpeningInfos.Value.Enqueue(new GachaOpeningInfo(gachaId, onFinished, type));
    }

    public static void ShowQueuedGachas()
    {
        if (HasGachasToShow())
            Scenes.Load("GachaScene", additive: true);
    }

    /// <summary>They stay recorded as unopened.</summary>
    internal static void ForgetQueuedGachas() => s_gachaOpeningInfos.Value.Clear();

    public static bool HasGachasToShow() => s_gachaOpeningInfos.Value.Count > 0;

    /// <summary>Takes the oldest. It stays recorded as unopened until <see cref="GachaRewardProvider"/> gives what is in it.</summary>
    public static GachaOpeningInfo? GetGachaOpeningInfo() => s_gachaOpeningInfos.Value.TryDequeue(out var info) ? info : null;

    public static void SaveUnopenedGacha(string gachaId, string reason)
    {
        if (Progress.GetStoredGachaValues() is not { } values)
            return;
        values.unopenedGachas = [.. values.unopenedGachas ?? [], new UnopenedGachaData { reason = reason, type = gachaId }];
        Progress.SaveGachaValues();
    }

    public static void ClearUnopenedGacha(string gachaId, string reason)
    {
        if (Progress.GetStoredGachaValues() is not { unopenedGachas: { } unopened } values)
            return;
        var index = Array.FindLastIndex(unopened, chest => chest.type == gachaId && chest.reason == reason);
        if (index < 0)
            return;
        values.unopenedGachas = [.. unopened[..index], .. unopened[(index + 1)..]];
        Progress.SaveGachaValues();
    }

    public static List<UnopenedGachaData>? GetUnopenedGachas() =>
        Progress.GetStoredGachaValues()?.unopenedGachas is { Length: > 0 } unopened ? [.. unopened] : null;

    /// <summary>Whether there are some to open now.</summary>
    public static bool HasUnopenedGachas() =>
        GetUnopenedGachas()?.Exists(chest => GetGachaSettings(chest.type) != null && !s_putOff.Value.Contains(chest.type)) ?? false;

    /// <summary>Nobody is asked to open such a chest again in this run. False when that was settled before.</summary>
    public static bool PutOff(string gachaId) => s_putOff.Value.Add(gachaId);

    public static string GetAnalyticsId(string gachaId) => gachaId.ToLowerInvariant() + "_chest";

    public static bool IsFreeBoxReady() => TimersManager.Instance.SecondsLeft(TimerId.FreeChest) <= 0;

    public static bool IsFreeBoxDisabled() => !MetagameInfo.Instance.TutorialStagesFinished;

    public static GachaSettings.GachaSetting? GetGachaSettings(string gachaId) => GachaSettings.GetGachaSettings(gachaId);

    public static GachaItemSetting? GetGachaItemSetting() => GachaSettings.GetGachaItemSettings();

    public static GachaItemVisualSettings.GachaItemVisualData? GetGachaItemVisualData(string gachaId) => GachaSettings.GetGachaVisuals(gachaId);

    /// <param name="type">Where the chest came from.</param>
    public record GachaOpeningInfo(string gachaId, Action? onFinished, string type);
}
