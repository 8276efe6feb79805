namespace Mirelo;

/// <summary>How the chests look and what they are called.</summary>
public static partial class GachaSettings
{
    /// <summary>Reads the configuration; the boot calls it once that is there.</summary>
    public static void Initialize()
    {
    }
}
