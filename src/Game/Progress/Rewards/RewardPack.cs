namespace Mirelo;

/// <summary>The things bought with one item of the shop.</summary>
public class RewardPack : SettingsAsset
{
    /// <summary>The shop's blocks and the configuration know it by this.</summary>
    public string name = "";

    public string inGameName = "";

    /// <summary>The tile in the shop.</summary>
    public Template? template;

    public string inGameDescription = "";
    public int priceTier;

    /// <summary>Never offered to somebody who lacks a currency.</summary>
    public bool isSpecialOffer;

    public RewardItem[] itemsInPack = [];
    public RewardFlavor rewardFlavor;

    public string GetRewardString() => GetRewardString([.. itemsInPack]);

    /// <summary>A line for each item.</summary>
    public static string GetRewardString(List<RewardItem> rewardItems) =>
        string.Join("\n", rewardItems.Select((item, i) => i > 0 && item.rewardType == RewardType.Currency ? $"+ {item}" : item.ToString()));
}

public enum RewardFlavor
{
    None,
    MostPopular,
    BestValue,
}
