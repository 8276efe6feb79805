namespace Mirelo;

/// <summary>Health gained by each meal: a fixed part and a part for each size of the prey.</summary>
public class CarnivorousGubSettings : SettingsAsset
{
    public float baseValue;
    public float gubSizeFactor;
}
