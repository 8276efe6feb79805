
/*
 * Builds the popup that offers more of a currency the player is short of. Fill hands NoMoneyPopup
 * a title id for each currency and three offers, and AddOffer makes each offer's card with the
 * pictures of all currencies sold. Prices, rewards and the title start blank, and their labels go
 * to the popup.
 */
namespace Mirelo.Content;

internal static class LackPopup
{
    /// <summary>
    /// A currency added here also needs a title in Fill and a case in PictureOf, which otherwise
    /// answers with the picture of the magic currency.
    /// </summary>
    private static readonly CurrencyType[] s_sold = [CurrencyType.Soft, CurrencyType.Hard, CurrencyType.MagicCurrency];

    public static Template<NoMoneyPopup> Template() => PopupTemplates.Make<NoMoneyPopup>("", 1240, 680, Fill, Candy.Berry);

    private static void Fill(NoMoneyPopup popup, Plate sheet)
    {
        popup.m_title = sheet.Object.Find("Ribbon/Title")!.Get<Label>();
        popup.m_titleStrIds = new()
        {
            [CurrencyType.Soft] = "MRL_STR_NOT_ENOUGH_COINS",
            [CurrencyType.Hard] = "NOT_ENOUGH_GEMS",
            [CurrencyType.MagicCurrency] = "MRL_STR_NOT_ENOUGH_MAGIC_CURRENCY",
        };
        var cards = sheet.AddRow(34).At(Anchor.Bottom, 0, 56);
        // The number is the end of the picture's name and not a size in units: 2 gives "Coins2"
        // for coins. The middle card has the highest, 4.
        popup.m_left = AddOffer(cards, 2, popup.OnBuyLeft);
        popup.m_mid = AddOffer(cards, 4, popup.OnBuyMid);
        popup.m_right = AddOffer(cards, 3, popup.OnBuyRight);
    }

    private static NoMoneyPopup.Offer AddOffer(RowLayout cards, int pictureSize, Action buy)
    {
        var card = cards.AddPlate(PlateStyles.Card).Size(350, 510);
        card.AddGlow(Candy.Gold.Light, 340).At(Anchor.Top, 0, 20);
        var offer = new NoMoneyPopup.Offer();
        // The pictures lie on the same spot, so only one of them should be visible at a time. The
        // dictionary lets the popup find it by currency.
        foreach (var currency in s_sold)
            offer.Pictures[currency] = card.AddImage($"Pictures/Rewards/{PictureOf(currency)}{pictureSize}", 230).At(Anchor.Top, 0, -34).Object;
        offer.Reward = card.AddLabel("", TextStyles.InkNumber with { Size = 48 }).At(Anchor.Bottom, 0, 158).With(label => label.MaxWidth = 300);
        var button = card.AddButton(ButtonStyles.Green, " ", buy).At(Anchor.Bottom, 0, 28);
        offer.Price = button.GetInChildren<Label>();
        // Each card gets both badges, whatever it offers; they are found by their flavour.
        offer.Badges[RewardFlavor.BestValue] = card.AddBestValue();
        offer.Badges[RewardFlavor.MostPopular] = card.AddMostPopular();
        return offer;
    }

    private static string PictureOf(CurrencyType currency) => currency switch
    {
        CurrencyType.Soft => "Coins",
        CurrencyType.Hard => "Gems",
        _ => "MagicCurrency",
    };
}
