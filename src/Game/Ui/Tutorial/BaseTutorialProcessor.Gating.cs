using System.Collections;

namespace Mirelo;

// The dark over the screen, and which controls work meanwhile.
public partial class BaseTutorialProcessor
{
    /// <summary>The way of a fade from 0 to 1.</summary>
    public AnimationCurve m_alphaAnimationCurve = AnimationCurve.EaseInOut(duration: 0.3f);
    public CanvasGroup? m_darkOverlay;

    /// <summary>The dark itself. Without it the overlay still shows what lies on it.</summary>
    public SceneObject? m_overlayImageObj;

    /// <summary>Seconds for each unit of the curve's time.</summary>
    public float m_darkOverlayFadeDelay = 1;

    /// <summary>The scene's canvas, on which popups and fingers appear.</summary>
    protected static SceneObject? GameCanvas => Scenes.FindByTag("GameCanvas");

    public void SetDarkOverlayAlpha(float alpha) => m_darkOverlay?.Alpha = alpha;

    public bool IsDarkOverlayVisible() => m_darkOverlay is { Alpha: 1 };

    public IEnumerator DarkOverlayFadeIn() => AnimateAlphaFromTo(m_darkOverlay, 0, 1);

    public IEnumerator DarkOverlayFadeOut() => AnimateAlphaFromTo(m_darkOverlay, 1, 0);

    /// <summary>Runs in real time: it also fades while the game stands still.</summary>
    public IEnumerator AnimateAlphaFromTo(CanvasGroup? group, float from, float to)
    {
        if (group == null)
            yield break;
        group.Alpha = from;
        for (var clock = 0f; clock < m_alphaAnimationCurve.Duration;)
        {
            yield return Wait.EndOfFrame;
            clock += Time.UnscaledDelta / m_darkOverlayFadeDelay;
            group.Alpha = from + m_alphaAnimationCurve.Evaluate(clock) * (to - from);
        }
        group.Alpha = to;
    }

    /// <summary>All buttons of all scenes but the developers' one, and all scroll views that have a bar.</summary>
    public void SetUIEnabled(bool enabled)
    {
        var buttons = Scenes.FindComponents<Button>();
        var debug = buttons.Find(button => button.Object.Tag == "Debug");
        foreach (var button in buttons)
            if (button != debug)
                button.Enabled = enabled;
        foreach (var view in Scenes.FindComponents<ScrollView>())
            (view.Horizontal, view.Vertical) = (enabled && view.HorizontalBar != null, enabled && view.VerticalBar != null);
    }

    /// <summary>False when there is nothing with the tag.</summary>
    public bool ToggleUiObject(string tag)
    {
        if (Scenes.FindByTag(tag) is { } thing)
        {
            ToggleUiObject(thing, true);
            return true;
        }
        QDebug.LogError("can't find object with name " + tag);
        return false;
    }

    public void ToggleUiObject(SceneObject thing, bool toggle)
    {
        foreach (var button in thing.GetAllInChildren<Button>())
            button.Enabled = toggle;
        foreach (var view in thing.GetAllInChildren<ScrollView>())
            (view.Horizontal, view.Vertical) = (view.HorizontalBar != null == toggle, view.VerticalBar != null == toggle);
    }

    public void DisableAllUiObjects(string tag)
    {
        foreach (var thing in Scenes.FindAllByTag(tag).ToList())
            ToggleUiObject(thing, false);
    }
}
