namespace Mirelo.Content;

/// <summary>Where the player looks after the artefacts: all of them, those of one Gub, and each by itself.</summary>
public static class ArtefactPopups
{
    private const float Width = 1340;
    private const float Height = 900;
    private const int Columns = 5;

    [Asset("Popups/StageSelection/PopupArtefacts")]
    public static Template<PopupArtefacts> All() => PopupTemplates.Make<PopupArtefacts>("MRL_STR_ARTEFACT_POPUP_GALLERY", Width, Height, (popup, sheet) =>
    {
        (popup.m_artefactsList, _) = AddList(sheet, top: 76);
        popup.m_popupArtefactDetails = ArtefactDetailPopups.Details;
        sheet.AddCurrencyPlate(opensShop: false, CurrencyType.MagicCurrency).Scaled(0.85f).At(Anchor.TopLeft, 40, -10);
    }, Candy.Grape);

    [Asset("Popups/PopupGubArtefacts")]
    public static Template<PopupGubArtefacts> OfGub() => PopupTemplates.Make<PopupGubArtefacts>(" ", Width, Height, (popup, sheet) =>
    {
        popup.m_titleText = sheet.Object.Find("Ribbon/Title")!.Get<Label>()!;
        popup.m_rarityVisuals = sheet.AddRarityColors();
        popup.m_artefactVisualSettings = Resources.Require<ArtefactVisualSettings>("Settings/ArtefactVisualSettings");
        popup.m_popupArtefactDetails = ArtefactDetailPopups.Details;

        (popup.m_artefactsList, popup.m_scrollView) = AddList(sheet, top: 342);
        popup.m_scrollbar = popup.m_scrollView.VerticalBar!.Object;
        popup.m_slotContainer = sheet.AddArtefactSlots(1180, areButtons: true).At(Anchor.Top, 0, -86);
        sheet.AddCurrencyPlate(opensShop: false, CurrencyType.MagicCurrency).Scaled(0.85f).At(Anchor.TopLeft, 40, -10);
        popup.m_coverGroup = AddCover(popup, sheet);
    }, Candy.Grape);

    /// <summary>Lets a popup's ribbon and cross take the colour of a Gub's rarity.</summary>
    internal static GubCardVisual AddRarityColors(this Plate sheet) => sheet.Object.Add<GubCardVisual>(look => look.m_plates =
    [
        (sheet.Object.Find("Ribbon")!.Get<Plate>()!, rarity => PlateStyles.Ribbon(Palette.Candy(rarity))),
        (sheet.Object.Find("Close")!.Get<Plate>()!, rarity => PlateStyles.RoundButton(Palette.Candy(rarity))),
    ]);

    /// <summary>A press on it leaves everything as it was.</summary>
    private static CanvasGroup AddCover(PopupGubArtefacts popup, Plate sheet)
    {
        var cover = sheet.AddPlate(new PlateStyle { Radius = 28, Face = Palette.Dimmed.WithAlpha(0.88f) }).Fill(40, 40, 40, 342).Named("Cover");
        cover.AddImage("Pictures/Icons/Hand", 120).Moved(0, 70);
        cover.AddLabel("MRL_STR_ARTEFACTS_INSTALL_HINT", TextStyles.Heading).Moved(0, -40).With(label => label.MaxWidth = 1100);
        cover.Object.Add<Button>(button => (button.Squashes, button.Glows) = (false, false)).Clicked += popup.OnCoverPressed;
        // The back key gives up the choice, not the whole popup.
        cover.Object.Add<BackButton>();
        popup.m_coverAnim = cover.Object.Add<ClipPlayer>().Add(new Clip("Cover").Alpha("", (0, 0), (0.2f, 1)));
        var group = cover.Object.Add<CanvasGroup>();
        cover.Object.SetActive(false);
        return group;
    }

    private static (ArtefactsList, ScrollView) AddList(Plate sheet, float top)
    {
        var window = sheet.AddPlate(PlateStyles.Inset).Fill(40, 40, 40, top).Named("List");
        window.Object.Add<Mask>(mask => (mask.Radius, mask.Inset) = (24, 4));
        var list = window.AddArtefactsList(Width - 120, Columns).At(Anchor.Top, -10, 0);
        var view = window.Object.Add<ScrollView>(scroll => scroll.Content = list.m_artefactContainer);
        window.AddScrollBar(view);
        return (list, view);
    }
}
