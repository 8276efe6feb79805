namespace Mirelo;

/// <summary>Stronger enemies of the races that the shop offers just now.</summary>
public static class NightmareMode
{
    public static bool IsNightmareModeEnabled => Settings.general.nightmareGubsEnabled;

    public static bool CanUseNightmareMode => IsNightmareModeEnabled && OffersManager.Instance.HasGubOffered();
}
