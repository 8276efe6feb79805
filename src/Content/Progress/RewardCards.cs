/*
 * Builds the reward card in code and wires its parts to RewardCommonVisual. OfferCard and
 * AddRewardCard both end in FillRewardCard, which lays out plate, shine, title and value, then has
 * AddPanels make one panel for each kind of reward and AddStars the row of stars. The panels lie
 * on the same spot, and the component gets them as separate objects to choose from. Pictures and
 * texts that depend on the reward stay empty until Init receives one.
 */
namespace Mirelo.Content;

/// <summary>The card that shows one reward, wherever something is given.</summary>
public static class RewardCards
{
    private static readonly Vector2 s_size = new(300, 380);

    /// <summary>
    /// The root of a template has no rectangle of its own yet, so one is added before the card is
    /// filled. This card also gets the button for looking into a chest.
    /// </summary>
    [Asset("Rewards/OfferCard")]
    public static Template<RewardCommonVisual> OfferCard() => new("RewardCard", root =>
        root.Add<UiRect>().Object.FillRewardCard(showType: true).WithChestInfo(GachaInfoButton.InfoButtonContext.Offer));

    public static RewardCommonVisual AddRewardCard(this EngineObject parent, bool showType = true) =>
        parent.AddRect("RewardCard").Object.FillRewardCard(showType);

    /// <summary>A chest on this card can be looked into.</summary>
    /// <param name="holder">The button hangs at its corner; the card itself unless given.</param>
    public static RewardCommonVisual WithChestInfo(this RewardCommonVisual card, GachaInfoButton.InfoButtonContext context, UiRect? holder = null)
    {
        // The size is read from the holder, so the card must be filled first. For the card itself,
        // 300 wide, the button becomes 90 and sticks out by 30 beyond the corner at the left and
        // at the top.
        holder ??= card.Object.UiRect!;
        var size = holder.Size.X * 0.3f;
        card.m_gachaInfoButton = holder.AddChestInfo(context, size).At(Anchor.TopLeft, -size / 3, size / 3);
        card.m_showInfoButton = true;
        return card;
    }

    private static RewardCommonVisual FillRewardCard(this SceneObject root, bool showType)
    {
        // Needs a root that already has a UiRect. The size is set first because the plate fills it
        // and WithChestInfo measures it.
        root.UiRect!.Size = s_size;
        var plate = root.AddPlate(PlateStyles.Card).Fill();
        var shine = plate.AddGlow(Candy.Gold.Light, 290).Moved(0, 30);
        return root.Add<RewardCommonVisual>(card =>
        {
            card.m_showRewardType = showType;
            card.m_shine = shine.Object;
            // A width of at most 270 leaves 15 at either side of the 300 wide card, for the title
            // as for the value.
            card.m_title = plate.AddLabel("", TextStyles.Text with { Size = 41 }).At(Anchor.Top, 0, -11).With(label => label.MaxWidth = 270);
            card.m_valueText = plate.AddLabel("", TextStyles.InkNumber with { Size = 44 }).At(Anchor.Bottom, 0, 24).With(label => label.MaxWidth = 270);
            AddPanels(card, plate);
            AddStars(card, plate);
        });
    }

    private static void AddPanels(RewardCommonVisual card, Plate plate)
    {
        var gub = Panel(plate, "Gub");
        card.m_gubReward = gub.Object;
        card.m_gubContainer = gub.AddRect("Figure").Size(160, 160).Moved(0, -26).Object; // flames and leaves reach beyond it
        var shards = Panel(plate, "Shards");
        card.m_shardsContainer = shards.AddRect("Figure").Size(160, 160).Moved(0, -26).Object;
        shards.AddImage("Pictures/Icons/GubShards", 96).At(Anchor.BottomLeft, -26, -6); // the turtle's face is on the right
        card.m_shardsReward = shards.Object;

        var currency = Panel(plate, "Currency");
        card.m_currencyImage = Picture(currency);
        // A currency is looked up here by its type, so a new one that can be a reward needs its
        // own entry.
        card.m_currencySprites = new()
        {
            [CurrencyType.Soft] = Resources.Require<Sprite>("Pictures/Rewards/Coins3"),
            [CurrencyType.Hard] = Resources.Require<Sprite>("Pictures/Rewards/Gems3"),
            [CurrencyType.LeaderboardToken] = Resources.Require<Sprite>("Pictures/Icons/Tokens"),
            [CurrencyType.MagicCurrency] = Resources.Require<Sprite>("Pictures/Rewards/MagicCurrency3"),
        };
        card.m_currenciesReward = currency.Object;
        // The chain ends at the picture, so its parent is taken to get the whole panel, as with
        // the other rewards.
        card.m_energyReward = Panel(plate, "Energy").AddImage("Pictures/Rewards/Energy2", 220).Object.Parent;

        var chest = Panel(plate, "Chest");
        card.m_gachaImage = Picture(chest);
        card.m_gachaCountText = chest.AddLabel("", TextStyles.Title with { Size = 88 }).At(Anchor.BottomRight, 18, -22);
        card.m_gachaReward = chest.Object;
        card.m_visualSettings = Resources.Require<GachaItemVisualSettings>("Settings/GachaSettings");

        var surprise = Panel(plate, "RandomGub");
        card.m_gubRandomImg = Picture(surprise);
        card.m_randomRarityReward = surprise.Object;
        // Made from the enum, so that a new rarity needs only a picture named after it: Legendary
        // loads RandomGubLegendary. The number of stars is the enum's value plus one, which gives
        // one star for value 0.
        card.m_randomRaritySettings = [.. Enum.GetValues<GubRarity>().Select(rarity => new RewardCommonVisual.RandomRaritySetting
        {
            gubRarity = rarity,
            stars = (int)rarity + 1,
            sprite = Resources.Require<Sprite>($"Pictures/Rewards/RandomGub{rarity}"),
        })];

        var artefact = Panel(plate, "Artefact");
        card.m_artefactVisual = artefact.AddArtefact();
        card.m_artefactArea = artefact.Object;
        var artefactShards = Panel(plate, "ArtefactShards");
        card.m_artefactShardsVisual = artefactShards.AddArtefact();
        artefactShards.AddImage("Pictures/Icons/ArtefactShards", 96).At(Anchor.BottomLeft, -10, -6);
        card.m_artefactShardsContainer = artefactShards.Object;
    }

    private static void AddStars(RewardCommonVisual card, Plate plate)
    {
        var stars = plate.AddRow(-6).At(Anchor.Bottom, 0, 82);
        card.m_starsContainer = stars.Object;
        // One star per rarity. That is enough for the highest count above as long as the enum's
        // values start at 0 and leave no gaps.
        card.m_stars = [.. Enum.GetValues<GubRarity>().Select(_ => stars.AddImage("Pictures/Icons/Star", 44).Object)];
    }

    /// <summary>
    /// The shared size and place make the panels lie exactly over one another, a little above the
    /// middle to leave room for stars and value.
    /// </summary>
    private static UiRect Panel(Plate plate, string name) => plate.AddRect(name).Size(230, 230).Moved(0, 28);

    /// <summary>
    /// Has no sprite yet. With KeepAspect, pictures of different shapes fit the panel without being
    /// distorted.
    /// </summary>
    private static Image Picture(UiRect panel) => panel.AddChild<Image>(image => image.KeepAspect = true, "Picture").Fill();
}
