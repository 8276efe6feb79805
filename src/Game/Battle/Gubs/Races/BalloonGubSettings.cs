namespace Mirelo;

public class BalloonGubSettings : SettingsAsset
{
    /// <summary>How much longer the health bar gets with each size.</summary>
    public float sizeHpMultiplier = 2;

    public float initialMaxHP = 40;
}
