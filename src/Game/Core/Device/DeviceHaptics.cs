namespace Mirelo;

/// <summary>The device's vibration motor. A desktop has none, so impacts are counted and logged.</summary>
public class DeviceHaptics
{
    public enum Strength { Light, Medium, Heavy }

    public int ImpactsPlayed { get; private set; }

    public void Impact(Strength strength)
    {
        ImpactsPlayed++;
        Log.Info($"[haptics] {strength} impact");
    }
}
