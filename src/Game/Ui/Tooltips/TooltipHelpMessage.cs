using System.Collections;

namespace Mirelo;

/// <summary>
/// A word of help that opens with a tap on its area, one at a time, and goes with the next touch or by itself. Its clips end
/// with the events <see cref="OnAppearanceAnimationEnded"/> and <see cref="OnDisappearanceAnimationEnded"/>.
/// </summary>
public class TooltipHelpMessage : Component
{
    private const float ShortestDuration = 0.5f;
    private const float UsualDuration = 8;

    public Tooltip m_tooltip = null!;
    public Template<TooltipHelpBlocker> m_blockerTemplate = null!;
    public Clip m_appearanceAnimation = null!;
    public Clip m_disappearanceAnimation = null!;
    public ClipPlayer m_animation = null!;

    /// <summary>Keeps the bubble as large as everything else on its canvas, however its parents are scaled.</summary>
    public bool m_useParentScaleCorrection;

    private bool m_canBeClosed;
    private TooltipHelpBlocker? m_blocker;
    private Routine? m_delayedDisappearance;

    public bool IsVisible => m_blocker.IsAlive() || m_tooltip.Object.ActiveSelf;

    public void OnTooltipAreaClicked()
    {
        if (Scenes.FindComponents<TooltipHelpMessage>().Exists(message => message.IsVisible))
            return;
        m_canBeClosed = false;
        m_blocker = m_blockerTemplate.Instantiate(GetInParents<Canvas>()?.Root.Object);
        m_blocker.OnClosed += OnCloseButtonClicked;
        m_tooltip.Object.SetActive(true);
        m_animation.Play(m_appearanceAnimation.Name);
    }

    public void OnCloseButtonClicked()
    {
        if (m_canBeClosed && m_tooltip.Object.ActiveSelf && !m_animation.IsPlayingClip(m_disappearanceAnimation.Name))
            m_animation.Play(m_disappearanceAnimation.Name);
    }

    public void OnAppearanceAnimationEnded()
    {
        m_delayedDisappearance = Run(DisappearLater());
        m_canBeClosed = true;
    }

    public void OnDisappearanceAnimationEnded()
    {
        m_blocker.OrNull()?.Object.Destroy();
        m_blocker = null;
        m_delayedDisappearance?.Stop();
        m_delayedDisappearance = null;
        m_tooltip.Object.SetActive(false);
    }

    protected override void OnEnabled() => OnDisappearanceAnimationEnded();

    protected override void OnDisabled() => OnDisappearanceAnimationEnded();

    protected override void OnFrame()
    {
        if (!m_useParentScaleCorrection || !IsVisible)
            return;
        var scale = Vector2.One;
        for (var above = m_tooltip.Object.Parent; above != null && above.Get<Canvas>() == null; above = above.Parent)
            scale /= above.LocalScale;
        m_tooltip.Object.LocalScale = scale;
    }

    private IEnumerator DisappearLater()
    {
        var configured = Settings.general.tooltipHelpMessageAutoFadeDuration.secondsValue;
        yield return Wait.Seconds(configured < ShortestDuration ? UsualDuration : configured);
        OnCloseButtonClicked();
    }
}
