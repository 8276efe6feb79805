/*
 * Builds the last view of the chest scene, in which the rewards stand side by side, and the
 * template for their cards. Add nests three rectangles: a room across the canvas, a rectangle that
 * can be scaled, and the row itself. The scene gets all three together with the template and the
 * card's width, so it can fill the row and shrink it to the room. Each card carries a place for
 * every kind of thing it may have to show.
 */
namespace Mirelo.Content;

/// <summary>At the end all things lie there in a row to be claimed.</summary>
internal static class ChestRow
{
    /// <summary>
    /// Sets the card, the height of the room and the width told to the scene, so these change
    /// together.
    /// </summary>
    private static readonly Vector2 s_cardSize = new(270, 350);

    /// <summary>
    /// Reads s_cardSize, which therefore stands above: static fields are set in the order in which
    /// they are written.
    /// </summary>
    private static readonly Template<GachaListRewardItem> s_card = new("Card", root =>
    {
        root.Add<UiRect>().Size = s_cardSize;
        var plate = root.AddPlate(PlateStyles.Card).Fill().Named("Card");
        root.Add<SoundCue>();
        root.Add<GachaListRewardItem>(card =>
        {
            (card.m_container, card.m_back) = (plate.Object, plate);
            card.m_animation = root.Add<ClipPlayer>().Add(ChestClips.CardAppearing);
            // Long names shrink to stay within 226 by 68; short ones grow no larger than 42.
            card.m_title = plate.AddLabel("", TextStyles.InkNumber with { LineHeight = 1 }).Size(226, 68).At(Anchor.Bottom, 0, 27).With(label => (label.AutoSizes, label.MaxFontSize) = (true, 42));
            AddThings(card, plate);
            // Only a currency with an entry has a picture on these cards; another one to be shown
            // here needs a line of its own.
            card.m_currencySprites = new()
            {
                [CurrencyType.Soft] = Picture("Rewards/Coins3"),
                [CurrencyType.Hard] = Picture("Rewards/Gems3"),
                [CurrencyType.LeaderboardToken] = Picture("Icons/Tokens"),
                [CurrencyType.MagicCurrency] = Picture("Rewards/MagicCurrency3"),
            };
            card.m_energySprite = Picture("Rewards/Energy2");
            (card.m_rarityStyles, card.m_tribeStyles) = (PlateStyles.Framed, PlateStyles.Framed);
        });
    });

    public static void Add(GachaOpeningScene opening, Canvas canvas)
    {
        var group = canvas.AddRect("All things").Fill();
        opening.m_rewardsContainer = group.Object;
        group.AddRays(Candy.Gold.Light.WithAlpha(0.22f), 1500).Moved(0, 20).Object.PlayAtOnce(ChestClips.RaysAppear);
        group.AddChild<FallingPaper>(name: "Confetti").Fill();
        opening.m_itemsContainer = group.AddRect("Room").FillWidth(Anchor.Center, s_cardSize.Y, margin: 70, y: 10);
        opening.m_itemsScalingContainer = opening.m_itemsContainer.AddRect("Scaled");
        opening.m_itemsLayout = opening.m_itemsScalingContainer.AddRow(26);
        (opening.m_card, opening.m_cardWidth) = (s_card, s_cardSize.X);
        // Hangs on the canvas and not in the group, so switching the group leaves the ribbon
        // alone. That is why the scene gets it separately.
        var title = canvas.AddTitleRibbon("MRL_STR_CONGRATULATIONS", Candy.Berry, 900, 140).At(Anchor.Top, 0, -110);
        title.Object.Add<ScaleTween>();
        opening.m_finalTitle = title.Object;
    }

    /// <summary>
    /// The five places lie exactly on one another, so only the one that fits the reward may be
    /// visible at a time.
    /// </summary>
    private static void AddThings(GachaListRewardItem card, Plate plate)
    {
        card.m_mainContainerImage = Place(plate, "Thing").AddChild<Image>(image => image.KeepAspect = true).Fill();
        card.m_mainGubContainer = Place(plate, "Gub").AddRect("Figure").Fill(12).Object;
        var shards = Place(plate, "Gub shards");
        (card.m_shardContainer, card.m_shardGubContainer) = (shards.Object, shards.AddRect("Figure").Fill(12).Object);
        shards.AddImage("Pictures/Icons/GubShards", 88).At(Anchor.BottomLeft, -28, -8);
        card.m_artefactMainVisual = Place(plate, "Artefact").AddArtefact();
        var artefactShards = Place(plate, "Artefact shards");
        (card.m_artefactShardsContainer, card.m_artefactShardsVisual) = (artefactShards.Object, artefactShards.AddArtefact());
        artefactShards.AddImage("Pictures/Icons/ArtefactShards", 88).At(Anchor.BottomLeft, -14, -8);
    }

    /// <summary>
    /// Reaches from 71 below the card's middle to 139 above it, which leaves the lowest 104 of the
    /// 350 for the title.
    /// </summary>
    private static UiRect Place(Plate plate, string name) => plate.AddRect(name).Size(210, 210).Moved(0, 34);

    private static Sprite Picture(string path) => Resources.Require<Sprite>("Pictures/" + path);
}
