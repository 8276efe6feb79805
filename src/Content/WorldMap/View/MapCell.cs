/*
 * Builds the object tree of one map cell in code and hands its parts to HexMapCell. The template
 * first sets up the root with the cell, its clip player, touch area and button, then fills one
 * body through AddPlates, AddSegments and AddContent. Those methods store in the cell's fields
 * what it has to reach directly; other children are only given a name, by which clips can find
 * them. Renaming a child therefore means changing the clips too. Sizes and places are those before
 * the root's scale.
 */
namespace Mirelo.Content;

/// <summary>The template of a cell. Its children are named in <see cref="CellPoses"/>.</summary>
internal static class MapCell
{
    /// <summary>Between the cells there is land to see.</summary>
    private const float Scale = 0.85f;

    /// <summary>
    /// The first and last keys are equal, so the loop closes without a jump. The heights of 126 to
    /// 142 lie beyond 94, half the height of the cell, which keeps the arrow above it.
    /// </summary>
    private static readonly Clip s_bobbing = new Clip("Bobbing", WrapMode.Loop).Position("", (0, new(0, 126)), (0.5f, new(0, 142)), (1, new(0, 126)));
    /// <summary>
    /// Size and opacity run against each other: at 0.7 s the glow is largest, 1.1, and faintest,
    /// 0.55.
    /// </summary>
    private static readonly Clip s_pulsing = new Clip("Pulsing", WrapMode.Loop).Scale("", (0, 1.02f), (0.7f, 1.1f), (1.4f, 1.02f)).Alpha("", (0, 1), (0.7f, 0.55f), (1.4f, 1));

    public static readonly Template<HexMapCell> Template = new("Cell", root =>
    {
        root.Add<UiRect>().Size = new Vector2(168, 188);
        // Set on the root, so it shrinks everything below: the 168 by 188 of the cell becomes
        // about 143 by 160.
        root.LocalScale = new Vector2(Scale);
        var cell = root.Add<HexMapCell>();
        cell.m_hexMapSettings = MapStage.Settings;
        cell.m_hexMapVisualSettings = MapStage.Visuals;
        cell.m_clips = CellPoses.Clips;
        cell.m_animation = root.Add<ClipPlayer>();
        root.Add<SoundCue>();
        cell.m_mapTouch = root.Add<MapTouch>();
        // Sets GreysWhenOff to false and Squashes to true, so a cell whose button is off keeps its
        // own colours.
        cell.m_mainButton = root.Add<Button>(button => (button.GreysWhenOff, button.Squashes) = (false, true));

        // Siblings keep the order in which they are added: the glow comes before the body, the
        // flash and the arrow after it.
        root.AddImage("Pictures/Map/CellGlow").Named("Glow").Moved(0, 0).Object.PlayAtOnce(s_pulsing);
        var body = root.AddRect("Body").Size(168, 188);
        AddPlates(cell, body);
        AddSegments(cell, body);
        AddContent(cell, body);
        // Starts switched off and, unlike the glow and the arrow, plays nothing by itself.
        root.AddImage("Pictures/Effects/Glow", 260).Named("Flash").With(flash => flash.Color = Color.FromHex("#FFF6C8")).Object.SetActive(false);
        root.AddImage("Pictures/Map/Here").Named("Arrow").Object.PlayAtOnce(s_bobbing);
        // In other builds m_mmrInfo is not assigned here, so code that writes ratings has to allow
        // for a missing label.
        if (App.IsDevelopmentBuild)
            cell.m_mmrInfo = root.AddLabel("", TextStyles.Caption).Named("Ratings").With(label => label.MaxWidth = 160);
    });

    private static void AddPlates(HexMapCell cell, UiRect body)
    {
        cell.m_lockedPlate = Plate(body, "CellLocked").Named("Locked").Object;
        // A common parent for the three plates of a cell that isn't locked: switching
        // m_defaultPlate off hides Open, Won and Prize at once, whatever their own states are.
        var open = body.AddRect("Default");
        cell.m_defaultPlate = open.Object;
        Plate(open, "CellAvailable").Named("Open");
        Plate(open, "CellWon").Named("Won");
        Plate(open, "CellReward").Named("Prize");
        cell.m_selectedPlate = Plate(body, "CellSelected").Named("Selected").Object;
    }

    private static void AddSegments(HexMapCell cell, UiRect body)
    {
        var root = body.AddRect("Segments").Moved(0, 2);
        var segments = root.Object.Add<HexMapCellSegments>();
        cell.m_hexMapCellSegments = segments;
        // The component sits on "Segments" and its pictures below "Root", so m_root can be
        // switched off while the component's own object stays active.
        segments.m_root = root.AddRect("Root").Object;
        segments.m_hexBackgroundFill = segments.m_root.AddImage("Pictures/Map/CellFill", 182).Named("Fill").With(fill => fill.Fill = ImageFill.Radial);
        segments.m_glowAnimation = segments.m_root.AddRect("Glow").Object.Add<ClipPlayer>();
        // The clips made in Progression move and fade this child by the name "Light", seen from
        // the player on "Glow". The name has to be the same in both places.
        segments.m_glowAnimation.AddImage("Pictures/Effects/Glow", 54).Named("Light").With(light => light.Color = Color.FromHex("#FFF3A0"));
        // Range(2, 5) gives 2, 3, 4, 5 and 6, so index 0 holds the ring of two segments. There is
        // no ring for a single one.
        segments.m_listSegments = [.. Enumerable.Range(2, 5).Select(count => segments.m_root.AddImage($"Pictures/Map/Ring{count}", 140))];
        // This list begins at one segment, so its indexes are one ahead of the rings: three
        // segments are m_listSegments[1] but m_listSegmentProgression[2].
        segments.m_listSegmentProgression = [.. Enumerable.Range(1, 6).Select(Progression)];

        (segments.m_lockedSegmentColor, segments.m_lockedProgressStageColor) = (Color.FromHex("#C4CBE670"), Color.Clear);
        (segments.m_unlockedSegmentColor, segments.m_unlockedCompletedProgressColor) = (Color.FromHex("#FFFFFF"), Color.FromHex("#FF9E2CD0"));
        (segments.m_newSegmentColor, segments.m_newProgressStageColor) = (Color.FromHex("#FFFFFF"), Color.FromHex("#FF9E2CD0"));
        (segments.m_selectedSegmentColor, segments.m_selectedCompletedProgressColor) = (Color.FromHex("#FFFFFF"), Color.FromHex("#FFB01FE0"));
        (segments.m_hexCompletedSegmentColor, segments.m_hexCompletedProgressColor) = (Color.FromHex("#FFE873"), segments.m_selectedCompletedProgressColor);
    }

    /// <summary>The light wanders to the middle of each segment, clockwise from the top, and breathes there.</summary>
    private static HexMapCellSegmentProgress Progression(int count) => new()
    {
        // Clockwise like the light, so that the ground behind each won segment is golden.
        fillOrigin = HexMapCellSegmentFillOrigin.Top,
        listProgressUnits =
        [
            .. Enumerable.Range(0, count).Select(index =>
            {
                // The half step leads to the middle of a segment instead of its border. With two
                // segments the angles are 90 and 270 degrees.
                var angle = MathF.Tau * (index + 0.5f) / count;
                // Sine goes to x and cosine to y, so that zero points up and angles grow
                // clockwise: of two segments the first gets (59, 0), the second (-59, 0). A single
                // segment would come out at (0, -59), so it gets the centre instead.
                var place = count == 1 ? Vector2.Zero : new Vector2(MathF.Sin(angle), MathF.Cos(angle)) * 59;
                // The single position key holds the light in its place for the whole clip, while
                // the opacity goes from 0.35 to 1 and back within a second. The clip's name
                // contains index and count, as in "Glow2Of3", so it is different for each unit of
                // each ring.
                return new HexMapCellSegmentProgressUnit
                {
                    glowingAnimationClip = new Clip($"Glow{index + 1}Of{count}", WrapMode.Loop)
                        .Position("Light", (0, place))
                        .Alpha("Light", (0, 0.35f), (0.5f, 1), (1, 0.35f)),
                };
            }),
        ],
    };

    private static void AddContent(HexMapCell cell, UiRect body)
    {
        // Both icons lie at the same place and start with the same picture; only the tint sets the
        // locked one apart.
        cell.m_worldIconUnlocked = body.AddImage("Pictures/Worlds/LevelOne", 92).Named("Icon").Moved(0, 2);
        cell.m_worldIconLocked = body.AddImage("Pictures/Worlds/LevelOne", 92).Named("LockedIcon").Moved(0, 2).With(icon => icon.Color = Color.FromHex("#B4BCE0A0"));
        cell.m_rewardPlateBig = Prize(body, "Prize", 104, 34).Moved(0, 4);

        var small = body.AddRect("SmallPrize").Moved(54, 58);
        small.Object.Add<CanvasGroup>();
        var plate = small.AddRect("Plate");
        // Added after the plate but moved to the front of the siblings, which puts the shine
        // behind the prize.
        small.AddImage("Pictures/Effects/Glow", 130).Named("Shine").With(shine => shine.Color = Color.FromHex("#FFF3A0")).Object.SiblingIndex = 0;
        cell.m_smallRewardContainer = plate.AddRect("Content").Object;
        // With a text size of 0 the small prize shows no amount, unlike the big one with 34.
        cell.m_rewardPlateSmall = Prize(cell.m_smallRewardContainer, "Visual", 62, 0);

        body.AddImage("Pictures/Icons/Lock", 46).Named("Lock").Moved(46, -50);
        body.AddImage("Pictures/Icons/Check", 58).Named("Done").Moved(44, -46);
        var ribbon = body.AddPlate(PlateStyles.Ribbon(Candy.Berry) with { OutlineWidth = 5, Lip = 4 }).Size(136, 44).Named("New").Moved(0, 82);
        cell.m_newText = ribbon.AddLabel("", TextStyles.Number with { Size = 27 }).Moved(0, 2).With(label => label.MaxWidth = 84);
        // The area of 64 is larger than its picture of 50, which makes it easier to hit. It has a
        // touch and a button of its own, apart from those of the whole cell.
        var info = body.AddRect("Info").Size(64, 64).Moved(-56, -54);
        info.AddImage("Pictures/Icons/Info", 50);
        info.Object.Add<MapTouch>();
        cell.m_infoButton = info;
        cell.m_infoButtonTouchable = info.Object.Add<Button>(button => button.GreysWhenOff = false);
    }

    /// <summary>A prize as a picture, its amount below.</summary>
    private static RewardCommonVisual Prize(EngineObject parent, string name, float size, float text)
    {
        var root = parent.AddRect(name).Size(size, size);
        root.Object.Add<CanvasGroup>();
        return root.Object.Add<RewardCommonVisual>(visual =>
        {
            visual.m_currencySprites = new()
            {
                [CurrencyType.Soft] = Resources.Require<Sprite>("Pictures/Rewards/Coins3"),
                [CurrencyType.Hard] = Resources.Require<Sprite>("Pictures/Rewards/Gems3"),
                [CurrencyType.MagicCurrency] = Resources.Require<Sprite>("Pictures/Rewards/MagicCurrency1"),
            };
            visual.m_visualSettings = Resources.Require<GachaItemVisualSettings>("Settings/GachaSettings");
            (visual.m_currencyImage, visual.m_currenciesReward) = Picture("Currency");
            (visual.m_gachaImage, visual.m_gachaReward) = Picture("Chest");
            (visual.m_gubContainer, visual.m_gubReward) = Figure("Gub");
            (visual.m_shardsContainer, visual.m_shardsReward) = Figure("Shards");
            // The label belongs to the currency panel, so an amount appears only together with a
            // currency. A size of 0 is raised to 1 and the label is switched off below;
            // m_valueText thus exists in either case.
            visual.m_valueText = visual.m_currenciesReward.AddLabel("", TextStyles.Number with { Size = MathF.Max(text, 1) }).At(Anchor.Bottom, 0, -14).With(label => label.MaxWidth = 130);
            visual.m_valueText.Object.SetActive(text > 0);
        });

        (Image, SceneObject) Picture(string kind)
        {
            var panel = root.AddRect(kind).Fill();
            panel.Object.SetActive(false);
            return (panel.AddChild<Image>(image => image.KeepAspect = true, "Picture").Fill(), panel.Object);
        }

        (SceneObject, SceneObject) Figure(string kind)
        {
            // Like Picture, but with an empty rect in place of an image, for content that is put
            // in later.
            var panel = root.AddRect(kind).Fill();
            panel.Object.SetActive(false);
            return (panel.AddRect("Figure").Fill().Object, panel.Object);
        }
    }

    /// <summary>The plate's face, not its lip, stands in the middle.</summary>
    private static Image Plate(EngineObject parent, string picture) => parent.AddImage($"Pictures/Map/{picture}").Moved(0, -6);
}
