namespace Mirelo;

/// <summary>
/// Base of every popup. Instantiate its template under a canvas, set it up, and let it go: it shows itself, closes by its
/// buttons, the ground beside it or the back key, and is gone after its close animation. A template's show clip ends
/// with the event <see cref="OnShowFinished"/>, its close clip with <see cref="OnCloseFinished"/>.
/// </summary>
public class SimplePopup : Component, ITakesBackKey
{
    public Button? m_closeButton;
    public Button? m_okButton;

    /// <summary>A press on a button plays this first; closing waits for it.</summary>
    public Clip? m_btnAnimationClip;

    /// <summary>The panel; a press beside it closes the popup where no background button does.</summary>
    public UiRect? m_area;

    public bool m_closeOnBackground = true;
    public Button? m_backgroundButton;
    public ClipPlayer? m_animation;
    public bool m_instantClose;
    public CanvasGroup? m_popupCanvasGroup;
    public bool m_closeOnBackButton;
    public string m_closeAnimationName = "popupHide";

    private Action? m_onCloseFinishedOverride;
    private Action? m_externalCloseOrClickAction;
    private bool m_backgroundButtonActive;
    private bool m_startedClosing;

    /// <summary>The very last; the popup is still there while it is called.</summary>
    public event Action? OnClosed;

    public CanvasGroup? popupCanvasGroup => m_popupCanvasGroup;

    /// <summary>On its way in or out.</summary>
    public bool IsMoving => m_animation is { IsPlaying: true };

    protected bool IsClosing => m_startedClosing;

    public Button? CloseButton() => m_closeButton;

    public Button? OkButton() => m_okButton;

    public void RemoveAllListeners()
    {
        m_okButton?.RemoveAllListeners();
        m_closeButton?.RemoveAllListeners();
    }

    /// <summary>Runs once when the popup has closed, after those that were added before.</summary>
    public void AddCloseOrOkClickedAction(Action action) => m_externalCloseOrClickAction += action;

    /// <summary>Replaces all that happens at the end of closing; the popup then stays until its owner destroys it.</summary>
    public void SetOnCloseFinishedOverride(Action action) => m_onCloseFinishedOverride = action;

    /// <summary>Asks the popup to close. Subclasses may do their work first, or refuse.</summary>
    public virtual void CloseOrOkClicked()
    {
        if (m_startedClosing)
            return;
        m_startedClosing = true;
        BackButtonListener.RemoveAll(this);
        SetInteractable(false);
        if (m_instantClose || m_animation == null)
            OnCloseFinished();
        // The way out begins with the whole popup, so one that still appears has to be there first.
        else if (!m_animation.IsGoingToCall(nameof(OnShowFinished)))
            AnimateClose();
    }

    public void Animate(string clipName)
    {
        m_animation?.Stop();
        m_animation?.Play(clipName);
    }

    public void AnimateClose() => AfterButton(() => Animate(m_closeAnimationName));

    public void OnShowFinished()
    {
        SetInteractable(!m_startedClosing);
        if (m_startedClosing)
            AnimateClose();
    }

    public void OnCloseFinished()
    {
        if (m_onCloseFinishedOverride != null)
        {
            m_onCloseFinishedOverride();
            return;
        }
        m_externalCloseOrClickAction?.Invoke();
        Object.Destroy();
        OnClosed?.Invoke();
    }

    /// <summary>What lies behind it never hears the key, whether the popup closes on it or not.</summary>
    public bool Press()
    {
        if (m_closeOnBackButton)
            CloseOrOkClicked();
        return false;
    }

    protected override void OnEnabled() => BackButtonListener.Push(this);

    protected override void OnDisabled() => BackButtonListener.Remove(this);

    protected override void OnStart()
    {
        // The show clip has begun already; it fades the popup in and ends with its release.
        if (IsMoving)
            SetInteractable(false);
        if (m_closeButton != null)
            m_closeButton.Clicked += CloseOrOkClicked;
        if (m_okButton != null)
            m_okButton.Clicked += CloseOrOkClicked;
        if (m_backgroundButton == null || !m_closeOnBackground)
            return;
        m_backgroundButton.Object.SetActive(true);
        m_backgroundButtonActive = true;
        m_backgroundButton.Clicked += CloseOrOkClicked;
    }

    protected override void OnFrame()
    {
        if (!m_backgroundButtonActive && m_closeOnBackground && Input.PointerDown && !IsOnPanel(Input.PointerPosition))
            CloseOrOkClicked();
    }

    /// <summary>Does something as soon as the pressed button's animation is over.</summary>
    protected void AfterButton(Action action) => this.DoWithDelay(action, m_btnAnimationClip?.Length ?? 0);

    private bool IsOnPanel(Vector2 screenPoint) =>
        m_area == null || m_area.Rect.Contains(Canvas.ScreenToElement(screenPoint, m_area.Object));

    private void SetInteractable(bool interactable) => m_popupCanvasGroup?.Interactable = interactable;
}
