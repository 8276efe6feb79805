/*
 * Lays out the two places that sell the premium pass. Offer makes a popup with texts and timer on
 * one side and a stage of sample gifts on the other; Block makes a titled column for the shop with
 * one tall card. Both use the same card style and the same masked window for the rays, and both
 * leave prices and timers to their components, which get the labels through fields.
 */
namespace Mirelo.Content;

/// <summary>Where the premium pass is sold: its popup and its card in the shop.</summary>
internal static class PassOffers
{
    private static readonly PlateStyle s_card = PlateStyles.Card with { Radius = 48, Face = "#9A5CF0 #6B35CF", Rim = Candy.Gold.Face, RimWidth = 10, LipColor = Candy.Grape.Lip, Shine = 0.6f };

    [Asset("Popups/StageSelection/PopupShopGubPass")]
    public static Template<GubPassOffer> Offer() => PopupTemplates.Make<GubPassOffer>("MRL_STR_BP_POPUP_TITLE", 1240, 800, Fill, Candy.Gold);

    [Asset("Shop/GubPassBlock")]
    public static Template Block() => new("Pass", root =>
    {
        root.GetOrAdd<UiRect>();
        root.Add<ColumnLayout>(column => (column.FitWidth, column.FitHeight, column.Align) = (true, true, Anchor.TopLeft));
        root.AddRect("Title").Size(300, 62).AddLabel("MRL_STR_BP_NAME", TextStyles.Heading).At(Anchor.Left, 6, 0);
        root.Add<GubPassBlock>();
        AddCard(root);
    });

    private static void AddCard(SceneObject root)
    {
        // As high as two shop cards and 22 more: cards of 300 would give 622.
        var plate = root.AddPlate(s_card).Size(480, ShopCards.Size.Y * 2 + 22).Named("Pass card");
        // The rays are wider than the card and go into the window, whose mask cuts them off. The
        // pictures and texts after them are added to the plate itself and aren't cut.
        AddWindow(plate).AddRays(Candy.Gold.Light.WithAlpha(0.5f), 560).Moved(0, 120);
        plate.AddImage("Pictures/Icons/Crown", 260).Moved(0, 150);
        plate.AddLabel("MRL_STR_GUB_PASS_UPGRADE_SHORT", TextStyles.Heading).Moved(0, -30).With(label => label.MaxWidth = 420);
        plate.AddLabel("MRL_STR_GUB_PASS_UPGRADE_MESSAGE", TextStyles.Caption).Width(410).Moved(0, -130);
        plate.Object.Add<GubPassShopItem>(card =>
        {
            card.m_timerText = plate.AddLabel("", TextStyles.Number).At(Anchor.Top, 0, -24);
            // Starts with a blank as its text, so that there is a label to be found on the next
            // line and to take the price.
            card.m_buyButton = plate.AddButton(ButtonStyles.Green with { Size = new Vector2(400, 112) }, " ").At(Anchor.Bottom, 0, 34).Named("Buy the pass");
            card.m_priceText = card.m_buyButton.GetInChildren<Label>()!;
        });
    }

    private static void Fill(GubPassOffer popup, Plate sheet)
    {
        // Centred at 620 + 250 = 870 in a popup 1240 wide, a text of 600 begins at 570, which is
        // 50 beyond the gifts' edge at 50 + 470 = 520.
        var texts = sheet.AddColumn(26).Moved(250, 70).Named("Texts");
        texts.AddLabel("MRL_STR_GUB_PASS_UPGRADE_SHORT", TextStyles.InkHeading with { Size = 60 }).With(label => label.MaxWidth = 600);
        texts.AddLabel("MRL_STR_GUB_PASS_UPGRADE_MESSAGE", TextStyles.Text with { Size = 38 }).Width(580);
        var time = texts.AddRow(12);
        popup.m_seasonWarningText = time.AddLabel("", TextStyles.Text with { Size = 34 });
        popup.m_seasonTimerText = time.AddLabel("", TextStyles.InkNumber with { Size = 38 });
        AddGifts(sheet);
        popup.m_purchaseButton = sheet.AddButton(ButtonStyles.Green with { Size = new Vector2(460, 128), Text = TextStyles.Heading }, " ").At(Anchor.Bottom, 250, 46).Named("Buy");
        popup.m_priceText = popup.m_purchaseButton.GetInChildren<Label>()!;
    }

    /// <summary>Some of what waits in the second row.</summary>
    private static void AddGifts(Plate sheet)
    {
        var stage = sheet.AddPlate(s_card).Size(470, 600).At(Anchor.Left, 50, -14).Named("Gifts");
        AddWindow(stage).AddRays(Candy.Gold.Light.WithAlpha(0.55f), 640);
        stage.AddImage("Pictures/Rewards/Gems4", 190).Moved(-120, -180);
        stage.AddImage("Pictures/Rewards/Coins4", 190).Moved(120, -180);
        stage.AddImage("Pictures/Chests/Premium", 280).Moved(0, -50);
        // Without a current pass the whole chain yields null and becomes an empty list, which
        // leads to the crown below.
        var gubs = GubPassSeasonManager.GetCurrentPassConfig()?.GetCheckpoints().SelectMany(step => step.paidReward.gubs) ?? [];
        // Keeps the order of the checkpoints, so the first Gub the player still lacks is shown. If
        // the pass pays A and then B and A is unlocked, it is B.
        var newGubs = gubs.Where(race => !MetagameInfo.Instance.PlayerProgress.IsGubUnlocked(race)).ToList();
        if (newGubs.Count > 0)
            GubFactory.CreateUIGub(newGubs[0], stage.AddRect("Gub").Size(190, 190).Moved(0, 140).Object);
        else
            stage.AddImage("Pictures/Icons/Crown", 190).Moved(0, 140);
    }

    /// <summary>The face within the golden frame.</summary>
    private static UiRect AddWindow(Plate plate)
    {
        var window = plate.AddRect("Window").Fill(15, 23, 15, 15);
        // The card's radius less the inset, 48 - 15 = 33, keeps the corners parallel to the frame.
        // Change it along with s_card or the inset.
        window.Object.Add<Mask>(mask => mask.Radius = 33);
        return window;
    }
}
