namespace Mirelo;

/// <summary>What the chests remember: draws for each pool, and chests won but not yet opened.</summary>
public class GachaStoredValues
{
    public StoredPoolSettings[]? poolSettings;
    public UnopenedGachaData[]? unopenedGachas;

    public class StoredPoolSettings
    {
        public string poolId = "";
        public int numberOfDraws;
        public int numberOfOpens;
        public int numberOfDrawsSinceLastLuckyItem;
    }
}

public class UnopenedGachaData
{
    public string reason = "";
    public string type = "";
}

public class GachaProgress
{
    public int totalChestsOpened;
    public int totalFreeChestOpened;
}
