namespace Mirelo;

/// <summary>The chests bought with battle points; there are none yet.</summary>
public partial class EngagementChestsSettings : SettingsAsset
{
    public static int GetTutorialChestAmount() => 0;
}
