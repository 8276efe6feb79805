/*
 * Sets up the "GubPass" scene: camera, music, canvas and the GubPassScene component that runs it.
 * The screen is a nest of rects, from the safe area through "Screen" and "Moved" to "Scaled", and
 * where a part hangs decides what it follows: the track sits innermost, the bottom button, the
 * corner and the trials on "Screen", the top on the safe area. The Add methods build these parts
 * and store them in the screen's fields. AddTrack also creates the GubPassScroll, which gets the
 * checkpoint templates and spacings from PassTrack.
 */
namespace Mirelo.Content;

/// <summary>The season pass over the whole screen.</summary>
internal static class PassScene
{
    /// <summary>
    /// With the track's own height these make 122 + 776 + 182 = 1080, so a change to one of the
    /// three upsets the sum.
    /// </summary>
    private const float TopBar = 122;
    private const float BottomBar = 182;

    /// <summary>The room for the names of the two rows.</summary>
    private const float Signs = 250;

    private static readonly PlateStyle s_free = new() { Radius = 36, Face = "#2A154070 #2A154050" };
    private static readonly PlateStyle s_premium = new() { Radius = 36, Face = "#8A4BF0D0 #6B35CFD0" };

    [SceneSetup("GubPass")]
    public static void SetUp(Scene scene)
    {
        scene.Add("Main Camera").Add<Camera>().Object.Tag = "MainCamera";
        scene.Add("Music").Add<MusicPlayer>(player => player.m_musicId = SoundSettings.MusicId.Menu);
        var canvas = scene.Add("PopupCanvas").Add<Canvas>();
        canvas.Object.Add<PopupCanvas>();
        // Hangs on the canvas and not in the safe area, so the picture also lies behind the
        // screen's unsafe edges.
        canvas.AddImage("Pictures/Scenes/Pass").Object.Add<CoverParent>();
        var safe = canvas.AddSafeArea();
        var all = safe.AddRect("Screen").Fill();
        // Kept apart from its parent and its child, because GubPassScene takes the three as
        // separate containers for the screen, for moving and for scaling.
        var moved = all.AddRect("Moved").Fill();
        // Leaves a margin at both sides, as the screen does by itself to make room for the button that buys the pass.
        var scaled = moved.AddRect("Scaled").Fill().Scaled(0.965f);
        scene.Add("Gub pass").Add<GubPassScene>(screen =>
        {
            (screen.m_popupCanvas, screen.m_offerPopup) = (canvas.Object, PassOffers.Offer());
            (screen.m_screenContainer, screen.m_moveContainer, screen.m_scalableContainer) = (all, moved, scaled);
            // Needs the screen as an argument too: the lock in the premium row is stored there,
            // and the scroll gets a reference back to it.
            screen.m_scroll = AddTrack(scaled, screen);
            AddTop(safe, screen);
            AddBottom(all, screen);
            AddCorner(all);
            // In other builds the trial buttons don't exist and m_seasonId isn't assigned here.
            if (App.IsDevelopmentBuild)
                AddTrials(all, screen);
        });
    }

    /// <summary>Another Gub each time.</summary>
    public static UiRect AddPassCompany(this EngineObject parent, float size)
    {
        var company = parent.AddRect("Company").Size(size, size);
        company.Object.Add<GubPassRandomBack>(back => back.m_container = company.Object);
        return company;
    }

    private static void AddTop(UiRect safe, GubPassScene screen)
    {
        screen.m_backButton = safe.AddButton(ButtonStyles.Square(Candy.Berry, 88), icon: "Pictures/Icons/Back").At(Anchor.TopLeft, 30, -18).Named("Back");
        screen.m_backButton.Sound = "Back";
        screen.m_backButton.Object.Add<BackButton>();
        screen.m_backButton.Object.Tag = "GubPassBackButton";
        // The back button ends at 30 + 88 = 118, so the title at 148 keeps a gap of 30.
        screen.m_screenTitle = safe.AddLabel("", TextStyles.Title).At(Anchor.TopLeft, 148, -16);
        var time = safe.AddPlate(PlateStyles.Glass).Size(560, 72).At(Anchor.TopRight, -30, -26).Named("Time");
        // FitWidth lets the plate follow its texts, so the width of 560 above is just where it
        // starts.
        time.Object.Add<RowLayout>(row => (row.Spacing, row.Padding, row.FitWidth) = (14, new Border(26, 0, 26, 0), true));
        time.AddLabel("MRL_STR_BP_SEASON_WARNING", TextStyles.Caption with { Size = 32 });
        // Holds the whole plate, so switching it off takes the remaining time along with the
        // heading.
        screen.m_timerHeaderTitle = time.Object;
        screen.m_timerElement = time.AddLabel("", TextStyles.Number with { Size = 40 });
    }

    private static void AddBottom(UiRect all, GubPassScene screen)
    {
        // Reaches up to 22 + 124 = 146, within the 182 of the bottom bar.
        screen.m_buyPassButton = all.AddButton(ButtonStyles.Gold with { Size = new Vector2(560, 124), Text = TextStyles.Heading }, "MRL_STR_BP_UPGRADE_PASS", icon: "Pictures/Icons/Crown")
            .At(Anchor.Bottom, 0, 22).Named("Buy the pass");
        screen.m_buyPassButton.Object.Add<Breathing>();
    }

    /// <summary>Small enough to stay below the track's buttons.</summary>
    private static void AddCorner(UiRect all)
    {
        var corner = all.AddRect("Corner").Size(112, 112).At(Anchor.BottomRight, -120, 20);
        // Centred 54 below the middle, close to the lower edge at 56, so it lies at the Gub's
        // feet. It is added before the Gub.
        corner.AddImage("Pictures/Effects/Glow").Size(220, 56).Moved(0, -54).Named("Shadow").Color = Candy.Night.Lip.WithAlpha(0.7f);
        corner.AddPassCompany(112);
    }

    private static void AddTrials(UiRect all, GubPassScene screen)
    {
        var row = all.AddRow(14).At(Anchor.BottomLeft, 30, 30).Named("Trials");
        // The amounts on these buttons are mere text; what they really add or take is up to the
        // handlers in GubPassScene.
        row.AddButton(ButtonStyles.Trial, "- 100", screen.OnRemovePressed);
        row.AddButton(ButtonStyles.Trial, "+ 100", screen.OnAddPressed);
        screen.m_seasonId = row.AddLabel("", TextStyles.Caption);
    }

    private static GubPassScroll AddTrack(UiRect parent, GubPassScene screen)
    {
        var area = parent.AddRect("Track").FillWidth(Anchor.Center, PassTrack.Height);
        // Gets both bars, the room above and below that the track has to leave free.
        area.Object.Add<GrowWithHeight>(growing => (growing.m_top, growing.m_bottom) = (TopBar, BottomBar));
        var free = AddRow(area, "MRL_STR_BP_FREE", isUpper: true);
        var premium = AddRow(area, "MRL_STR_BP_PREMIUM", isUpper: false);
        // Its middle is at 84 + 36 = 120, the same as the gift's at 75 + 45 = 120, so the icons of
        // the two rows stand in one line.
        screen.m_premiumTextLock = premium.AddImage("Pictures/Icons/Lock", 72).At(Anchor.Left, 84, 90).Object;
        free.AddImage("Pictures/Icons/Gift", 90).At(Anchor.Left, 75, 94);

        // Starts where the column of names ends, so the checkpoints scroll beside the names and
        // don't take them along.
        var view = area.AddScrollView(vertical: false, horizontal: true).Fill(Signs, 0, 6, 0).Named("Scroll");
        var content = view.AddRect("Content").Size(1000, PassTrack.Height).At(Anchor.Left);
        view.Content = content;
        return area.Object.Add<GubPassScroll>(track =>
        {
            (track.m_gubPassScene, track.m_scrollRect, track.m_scrollArea) = (screen, view, view.UiRect);
            // Anchored at the left like the points, so that positions along the track mean the
            // same for both.
            track.m_separator = content.AddColor(Color.White.WithAlpha(0.3f)).Size(6, PassTrack.Height - 60).At(Anchor.Left).Named("Separator").UiRect;
            track.m_pointsContainer = content.AddRect("Points").Size(1000, PassTrack.Height).At(Anchor.Left);
            (track.m_firstPoint, track.m_regularPoint, track.m_repeatedPoint) = (PassTrack.First, PassTrack.Regular, PassTrack.Repeated);
            (track.m_leftSpacing, track.m_pointSpacing, track.m_rightSpacing) = (60, PassTrack.Spacing, 250);
            // Fits into the column of names: 250 - 30 = 220 wide, with a text of at most 190.
            var status = area.AddPlate(PlateStyles.Groove).Size(Signs - 30, 66).At(Anchor.Left, 14, 0).Named("Status");
            track.m_statusText = status.AddLabel("", TextStyles.Number).With(label => label.MaxWidth = Signs - 60);
            // Stands 10 beyond the column of names, over the scrolling part.
            track.m_leftArrrow = area.AddButton(ButtonStyles.Square(Candy.Gold, 92), icon: "Pictures/Icons/Back").At(Anchor.Left, Signs + 10, 0).Named("Left");
            track.m_rightArrrow = area.AddButton(ButtonStyles.Square(Candy.Gold, 92), icon: "Pictures/Icons/Forward").At(Anchor.Right, -16, 0).Named("Right");
        });
    }

    /// <summary>The ground of one side's rewards. Its name stays while the track moves.</summary>
    private static Plate AddRow(UiRect area, string name, bool isUpper)
    {
        // Half of 776 less 4 is 384, so the two rows leave a gap of 8 between them.
        var height = PassTrack.Height / 2 - 4;
        var row = area.AddPlate(isUpper ? s_free : s_premium).FillWidth(isUpper ? Anchor.Top : Anchor.Bottom, height).Named(name);
        // The track slips under it.
        row.AddPlate(new PlateStyle { Radius = 36, Face = Candy.Night.Lip.WithAlpha(0.3f) }).Size(Signs, height).At(Anchor.Left).Named("Column");
        // Without a plate, which would pass for a button.
        var column = row.AddRect("Name").Size(Signs, 88).At(Anchor.Left);
        // Leaves 15 at each side of the column, however long the translation is.
        column.AddLabel(name, TextStyles.Number with { Size = 44 }).With(label => label.MaxWidth = Signs - 30);
        return row;
    }
}
