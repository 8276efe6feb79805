namespace Mirelo;

/// <summary>The sizes of piggy banks, from the first to the last. Without it there are none.</summary>
public class PiggyBankDatabase : SettingsAsset
{
    private static readonly AppWide<PiggyBankDatabase> s_instance = new();

    public PiggyTierSettings[] tiers = [];
    public int secondsUntilExpireNotification;

    public static PiggyBankDatabase? Instance => s_instance.Current;

    public static void Load(string path)
    {
        if (Resources.Load<PiggyBankDatabase>(path) is { } database)
            s_instance.Value = database;
    }

    public PiggyTierSettings? GetTierSettings(int index) => tiers.ElementAtOrDefault(index);

    public int GetMaxTier() => tiers.Length;
}

public class PiggyTierSettings : SettingsAsset
{
    /// <summary>Gems for each battle.</summary>
    public int gainsPerBattle;

    /// <summary>The product that opens a full one.</summary>
    public string associatedIAP = "";

    public int expirationSeconds;
    public int capacity;
}
