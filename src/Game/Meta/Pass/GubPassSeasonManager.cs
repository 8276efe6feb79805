namespace Mirelo;

/// <summary>
/// The seasons of the pass. They lie on a grid from the end of the first one, and follow each other in the configured circle.
/// While the tutorial lasts, one without an end stands in, which the first real season goes on with.
/// </summary>
public partial class GubPassSeasonManager : Singleton<GubPassSeasonManager>
{
    private static GubPassStoredValues? Values => GubPassManager.GetStoredValues();

    private static long Now => new DateTimeOffset(Time.DeviceUtc).ToUnixTimeSeconds();

    /// <summary>Goes on with the stored season, or ends it; again when another document has been taken into use.</summary>
    public void InitializeSeasonTimer()
    {
        var id = CurrentConfigId();
        if (MetagameInfo.Instance.TutorialStagesFinished)
        {
            TakeBackCut();
            CheckCurrentSeasonTimer(SeasonEndsInSeconds(), id);
            CheckCurrentSeasonLength();
        }
        else if (id != "")
            Log.Info($"[GubPass] continue {id} as tutorial");
        else if (Values != null)
        {
            SetNewSeason(GubPassFullConfig.GetTutorialId(), -1);
            MetagameInfo.Instance.PlayerProgress.SaveGubPassStoredValues();
            Log.Info($"[GubPass] setting {GubPassFullConfig.GetTutorialId()} tutorial season");
        }
    }

    public void CheckCurrentSeasonTimer(float timeLeft, string seasonId)
    {
        if (timeLeft <= 0 || seasonId == "")
        {
            OnSeasonEnded();
            return;
        }
        Log.Info($"[GubPass] continue old season {timeLeft} seconds {seasonId} name");
        TimersManager.Instance.SetupTimer(TimerId.GubPassSeason, timeLeft);
    }

    /// <summary>Ends the running season and starts the next, in one frame, so that they are saved together.</summary>
    public void OnSeasonEnded()
    {
        var length = GubPassFullConfig.GetSeasonLength();
        if (length <= 0)
            return;
        var (old, tutorial) = (CurrentConfigId(), GubPassFullConfig.GetTutorialId());
        var next = GubPassFullConfig.GetNextConfigId(old);
        var end = GetStartOnGrid(length) + length;
        if (old != tutorial)
            EndCurrentSeason(old);
        StartNewSeason(next, end, end - Now);
        MetagameInfo.Instance.PlayerProgress.SaveGubPassStoredValues();
        if (old != tutorial && old != "")
            EventManager.Instance.Raise(new GubPassSeasonEnded { oldSeasonId = old, newSeasonId = next });
    }

    protected override void OnStart() => InitializeSeasonTimer();

    protected override void OnEnabled()
    {
        this.Hear<TimerFired>(OnTimerEnded);
        this.Hear<TutorialEnd>(OnTutorialEnded);
        this.Hear<GameConfigUpdated>(OnConfigUpdated);
    }

    /// <summary>Where the new season counts from: the last point of the grid, or now when the old one is cut short.</summary>
    private static long GetStartOnGrid(int length)
    {
        var (end, now) = (Values?.currentSeasonEndsTimestamp ?? -1, Now);
        return end <= 0 || end > now ? now : end + (now - end) / length * length;
    }

    private static void EndCurrentSeason(string seasonId)
    {
        Log.Info($"[GubPass] ending season {seasonId}");
        GubPassManager.SaveUncollectedRewards();
        GubPassManager.ResetStoredValues();
        MetagameInfo.Instance.CurrencyManager.ResetBattlePoints();
        GubPassManager.SetPremiumPass(false);
    }

    private static void StartNewSeason(string seasonId, long end, float timeLeft)
    {
        Log.Info($"[GubPass] starting new season {timeLeft} seconds {seasonId} name");
        SetNewSeason(seasonId, end);
        TimersManager.Instance.SetupTimer(TimerId.GubPassSeason, timeLeft);
    }

    private static void SetNewSeason(string seasonId, long end)
    {
        if (Values is not { } values)
            return;
        (values.currentSeasonEndsTimestamp, values.currentConfig, values.seasonMatches, values.uncutSeasonEndsTimestamp) = (end, seasonId, 0, 0);
        GubPassOfferManager.OnNewSeasonStarted();
    }

    private void OnTimerEnded(TimerFired message)
    {
        if (message.timerId == TimerId.GubPassSeason)
            OnSeasonEnded();
    }

    private void OnTutorialEnded(TutorialEnd message)
    {
        // Old progress ends its tutorial while it is being loaded; the season is looked at afterwards.
        if (MetagameInfo.Instance.CurrencyManager == null)
            return;
        Log.Info("[GubPass] tutorial ended; starting season");
        OnSeasonEnded();
    }

    private void OnConfigUpdated(GameConfigUpdated message)
    {
        if (!CurrentIsTutorialConfig())
            CheckCurrentSeasonLength();
    }

    /// <summary>A season never lasts longer than a new one would, even if the device's clock ran ahead when it began.</summary>
    private static void CheckCurrentSeasonLength()
    {
        var (left, length) = (SeasonEndsInSeconds(), GubPassFullConfig.GetSeasonLength());
        if (length <= 0 || left <= length || Values is not { } values)
            return;
        Log.Info($"[GubPass] current season length {left} is bigger than {length}");
        values.uncutSeasonEndsTimestamp = Math.Max(values.uncutSeasonEndsTimestamp, values.currentSeasonEndsTimestamp);
        values.currentSeasonEndsTimestamp = Now + length;
        TimersManager.Instance.SetupTimer(TimerId.GubPassSeason, length);
        MetagameInfo.Instance.PlayerProgress.SaveGubPassStoredValues();
    }

    /// <summary>The clock was behind, as with an empty battery, and has been set. By the cut the season would be over.</summary>
    private static void TakeBackCut()
    {
        if (Values is { uncutSeasonEndsTimestamp: > 0 } values && values.uncutSeasonEndsTimestamp - Now <= GubPassFullConfig.GetSeasonLength())
            (values.currentSeasonEndsTimestamp, values.uncutSeasonEndsTimestamp) = (values.uncutSeasonEndsTimestamp, 0);
    }
}
