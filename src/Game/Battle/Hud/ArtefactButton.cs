/*
 * Turns the events of one pointer into a cast of the artefact. OnPointerDown starts with IsCasting
 * and remembers the pointer; OnPointerExit switches to targeting, after which OnDrag moves the
 * circle. Letting go ends in OnTap if the pointer never left the button, otherwise in OnEndDrag,
 * and both may lead to Cast, which explains a refusal to the player. Release clears the shared
 * state before either of them acts. OnFrame keeps cooldown, uses and tutorial hint up to date, and
 * Setup has to come before all of this.
 */
using static Mirelo.ActiveArtefactEffect;

namespace Mirelo;

/// <summary>
/// The human's active artefact, with its cooldown and uses. One that needs no aim is cast by a tap; for the others the
/// pointer appears when the finger leaves the button, and they are cast where it is released.
/// </summary>
public class ArtefactButton : UiElement, IPointerDown, IPointerUp, IPointerExit, IDrag
{
    private const string Ready = "Ready";
    private const string Selected = "Selected";
    private const string Unavailable = "Unavailable";
    private const string TapHint = "MRL_STR_ARTEFACT_HINT_TAP";
    private const string DragHint = "MRL_STR_ARTEFACT_HINT_DRAG";
    /// <summary>
    /// A ratio of 0.9995 already counts as ready, so the state doesn't hang on reaching exactly 1.
    /// </summary>
    private const float AlmostReady = 0.999f;

    public Image m_backgroundArtefactIcon = null!;
    public Image m_frontArtefactIcon = null!;

    /// <summary>Fills up while it cools down.</summary>
    public Image m_timeMask = null!;
    public Label m_usesText = null!;
    public SceneObject m_usesLeftContainer = null!;
    public ArtefactVisualSettings m_visualSettings = null!;
    public ArtefactButtonCastVisualEffect m_castVisualEffect = null!;
    public SpellButtonFrozenEffect m_frozenEffect = null!;
    public Tooltip m_tutorialTooltip = null!;
    public StateAnimator m_animator = null!;

    /// <summary>From the finger to the pointer, so that the finger doesn't hide it. A mouse hides nothing.</summary>
    public Vector2 m_pointerOffset = new(0, 1);

    private ActiveArtefactEffect m_artefact = null!;
    private SpellsPanel m_spellsPanel = null!;
    private BaseTutorialBattleProcessor? m_tutorialProcessor;
    /// <summary>
    /// Null until the first update, so that the text is set then whatever the number of uses.
    /// </summary>
    private int? m_usesLeftCached;
    private Vector2 m_lastPointerPosition;
    /// <summary>
    /// As it was in the last frame; OnFrame compares it to notice the moment when the artefact
    /// becomes castable.
    /// </summary>
    private bool m_canBeCast;
    /// <summary>
    /// Keeps its value after the release, so it only means something while IsCasting is true.
    /// </summary>
    private PointerEvent? m_finger;
    /// <summary>
    /// True once the held pointer has left the button, also for artefacts that are cast by a tap.
    /// </summary>
    private bool m_isTargeting;

    public SpellButtonFrozenEffect frozenEffect => m_frozenEffect;

    /// <summary>Pressed or dragged to be cast.</summary>
    public bool IsCasting { get; private set; }

    /// <summary>
    /// Asked of the artefact each time instead of being kept, because a cast can leave it with
    /// another pointer. Null if it has none.
    /// </summary>
    public FingerCircle? m_pointerObject => m_artefact.GetFingerPointer();

    public void Setup(ActiveArtefactEffect artefact, SpellsPanel panel)
    {
        (m_artefact, m_spellsPanel) = (artefact, panel);
        UpdateVisuals();
        m_backgroundArtefactIcon.Sprite = m_frontArtefactIcon.Sprite = m_visualSettings.GetSprite(artefact.artefactData.artefactId);
        m_tutorialProcessor = Scenes.FindComponent<BaseTutorialBattleProcessor>();
        m_pointerObject?.Hide();
        m_tutorialTooltip.SetCaption(artefact.controlMode == ControlMode.TapToActivate ? TapHint : DragHint);
    }

    public void UpdateVisuals()
    {
        if (m_usesLeftCached != m_artefact.usesLeft)
        {
            m_usesLeftCached = m_artefact.usesLeft;
            m_usesLeftContainer.SetActive(!m_artefact.isInfinite);
            m_usesText.Text = m_artefact.usesLeft.ToString();
        }
        // A spent artefact must not reach the cooldown below, which could show it as ready again.
        if (IsSpent)
        {
            m_timeMask.FillAmount = 0;
            m_animator.SetBool(Ready, false);
            return;
        }
        m_timeMask.FillAmount = m_artefact.GetCooldownReadyRatio();
        if (m_timeMask.FillAmount >= AlmostReady)
            TriggerReadyAnimation();
    }

    public void TriggerReadyAnimation() => m_animator.SetBool(Ready, true);

    public void TriggerBeingUsedAnimation(bool isUsed) => m_animator.SetBool(Selected, isUsed);

    public void OnPointerDown(PointerEvent pointer)
    {
        if (m_spellsPanel.IsAiming)
            return;
        if (!m_artefact.canBeCast)
        {
            ShowUnavailableFeedback();
            return;
        }
        // Checked after canBeCast, so an artefact that isn't available still says why during the
        // tutorial.
        if (m_tutorialProcessor is { IsActiveAndEnabled: true, IsActive: true })
            return;
        IsCasting = true;
        m_finger = pointer;
        m_castVisualEffect.PlayOnPointerDown();
        TriggerBeingUsedAnimation(true);
        if (!m_tutorialTooltip.Object.ActiveSelf)
            return;
        ArtefactTutorialController.AnalyticsFinishTutorialStep(ArtefactTutorialController.ArtefactTutorialStep.GameplayHint);
        m_tutorialTooltip.Object.SetActive(false);
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        if (!IsAimedBy(pointer) || m_isTargeting || !pointer.IsHeld)
            return;
        // Set before the mode is checked: a tap artefact released outside the button is then not
        // cast but answered with the hint to tap.
        m_isTargeting = true;
        if (m_artefact.controlMode != ControlMode.TargetToActivate)
            return;
        // Placed before it is shown, or it would appear for a moment where it was last.
        UpdatePointerValidatedMousePosition(pointer);
        m_pointerObject?.Show();
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (IsAimedBy(pointer) && m_isTargeting)
            UpdatePointerValidatedMousePosition(pointer);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (!IsAimedBy(pointer) || !m_isTargeting)
            return;
        // OnPointerUp and OnEndDrag can both arrive for one release. The first clears IsCasting
        // here, so the second fails IsAimedBy and nothing is cast twice.
        Release();
        if (m_artefact.controlMode == ControlMode.TargetToActivate)
        {
            // Cast selects under the circle only while that is visible, so hiding has to wait
            // until afterwards. A cancelled drag skips the cast but still hides it.
            if (!pointer.IsCancelled)
                Cast(m_lastPointerPosition);
            // The cast may have used up the pointer; then this is the next one.
            m_pointerObject?.Hide();
        }
        else if (!pointer.IsCancelled)
        {
            m_spellsPanel.ShowFeedbackText(SpellsPanel.FeedbackType.TapToUse, UiRect);
        }
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!IsAimedBy(pointer))
            return;
        if (m_isTargeting)
        {
            OnEndDrag(pointer);
            return;
        }
        Release();
        if (!pointer.IsCancelled)
            OnTap();
    }

    protected override void OnFrame()
    {
        UpdateVisuals();
        // The wheel moves the view under a pointer that stands still.
        if (IsCasting && Input.Wheel != 0)
            OnDrag(m_finger!);
        if (GameManager.Instance is { GameHasEnded: true })
            m_tutorialTooltip.Object.SetActive(false);
        else if (m_artefact.canBeCast && !m_canBeCast && !ArtefactTutorialController.DidShowGameplayTutorial())
        {
            m_tutorialTooltip.Object.SetActive(true);
            ArtefactTutorialController.OnGameplayTooltipShown();
        }
        // Stored last, so the hint above comes up only in the frame of the change from not
        // castable to castable, and not again right after a press has closed it.
        m_canBeCast = m_artefact.canBeCast;
    }

    private bool IsAimedBy(PointerEvent pointer) => IsCasting && pointer == m_finger;

    /// <summary>
    /// An infinite artefact is never spent, whatever its usesLeft says.
    /// </summary>
    private bool IsSpent => m_artefact is { isInfinite: false, usesLeft: <= 0 };

    private void Cast(Vector2 place)
    {
        if (GameManager.Instance?.HumanPlayer is not { } human)
            return;
        if (m_pointerObject is { IsVisible: true } circle)
            human.SelectUnder(circle);
        // True ends it here. On false the selection is undone and the button shows the refusal,
        // with a text where the reason is known.
        if (human.CastArtefactSpell(m_artefact.artefactData.artefactId, place))
            return;
        human.ClearSelected();
        Refuse();
        // Being frozen goes before a missing target. A place that doesn't validate gets no text,
        // as the circle has already shown it as invalid.
        if (!human.spellsCastingEnabled)
            m_spellsPanel.ShowFeedbackText(SpellsPanel.FeedbackType.Frozen, UiRect);
        else if (m_artefact.controlMode == ControlMode.TargetToActivate && m_artefact.ValidateTargetPosition(place) != null)
            m_spellsPanel.ShowNoTarget(UiRect);
    }

    private void OnTap()
    {
        // A tap has no place on the battlefield, so zero is passed along.
        if (m_artefact.controlMode == ControlMode.TapToActivate)
            Cast(Vector2.Zero);
        else
            m_spellsPanel.ShowFeedbackText(SpellsPanel.FeedbackType.DragToUse, UiRect);
    }

    private void Release()
    {
        IsCasting = m_isTargeting = false;
        TriggerBeingUsedAnimation(false);
    }

    /// <summary>The pointer snaps to where the artefact would act.</summary>
    private void UpdatePointerValidatedMousePosition(PointerEvent pointer)
    {
        if (m_pointerObject is not { } circle)
            return;
        // With the default offset a finger at (3, 2) in the world aims at (3, 3). Cast gets this
        // spot, not the snapped one.
        m_lastPointerPosition = Camera.Main!.ScreenToWorld(pointer.Position) + (Input.UsesFingers ? m_pointerOffset : Vector2.Zero);
        var place = m_artefact.ValidateTargetPosition(m_lastPointerPosition);
        circle.SetPointerValid(place != null);
        // Without a valid place the circle stays with the pointer, marked as invalid.
        circle.Object.Position = place ?? m_lastPointerPosition;
    }

    private void ShowUnavailableFeedback()
    {
        Refuse();
        m_spellsPanel.ShowFeedbackText(IsSpent ? SpellsPanel.FeedbackType.NoChargesLeft : SpellsPanel.FeedbackType.OnCooldown, UiRect);
    }

    /// <summary>The animator goes its way at once; a switch left on would hold it there.</summary>
    private void Refuse()
    {
        m_animator.SetBool(Unavailable, true);
        m_animator.SetBool(Unavailable, false);
    }
}
