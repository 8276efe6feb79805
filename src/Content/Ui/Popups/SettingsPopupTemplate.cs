/*
 * Lays out the settings popup: two switches, four wide buttons in rows of two, and the small print
 * at the bottom. Fill runs once PopupTemplates.Make has built the sheet; it wires the buttons to
 * the popup's methods and stores in its fields the parts that the popup works with later.
 * AddSmallPrint does the same for the player's ID, the legal links, the version and the community
 * button.
 */
namespace Mirelo.Content;

internal static class SettingsPopupTemplate
{
    /// <summary>
    /// Two of them and the gap of 28 make 1108, which leaves 66 on either side of the sheet's 1240.
    /// </summary>
    private const float Column = 540;

    /// <summary>
    /// The picture is a child made before the component, which needs a reference to it. No sprite
    /// is set here.
    /// </summary>
    private static readonly Template<FloatingImage> s_copied = new("Copied", root =>
    {
        root.Add<UiRect>().Size = new Vector2(90, 90);
        var image = root.AddChild<Image>(made => made.KeepAspect = true, "Picture").Fill();
        root.Add<FloatingImage>(made => made.m_image = image);
    });

    [Asset("Popups/StageSelection/SettingsPopup")]
    public static Template<SettingsPopup> Template() => PopupTemplates.Make<SettingsPopup>("MRL_STR_SETTINGS", 1240, 800, Fill, Candy.Sky);

    private static void Fill(SettingsPopup popup, Plate sheet)
    {
        var lines = sheet.AddColumn(24).At(Anchor.Top, 0, -96);
        var sounds = lines.AddRow(28);
        popup.m_musicToggle = AddSwitch(sounds, "Music", "MRL_STR_SETTINGS_MUSIC");
        popup.m_soundToggle = AddSwitch(sounds, "Sound", "MRL_STR_SETTINGS_SOUND");
        var choices = lines.AddRow(28);
        AddButton(choices, ButtonStyles.Green, "MRL_STR_LANGUAGE_NAME", popup.OnLanguagePressed, "Language", "Pictures/Icons/Refresh");
        var ads = AddButton(choices, ButtonStyles.Blue, "MRL_STR_SETTINGS_PERSONALISED", popup.OnPersonaliseAdsPressed, "Personalised ads");
        // The popup needs the label rather than the button, so it is fetched from the button's
        // children.
        popup.m_personalisedText = ads.GetInChildren<Label>()!;
        var help = lines.AddRow(28);
        AddButton(help, ButtonStyles.Blue, "MRL_STR_SETTINGS_SUPPORT", popup.OnSupportPressed, "Support");
        AddButton(help, ButtonStyles.Blue, "MRL_STR_SETTINGS_RESTORE_PURCHASES", popup.OnRestorePurchasePressed, "Restore purchases");
        popup.m_supportUrl = LegalLinks.Home + "support";
        AddSmallPrint(popup, sheet);
    }

    private static void AddSmallPrint(SettingsPopup popup, Plate sheet)
    {
        popup.m_playerIdText = sheet.AddLabel("", TextStyles.Text with { Size = 34 }).Height(60).At(Anchor.Bottom, 0, 168).With(label => label.MaxWidth = 1100);
        // The label is itself the button, so a press on the ID reaches the popup.
        popup.m_playerIdText.Object.Add<Button>().Clicked += popup.OnPlayerIdPressed;
        (popup.m_copyIcon, popup.m_floatingImageTemplate) = (Resources.Require<Sprite>("Pictures/Icons/Copy"), s_copied);
        var legal = sheet.AddRow(70).At(Anchor.Bottom, 0, 96);
        popup.m_tosText = legal.AddPageLink("terms");
        popup.m_privacyText = legal.AddPageLink("privacy");
        popup.m_gameVersionText = sheet.AddLabel("", TextStyles.SmallPrint).At(Anchor.Bottom, 0, 48);
        var community = sheet.AddButton(ButtonStyles.Square(Candy.Pink, 104), icon: "Pictures/Icons/Community").At(Anchor.BottomRight, -44, 48).Named("Community");
        // Add returns the new component, so the click is bound to this very SocialButton, with its
        // address already set.
        community.Clicked += community.Object.Add<SocialButton>(social => social.m_url = LegalLinks.Community).OnButtonTapped;
    }

    /// <summary>
    /// The icon's name serves twice, for the card and for the picture: "Music" loads
    /// Pictures/Icons/Music. The label starts at 126, clear of the icon that ends at 26 + 84 = 110,
    /// and its width is limited to leave room for the switch.
    /// </summary>
    private static Toggle AddSwitch(RowLayout line, string icon, string textId)
    {
        var card = line.AddPlate(PlateStyles.Card).Size(Column, 124).Named(icon);
        card.AddImage($"Pictures/Icons/{icon}", 84).At(Anchor.Left, 26, 4);
        card.AddLabel(textId, TextStyles.InkHeading with { Size = 42 }).At(Anchor.Left, 126, 4).With(label => label.MaxWidth = 224);
        return card.AddSwitch(isOn: true).At(Anchor.Right, -28, 4);
    }

    /// <summary>
    /// Overrides the size of whatever style comes in, so that the buttons line up with the cards of
    /// the switches.
    /// </summary>
    private static Button AddButton(RowLayout line, ButtonStyle style, string textId, Action clicked, string name, string? icon = null) =>
        line.AddButton(style with { Size = new Vector2(Column, 112) }, textId, clicked, icon).Named(name);
}
