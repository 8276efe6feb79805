/*
 * Sets up the scene of the popup that introduces a game mode. SetUp builds two layers below one
 * canvas: "Decoration" with the dimmed ground, rays and picture, and "Window" with the sheet of
 * texts and the play button. GameModePrematchPopup gets references to them, the clips for showing
 * and hiding, and a picture for each mode but Classic. The clips reach their targets by path, so
 * the object names here must match those paths.
 */
namespace Mirelo.Content;

/// <summary>Before the match: the mode's picture in the sun, its name and one sentence.</summary>
internal static class PrematchPopup
{
    // Its button answers when all is there, so that mustn't take long.
    private static readonly Clip s_show = new Clip("Show")
        .Alpha("Window", (0, 0), (0.15f, 1))
        .Scale("Window/Sheet", Ease.OutBack, (0, 0.5f), (0.35f, 1))
        .Alpha("Decoration/Ground", (0, 0), (0.2f, 0.75f))
        .Scale("Decoration/Rays", Ease.OutCubic, (0, 0), (0.05f, 0), (0.35f, 1))
        .Scale("Decoration/Picture", Ease.OutBack, (0, 0), (0.05f, 0), (0.35f, 1))
        .Rotation("Decoration/Picture", Ease.OutBack, (0.05f, -30), (0.35f, 0))
        .Event(0.35f, nameof(SimplePopup.OnShowFinished));

    /// <summary>
    /// Begins with the values the show clip ends with, such as 0.75 for the ground, so there is no
    /// jump. The window starts to fade only at 0.1, which lets the shrinking of the sheet be seen;
    /// everything is gone at 0.25.
    /// </summary>
    private static readonly Clip s_hide = new Clip("Hide")
        .Alpha("Decoration/Ground", (0, 0.75f), (0.25f, 0))
        .Scale("Decoration/Rays", (0, 1), (0.2f, 0))
        .Scale("Decoration/Picture", Ease.InBack, (0, 1), (0.25f, 0))
        .Scale("Window/Sheet", Ease.InBack, (0, 1), (0.25f, 0.6f))
        .Alpha("Window", (0.1f, 1), (0.25f, 0));

    [SceneSetup(GameModePrematchPopup.SCENE_NAME)]
    public static void SetUp(Scene scene)
    {
        var canvas = scene.Add("Prematch").Add<Canvas>();
        canvas.Order = CanvasOrder.ScenePopups;
        var decoration = canvas.AddRect("Decoration").Fill();
        // Catches the pointer so that touches beside the sheet don't reach what lies behind. They
        // don't close the popup either, since m_closeOnBackground is false below.
        decoration.AddColor(Palette.Dimmed).Fill().Named("Ground").CatchesPointer = true;
        // Moved by the same 300 as the picture further down, so the rays spread from behind its
        // middle; move both together.
        decoration.AddRays(Candy.Gold.Light.WithAlpha(0.6f), 1300).Moved(0, 300);
        var window = canvas.AddRect("Window").Fill();
        var sheet = window.AddPlate(PlateStyles.Popup).Size(980, 470).Moved(0, -170).Named("Sheet");

        canvas.Object.Add<GameModePrematchPopup>(popup =>
        {
            (popup.m_showClip, popup.m_hideClip, popup.m_closeOnBackground) = (s_show, s_hide, false);
            popup.m_animation = canvas.Object.Add<ClipPlayer>().Add(s_show, s_hide);
            // Alpha 0 is the first key of the show clip, so the window can't be glimpsed before
            // that clip runs.
            popup.m_popupCanvasGroup = window.Object.Add<CanvasGroup>(group => group.Alpha = 0);
            popup.m_decorationCanvasGroup = decoration.Object.Add<CanvasGroup>(group => group.Alpha = 0);
            popup.m_decorationGameModeImage = decoration.AddImage("Pictures/Modes/Classic", 360).Moved(0, 300).Named("Picture").Scaled(1);
            // The ribbon is a whole group of objects, while the popup needs the label to write on,
            // so that is looked up by its name "Title".
            popup.m_titleText = sheet.AddTitleRibbon("", Candy.Sky, 700).At(Anchor.Top, 0, 62).Object.Find("Title")!.Get<Label>()!;
            // 860 of the sheet's 980 leaves a margin of 60 on each side for long translations.
            popup.m_descriptionText = sheet.AddLabel("", TextStyles.Text with { Size = 48 }).Width(860).Moved(0, 44).With(label => label.Align = Anchor.Center);
            popup.m_hideButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_PLAY").At(Anchor.Bottom, 0, 40).Named("Play");
            // Pictures are found by the name of the enum member: Faster loads
            // "Pictures/Modes/Faster". A new GameModeType therefore needs a picture of exactly
            // that name, even before anything else uses it. Classic is left out and gets no entry.
            popup.m_gameModePreMatchSpriteList = [.. Enum.GetValues<GameModeType>().Where(mode => mode != GameModeType.Classic).Select(mode =>
                new GameModePreMatchSprite { gameModeType = mode, gameModeSprite = Resources.Require<Sprite>($"Pictures/Modes/{mode}") })];
        });
    }
}
