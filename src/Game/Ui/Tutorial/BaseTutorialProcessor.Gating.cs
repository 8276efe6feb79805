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

    /// <summary>What the stage has said of things and all below them; the nearest word counts.</summary>
    private readonly Dictionary<SceneObject, bool> m_toggled = [];

    private bool m_holdsScreen;
    private bool m_isDark;
    private Routine? m_fade;

    /// <summary>The scene's canvas, on which popups and fingers appear.</summary>
    protected static SceneObject? GameCanvas => Scenes.FindByTag("GameCanvas");

    public void SetDarkOverlayAlpha(float alpha) => m_darkOverlay?.Alpha = alpha;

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
            clock += Time.SteadyDelta / m_darkOverlayFadeDelay;
            group.Alpha = from + m_alphaAnimationCurve.Evaluate(clock) * (to - from);
        }
        group.Alpha = to;
    }

    /// <summary>
    /// Off: the stage holds its screen, and only what the hand points at or <see cref="ToggleUiObject(string)"/> allows can be used.
    /// Popups that come over it stay free, and so do other scenes and the developers' menu.
    /// </summary>
    public void SetUIEnabled(bool enabled)
    {
        m_holdsScreen = !enabled;
        m_toggled.Clear();
        foreach (var view in Scenes.FindComponents<ScrollView>().Where(view => enabled || IsHeld(view.Object)))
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
        m_toggled[thing] = toggle;
        foreach (var view in thing.GetAllInChildren<ScrollView>())
            (view.Horizontal, view.Vertical) = (view.HorizontalBar != null == toggle, view.VerticalBar != null == toggle);
    }

    /// <summary>The player's next press: it alone is lit and can be used, and the hand points at it. May be asked for in each frame.</summary>
    /// <param name="texts">Attention items that say more about it.</param>
    protected void LeadTo(string hand, params string[] texts)
    {
        if (m_activeHandTarget?.name == hand)
            return;
        SetUIEnabled(false);
        DeactivateAllAttentionItems();
        ActivateAttentionItems(texts);
        ActivateHandTarget(hand);
        Darken();
    }

    /// <summary>The way on after the player has got something: it stays light, to be enjoyed. What can't be used is grey.</summary>
    protected void LeadOn(string hand)
    {
        LeadTo(hand);
        Darken(false);
    }

    protected void StopLeading()
    {
        ClearHand();
        DeactivateAllAttentionItems();
        Darken(false);
    }

    protected void Darken(bool isDark = true)
    {
        if (m_isDark == isDark)
            return;
        m_isDark = isDark;
        m_fade?.Stop();
        m_fade = Run(AnimateAlphaFromTo(m_darkOverlay, m_darkOverlay?.Alpha ?? 0, isDark ? 1 : 0));
    }

    /// <summary>Whether the stage leads through this popup too. Others have nothing to do with it.</summary>
    protected virtual bool LeadsThrough(SimplePopup popup) => false;

    /// <summary>Something lies over the stage's screen that the player has to deal with first. A battle's stage lives through scenes and has none.</summary>
    private bool IsCovered() =>
        Object.Scene != Scenes.Kept && (Scenes.Loaded[^1] != Object.Scene || Scenes.FindComponents<SimplePopup>().Exists(popup => !LeadsThrough(popup)));

    private bool LetsUse(SceneObject thing) => !IsHeld(thing);

    private bool IsHeld(SceneObject thing)
    {
        if (!m_holdsScreen || thing.Scene != Object.Scene)
            return false;
        for (var at = thing; at != null; at = at.Parent)
        {
            if (m_toggled.TryGetValue(at, out var isAllowed))
                return !isAllowed;
            if (at == m_activeHandTarget?.targetObject || at.Get<SimplePopup>() is { } popup && !LeadsThrough(popup))
                return false;
        }
        return true;
    }
}
