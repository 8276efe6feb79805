namespace Mirelo;

/// <summary>
/// The chests that wait to be opened. Those that are recorded survive the end of the game. Opening them isn't built yet.
/// </summary>
public static partial class GachaManager
{
    private static readonly Queue<GachaOpeningInfo> s_gachaOpeningInfos = new();

    static GachaManager() => App.OnReset(s_gachaOpeningInfos.Clear);

    public static string GetAnalyticsId(string gachaId) => gachaId.ToLowerInvariant() + "_chest";

    public static bool HasGachasToShow() => s_gachaOpeningInfos.Count > 0;

    public static void QueueGachasForShowing(List<string> gachaIds, Action? onFinished, string type, bool addToProfile)
    {
        foreach (var gachaId in gachaIds)
            QueueGachaForShowing(gachaId, onFinished, type, addToProfile);
    }

    public static void QueueGachaForShowing(string gachaId, Action? onFinished, string type, bool addToProfile)
    {
        if (addToProfile)
            SaveUnopenedGacha(gachaId, type);
        s_gachaOpeningInfos.Enqueue(new GachaOpeningInfo(gachaId, onFinished, type));
    }

    public static GachaOpeningInfo? GetGachaOpeningInfo() => s_gachaOpeningInfos.TryDequeue(out var info) ? info : null;

    public static void ShowQueuedGachas()
    {
        if (HasGachasToShow())
            Scenes.Load("GachaScene", additive: true);
    }

    public static List<UnopenedGachaData>? GetUnopenedGachas() =>
        MetagameInfo.Instance.PlayerProgress.GetStoredGachaValues()?.unopenedGachas is { Length: > 0 } unopened ? [.. unopened] : null;

    public static void SaveUnopenedGacha(string gachaId, string reason)
    {
        var progress = MetagameInfo.Instance.PlayerProgress;
        if (progress.GetStoredGachaValues() is not { } values)
            return;
        values.unopenedGachas = [.. values.unopenedGachas ?? [], new UnopenedGachaData { reason = reason, type = gachaId }];
        progress.SaveGachaValues();
    }

    public record GachaOpeningInfo(string gachaId, Action? onFinished, string type);
}
