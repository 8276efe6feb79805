/*
 * Shows the chosen artefact in a slot and opens a popup with a card for each one. The choice is
 * kept in match.Artefact, where null means none. A press on a card goes to Choose, which writes
 * the match and then refreshes both views, the popup through its own Show and the slot through the
 * callback passed along from Add. Both read the match again, so neither keeps a copy of the
 * choice.
 */
using static QModules.Localization.Localization;

namespace Mirelo.Content;

/// <summary>Beside the Gub: the active artefact that it takes into the match. A press opens all of them.</summary>
internal static class ArtefactChoice
{
    private const string NothingPicture = "Pictures/Icons/Cross";
    private const int Columns = 6;

    /// <summary>
    /// Six columns and five gaps of 16 take 6 * 212 + 80 = 1352 of the sheet's 1450.
    /// </summary>
    private static readonly Vector2 s_cardSize = new(212, 210);

    public static void Add(Canvas canvas, FreeMatch match, float bottom)
    {
        var slot = canvas.AddImage("Pictures/Hud/ArtefactReady").Size(124, 130).At(Anchor.Bottom, 812, bottom + 58).Named("Artefact");
        var picture = slot.AddChild<Image>(image => image.KeepAspect = true, "Picture").Size(84, 84).Moved(0, 5);
        var name = canvas.AddLabel("", TextStyles.Number with { Size = 32 }).At(Anchor.Bottom, 812, bottom + 14).With(label => label.MaxWidth = 230);
        slot.Object.Add<Button>().Clicked += () => Open(canvas, match, Show);
        Show();

        // Runs once at the start and again after each choice, and each time the slot pops.
        void Show()
        {
            picture.Sprite = Resources.Require<Sprite>(PictureOf(match.Artefact));
            name.Text = NameOf(match.Artefact);
            Tween.Pop(slot.Object, strength: 0.12f);
        }
    }

    /// <summary>
    /// Makes a new template for each press, because the fill method is bound to this match and this
    /// callback.
    /// </summary>
    private static void Open(Canvas canvas, FreeMatch match, Action changed) =>
        PopupTemplates.Make<ArtefactChoicePopup>("MRL_STR_FREE_MATCH_ARTEFACT", 1450, 760, (_, sheet) => Fill(sheet, match, changed), Candy.Grape)
            .Instantiate(canvas.Object);

    private static void Fill(Plate sheet, FreeMatch match, Action changed)
    {
        var text = sheet.AddLabel("", TextStyles.Text with { Size = 36 }).At(Anchor.Bottom, 0, 54).With(label => label.MaxWidth = 1200);
        var grid = sheet.AddGrid(Columns, s_cardSize, new Vector2(16, 18)).Moved(0, 14);
        // The leading null becomes the card for no artefact. Each card's handler keeps its own id.
        foreach (var id in FreeMatch.Artefacts.Prepend(null))
            AddCard(grid, id).Clicked += () => Choose(id);
        Show();

        // The match must be written first, since both refreshes read it. The popup stays open, so
        // the player can go on comparing.
        void Choose(string? id)
        {
            match.Artefact = id;
            Show();
            changed();
        }

        void Show()
        {
            var description = match.Artefact == null ? "" : GetTranslation(ArtefactManager.Instance.GetArtefactData(match.Artefact).descriptionId);
            text.Text = match.Artefact == null ? "" : $"{description} {GetTranslation("MRL_STR_FREE_MATCH_ARTEFACT_HINT")}";
            // Cards are recognised by name, so AddCard has to name them by id, with "None" for
            // null, and no artefact may have that id. Every child of the grid needs a "Chosen"
            // mark.
            foreach (var card in grid.Object.Children)
                card.Find("Chosen")!.SetActive(card.Name == (match.Artefact ?? "None"));
        }
    }

    private static Button AddCard(GridLayout grid, string? id)
    {
        var card = grid.AddPlate(PlateStyles.Card).Named(id ?? "None");
        card.AddChild<Image>(image => (image.Sprite, image.KeepAspect) = (Resources.Require<Sprite>(PictureOf(id)), true)).Size(116, 116).Moved(0, 24);
        card.AddLabel(NameOf(id), TextStyles.Text with { Size = 30 }).At(Anchor.Bottom, 0, 18).With(label => label.MaxWidth = s_cardSize.X - 32);
        card.AddImage("Pictures/Icons/Check", 72).At(Anchor.TopRight, 16, 16).Named("Chosen").Object.Add<ScaleTween>();
        return card.Object.Add<Button>();
    }

    private static string PictureOf(string? id) => id == null ? NothingPicture : $"Pictures/Artefacts/{id}";

    private static string NameOf(string? id) =>
        GetTranslation(id == null ? "MRL_STR_FREE_MATCH_ARTEFACT_NONE" : ArtefactManager.Instance.GetArtefactData(id).nameId);

    /// <summary>
    /// Adds nothing but a name of its own, which PopupTemplates.Make gives to the template.
    /// </summary>
    private sealed class ArtefactChoicePopup : SimplePopup;
}
