/*
 * Builds the piggy bank's views from code and wires each one to its behaviour. The factories
 * create the widgets first and then store them in the fields of PiggyBankPopup, PiggyBankShopItem
 * or PiggyBankAnimatedButton, which can then fill in progress, price and time. Labels made with an
 * empty or blank text are places for those values. The button also gets a small state machine over
 * the two clips and four spark templates made by Effect.
 */
namespace Mirelo.Content;

/// <summary>The popup, the shop's block and the result screen's button of the piggy bank.</summary>
internal static class PiggyBankLooks
{
    private static readonly Clip s_waits = new Clip("Waits").Scale("", (0, 1));
    /// <summary>
    /// Swells to 1.25 at 0.1, dips to 0.95 at 0.2 and ends on 1, the scale that s_waits holds, so
    /// the way back to waiting shows no jerk.
    /// </summary>
    private static readonly Clip s_jumps = new Clip("Jumps").Scale("", (0, 1), (0.1f, 1.25f), (0.2f, 0.95f), (0.3f, 1));

    public static Template<PiggyBankPopup> Popup() => PopupTemplates.Make<PiggyBankPopup>("MRL_STR_PIGGY_BANK", 900, 720, (popup, sheet) =>
    {
        sheet.AddRays(Candy.Pink.Light, 460).Moved(0, 60);
        sheet.AddImage("Pictures/Rewards/Gems5", 260).Moved(0, 70);
        sheet.AddLabel("MRL_STR_PIGGY_BANK_TEXT", TextStyles.Text with { Size = 32 }).Width(760).At(Anchor.Top, 0, -86);
        popup.m_progressSlider = sheet.AddBar(Candy.Mint, 560, 64).At(Anchor.Bottom, 0, 90);
        // This is the bar's own object, so whatever is done to it takes the progress label along.
        popup.m_progressObject = popup.m_progressSlider.Object;
        popup.m_progressText = popup.m_progressSlider.GetInChildren<Label>()!;
        popup.m_completeText = sheet.AddLabel("", TextStyles.Heading).At(Anchor.Bottom, 0, 190);
        popup.m_buyButton = sheet.AddButton(ButtonStyles.Green, " ").At(Anchor.Bottom, 0, 44);
        popup.m_buyText = popup.m_buyButton.GetInChildren<Label>()!;
        var timer = sheet.AddPlate(PlateStyles.Glass).Size(220, 60).At(Anchor.BottomRight, -40, 70);
        (popup.m_timerPlate, popup.m_timerText) = (timer.Object, timer.AddLabel("", TextStyles.Number));
    }, Candy.Pink);

    [Asset("Shop/PiggyBankBlock")]
    public static Template Block() => new("Piggy bank", root =>
    {
        root.GetOrAdd<UiRect>();
        root.Add<ColumnLayout>(column => (column.FitWidth, column.FitHeight, column.Align) = (true, true, Anchor.TopLeft));
        root.AddRect("Title").Size(300, 62).AddLabel("MRL_STR_PIGGY_BANK", TextStyles.Heading).At(Anchor.Left, 6, 0);
        // The height follows the shop's cards: two of them plus 22. With cards 300 high it would
        // be 622.
        var plate = root.AddPlate(PlateStyles.Card).Size(480, ShopCards.Size.Y * 2 + 22).Named("Piggy bank card");
        plate.AddRays(Candy.Pink.Light, 460).Moved(0, 110);
        plate.AddImage("Pictures/Rewards/Gems5", 260).Moved(0, 130);
        plate.AddLabel("MRL_STR_PIGGY_BANK_REWARD", TextStyles.InkNumber).Moved(0, -60).With(label => label.MaxWidth = 420);
        var timer = plate.AddPlate(PlateStyles.Glass).Size(220, 60).Moved(0, -140);
        plate.Object.Add<PiggyBankShopItem>(card =>
        {
            card.m_rewardStrVar = new LocalizationVariable("MRL_STR_VAR_PIGGY_GEMS");
            (card.m_timerPlate, card.m_timerText) = (timer.Object, timer.AddLabel("", TextStyles.Number));
            card.m_buyButton = plate.AddButton(ButtonStyles.Green with { Size = new Vector2(400, 112) }, " ").At(Anchor.Bottom, 0, 34).Named("Buy the piggy bank");
            card.m_priceText = card.m_buyButton.GetInChildren<Label>()!;
        });
    });

    public static PiggyBankAnimatedButton AddPiggyBankButton(this EngineObject parent)
    {
        var button = parent.AddButton(ButtonStyles.Square(Candy.Pink, 120), icon: "Pictures/Rewards/Gems5").Named("Piggy bank");
        return button.Object.Add<PiggyBankAnimatedButton>(piggy =>
        {
            piggy.m_button = button;
            // Full and Reward both lead from Waits to Jumps, so either starts the same hop. The
            // way back names no condition. The behaviour has to use these exact names.
            piggy.m_animator = button.Object.Add<StateAnimator>()
                .State("Waits", s_waits).State("Jumps", s_jumps).Way("Waits", "Jumps", "Full").Way("Waits", "Jumps", "Reward").Way("Jumps", "Waits");
            (piggy.m_psConfetti, piggy.m_psStarExplosion) = (Effect(26, "Pictures/Effects/Star"), Effect(16, "Pictures/Effects/Star"));
            (piggy.m_psGetEP, piggy.m_psFullEP) = (Effect(6, "Pictures/Icons/Gems"), Effect(20, "Pictures/Icons/Gems"));
        });
    }

    /// <summary>
    /// The sparks are thrown as part of building the object, so nobody has to call Throw on it. The
    /// four effects differ in count and picture alone.
    /// </summary>
    private static Template Effect(int count, string picture) => new("Effect", root =>
    {
        root.GetOrAdd<UiRect>();
        root.Add<Sparks>().Throw(count, (picture, Color.White));
    });
}
