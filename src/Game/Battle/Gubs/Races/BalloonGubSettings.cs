namespace Mirelo;

public class BalloonGubSettings : SettingsAsset
{
    /// <summary>How much longer the health bar gets with each size.</summary>
    public float sizeHpMultiplier = 2;

    /// <summary>Not in use: every balloon begins with the same bar.</summary>
    public float initialMaxHP = 40;
}
