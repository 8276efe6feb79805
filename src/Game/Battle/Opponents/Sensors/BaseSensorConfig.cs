namespace Mirelo;

/// <summary>How many points a sensor gives for what it measures.</summary>
public class BaseSensorConfig : SettingsAsset
{
    public float MinPoints;
    public float MaxPoints;

    /// <summary>Always added.</summary>
    public float BasePoints;

    /// <summary>From the measured share, 0 to 1, to the share of the points.</summary>
    public AnimationCurve Curve = AnimationCurve.Linear();
}
