/*
 * Sets up the scenes BootScene and Loading from common parts. AddLoadingScreen paints the
 * background and wires the transition, and AddLogo puts the title on top. The boot scene then adds
 * music and the BootGame component with the things it needs. The loading scene adds a progress bar
 * and a tip, and hangs up a Curtain painted with the same background, cast, logo and tip, so that
 * the picture can go on into the next scene.
 */
namespace Mirelo.Content;

/// <summary>The first seconds of the game: the title, then the loading screen that also stands between menus and matches.</summary>
internal static class BootScenes
{
    public const string Background = "Pictures/Scenes/Loading";
    public const string Logo = "Pictures/Scenes/Logo";

    private static readonly string[] s_tips =
    [
        "MRL_STR_TOOLTIP_EATING_PLANTS", "MRL_STR_TOOLTIP_HELP_ENERGY", "MRL_STR_TIP_BIG_EATS_SMALL", "MRL_STR_TIP_DRAG_SPELLS",
        "MRL_STR_TIP_LOOK", "MRL_STR_TIP_MANA", "MRL_STR_TIP_TRAMPOLINE", "MRL_STR_TIP_WATER", "MRL_STR_TIP_CROWD",
    ];

    /// <summary>In another order at each start. One that was shown goes to the end, so that all others come before it again.</summary>
    private static readonly AppWide<Queue<string>> s_nextTips = new(() => new Queue<string>(s_tips.OrderBy(_ => Rng.ForLooks.Next())));

    /// <summary>
    /// Visible after 0.12 seconds while it still grows, and upright only at 0.6, a little after it
    /// has reached full size.
    /// </summary>
    private static readonly Clip s_logoAppears = new Clip("Appear")
        .Scale("", Ease.OutBack, (0, 0.4f), (0.5f, 1))
        .Rotation("", Ease.OutBack, (0, -8), (0.6f, 0))
        .Alpha("", (0, 0), (0.12f, 1));

    /// <summary>
    /// One hop takes 0.62 seconds: on the ground until 0.1, 84 high at 0.32, down again at 0.54. It
    /// starts and ends on the ground and equally squashed, so that the loop has no visible seam.
    /// </summary>
    private static readonly Clip s_hops = new Clip("Hop", WrapMode.Loop)
        .Position("", (0, new(0, 0)), (0.1f, new(0, 0)), (0.32f, new(0, 84)), (0.54f, new(0, 0)), (0.62f, new(0, 0)))
        .Stretch("", (0, new(1.14f, 0.84f)), (0.14f, new(0.92f, 1.12f)), (0.32f, new(1, 1)), (0.5f, new(0.94f, 1.08f)), (0.62f, new(1.14f, 0.84f)));

    // Most answers come at once, and loading takes but a moment between menus and matches. Nothing shall flash up for them.
    private static readonly Clip s_appearsLate = new Clip("Appear").Alpha("", (0, 0), (0.25f, 0), (0.4f, 1));

    /// <summary>
    /// A full turn per second. It ends at -360, which looks like 0, so it goes on without a jump,
    /// only slowing down each time it stands upright.
    /// </summary>
    private static readonly Clip s_turns = new Clip("Turn", WrapMode.Loop).Rotation("", Ease.InOutSine, (0, 0), (1, -360));

    /// <summary>A Gub that goes round and round, over everything.</summary>
    private static readonly Template s_waitingOverlay = new("Waiting overlay", root =>
    {
        root.Add<Canvas>().Order = CanvasOrder.Waiting;
        root.Add<CanvasGroup>();
        // Played on the root, so that dimming and Gub appear together. The turning is played on
        // the Gub alone.
        root.PlayAtOnce(s_appearsLate);
        root.AddChild<Dimming>().Fill();
        var gub = root.AddImage("Pictures/Gubs/Origin/Icon", 180);
        gub.Object.PlayAtOnce(s_turns);
    });

    /// <summary>One point of the loading that was reached, for developers.</summary>
    private static readonly Template s_mark = new("Mark", root => root.Add<SolidColor>().UiRect.Size = new Vector2(14));

    [SceneSetup("BootScene")]
    public static void SetUpBoot(Scene scene)
    {
        var canvas = scene.Add("Canvas").Add<Canvas>();
        var screen = canvas.AddLoadingScreen();
        var logo = canvas.AddLogo();
        // Hidden from the start, as the clip of the splash screen also begins at 0. Otherwise the
        // logo could be seen before it appears.
        logo.Object.Add<CanvasGroup>().Alpha = 0;
        scene.Add("Music").Add<MusicPlayer>(music => music.m_musicId = SoundSettings.MusicId.Menu);
        canvas.Object.Add<BootGame>(boot =>
        {
            boot.m_usernamePopupCanvasPref = Resources.Load<Template>("Popups/UserName");
            boot.m_waitingOverlayObj = s_waitingOverlay;
            boot.m_debugMenu = Resources.Require<Template<DebugMenuController>>("Debug/DebugMenu");
            boot.m_loadingScreen = screen;
            boot.m_splashScreen = logo.Object.Add<SplashScreen>();
            boot.m_splashScreen.m_animation = logo.Object.Add<ClipPlayer>().Add(s_logoAppears);
        });
    }

    [SceneSetup("Loading")]
    public static void SetUpLoading(Scene scene)
    {
        var canvas = scene.Add("Canvas").Add<Canvas>();
        var screen = canvas.AddLoadingScreen();
        canvas.AddLogo();
        canvas.AddProgress(screen);
        // Taken from the front and put back at the end at once, so the queue keeps its nine tips
        // and can't run empty. The tip is kept in a variable because the curtain must show the
        // same one.
        var tip = s_nextTips.Value.Dequeue();
        s_nextTips.Value.Enqueue(tip);
        canvas.AddTip(tip);
        canvas.Object.Add<Loading>().m_loadingScreen = screen;
        // Painted in the same places as the canvas above, but without the progress bar and its
        // runner.
        Curtain.Add(scene, cloth =>
        {
            cloth.AddCover("Background");
            cloth.AddTitleCast();
            cloth.AddLogo();
            // Where loading takes but a moment, it is read here.
            cloth.AddTip(tip);
        });
    }

    /// <summary>
    /// The plate grows with its text. With at most 1200 for the label and 30 of padding at either
    /// side, it gets no wider than 1260.
    /// </summary>
    private static void AddTip(this EngineObject canvas, string text)
    {
        var tip = canvas.AddPlate(PlateStyles.Glass).At(Anchor.Bottom, 0, 22).Named("Tip");
        tip.Object.Add<RowLayout>(row => (row.Padding, row.FitWidth, row.FitHeight) = (new Border(30, 10, 30, 10), true, true));
        tip.AddLabel(text, TextStyles.Caption).With(label => label.MaxWidth = 1200);
    }

    /// <summary>
    /// Both covers show the same picture, but only the upper one is handed to the transition; the
    /// lower stays behind it. The "Gub" object is empty here and gets its figure from AddProgress,
    /// which only the loading scene calls.
    /// </summary>
    private static LoadingScreenTransition AddLoadingScreen(this Canvas canvas)
    {
        canvas.AddCover("Background");
        var image = canvas.AddCover("Splash");
        canvas.AddTitleCast();
        var screen = image.Object.Add<LoadingScreenTransition>();
        screen.m_loadingImage = image;
        screen.m_splashSprite = image.Sprite;
        screen.m_gubAnimationObj = canvas.AddRect("Gub").Object;
        screen.m_visualDebugContainer = canvas.AddRow(6).At(Anchor.TopLeft, 20, -20).Object;
        screen.m_visualDebugImage = s_mark;
        return screen;
    }

    private static Image AddCover(this EngineObject canvas, string name)
    {
        var image = canvas.AddImage(Background).Named(name);
        image.Object.Add<CoverParent>();
        return image;
    }

    private static UiRect AddLogo(this EngineObject canvas)
    {
        var logo = canvas.AddRect("Logo").Size(900, 350).At(Anchor.Top, 0, -24);
        logo.AddImage(Logo, 350);
        return logo;
    }

    /// <summary>A bar with a Gub that hops on its end.</summary>
    private static void AddProgress(this Canvas canvas, LoadingScreenTransition screen)
    {
        var bar = canvas.AddBar(Candy.Gold, 820).At(Anchor.Bottom, 0, 100).Named("Progress");
        // On the first loading the bar is there at once. Later ones are often short, so it then
        // fades in late.
        if (LoadingController.Instance.FirstLoadingDone)
            bar.Object.PlayAtOnce(s_appearsLate);
        // The handle has no size of its own. It is only a point on the track that the bar can
        // move, and what hangs on it goes along.
        bar.Handle = bar.Object.Find("Track")!.AddRect("Runner").Size(0, 0);
        screen.m_progressBar = bar;

        var runner = screen.m_gubAnimationObj;
        // Without its old world place, the runner takes its position from the handle instead of
        // staying where the canvas had put it.
        runner.SetParent(bar.Handle.Object, keepWorldPlace: false);
        // A separate object for the hops, because the clip writes position and stretch and would
        // otherwise overwrite the place of the runner or the picture.
        var gub = runner.AddRect("Hopping");
        gub.AddImage("Pictures/Gubs/Origin/Icon", 120).At(Anchor.Bottom, 0, 56);
        gub.Object.PlayAtOnce(s_hops);
    }
}
