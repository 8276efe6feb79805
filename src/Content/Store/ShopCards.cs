/*
 * Builds the template of one shop card for StoreAssets, which makes one for each product that has
 * a picture. Make lays out the plate, picture, amount, price button and badges, and hands them to
 * a ShopItem through its fields. The free chest takes a longer path: it also gets a FreeShopItem
 * with a timer and an attention mark, and then a ChestsCardFreeShopItem that works with the parts
 * of both. The order matters there, because each step reads what the former has stored.
 */
namespace Mirelo.Content;

/// <summary>The cards of the shop: what it is, how much of it, and a button with the price.</summary>
internal static class ShopCards
{
    public static readonly Vector2 Size = new(320, 384);

    private static readonly PlateStyle s_popular = PlateStyles.Card with { Rim = Candy.Gold.Face, RimWidth = 10, Face = "#FFFDF4 #FFE9B0", Shine = 0.6f };
    private static readonly PlateStyle s_free = PlateStyles.Card with { Rim = Candy.Leaf.Face, RimWidth = 10, Face = "#FBFFF3 #D5F7B4", Shine = 0.6f };

    public static Template Make(string picture, RewardFlavor flavor, RewardItem item) => new("Card", root =>
    {
        // Currency packs leave gachaId unset, so only the chest with the id "Free" passes this
        // test.
        var isFree = item.gachaId == "Free";
        root.GetOrAdd<UiRect>().Size = Size;
        var card = root.Add<ShopItem>();
        card.m_buyBtnAnimationClip = UiClips.ButtonPress;
        // Being free goes before any flavor. MostPopular and BestValue share the golden plate and
        // differ only by their badge.
        var plate = root.AddPlate(isFree ? s_free : flavor == RewardFlavor.None ? PlateStyles.Card : s_popular).Fill().Named("Plate");
        if (flavor != RewardFlavor.None)
            plate.AddRays(Candy.Gold.Light.WithAlpha(0.5f), 300).At(Anchor.Top, 0, 10);
        var image = plate.AddImage(picture, 176).At(Anchor.Top, 0, -30).Named("Picture");
        card.m_rewardText = plate.AddLabel("", TextStyles.InkNumber with { Size = 38 }).At(Anchor.Bottom, 0, 116).With(label => label.MaxWidth = Size.X - 44);
        card.m_rewardText.Word(() => DescribeItem(item));

        var buy = plate.AddButton(isFree ? ButtonStyles.Gold : ButtonStyles.Green, " ", card.OnBuyButtonClick, isFree ? "Pictures/Icons/Video" : null).At(Anchor.Bottom, 0, 26).Size(Size.X - 48, 84).Named("Buy");
        // The price label is the one that the button made from its " " text; ShopItem gets hold of
        // it here.
        card.m_priceText = buy.GetInChildren<Label>();
        // The video icon takes room from the text: 320 - 148 leaves 172 for the free chest, 320 -
        // 80 leaves 240 for the others.
        card.m_priceText!.MaxWidth = Size.X - (isFree ? 148 : 80);
        // Both badges are made on every card, whatever its flavor, and handed to ShopItem as
        // objects.
        card.m_bestValueObj = plate.AddBestValue();
        card.m_mostPopularObj = plate.AddMostPopular();
        // The free chest is a gacha too, so it must be asked for first. AddFreePart adds its info
        // button itself, as FreeShopItem needs a reference to it; currency packs get none.
        if (isFree)
            AddFreePart(card, plate, buy, image);
        else if (item.rewardType == RewardType.Gacha)
            AddInfoButton(plate, item.gachaId);
    });

    public static SceneObject AddBestValue(this Plate card) => AddBadge(card, "BestValue", "MRL_STR_BEST_VALUE");

    public static SceneObject AddMostPopular(this Plate card) => AddBadge(card, "MostPopular", "MRL_STR_MOST_POPULAR");

    /// <summary>
    /// A gacha without a title of its own falls back to its id as the string to translate.
    /// </summary>
    private static string DescribeItem(RewardItem item) => item.rewardType == RewardType.Gacha
        ? Localization.GetTranslation(GachaSettings.GetGachaTitleStringId(item.gachaId) ?? item.gachaId)
        : item.ToString();

    private static SceneObject AddBadge(Plate card, string picture, string text)
    {
        // The offsets push the badge 20 and 22 beyond the upper right corner of the card.
        var badge = card.AddImage($"Pictures/Badges/{picture}", 118).At(Anchor.TopRight, 20, 22).Turned(10);
        badge.AddLabel(text, TextStyles.Caption).Size(92, 74).AutoSizes = true;
        // The badge covers a part of the card, so it lets presses through to what lies beneath.
        badge.CatchesPointer = false;
        return badge.Object;
    }

    private static void AddFreePart(ShopItem card, Plate plate, Button buy, Image picture)
    {
        var free = card.m_freeItem = card.Object.Add<FreeShopItem>();
        free.m_buyButton = buy.Object;
        free.m_chestIcon = picture;
        free.m_visualSettings = Resources.Require<GachaItemVisualSettings>("Settings/GachaSettings");
        free.m_videoAdIcon = buy.Object.Find("Content/Icon")!;
        // This title and the time below it stand where the button is, which reaches from 26 to 110
        // above the lower edge. They are not meant to be seen together with it.
        var timerTitle = plate.AddLabel("MRL_STR_FREE_BOX_TIMER", TextStyles.SmallPrint).At(Anchor.Bottom, 0, 74).With(label => label.MaxWidth = Size.X - 40);
        free.m_timerTitle = timerTitle.Object;
        var time = plate.AddLabel("", TextStyles.InkNumber).At(Anchor.Bottom, 0, 28);
        free.m_timer = time.Object.Add<TimerElement>(timer => (timer.m_timerText, timer.m_timerId, timer.m_addTimerIcon) = (time, TimerId.FreeChest, true));
        var badge = plate.AddBadge("1");
        free.m_notificationMark = plate.Object.Add<AttentionMark>(mark => (mark.m_container, mark.m_markText) = (badge.Object, badge.GetInChildren<Label>()));
        free.m_infoButton = AddInfoButton(plate, "Free");
        // This has to come last: it reads m_freeItem with its timer and notification mark, which
        // are set above.
        AddWayToFreeChests(card, plate, buy, timerTitle, time);
    }

    /// <summary>While there is a row of free chests, they are had there and not from the card.</summary>
    private static void AddWayToFreeChests(ShopItem card, Plate plate, Button collect, Label timerTitle, Label time)
    {
        // It has the place and size of the buy button, so that one can stand in for the other.
        var open = plate.AddButton(ButtonStyles.Gold, "MRL_STR_OPEN", () => FreeChests.Open(PopupCanvas.Front!)).At(Anchor.Bottom, 0, 26).Size(Size.X - 48, 84).Named("Open free chests");
        // It starts hidden, which is why the search for its label below has to include inactive
        // objects.
        open.Object.SetActive(false);
        card.Object.Add<ChestsCardFreeShopItem>(way =>
        {
            (way.m_collectButton, way.m_openButton, way.m_openText, way.m_plainItems) = (collect, open, open.GetInChildren<Label>(includeInactive: true)!, [card, card.m_freeItem!]);
            (way.m_timer, way.m_timerTitle, way.m_attentionMark) = (card.m_freeItem!.m_timer, timerTitle.Object, card.m_freeItem.m_notificationMark);
            (way.m_timerLabel, way.m_timerNumbers, way.timerColor, way.timerNumbersColor) = (timerTitle, time, Palette.Ink, Candy.Leaf.Lip);
        });
    }

    /// <summary>
    /// The gacha id tells the button which chest it explains; the button is returned for the free
    /// chest, which keeps it.
    /// </summary>
    private static GachaInfoButton AddInfoButton(Plate plate, string gachaId)
    {
        var info = plate.AddChestInfo(GachaInfoButton.InfoButtonContext.Shop, 60).At(Anchor.TopLeft, 12, -12);
        info.SetGachaId(gachaId);
        return info;
    }
}
