/*
 * Builds five large reward visuals for the opening scene: item, Gub, Gub shards, artefact and
 * artefact shards. AddVisual makes the parts they have in common, and a callback adds what is
 * special to each. They share one Sparks object and the two tables of looks, s_rarities and
 * s_items. When a visual calls m_onRevealed with its colours, Celebrate plays the sound and throws
 * the sparks.
 */
using static Mirelo.GachaRewardItemVisual;

namespace Mirelo.Content;

/// <summary>The large pictures of the things out of a chest. The rarer something is, the more light, glitter and sound it gets.</summary>
internal static class ChestItems
{
    private const float FigureSize = 360;

    /// <summary>
    /// Light grows with the enum's number: value 0 gives one star, twirl alpha 0.3 and background
    /// alpha 0.4, while value 3 gives four stars, 0.75 and 0.76. The numbers should run from 0
    /// without gaps, because the Gub's row has one star object per entry here.
    /// </summary>
    private static readonly List<RarityColors> s_rarities = [.. Enum.GetValues<GubRarity>().Select(rarity => new RarityColors
    {
        rarity = rarity,
        color = Palette.Of(rarity),
        twirlColor = Color.Lerp(Palette.Of(rarity), Color.White, 0.35f).WithAlpha(0.3f + 0.15f * (int)rarity),
        background = Palette.Of(rarity).WithAlpha(0.4f + 0.12f * (int)rarity),
        stars = (int)rarity + 1,
        sound = Resources.Require<AudioClip>($"Sounds/Chests/{rarity}"),
        unknownGub = Resources.Require<Sprite>($"Pictures/Rewards/RandomGub{rarity}"),
    })];

    /// <summary>
    /// Things without a rarity of their own get a fixed number of stars, which also sets how many
    /// sparks they throw. Energy is no currency, so its entry has null.
    /// </summary>
    private static readonly List<ItemLook> s_items =
    [
        Item(CurrencyType.Soft, "MRL_STR_GACHA_REWARDS_SOFT", "Rewards/Coins5", 0, Candy.Gold, 1),
        Item(CurrencyType.Hard, "MRL_STR_GACHA_REWARDS_HARD", "Rewards/Gems4", 1, Candy.Mint, 3),
        Item(CurrencyType.LeaderboardToken, "MRL_STR_TOKEN_REWARD_TITLE", "Icons/Tokens", 12, Candy.Pink, 2),
        Item(CurrencyType.MagicCurrency, "MRL_STR_MAGIC_CURRENCY", "Rewards/MagicCurrency4", 14, Candy.Grape, 2),
        Item(null, "MRL_STR_GACHA_REWARDS_ENERGY", "Rewards/Energy3", 4, Candy.Sky, 1),
    ];

    public static void Add(GachaOpeningScene opening, Canvas canvas)
    {
        var sparks = canvas.AddChild<Sparks>(name: "Item sparks").Size(3000, 3000).Moved(0, 120);
        opening.m_singleItemVisual = AddVisual(opening, canvas, "Item", sparks, (visual, figure, _) =>
            visual.m_itemImage = figure.AddChild<Image>(image => image.KeepAspect = true, "Picture").Fill(-20));
        opening.m_singleGubVisual = AddVisual(opening, canvas, "Gub", sparks, (visual, figure, texts) =>
        {
            // Of the five visuals, the Gub alone gets a surprise clip, as it can first appear as
            // somebody unknown.
            visual.m_surpriseAnimName = ChestClips.SurpriseAppearing.Name;
            visual.m_gubContainer = AddGubPlace(figure);
            var stars = texts.AddRow(4).Moved(0, -46).Named("Stars");
            // Makes as many stars as there are rarities, so the visual can show the first few of
            // them.
            visual.m_stars = [.. s_rarities.Select(_ => stars.AddImage("Pictures/Icons/Star", 78).Object)];
        });
        opening.m_singleShardVisual = AddVisual(opening, canvas, "Gub shards", sparks, (visual, figure, texts) =>
        {
            visual.m_gubContainer = AddGubPlace(figure);
            figure.AddImage("Pictures/Icons/GubShards", 150).At(Anchor.BottomLeft, -60, -6);
            AddShards(visual, texts);
        });
        opening.m_singleArtefactVisual = AddVisual(opening, canvas, "Artefact", sparks, (visual, figure, _) =>
        {
            visual.m_artefactVisual = figure.AddArtefact().Scaled(1.9f);
            // Room for a description of two lines, above the ribbon's lip.
            visual.m_ribbonBack.Size(1160, 150).Moved(0, -24);
            visual.m_ribbon.Fill(80, 38, 80, 8);
        });
        opening.m_singleArtefactShardVisual = AddVisual(opening, canvas, "Artefact shards", sparks, (visual, figure, texts) =>
        {
            visual.m_artefactVisual = figure.AddArtefact().Scaled(1.7f);
            figure.AddImage("Pictures/Icons/ArtefactShards", 150).At(Anchor.BottomLeft, -30, -6);
            AddShards(visual, texts);
        });
    }

    private static GachaRewardItemVisual AddVisual(
        GachaOpeningScene opening, Canvas canvas, string name, Sparks sparks, Action<GachaRewardItemVisual, UiRect, UiRect> addParts)
    {
        var root = canvas.AddRect(name).Size(1400, 1000);
        // The component sits on the outer object, and the group inside is what moves, fades and
        // can be switched off. Hiding the group therefore leaves the component itself active.
        var group = root.AddRect("All").Size(1400, 1000);
        return root.Object.Add<GachaRewardItemVisual>(visual =>
        {
            (visual.m_scene, visual.m_visual) = (opening, group.Object);
            visual.m_background = group.AddGlow(Color.White, 1500).Moved(0, 110);
            visual.m_twirl = group.AddRays(Color.White, 1000).Moved(0, 120).GetInChildren<Image>()!;
            // "Unknown", "Figure" and "Texts" are the names ChestClips uses to find these
            // children. Renaming one here breaks its tracks there. The unknown picture and the
            // figure share size and place, so one can replace the other without a shift.
            visual.m_gubQuestionSign = group.AddChild<Image>(image => image.KeepAspect = true, "Unknown").Size(FigureSize, FigureSize).Moved(0, 118);
            var figure = group.AddRect("Figure").Size(FigureSize, FigureSize).Moved(0, 118);
            var texts = group.AddRect("Texts").Fill();
            visual.m_title = texts.AddLabel("", TextStyles.Title with { Size = 88 }).Moved(0, 425).With(label => label.MaxWidth = 1300);
            visual.m_ribbonBack = texts.AddPlate(PlateStyles.Ribbon(Candy.Milk)).Size(860, 112).Moved(0, -146).Named("Ribbon");
            visual.m_ribbon = visual.m_ribbonBack.AddLabel("", TextStyles.Heading with { LineHeight = 1.1f }).Fill(80, 22, 80, 12)
                .With(label => (label.AutoSizes, label.MaxFontSize) = (true, TextStyles.Heading.Size));
            visual.m_rarityColors = s_rarities;
            visual.m_itemLooks = s_items;
            // Comes after the common parts because the callbacks may change them: the artefact's
            // makes m_ribbonBack and m_ribbon larger.
            addParts(visual, figure, texts);

            // The clips on this group fade it, play sounds and report their progress, so the
            // canvas group, the SoundCue and the delegate must sit on the same object as the
            // ClipPlayer.
            group.Object.Add<CanvasGroup>();
            group.Object.Add<SoundCue>();
            group.Object.Add<GachaItemAnimationDelegate>(reports => reports.m_visual = visual);
            // Clips are started by name, so a name stored in the visual must belong to a clip
            // added here. SurpriseAppearing is added for all five, though just the Gub refers to
            // it.
            visual.m_animation = group.Object.Add<ClipPlayer>().Add(ChestClips.ItemAppearing, ChestClips.SurpriseAppearing, ChestClips.ItemHiding);
            (visual.m_animName, visual.m_hidingAnimationName) = (ChestClips.ItemAppearing.Name, ChestClips.ItemHiding.Name);
            visual.m_onRevealed = colors => Celebrate(sparks, colors);
        });
    }

    private static void AddShards(GachaRewardItemVisual visual, UiRect texts)
    {
        // The bar has a ClipPlayer of its own, so its pulse can run beside the clips of the whole
        // group.
        visual.m_shardsBar = texts.AddShardsBar(560, 58).Moved(0, -238);
        visual.m_shardsClip = visual.m_shardsBar.Object.Add<ClipPlayer>().Add(ChestClips.ShardsProgress);
        visual.m_upgradeAvailable = texts.AddImage("Pictures/Icons/ArrowUp", 92).Moved(330, -238).Named("Upgrade").Object;
        visual.m_upgradeAvailable.Add<ScaleTween>();
    }

    private static SceneObject AddGubPlace(UiRect figure) => figure.AddRect("Place").Fill(20).Object;

    private static void Celebrate(Sparks sparks, RarityColors colors)
    {
        SoundManager.Instance.PlaySfx(new SoundManager.SfxData { clip = colors.sound });
        // One star throws 8 sparks, and each further star adds 12: three stars give 32 and four
        // give 44.
        sparks.Throw(8 + 12 * (colors.stars - 1), ("Pictures/Effects/Star", colors.color), ("Pictures/Effects/Spark", Color.White), ("Pictures/Effects/Star", Candy.Gold.Light));
    }

    /// <summary>
    /// Colours come from the candy and not from a rarity, so the fields rarity and unknownGub keep
    /// their defaults. Coins have their own sound, and everything else, energy with its null
    /// currency included, gets the common one.
    /// </summary>
    private static ItemLook Item(CurrencyType? currency, string name, string picture, int icon, Candy candy, int stars) =>
        new(currency, name, Resources.Require<Sprite>("Pictures/" + picture), icon, new RarityColors
        {
            color = candy.Full,
            twirlColor = candy.Light.WithAlpha(0.35f),
            background = candy.Full.WithAlpha(0.45f),
            stars = stars,
            sound = Resources.Require<AudioClip>(currency == CurrencyType.Soft ? "Sounds/Chests/Coins" : "Sounds/Chests/Common"),
        });
}
