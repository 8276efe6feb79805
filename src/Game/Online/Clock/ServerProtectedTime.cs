using System.Collections;
using System.Globalization;
using QModules;

namespace Mirelo;

/// <summary>
/// Goes on from the server's time by the steady clock of the machine, which nobody can set. Until the server has answered it
/// goes on from the device's time and isn't to be trusted.
/// </summary>
public class ServerProtectedTime : IProtectedTime
{
    public const string ServerTimeZoneDiffKey = "MRLV_PRTTIME_TMDFF";

    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(10);

    /// <summary>What is counted on from there must stay within the calendar too.</summary>
    private static readonly long s_latest = new DateTimeOffset(9000, 1, 1, 0, 0, 0, TimeSpan.Zero).ToUnixTimeSeconds();

    private SyncPoint m_syncPoint;
    private bool m_requesting;

    public ServerProtectedTime()
    {
        Invalidate();
        App.Resumed += CatchUp;
    }

    /// <summary>By the server's time it belongs to no zone, so what is saved of it reads the same abroad.</summary>
    public DateTime Now => m_syncPoint.IsServerTime
        ? DateTime.SpecifyKind((m_syncPoint.TimeNow + Difference).ToDateTime(), DateTimeKind.Unspecified)
        : m_syncPoint.TimeNow.ToDateTime();

    public DateTime UtcNow => (m_syncPoint.TimeNow - (m_syncPoint.IsServerTime ? 0 : Difference)).ToDateTime();

    public bool IsProtected => m_syncPoint.IsServerTime;

    /// <summary>
    /// From the server's time to the wall clock of the device, as it was at the first synchronisation: the time zone, and what the
    /// device was wrong by. It stays, so that changing either later gains nothing.
    /// </summary>
    private static long Difference => long.TryParse(Preferences.GetString(ServerTimeZoneDiffKey), CultureInfo.InvariantCulture, out var stored) ? stored : 0;

    private static long SteadyTimeMs => (long)(Time.Device.GetTimestamp() * 1000.0 / Time.Device.TimestampFrequency);

    public void Invalidate() => m_syncPoint = new SyncPoint(Time.DeviceLocal.ToMs(), SteadyTimeMs, IsServerTime: false);

    public void Restart()
    {
        Invalidate();
        Preferences.DeleteKey(ServerTimeZoneDiffKey);
        Preferences.Save();
    }

    /// <summary>One request at a time; its end is for everybody who asked meanwhile.</summary>
    public void Synchronise()
    {
        if (!m_requesting)
            AskServer().Unattended();
    }

    private async Task AskServer()
    {
        m_requesting = true;
        var reply = await Http.Get(ServerAddress.Base + "/time", s_patience);
        m_requesting = false;
        if (reply.IsNetworkError)
            Log.Error($"Server request error: [{reply.Status}]: {reply.Error}");
        var isRead = long.TryParse(reply.Text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var seconds) && reply.IsSuccess && seconds <= s_latest;
        if (isRead && seconds > 0)
            SetServerTime(seconds * 1000);
        EventManager.Instance.Raise(new ProtectedTimeSyncEvent { success = isRead });
    }

    /// <summary>The steady clock of some machines stands still while they sleep.</summary>
    private void CatchUp()
    {
        AppRoutines.Stop(nameof(ServerProtectedTime));
        if (!IsProtected)
        {
            Invalidate();
            return;
        }
        var before = m_syncPoint;
        Synchronise();
        AppRoutines.Start(nameof(ServerProtectedTime), AskAgain(before));
    }

    /// <summary>A machine's network wakes after its player, in a train perhaps an hour later.</summary>
    private IEnumerator AskAgain(SyncPoint before)
    {
        var pause = 5f;
        yield return Wait.RealSeconds(pause);
        while (m_syncPoint == before)
        {
            Synchronise();
            yield return Wait.RealSeconds(pause = MathF.Min(pause * 2, 60));
        }
    }

    private void SetServerTime(long utcMs)
    {
        m_syncPoint = new SyncPoint(utcMs, SteadyTimeMs, IsServerTime: true);
        Log.Info("Server time sync point has been set up.");
        if (Preferences.GetString(ServerTimeZoneDiffKey) != "")
            return;
        Preferences.SetString(ServerTimeZoneDiffKey, (Time.DeviceLocal.ToMs() - utcMs).ToString(CultureInfo.InvariantCulture));
        Preferences.Save();
        Log.Info("Server time/system time diff value has been saved.");
    }

    /// <summary>A reading of a clock, and the steady clock's at the same moment.</summary>
    private readonly record struct SyncPoint(long RealTimeMs, long SteadyMs, bool IsServerTime)
    {
        public long TimeNow => RealTimeMs + SteadyTimeMs - SteadyMs;
    }
}
