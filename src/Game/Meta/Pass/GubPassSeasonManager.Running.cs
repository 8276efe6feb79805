namespace Mirelo;

// What others ask of the running season.
public partial class GubPassSeasonManager
{
    public static string CurrentConfigId() => Values?.currentConfig ?? "";

    public static bool CurrentIsTutorialConfig() => CurrentConfigId() == GubPassFullConfig.GetTutorialId();

    public static GubPassConfig? GetCurrentPassConfig() => GubPassFullConfig.GetCurrentPassConfig(CurrentConfigId());

    /// <summary>Negative when it is over, and while the tutorial lasts.</summary>
    public static float SeasonEndsInSeconds() => Values is { } values ? values.currentSeasonEndsTimestamp - Now : -1;

    /// <summary>In Unix seconds; -1 without a record.</summary>
    public static long SeasonEndsTimestamp() => Values?.currentSeasonEndsTimestamp ?? -1;

    /// <summary>For screens that show it: ends it when its time ran out unnoticed.</summary>
    public static void CheckRunningSeason()
    {
        if (!CurrentIsTutorialConfig() && TimersManager.Instance.SecondsLeft(TimerId.GubPassSeason) <= 0)
            Instance.CheckCurrentSeasonTimer(SeasonEndsInSeconds(), CurrentConfigId());
    }

    /// <summary>Before the match's reward is recorded, which saves this too.</summary>
    public static void OnMatchCompleted()
    {
        if (CurrentConfigId() != "")
            Values!.seasonMatches++;
    }

    public static SeasonDaysData GetDaysData()
    {
        const int secondsOfADay = 86400;
        var total = GubPassFullConfig.GetSeasonLength() / secondsOfADay;
        if (Values is not { currentSeasonEndsTimestamp: > 0 })
            return new SeasonDaysData(0, total, total);
        var left = (int)MathF.Max(0, SeasonEndsInSeconds()) / secondsOfADay;
        return new SeasonDaysData(total - left, left, total);
    }

    public static void ForceEndSeason()
    {
        if (App.IsDevelopmentBuild)
            Instance.OnSeasonEnded();
    }

    public static void SetDebugConfig()
    {
        if (App.IsDevelopmentBuild)
            Values?.currentConfig = "GubPass1_Debug";
    }

    public record SeasonDaysData(int daysPassed, int daysLeft, int daysTotal);
}
