/*
 * Every trigger ends in Trigger, which reaches the device's motor only while Enabled holds. The
 * spawn triggers pass through TriggerSpawn first, which drops an impact that comes too soon after
 * the last accepted one. The plain triggers neither look at that time nor move it, so they play at
 * any moment.
 */
namespace Mirelo;

/// <summary>Short impacts in the player's hand, when the configuration and the player allow them.</summary>
public class HapticsManager
{
    private static readonly AppWide<HapticsManager> s_instance = new(() => new HapticsManager());

    private readonly DeviceHaptics m_device = new();
    private double m_lastSpawnImpact;

    public static HapticsManager Instance => s_instance.Value;

    /// <summary>
    /// Before the settings are initialised the first test decides alone: impacts are allowed, and
    /// neither the configuration nor the player's saved choice is read. Afterwards both must agree.
    /// </summary>
    public bool Enabled =>
        !Settings.IsInitialized || (Settings.general.enableHaptics && SettingsDataManager.Instance.IsVibrationsOn());

    /// <summary>Spawns come in swarms; their impacts keep a distance.</summary>
    public bool CanTriggerSpawnImpact => Time.Now >= m_lastSpawnImpact + Settings.general.spawnImpactCooldown;

    public int ImpactsPlayed => m_device.ImpactsPlayed;

    public void TriggerLightImpact() => Trigger(DeviceHaptics.Strength.Light);

    public void TriggerMediumImpact() => Trigger(DeviceHaptics.Strength.Medium);

    public void TriggerHeavyImpact() => Trigger(DeviceHaptics.Strength.Heavy);

    public void TriggerSpawnLightImpact() => TriggerSpawn(DeviceHaptics.Strength.Light);

    public void TriggerSpawnMediumImpact() => TriggerSpawn(DeviceHaptics.Strength.Medium);

    public void TriggerSpawnHeavyImpact() => TriggerSpawn(DeviceHaptics.Strength.Heavy);

    private void TriggerSpawn(DeviceHaptics.Strength strength)
    {
        if (!CanTriggerSpawnImpact)
            return;
        // Stored before Trigger looks at Enabled, so an impact that is then suppressed starts the
        // cooldown as well.
        m_lastSpawnImpact = Time.Now;
        Trigger(strength);
    }

    private void Trigger(DeviceHaptics.Strength strength)
    {
        if (Enabled)
            m_device.Impact(strength);
    }
}
