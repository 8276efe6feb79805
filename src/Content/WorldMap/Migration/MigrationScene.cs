/*
 * Sets up the popup that explains the change between two maps in four pages. SetUp makes the
 * canvas, and Fill lays out one picture, one text and a row of dots that serve the pages in turn.
 * Direction is called twice, so the popup holds title, texts and pictures both for the hex map and
 * for the old one; nothing here chooses between them or turns a page.
 */
namespace Mirelo.Content;

/// <summary>Explains the other map to somebody who knows one already.</summary>
internal static class MigrationScene
{
    /// <summary>
    /// Texts and dots are counted by this, pictures by the length of the two arrays below, so the
    /// arrays have to keep the same number of entries.
    /// </summary>
    private const int Pages = 4;

    private static readonly string[] s_hexPictures = ["Icons/Map", "Map/CellSelected", "Icons/Trophy", "Icons/Crown"];
    private static readonly string[] s_oldPictures = ["Icons/Flag", "Icons/Trophy", "Icons/Gift", "Icons/Crown"];

    [SceneSetup(HexMapMigrationPopup.SCENE_NAME)]
    public static void SetUp(Scene scene)
    {
        var canvas = scene.Add("Migration").Add<Canvas>(canvas => canvas.Order = CanvasOrder.ScenePopups);
        ScenePopups.Add<HexMapMigrationPopup>(canvas, "", 1080, 860, Candy.Sky, Fill);
    }

    private static void Fill(HexMapMigrationPopup popup, Plate sheet)
    {
        popup.m_titleText = sheet.Object.Find("Ribbon/Title")!.Get<Label>()!;
        (popup.m_localizationHexMapIntroTitleId, popup.m_listLocalizationHexMapIntroIds, popup.m_listHexMapIntroSprites) = Direction("MRL_STR_HEX_MAP_POPUP_INTRO_", s_hexPictures);
        (popup.m_localizationOldMapIntroTitleId, popup.m_listLocalizationOldMapIntroIds, popup.m_listOldMapIntroSprites) = Direction("MRL_STR_OLD_MAP_POPUP_INTRO_", s_oldPictures);

        var window = sheet.AddPlate(new PlateStyle { Radius = 36, Face = "#8FE3FF #3FA9F0", Outline = Palette.Outline, OutlineWidth = 6 }).Size(820, 400).At(Anchor.Top, 0, -92).Named("Window");
        var view = window.AddRect("View").Fill(6);
        view.Object.Add<Mask>();
        // Inside the outline the view is 808 by 388, about 896 from corner to corner, so rays of
        // 1000 fill it and the mask cuts off what sticks out.
        view.AddRays(Color.White.WithAlpha(0.5f), 1000);
        popup.m_mainImage = view.AddChild<Image>(image => image.KeepAspect = true, "Picture").Size(300, 300);
        popup.m_descriptionText = sheet.AddLabel("", TextStyles.Text with { Size = 44 }).Size(900, 130).At(Anchor.Bottom, 0, 212);

        var dots = sheet.AddRow(18).At(Anchor.Bottom, 0, 176).Named("Dots");
        popup.m_listDots = [.. Enumerable.Range(0, Pages).Select(_ =>
            dots.AddPlate(new PlateStyle { Radius = 12, Outline = Palette.Outline, OutlineWidth = 4 }).Size(26, 26))];
        (popup.m_pageSelectedColor, popup.m_pageUnSelectedColor) = (Candy.Gold.Full, Color.White);

        popup.m_backButton = sheet.AddButton(ButtonStyles.Square(Candy.Sky, 112), icon: "Pictures/Icons/Back").At(Anchor.BottomLeft, 60, 44).Named("Back");
        popup.m_forwardButton = sheet.AddButton(ButtonStyles.Square(Candy.Sky, 112), icon: "Pictures/Icons/Forward").At(Anchor.BottomRight, -60, 44).Named("Forward");
        popup.m_completeButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK").At(Anchor.Bottom, 0, 44).Named("OK");
        popup.m_completeButton.Object.Add<BackButton>();
    }

    /// <summary>
    /// For the hex map this gives MRL_STR_HEX_MAP_POPUP_INTRO_TITLE and the same prefix with 1 to
    /// 4; page 1 goes with the first picture.
    /// </summary>
    private static (string Title, List<string> Texts, List<Sprite> Pictures) Direction(string text, string[] pictures) => (
        text + "TITLE",
        [.. Enumerable.Range(1, Pages).Select(page => text + page)],
        [.. pictures.Select(picture => Resources.Require<Sprite>($"Pictures/{picture}"))]);
}
