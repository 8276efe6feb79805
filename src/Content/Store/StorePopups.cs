/*
 * Builds the popups for finished purchases, watched videos and consent, along with the settings of
 * the ads and consent modules. PopupTemplates.Make provides the sheet, and a Fill method puts the
 * content on it and stores in the popup's fields the parts that the popup works with later.
 * Consent differs: Question wraps a SimplePopup in a UserConsentPopup, which receives the answers.
 */
using QModules.Ads;
using QModules.UserConsent;

namespace Mirelo.Content;

/// <summary>What opens around purchases, videos and the questions of the law.</summary>
internal static class StorePopups
{
    private static readonly TextStyle s_text = TextStyles.Text with { Size = 40 };

    /// <summary>
    /// It cannot be closed from its frame, so the OK button and the back key bound to it are the
    /// way out.
    /// </summary>
    public static readonly Template<PurchaseSuccessPopup> PurchaseSucceeded =
        PopupTemplates.Make<PurchaseSuccessPopup>("MRL_STR_PURCHASE_SUCCEEDED", 860, 600, FillSuccess, Candy.Gold, canBeClosed: false);

    /// <summary>The main menu opens it after its video.</summary>
    [Asset("Popups/AdsResult")]
    public static Template<AdsResultPopup> AdsResult() =>
        PopupTemplates.Make<AdsResultPopup>("MRL_STR_ADS_RESULT_RECEIVED_CURRENCY", 900, 620, FillResult, Candy.Grape, canBeClosed: false);

    [Asset("Ads/Settings")]
    public static AdsModuleSettings AdsSettings() => new() { m_AndroidAppId = "test" };

    /// <summary>
    /// Both questions share one layout. The terms come at the start and demand an answer; the one
    /// about ads can also be closed.
    /// </summary>
    [Asset("User Consent/Settings")]
    public static UserConsentSettings ConsentSettings() => new()
    {
        m_canvas = new Template("Canvas", root => root.Add<Canvas>().Order = CanvasOrder.Popups),
        m_legalTermsPopup = Question("MRL_STR_USER_CONSENT_TITLE", "MRL_STR_USER_CONSENT", asksAtStart: true),
        m_personalizedAdsPopup = Question("MRL_STR_SETTINGS_PERSONALISED_TITLE", "MRL_STR_SETTINGS_PERSONALISED_DESCRIPTION", asksAtStart: false),
    };

    private static void FillSuccess(PurchaseSuccessPopup popup, Plate sheet)
    {
        popup.Object.Add<SoundWhenMade>(sound => (sound.Clip, sound.SpatialBlend) = ("Ui/LevelUp", 0));
        sheet.AddGuest();
        sheet.AddRays(Candy.Gold.Light.WithAlpha(0.6f), 420).At(Anchor.Top, 0, 0);
        // Left empty here, since what was bought is known only when the popup is shown.
        popup.m_content = sheet.AddLabel("", TextStyles.InkHeading with { Size = 84 }).Moved(0, 86).With(label => label.MaxWidth = 740);
        sheet.AddLabel("MRL_STR_PURCHASE_SUCCEEDED_TEXT", s_text).Width(740).Moved(0, -60);
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK").At(Anchor.Bottom, 0, 44).Named("OK");
        // The back key counts as OK.
        popup.m_okButton.Object.Add<BackButton>();
    }

    private static void FillResult(AdsResultPopup popup, Plate sheet)
    {
        popup.Object.Add<SoundWhenMade>(sound => (sound.Clip, sound.SpatialBlend) = ("Ui/Reward", 0));
        sheet.AddRays(Candy.Gold.Light.WithAlpha(0.6f), 420).At(Anchor.Top, 0, 0);
        popup.m_receivedText = sheet.AddLabel("", TextStyles.InkHeading with { Size = 84 }).At(Anchor.Top, 0, -118);
        // It is kept as an object because the amount below becomes its child: switching it off
        // hides both lines.
        popup.m_getMoreText = sheet.AddLabel("MRL_STR_ADS_RESULT_MORE_CURRENCY", TextStyles.InkNumber).At(Anchor.Top, 0, -270).Object;
        popup.m_moreText = popup.m_getMoreText.AddLabel("", s_text).Width(780).At(Anchor.Top, 0, -52);
        // These names must be the ones used inside the translated texts, or the amounts would find
        // no place there.
        popup.m_moreStrVar = new LocalizationVariable("MRL_STR_VAR_CURRENCY");
        popup.m_receivedCurrencyStrVar = new LocalizationVariable("MRL_STR_VAR_RECEIVED_CURRENCY");
        popup.m_moreCurrencyStrVar = new LocalizationVariable("MRL_STR_VAR_MORE_CURRENCY");
        // OK and More stand side by side, 190 to either side of the middle.
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK").At(Anchor.Bottom, -190, 44).Named("OK");
        popup.m_okButton.Object.Add<BackButton>();
        // Its click is already wired here, so the popup gets only the object.
        popup.m_adsButton = sheet.AddButton(ButtonStyles.Purple with { Size = new Vector2(340, 112) }, "MRL_STR_MORE", popup.OnMoreAdsButtonPressed, icon: "Pictures/Icons/Video").At(Anchor.Bottom, 190, 44).Named("More").Object;
    }

    /// <summary>
    /// The flag asksAtStart decides four things: whether the popup can be closed, whether the back
    /// key has its own handler, how high the text stands and whether the legal links are shown.
    /// </summary>
    private static Template<AUserConsentPopup> Question(string title, string text, bool asksAtStart) => new(title, root =>
    {
        // The outer popup has to exist first, because Fill connects the buttons to its methods
        // while the inner one is made.
        var popup = root.Add<UserConsentPopup>();
        root.GetOrAdd<UiRect>().Stretch();
        popup.m_simplePopup = PopupTemplates.Make<SimplePopup>(title, 980, 560, Fill, Candy.Sky, canBeClosed: !asksAtStart).Instantiate(root);
        if (asksAtStart)
        {
            // Over the title there is no menu to go back to: the back key asks whether to leave. It comes last, or the popup had the key.
            var back = root.AddRect("Back").Size(0, 0).Object;
            // An object of no size cannot be pressed by a finger; it is there only for the back
            // key.
            back.Add<Button>().Clicked += popup.OnBackButtonPressed;
            // The handler must outlast a press: a player who chooses to stay can press the back
            // key again.
            back.Add<BackButton>().m_removeOnPress = false;
        }

        // Runs when the inner popup is instantiated, and takes the text, the flag and the outer
        // popup from the surrounding call.
        void Fill(SimplePopup inner, Plate sheet)
        {
            sheet.AddGuest();
            // With links below, the text moves up from 60 to 90 to make room for them.
            sheet.AddLabel(text, s_text).Width(840).Moved(0, asksAtStart ? 90 : 60);
            if (asksAtStart)
                sheet.AddLegalLinks(row => row.Moved(0, -40));
            var buttons = sheet.AddRow(40).At(Anchor.Bottom, 0, 44);
            buttons.AddButton(ButtonStyles.White, "MRL_STR_DENY", popup.OnDenyPress).Named("Deny");
            buttons.AddButton(ButtonStyles.Green with { Size = new Vector2(380, 112) }, "MRL_STR_ACCEPT", popup.OnAcceptPress).Named("Accept");
        }
    });
}
