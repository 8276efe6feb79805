namespace Mirelo;

/// <summary>
/// All upgrades. Those of one level are applied in the order of this list, so the unlock of a spell has to stand before
/// whatever improves that spell.
/// </summary>
public class UpgradesDatabase : SettingsAsset
{
    public Upgrade[] upgrades = [];

    public static Upgrade[] All => Resources.Require<UpgradesDatabase>("Settings/Upgrades/UpgradesDatabase").upgrades;

    public static void UpgradeMe(PlayerConfiguration configuration, List<UpgradeID> ids)
    {
        foreach (var upgrade in All)
            if (ids.Contains(upgrade.m_upgradeId))
                upgrade.UpgradeMe(configuration);
    }

    public static string? GetTitle(UpgradeID id) => Find(id, "a title")?.GetTitle();

    public static string? GetDescription(UpgradeID id) => Find(id, "a description")?.GetDescription();

    public static Sprite? GetIcon(UpgradeID id) => Find(id, "an icon")?.GetSprite();

    private static Upgrade? Find(UpgradeID id, string what)
    {
        var upgrade = All.FirstOrDefault(upgrade => upgrade.m_upgradeId == id);
        if (upgrade == null)
            QDebug.LogError($"An attempt to get {what} for an unknown upgrade: {id}");
        return upgrade;
    }
}
