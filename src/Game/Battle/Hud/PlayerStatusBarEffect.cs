/*
 * Dresses the icon of an artefact, shows the time it has left and lets it end with an animation.
 * PlayerStatusBar creates it, calls SetupAsArtefact once and later HideAndDestroy, which leaves
 * the object alive until OnHidden.
 */
namespace Mirelo;

/// <summary>The icon of one effect, with a clock around it.</summary>
public class PlayerStatusBarEffect : Component
{
    private const string AnimatorPropertyFinished = "finished";

    /// <summary>Its state after "finished" ends with <see cref="OnHidden"/>.</summary>
    public StateAnimator m_animator = null!;
    public Image m_iconImage = null!;
    public Graphic m_backPlateImage = null!;
    public Plate m_frontPlateGradient = null!;
    public List<Image> m_radialProgressIcons = [];
    public ArtefactVisualSettings m_artefactVisualSettings = null!;

    public void SetupAsArtefact(string artefactId)
    {
        // Without a sprite for this artefact the icon keeps the one it has; without a look, its
        // colours stay too.
        m_iconImage.Sprite = m_artefactVisualSettings.GetSprite(artefactId) ?? m_iconImage.Sprite;
        if (m_artefactVisualSettings.GetStatusBarSettings(artefactId) is { } look)
        {
            m_iconImage.Color = look.statusBarEffectIconColor;
            m_backPlateImage.Color = look.statusBarEffectBackColor;
            // Only the face changes; the rest of the plate's style is carried over.
            m_frontPlateGradient.Style = m_frontPlateGradient.Style with { Face = look.statusBarEffectFrontGradient };
        }
        SetRadialTimer(1);
    }

    /// <param name="timerPercentage">From 1, just begun, to 0.</param>
    public void SetRadialTimer(float timerPercentage)
    {
        foreach (var icon in m_radialProgressIcons)
            icon.FillAmount = Math.Clamp(timerPercentage, 0, 1);
    }

    public void HideAndDestroy() => m_animator.SetBool(AnimatorPropertyFinished, true);

    public void OnHidden() => Object.Destroy();
}
