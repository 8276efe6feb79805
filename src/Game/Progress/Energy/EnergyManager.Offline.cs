using System.Text.Json;

namespace Mirelo;

// The way back from a saved record to running energy.
public partial class EnergyManager
{
    /// <summary>Adds what has grown while the game was away, from the given document or the current one.</summary>
    public void RecalcAfterOffline(PlayerProgressData? progress)
    {
        m_isCaughtUp = true;
        var record = progress?.energyData ?? Progress.GetEnergyData();
        if (!record.inited)
        {
            InitEnergy();
            return;
        }
        var now = EnergyRefill.Calculate(record, Time.Device.GetUtcNow(), maxEnergy, RefillPeriod);
        currentEnergy = Math.Min(record.currentEnergy, maxEnergy);
        if (now.SecondsToNext is { } seconds)
            TimersManager.Instance.SetupTimer(TimerId.Energy, seconds);
        else
            TimersManager.Instance.StopTimer(TimerId.Energy);
        AddEnergy(Math.Max(0, now.Energy - currentEnergy), "timer");
        ScheduleLocalNotifications();
    }

    /// <summary>The first start fills the bar, whatever the record holds.</summary>
    public void InitEnergy()
    {
        currentEnergy = 0;
        AddEnergy(maxEnergy, "initial");
        Progress.GetEnergyData().inited = true;
        Progress.SaveToPrefs(false);
    }

    /// <summary>Takes over what old versions kept under a key of its own.</summary>
    public static void MigrateEnergy(PlayerProgressData document)
    {
        const string key = "energy";
        if (!Preferences.HasKey(key) || !TryRead(Preferences.GetString(key), out var state))
            return;
        var record = document.energyData;
        record.currentEnergy = state.energy;
        record.replenishTimestamp = state.energy < Settings.energy.maxEnergy
            ? new DateTimeOffset(state.replenishTimestamp.ToUniversalTime()).ToUnixTimeSeconds()
            : 0;
    }

    private static bool TryRead(string text, [NotNullWhen(true)] out State? state)
    {
        try
        {
            state = MireloJson.DeserializeObject<State>(text);
            return true;
        }
        catch (JsonException error)
        {
            // Energy comes back by itself; a whole saved game must not fail for it.
            Log.Warning($"The energy of an old version can't be read: {error.Message}");
            state = null;
            return false;
        }
    }

    /// <summary>Energy that is granted or spent before the first frame must not start from an empty bar.</summary>
    private void CatchUpFirst()
    {
        if (!m_isCaughtUp)
            RecalcAfterOffline(null);
    }

    public class State
    {
        public int energy;
        public DateTime replenishTimestamp;
    }
}
