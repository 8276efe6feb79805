namespace Mirelo.Content;

/// <summary>Artefacts as cards: alone, and in the list of all.</summary>
public static class ArtefactCards
{
    private const float Size = 180;

    private static readonly Template<ArtefactGroupVisual> s_title = new("Title", title =>
    {
        title.Add<UiRect>().Size = new Vector2(760, 70);
        var label = title.AddLabel("", TextStyles.InkHeading).With(made => made.MaxWidth = 760);
        title.Add<ArtefactGroupVisual>(made => made.m_localizedText = label);
    });

    public static ArtefactVisual AddArtefact(this EngineObject parent, bool withShards = false)
    {
        var plate = parent.AddPlate(PlateStyles.Card).Size(Size, Size).Named("Artefact");
        var icon = plate.AddChild<Image>(image => image.KeepAspect = true, "Icon").Fill(26, 42, 26, 14);
        var tribe = plate.AddChild<Image>(image => image.KeepAspect = true, "Tribe").Size(52, 52).At(Anchor.TopLeft, -10, 10);
        var visual = plate.Object.Add<ArtefactVisual>(made =>
        {
            made.m_visualSettings = Resources.Require<ArtefactVisualSettings>("Settings/ArtefactVisualSettings");
            (made.m_plate, made.m_icon, made.m_tribe) = (plate, icon, tribe);
            made.m_levelText = plate.AddLabel("", TextStyles.Caption).At(Anchor.Bottom, 0, 8);
            made.m_lockIcon = plate.AddImage("Pictures/Icons/Lock", 76).At(Anchor.BottomRight, 14, -14).Object;
            made.m_installedIcon = plate.AddImage("Pictures/Icons/Check", 64).At(Anchor.BottomRight, 14, -10).Object;
            made.m_notificationsMark = plate.AddAttentionMark();
        });
        if (withShards)
            AddShards(visual, plate);
        return visual;
    }

    /// <summary>The list of artefacts in a container of this width, which grows as long as it needs.</summary>
    public static ArtefactsList AddArtefactsList(this EngineObject parent, float width, int columns)
    {
        var container = parent.AddRect("Artefacts").Size(width, 100);
        return container.Object.Add<ArtefactsList>(list =>
        {
            list.m_artefactContainer = container;
            list.m_artefactButtonVisual = Card(withShards: true);
            list.m_artefactButtonVisualNoBar = Card(withShards: false);
            list.m_artefactGroupTitle = s_title;
            list.m_unlockedDisplayOptions = new() { showLevel = true, showName = true, showShards = true, showInstalled = true };
            list.m_lockedDisplayOptions = new() { showName = true };
            list.m_unvailableDisplayOptions = new() { showName = true, hideNotifications = true };
            list.m_layoutSettings =
            [
                Group("MRL_STR_ARTEFACT_GROUPS_UNLOCKED", width / columns, columns, cardHeight: 310),
                Group("MRL_STR_ARTEFACT_GROUPS_LOCKED", width / columns, columns, cardHeight: 260),
                Group("MRL_STR_ARTEFACT_GROUPS_NOT_FITTING", width / columns, columns, cardHeight: 260),
            ];
        });
    }

    private static ArtefactsList.GroupLayoutSettings Group(string id, float cardWidth, int columns, float cardHeight) => new()
    {
        groupNameList = [id],
        layoutSettings = new()
        {
            columns = columns,
            horizontalSpacing = cardWidth,
            verticalSpacing = cardHeight,
            // Seen from the middle of the last row above; the first title has nothing above it.
            verticalTitleSpacing = 270,
            verticalMargin = -210,
            verticalTitleToElementSpacing = 150,
            scale = Vector2.One,
        },
    };

    private static Template<SlotDetailVisual> Card(bool withShards) => new("Card", card =>
    {
        card.Add<UiRect>().Size = new Vector2(Size);
        var artefact = card.AddArtefact(withShards);
        var name = card.AddLabel("", TextStyles.Text with { Size = 28 }).At(Anchor.Bottom, 0, withShards ? -92 : -44).With(label => label.MaxWidth = Size + 50);
        var detail = card.Add<SlotDetailVisual>(made => (made.m_artefactVisual, made.m_name) = (artefact, name));
        card.Add<Button>().Clicked += detail.OnListItemPressed;
    });

    private static void AddShards(ArtefactVisual visual, Plate plate)
    {
        visual.m_shardsBar = plate.AddShardsBar(Size, 42).At(Anchor.Bottom, 0, -48);
        visual.m_maxLevelText = plate.AddLabel("MRL_STR_ARTEFACT_MAX_LEVEL", TextStyles.Caption).At(Anchor.Bottom, 0, -46);
        visual.m_gubLowLevelText = plate.AddLabel("", TextStyles.InkNumber with { Size = 28 }).At(Anchor.Bottom, 0, -46).With(label => label.MaxWidth = Size + 50);
    }
}
