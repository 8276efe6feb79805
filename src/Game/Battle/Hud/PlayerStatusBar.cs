/*
 * Shows one player's number of Gubs against the goal and blinks near victory. PlayerStatusBarPanel
 * creates the bar, gives it colour, face and LessGubsToWin, then calls UpdateValue at each
 * refresh. UpdateValue sets the slider and decides whether to blink; OnFrame reads the slider back
 * to find the speed. Icons of effects are kept by id until cleared.
 */
using QModules.SafeArea;

namespace Mirelo;

/// <summary>How close one player is to victory, and which effects act on it. It blinks, ever faster, when victory is near.</summary>
public class PlayerStatusBar : UiElement
{
    private const float MostWhite = 0.65f;
    private const float ShadowShade = 0.7f;
    private const float OutlineShade = 0.3f;

    public Slider m_slider = null!;
    public Label m_textMesh = null!;

    /// <summary>How many Gubs win, at the end of the bar.</summary>
    public Label? m_goalText;
    public Graphic m_mainSliderImg = null!;
    public Graphic[] m_shadowSliderImg = [];
    public UiRect m_faceContainer = null!;

    /// <summary>Shown only at the human's bar.</summary>
    public SceneObject? m_ownMark;

    /// <summary>Progress above which it blinks.</summary>
    public float m_thresholdforBlink;
    public float m_thresholdForMaxBlinkSpeed;
    public float m_minAnimSpeed;
    public float m_maxAnimSpeed;
    public UiRect m_statusEffectsContainer = null!;
    public Template<PlayerStatusBarEffect> m_statusEffectPrefab = null!;

    public MacedoniaPlayerStatusBar m_macedoniaPlayerStatusBar = null!;

    private readonly Dictionary<string, PlayerStatusBarEffect> m_effects = [];
    private float m_animationTimer;
    private bool m_isBlinking;
    private Color m_colorToApply = Color.Clear;
    private bool m_macedoniaShown;

    /// <summary>So many fewer than others its player needs.</summary>
    public int LessGubsToWin { get; set; }

    public MacedoniaPlayerStatusBar MacedoniaPlayerStatusBar => m_macedoniaPlayerStatusBar;

    public void SetupColor(Color color)
    {
        m_colorToApply = color;
        m_mainSliderImg.Color = color;
        foreach (var shadow in m_shadowSliderImg)
            shadow.Color = Shade(color, ShadowShade);
    }

    public void SetupFace(GubRaceID race, GubColorPreset colors) => GubFactory.CreateUIGub(race, m_faceContainer.Object, colors);

    public void UpdateValue(int gubs)
    {
        // With 50 Gubs to win and LessGubsToWin at 10 the goal is 40, so 30 Gubs give a progress
        // of 0.75.
        var goal = GameManager.Instance!.gubsVictoryAmount - LessGubsToWin;
        var progress = Math.Clamp(gubs / (float)goal, 0, 1);
        m_textMesh.Text = gubs.ToString();
        // The number of Gubs stays current, but slider, goal and blinking are left alone while the
        // fruits are shown.
        if (m_macedoniaShown)
            return;
        if (m_goalText != null)
            m_goalText.Text = goal.ToString();
        m_slider.Value = progress;
        // Both comparisons are strict: exactly at the threshold a blinking bar goes on and a still
        // one stays still.
        if (!m_isBlinking && progress > m_thresholdforBlink)
            (m_isBlinking, m_animationTimer) = (true, 0);
        else if (m_isBlinking && progress < m_thresholdforBlink)
            StopBlinking();
    }

    /// <summary>Fruits in place of the progress towards enough Gubs.</summary>
    public void ShowMacedonia(bool show)
    {
        m_macedoniaShown = show;
        m_macedoniaPlayerStatusBar.Object.SetActive(show);
        m_goalText?.Object.SetActive(!show);
        if (show)
            m_slider.Value = 1;
    }

    /// <summary>The icon of an artefact that acts on the player; a second call gives the same one.</summary>
    public PlayerStatusBarEffect AddArtefactEffect(string artefactId)
    {
        if (m_effects.TryGetValue(artefactId, out var known))
            return known;
        var effect = m_statusEffectPrefab.Instantiate(m_statusEffectsContainer.Object);
        effect.SetupAsArtefact(artefactId);
        return m_effects[artefactId] = effect;
    }

    public PlayerStatusBarEffect? GetArtefactEffect(string id) => m_effects.GetValueOrDefault(id);

    public void ClearEffects(string effectId, bool setToZero)
    {
        // Forgotten at once, though the icon still plays its ending: AddArtefactEffect can already
        // make a fresh one for the same id.
        if (!m_effects.Remove(effectId, out var effect))
            return;
        effect.HideAndDestroy();
        if (setToZero)
            effect.SetRadialTimer(0);
    }

    public void ClearAllEffects()
    {
        foreach (var effect in m_effects.Values)
            effect.HideAndDestroy();
        m_effects.Clear();
    }

    protected override void OnStart()
    {
        // SetupColor has to come before this, or the outline is derived from Color.Clear.
        m_textMesh.OutlineColor = Shade(m_colorToApply, OutlineShade);
        var inside = UiRect.AnchoredPosition;
        // Divided by the canvas scale to match anchored positions: 60 at a scale of 2 count as 30.
        // With the parent at X 20 and a width of 200, the hidden place is -20 - 400 - 30 = -450.
        var covered = Utils.GetSafeAreaOffsets() / (Canvas?.ScaleFactor ?? 1);
        var parent = Object.Parent?.UiRect?.AnchoredPosition ?? Vector2.Zero;
        // As far again: the icons of effects stand behind its end.
        Get<InOutHUDTransition>()!.SetPositions(inside, inside with { X = -parent.X - 2 * UiRect.Size.X - covered.left });
    }

    protected override void OnFrame()
    {
        if (!m_isBlinking)
            return;
        // With thresholds of 0.5 and 0.9 a progress of 0.7 gives 0.5, halfway between the two
        // speeds.
        var excitement = (m_slider.Value - m_thresholdforBlink) / (m_thresholdForMaxBlinkSpeed - m_thresholdforBlink);
        // Added up frame by frame, so that a change of speed doesn't make the blinking jump.
        m_animationTimer += float.Lerp(m_minAnimSpeed, m_maxAnimSpeed, Math.Clamp(excitement, 0, 1)) * Time.Delta;
        // The negative half of the sine is cut to 0, so the bar rests in its own colour for half
        // of each round.
        m_mainSliderImg.Color = Color.Lerp(m_colorToApply, Color.White, Math.Clamp(MathF.Sin(m_animationTimer), 0, 1) * MostWhite);
    }

    private void StopBlinking()
    {
        (m_isBlinking, m_animationTimer) = (false, 0);
        // The last frame of blinking may have left the bar partly white.
        SetupColor(m_colorToApply);
    }

    private static Color Shade(Color color, float shade) => new(color.R * shade, color.G * shade, color.B * shade, color.A);
}
