/*
 * Builds the battle's display around one GUIManager, which receives every part it has to control
 * and whose methods answer touches and the pause button. Add returns that manager, and the scene
 * passes its status bars on to the game. The floating texts have a canvas of their own that stands
 * in the world, so they keep their place when the camera moves. The curves and the text template
 * are offered as assets.
 */
namespace Mirelo.Content;

/// <summary>The battle's display: who leads stands at the top left, what the human can do at the bottom.</summary>
internal static class BattleHud
{
    private const float Margin = 36;

    public static GUIManager Add(Scene scene)
    {
        var canvas = scene.Add("Battle Display").Add<Canvas>();
        canvas.Object.Tag = "GameCanvas";
        return canvas.Object.Add<GUIManager>(gui =>
        {
            var root = canvas.AddRect("Display").Fill();
            gui.m_root = root.Object;
            root.Object.Add<InvisibleUI>();
            // Fills the whole display instead of the safe area, so that touches count right up to
            // the edges of the screen.
            root.AddChild<BattlefieldTouch>(touch => (touch.m_onTouch, touch.m_onRelease) = (gui.OnBGTouch, gui.OnBGTouchUp), "Battlefield").Fill();
            var safe = root.AddSafeArea();
            // Covers everything under the safe area: status bars, pause button and abilities. The
            // frame rate, countdown and fruit bar hang on the root and are not part of the group.
            gui.m_slidingParts = safe.Object.Add<CanvasGroup>();
            gui.playerStatusBarPanel = StatusBars.Add(safe).At(Anchor.TopLeft, Margin, -Margin);
            gui.m_pauseGameButton = safe.AddButton(ButtonStyles.Square(Candy.Sky, 104), clicked: gui.PauseGamePopup, icon: "Pictures/Icons/Flag")
                .Named("Pause").At(Anchor.TopRight, -Margin, -Margin).Object;
            gui.m_pauseGameButton.Add<BackButton>().m_removeOnPress = false;
            gui.m_pauseGameButton.Add<ScaleTween>();
            var bottom = safe.AddRect("Abilities").Size(900, 310).At(Anchor.Bottom);
            gui.m_bottomContainerInOutTransition = bottom.Object.Add<InOutHUDTransition>();
            gui.m_manaBar = ManaBars.Add(bottom).At(Anchor.Bottom, 0, 18);
            gui.m_spellsPanel = SpellCards.Add(bottom);
            gui.m_FPS = root.AddLabel("", TextStyles.Caption).At(Anchor.BottomLeft, 20, 12).Object.Add<FrameRateText>().Object;
            gui.m_pauseGamePopup = PausePopup.Template;
            gui.m_gameModesStageCountdownController = StageCountdowns.Add(root);
            FruitDisplay.AddBar(root);
            (gui.m_winPopup, gui.m_losePopup) = (EndPopups.Win, EndPopups.Lose);
        });
    }

    /// <summary>For texts that rise from the battlefield.</summary>
    public static SceneObject AddFloatingTexts(Scene scene) => scene.Add("Floating Texts").Add<Canvas>(canvas =>
        (canvas.Mode, canvas.SortingLayer) = (CanvasMode.World, "Pointer")).Object;

    /// <summary>
    /// The shake swings to both sides, 1, -1, 1 and then only -0.6, and is still from 0.45 on. The
    /// last key at 2 adds a rest, so the curve is longer than the movement.
    /// </summary>
    [Asset("Settings/TransitionSettings")]
    public static TransitionSettings Transitions() => new()
    {
        transitionInOutCurve = AnimationCurve.EaseInOut(duration: 0.35f),
        transitionShakeCurve = new(new(0, 0), new(0.05f, 1), new(0.15f, -1), new(0.25f, 1), new(0.35f, -0.6f), new(0.45f, 0), new(2, 0)),
    };

    [Asset("FadingFloatingText")]
    public static Template<FadingFloatingText> FloatingText() => new("FloatingText", root =>
    {
        root.Add<UiRect>();
        // Labels are measured in display units, but this one stands in the world: 100 units of
        // text become 1.4 units there.
        root.LocalScale = new Vector2(0.014f);
        var label = root.AddLabel("", TextStyles.Heading);
        root.Add<FadingFloatingText>(text =>
        {
            (text.m_text, text.m_visibilityTime, text.m_fadingDuration) = (label, 0.6f, 0.4f);
            text.m_freeAbove = 0.1f;
            // The first key leaves with a slope of 2.5, so the curve climbs quickly at first and
            // flattens towards 1.
            text.m_animationCurve = new(new(0, 0, 0, 2.5f), new(1, 1));
        });
        root.Add<ScaleTween>();
    });

    /// <summary>For developers only.</summary>
    private sealed class FrameRateText : Component
    {
        /// <summary>
        /// Needs the Label on its own object. The format rounds to whole frames, 59.6 to 60, and
        /// while there is no FPSController the text is empty.
        /// </summary>
        protected override void OnFrame() => Get<Label>()!.Text = $"{FPSController.Instance?.FPS:0}";
    }
}
