/*
 * Runs showing and hiding as two routines, each timed by the length of its clip. Show reveals the
 * canvas group, plays the clip and only then connects the buttons; Hide disconnects them at once,
 * plays its clip and reports to the owner last. Subclasses supply the button listeners and may
 * hook in before and after each way.
 */
using System.Collections;

namespace Mirelo;

/// <summary>
/// A popup in a scene of its own, loaded on top of another. Its owner shows it, hears with <see cref="PopupShown"/> when it
/// has gone again, and unloads the scene.
/// </summary>
public abstract class SceneSimplePopup : SimplePopup
{
    public Clip m_showClip = null!;
    public Clip m_hideClip = null!;

    private Routine? m_showRoutine;
    private Routine? m_hideRoutine;

    public Action? PopupShown { get; set; }

    public void Show() => m_showRoutine = Run(ShowRoutine());

    public void Hide()
    {
        ManageButtonListeners(false);
        BackButtonListener.RemoveAll(this);
        m_hideRoutine?.Stop();
        m_hideRoutine = Run(HideRoutine());
    }

    /// <summary>
    /// Stops both ways at once, so a hide cut short here never reaches PostHidePopup or PopupShown.
    /// </summary>
    public virtual void Clear()
    {
        ManageButtonListeners(false);
        m_showRoutine?.Stop();
        m_hideRoutine?.Stop();
        m_showRoutine = m_hideRoutine = null;
    }

    /// <summary>
    /// Removal must also work when nothing was added, as Hide can come before the show clip has
    /// ended.
    /// </summary>
    protected abstract void ManageButtonListeners(bool add);

    protected virtual void PreShowPopup() { }
    protected virtual void PostShowPopup() { }
    protected virtual void PreHidePopup() { }
    protected virtual void PostHidePopup() { }

    private IEnumerator ShowRoutine()
    {
        yield return Wait.EndOfFrame;
        PreShowPopup();
        m_popupCanvasGroup!.Alpha = 1;
        m_popupCanvasGroup.Object.SetActive(true);
        Animate(m_showClip.Name);
        yield return Wait.Seconds(m_showClip.Length);
        ManageButtonListeners(true);
        PostShowPopup();
    }

    private IEnumerator HideRoutine()
    {
        PreHidePopup();
        // A show still running would otherwise connect the buttons again during the way out.
        m_showRoutine?.Stop();
        m_showRoutine = null;
        Animate(m_hideClip.Name);
        yield return Wait.Seconds(m_hideClip.Length);
        m_popupCanvasGroup!.Alpha = 0;
        PostHidePopup();
        PopupShown?.Invoke();
    }
}
