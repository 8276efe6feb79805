namespace Mirelo;

/// <summary>What energy a saved record has grown to by now, and the seconds to the next unit while it isn't full.</summary>
public readonly record struct EnergyRefill(int Energy, float? SecondsToNext)
{
    public static EnergyRefill Calculate(EnergyData saved, DateTimeOffset now, int maxEnergy, float period)
    {
        var energy = Math.Min(saved.currentEnergy, maxEnergy);
        if (energy == maxEnergy)
            return new EnergyRefill(energy, null);

        var sinceDue = (float)(now - DateTimeOffset.FromUnixTimeSeconds(saved.replenishTimestamp)).TotalSeconds;
        if (sinceDue < 0)
            // More than a period is left only when the device's clock was ahead; nobody should wait for years.
            return new EnergyRefill(energy, MathF.Min(-sinceDue, period));

        // The unit that was due, and one more for each whole period since.
        var periods = MathF.Floor(sinceDue / period);
        if (energy + 1 + periods >= maxEnergy)
            return new EnergyRefill(maxEnergy, null);
        return new EnergyRefill(energy + 1 + (int)periods, period - MathF.Truncate(sinceDue - period * periods));
    }
}
