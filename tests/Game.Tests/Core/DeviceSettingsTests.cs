/*
 * Checks that the player's switches are kept as JSON in Preferences and that HapticsManager obeys
 * them. Haptics depend on two sides, the player's data and the game configuration, and a change to
 * either counts from the next trigger. ImpactsPlayed is a running count, by which the tests see
 * whether a trigger got through.
 */
namespace Mirelo.Tests;

public class DeviceSettingsTests : GameTest
{
    private const string Key = "SettingsData";

    [Fact]
    public void ANewDeviceStoresTheDefaults()
    {
        Assert.True(SettingsDataManager.Instance.IsMusicOn());
        Assert.Equal("""{"musicOn":true,"soundOn":true,"vibratingOn":true,"languageIndex":0}""", Preferences.GetString(Key));
    }

    /// <summary>
    /// Unknown names are skipped and missing ones keep their default, so musicOn stays true in the
    /// first case. Text that is cut off or empty gives the defaults, not an exception.
    /// </summary>
    [Theory]
    [InlineData("""{"soundOn":false,"old":1}""", false)]
    [InlineData("""{"soundOn":fal""", true)]
    [InlineData("", true)]
    public void StoredChoicesComeBackAndDamagedOnesStartAnew(string stored, bool soundOn)
    {
        Preferences.SetString(Key, stored);
        Assert.Equal(soundOn, SettingsDataManager.Instance.IsSoundOn());
        Assert.True(SettingsDataManager.Instance.IsMusicOn());
    }

    [Fact]
    public void HapticsFollowTheConfigurationAndThePlayer()
    {
        var haptics = HapticsManager.Instance;
        // Without a configuration even the player's refusal has no effect, and the count rises to
        // 1.
        SettingsDataManager.Instance.GetData().vibratingOn = false;
        haptics.TriggerLightImpact();
        Assert.Equal(1, haptics.ImpactsPlayed); // nothing is configured yet

        var config = UseConfig(config => config.general[0].enableHaptics = true);
        haptics.TriggerLightImpact();
        Assert.Equal(1, haptics.ImpactsPlayed);
        SettingsDataManager.Instance.GetData().vibratingOn = true;
        haptics.TriggerMediumImpact();
        Assert.Equal(2, haptics.ImpactsPlayed);
        config.general[0].enableHaptics = false;
        haptics.TriggerHeavyImpact();
        Assert.Equal(2, haptics.ImpactsPlayed);
    }

    [Fact]
    public void ImpactsOfSpawnsKeepADistance()
    {
        UseConfig(config => (config.general[0].enableHaptics, config.general[0].spawnImpactCooldown) = (true, new(1f)));
        var haptics = HapticsManager.Instance;
        // The cooldown also holds at the very start, so this call plays nothing. Of the two calls
        // after the wait only one counts, since it begins a new cooldown.
        haptics.TriggerSpawnLightImpact();
        Assert.Equal(0, haptics.ImpactsPlayed);
        Run(1.02f);
        haptics.TriggerSpawnLightImpact();
        haptics.TriggerSpawnLightImpact();
        Assert.Equal(1, haptics.ImpactsPlayed);
        Run(1.02f);
        haptics.TriggerSpawnLightImpact();
        Assert.Equal(2, haptics.ImpactsPlayed);
    }
}
