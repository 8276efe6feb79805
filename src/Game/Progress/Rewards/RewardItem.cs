/*
 * Describes one item of a pack and writes it as a line of text, which RewardPack joins with
 * others; names and the currency icon come from MetagameInfo.
 */
namespace Mirelo;

/// <summary>One thing in a pack; its kind decides which fields matter.</summary>
public class RewardItem
{
    public RewardType rewardType;
    public CurrencyType currencyType;
    public int currencyAmount;
    public GubRaceID gubRaceID;
    public GubRarity gubRarity;
    public int piggyTier;
    public string gachaId = "";

    public override string ToString()
    {
        // Creates the hub if there is none yet, so even a ToString in a log can add an object to
        // the scene.
        var hub = MetagameInfo.Instance;
        return rewardType switch
        {
            RewardType.Gub => GetGubString(hub.GubsData.GetTitle(gubRaceID)),
            RewardType.Currency => $"<sprite={hub.CurrencyManager.GetRichTextIconIndex(currencyType)}> {currencyAmount}",
            RewardType.GubRarity => GetGubString(Localization.GetTranslation(hub.GubsData.GetRarityStrId(gubRarity))),
            RewardType.Gacha => gachaId,
            _ => "fix me",
        };
    }

    /// <summary>
    /// The gubType goes where the translated text has {0}.
    /// </summary>
    private static string GetGubString(string gubType) =>
        string.Format(Localization.GetTranslation("MRL_STR_GUB_DESCRIPTION"), gubType);
}

public enum RewardType
{
    Gub,
    Currency,
    GubRarity,
    PiggyBank,
    Gacha,
    GubPass,
}
