/*
 * Lays out the panels that take the place of the store, the advertisement and the review prompt.
 * Each Asset method calls Make, which prepares the canvas, a dark ground and the panel component
 * and then runs the method's own build action. The controls placed there report back to the panel:
 * Answer for the store, Click and Finish for the advertisement, Choose and Finish for the review.
 * AddChoice gives the labelled buttons a common width.
 */
using QModules.Outside;

namespace Mirelo.Content;

/// <summary>
/// The panels of the stand-ins for other programs. They are plain on purpose and in English only, so that nobody takes them
/// for the game or for real.
/// </summary>
internal static class TestPanels
{
    private static readonly PlateStyle s_sheet = new() { Radius = 16, Face = "#FFFFFF #F3F4F8", Shadow = Palette.Shadow, ShadowDrop = 10, ShadowBlur = 30 };
    private static readonly TextStyle s_text = TextStyles.Text with { Face = Color.FromHex("#2B2F3A") };
    /// <summary>
    /// Copies s_text, so it has to stay below it: static fields are set in textual order.
    /// </summary>
    private static readonly TextStyle s_strong = s_text with { Font = "Nunito-Black", Size = 48 };

    /// <summary>
    /// Each pair becomes a button in the store's grid, in this order. With the red button they are
    /// eight, which makes four rows of two: 4 * 80 + 3 * 16 = 368 high. A fifth row would need 464
    /// and reach up into Buy and Cancel. UserCancelled isn't listed because Cancel answers with it.
    /// </summary>
    private static readonly (string Text, PurchaseFailureReason Reason)[] s_failures =
    [
        ("Decline the payment", PurchaseFailureReason.PaymentDeclined),
        ("Product unavailable", PurchaseFailureReason.ProductUnavailable),
        ("Purchase pending", PurchaseFailureReason.ExistingPurchasePending),
        ("Duplicate transaction", PurchaseFailureReason.DuplicateTransaction),
        ("Invalid signature", PurchaseFailureReason.SignatureInvalid),
        ("Store unavailable", PurchaseFailureReason.PurchasingUnavailable),
        ("Unknown error", PurchaseFailureReason.Unknown),
    ];

    [Asset("Outside/StorePanel")]
    public static Template<TestStorePanel> StorePanel() => Make<TestStorePanel>("Test store", (panel, canvas) =>
    {
        var sheet = canvas.AddPlate(s_sheet).Size(980, 860);
        sheet.AddLabel("Test store: no real money", s_strong with { Face = Candy.Berry.Lip }).At(Anchor.Top, 0, -40);
        sheet.AddLabel("Nothing is charged. Choose how this purchase goes.", s_text).At(Anchor.Top, 0, -108);
        // The limit keeps a long name off the price: of the 980, 70 + 560 on the left and 70 on
        // the right leave 280 for it.
        panel.m_product = sheet.AddLabel("", s_strong).At(Anchor.TopLeft, 70, -184).With(label => label.MaxWidth = 560);
        panel.m_price = sheet.AddLabel("", s_strong).At(Anchor.TopRight, -70, -184);

        AddChoice(sheet, ButtonStyles.Green, "Buy", 1, () => panel.Answer(new StoreAnswer())).At(Anchor.TopLeft, 70, -270);
        AddChoice(sheet, ButtonStyles.White, "Cancel", 1, () => panel.Answer(new StoreAnswer(PurchaseFailureReason.UserCancelled))).At(Anchor.TopRight, -70, -270);
        var others = sheet.AddGrid(2, new Vector2(410, 80), new Vector2(20, 16)).At(Anchor.Bottom, 0, 50);
        // The loop variables are new in each round, so each button keeps its own reason.
        foreach (var (text, reason) in s_failures)
            AddChoice(others, ButtonStyles.White, text, 0.7f, () => panel.Answer(new StoreAnswer(reason)));
        // Gives no failure reason, just like Buy; only the flag makes the difference.
        AddChoice(others, ButtonStyles.Red, "Charge, then quit the game", 0.7f, () => panel.Answer(new StoreAnswer(QuitsAfterCharge: true)));
    });

    [Asset("Outside/AdPanel")]
    public static Template<TestAdPanel> AdPanel() => Make<TestAdPanel>("Test advertisement", (panel, canvas) =>
    {
        // The whole background is the button for visiting the advertiser. It is added first so
        // that Close, Skip and Fail lie above it and get their own clicks.
        canvas.AddColor(Color.FromHex("#20263A")).Fill().Named("Advertisement").Object.Add<Button>(ad => (ad.Squashes, ad.Glows) = (false, false)).Clicked += panel.Click;
        canvas.AddGlow(Candy.Sky.Light, 900);
        canvas.AddImage("Pictures/Icons/Video", 320).Moved(0, 60).Object.Add<Breathing>();
        canvas.AddLabel("Test advertisement", TextStyles.Title).Moved(0, -170);
        canvas.AddLabel("This is where a real video would play. Click it to visit the advertiser.", TextStyles.Caption).Moved(0, -240);
        panel.m_progress = canvas.AddBar(Candy.Sky, 900, 40).At(Anchor.Bottom, 0, 50);
        panel.m_countdown = canvas.AddLabel("", TextStyles.Title).At(Anchor.TopLeft, 110, -50);

        // Has the same corner and offset as the row with Skip and Fail, so the two would overlap
        // if both were shown. The panel gets each as an object of its own.
        panel.m_closeButton = AddChoice(canvas, ButtonStyles.Green, "Close", 1, () => panel.Finish(TestAdPanel.End.Watched)).At(Anchor.TopRight, -50, -50).Object;
        panel.m_skipButton = canvas.AddRow(20).At(Anchor.TopRight, -50, -50).Object;
        AddChoice(panel.m_skipButton, ButtonStyles.White, "Skip", 0.7f, () => panel.Finish(TestAdPanel.End.Skipped));
        AddChoice(panel.m_skipButton, ButtonStyles.Red, "Fail", 0.7f, () => panel.Finish(TestAdPanel.End.Failed));
    });

    [Asset("Outside/ReviewPanel")]
    public static Template<TestReviewPanel> ReviewPanel() => Make<TestReviewPanel>("Test review", (panel, canvas) =>
    {
        var sheet = canvas.AddPlate(s_sheet).Size(980, 560);
        sheet.AddLabel("Test review: nobody reads it", s_strong with { Face = Candy.Berry.Lip }).At(Anchor.Top, 0, -40);
        sheet.AddLabel("This is where the store would ask for some stars.", s_text).At(Anchor.Top, 0, -108);
        var stars = sheet.AddRow(24).Moved(0, 20);
        // Choose counts from 1 while the collection counts from 0: the first star is m_stars[0]
        // and calls Choose(1).
        panel.m_stars = [.. Enumerable.Range(1, 5).Select(number => AddStar(stars, () => panel.Choose(number)).Named($"Star {number}"))];
        AddChoice(sheet, ButtonStyles.White, "Not now", 0.9f, panel.Finish).At(Anchor.BottomLeft, 70, 50);
        panel.m_submit = AddChoice(sheet, ButtonStyles.Green, "Submit", 0.9f, panel.Finish).At(Anchor.BottomRight, -70, 50);
        // Locked at first, as no star is chosen yet. The panel holds the button through m_submit.
        panel.m_submit.Interactable = false;
    });

    /// <summary>
    /// Starts with the panel's own value for an unchosen star, so that the first look agrees with
    /// the later ones. The picture has to catch the pointer for its button to be clicked.
    /// </summary>
    private static Image AddStar(RowLayout stars, Action chosen)
    {
        var star = stars.AddImage("Pictures/Icons/Star", 130);
        star.Color = Color.White.WithAlpha(TestReviewPanel.Unchosen);
        star.CatchesPointer = true;
        star.Object.Add<Button>().Clicked += chosen;
        return star;
    }

    /// <summary>
    /// The ground comes before the build action, so the controls lie above it. It catches the
    /// pointer, which keeps clicks beside the controls from what lies behind the panel.
    /// </summary>
    private static Template<T> Make<T>(string name, Action<T, Canvas> build) where T : OutsidePanel, new() => new(name, root =>
    {
        var canvas = root.Add<Canvas>(made => made.Order = CanvasOrder.OutsidePanel);
        canvas.AddColor(Color.FromHex("#0A0C14CC")).Fill().Named("Ground").CatchesPointer = true;
        build(root.Add<T>(), canvas);
    });

    /// <summary>
    /// The height is a factor and not a size: 1 gives 112, and 0.7 gives 78.4, which fits the store
    /// grid's cells of 80.
    /// </summary>
    private static Button AddChoice(EngineObject parent, ButtonStyle style, string text, float height, Action chosen) =>
        parent.AddButton(style with { Size = new Vector2(410, 112 * height) }, text, chosen);
}
