/*
 * Turns one finger's press, drag and release into a spell cast by the human player. OnPointerDown
 * takes the finger if the spell is ready, OnPointerExit shows the circle, OnDrag moves it, and
 * OnEndDrag casts or refuses. From press to release isCasting and m_finger tie the button to that
 * pointer, and events of others are ignored. Besides this the button follows the player's mana
 * through onManaChanged, which Setup subscribes to and OnDestroyed leaves. SpellsPanel is asked
 * whether a spell is being aimed already, and it shows the hints.
 */
namespace Mirelo;

/// <summary>
/// One spell of the human. Pressed, it is chosen; when the finger leaves the button the aiming circle appears under it, and
/// where it is released the spell is cast. A release on the button casts nothing.
/// </summary>
public class SpellButton : UiElement, IPointerDown, IPointerUp, IPointerExit, IDrag
{
    private const string Ready = "Ready";
    private const string Selected = "Selected";
    private const string Unavailable = "Unavailable";
    private const float HeldBackAlpha = 0.45f;

    public enum State
    {
        Ready,
        NotEnoughMana,
        Locked,
        Frozen,
    }

    public Image m_backgroundAbilityIcon = null!;
    public Image m_frontAbilityIcon = null!;
    public Label m_manaText = null!;

    /// <summary>Around the cost; a locked spell has none.</summary>
    public SceneObject m_yellowBorderOncost = null!;
    public SceneObject m_lock = null!;
    public SpellButtonFrozenEffect m_frozenEffect = null!;
    public Image m_manaMask = null!;
    public StateAnimator m_animator = null!;
    public CanvasGroup m_group = null!;

    /// <summary>From the finger to the circle while it is dragged, so that the finger doesn't hide it. A mouse hides nothing.</summary>
    public Vector2 pointerOffset = new(0, 1);

    private BaseTutorialBattleProcessor? m_tutorialProcessor;
    private PlayerManager m_playerMgr = null!;
    private SpellsPanel m_spellsPanel = null!;
    private FingerCircle? m_pointerObject;
    private SpellID m_spellId;
    /// <summary>
    /// Until Setup has run, a press is refused and changes of mana are ignored.
    /// </summary>
    private State m_state = State.Locked;
    private PointerEvent? m_finger;

    public int castCost { get; private set; }

    /// <summary>Pressed or dragged to be cast.</summary>
    public bool isCasting { get; private set; }

    public bool spellIsAvailable => m_state == State.Ready;

    public SpellButtonFrozenEffect frozenEffect => m_frozenEffect;

    public State state
    {
        get => m_state;
        set
        {
            // Mana that filled up under the ice has not been announced.
            if (m_state == State.Frozen && value == State.Ready)
                TriggerReadyAnimation();
            m_state = value;
            if (value != State.Locked)
                return;
            m_yellowBorderOncost.SetActive(false);
            m_lock.SetActive(true);
        }
    }

    public void Setup(SpellID spellId, int manaCost, PlayerManager player, SpellsPanel panel)
    {
        (m_spellId, castCost, m_playerMgr, m_spellsPanel) = (spellId, manaCost, player, panel);
        m_backgroundAbilityIcon.Sprite = m_frontAbilityIcon.Sprite = SpellSettings.GetIcon(spellId, MetagameInfo.Instance.PlayerGubSelected);
        // Hidden first, because the setter of state only ever shows the lock.
        m_lock.SetActive(false);
        // Has to precede UpdateManaMask, which does nothing while the state is Locked.
        state = IsUsable() ? State.NotEnoughMana : State.Locked;
        m_manaText.Text = manaCost.ToString();
        m_tutorialProcessor = Scenes.FindComponent<BaseTutorialBattleProcessor>();
        m_pointerObject = player.GetPlayerSpellCircle(spellId, Vector2.Zero, 1);
        m_pointerObject?.Hide();
        player.onManaChanged += UpdateManaMask;
        // Otherwise the mask waits for the first onManaChanged.
        if (player.ManaPointsSetupCompleted)
            UpdateManaMask(player.manaPoints);
    }

    public void UpdateManaMask(float mana)
    {
        if (m_state == State.Locked)
            return;
        // A cost of 4 with 3 mana gives 0.75, with 6 mana 1. A spell that costs nothing is full,
        // without a division by zero.
        var fill = castCost > 0 ? MathF.Min(mana / castCost, 1) : 1;
        // Mana that rises beyond the cost leaves the fill at 1, so the ready animation isn't
        // started again with each change.
        if (fill == m_manaMask.FillAmount)
            return;
        m_manaMask.FillAmount = fill;
        if (fill < 1 || m_state == State.Frozen)
            m_animator.SetBool(Ready, false);
        else
            TriggerReadyAnimation();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        // One circle, one spell: a second finger would cast its own where the first one aims.
        if (m_spellsPanel.IsAiming)
            return;
        // isCasting stays false here, so the exit, drag and release that follow this press do
        // nothing.
        if (m_state != State.Ready)
        {
            ShowUnavailableFeedback(m_state);
            return;
        }
        // Set even when the tutorial holds the spell back; only the aiming is withheld then.
        m_playerMgr.beingCastedSpell = m_spellId;
        if (IsHeldBack)
            return;
        TriggerBeingUsedAnimation(true);
        isCasting = true;
        m_finger = pointer;
    }

    public void OnPointerExit(PointerEvent pointer)
    {
        // Once visible, the circle stays until the release. Coming back over the button doesn't
        // hide it, and a release there still goes through OnEndDrag.
        if (!IsAimedBy(pointer) || !pointer.IsHeld || m_pointerObject is not { IsVisible: false } circle)
            return;
        m_playerMgr.UpdatePlayerSpellCircleSize(m_spellId, 1);
        circle.Object.Position = GetScreenMousePos(pointer);
        circle.Show();
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (IsAimedBy(pointer) && m_pointerObject is { IsVisible: true } circle)
            circle.Object.Position = GetScreenMousePos(pointer) + (Input.UsesFingers ? pointerOffset : Vector2.Zero);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        // A release can arrive here both directly and through OnPointerUp. The first call hides
        // the circle and ends isCasting, so the second stops here and nothing is cast twice.
        if (!IsAimedBy(pointer) || m_pointerObject is not { IsVisible: true } circle)
            return;
        m_playerMgr.SelectUnder(circle);
        // A cancelled pointer never gets as far as CastSpell. The circle's scale is passed on as
        // it is at the release, so it has to be read before anything resets it.
        var isCast = !pointer.IsCancelled && m_playerMgr.CastSpell(m_spellId, circle.Object.Position, circle.Object.LocalScale.X);
        circle.Hide();
        Release();
        if (isCast)
            return;
        // Undoes SelectUnder, since no spell followed.
        m_playerMgr.ClearSelected();
        if (pointer.IsCancelled)
            return;
        Refuse();
        // If the spell is still ready, the place is taken to be the reason. If the state changed
        // while aiming, only the refusal is shown.
        if (spellIsAvailable)
            m_spellsPanel.ShowNoTarget(UiRect);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (!IsAimedBy(pointer))
            return;
        // A hidden circle means that the finger never left the button: a tap.
        if (m_pointerObject is { IsVisible: true })
            OnEndDrag(pointer);
        else
            CancelTap(pointer);
    }

    public void TriggerBeingUsedAnimation(bool isUsed) => m_animator.SetBool(Selected, isUsed);

    public void TriggerReadyAnimation() => m_spellsPanel.OnButtonReadyAnimation(m_animator);

    protected override void OnFrame()
    {
        m_group.Alpha = IsHeldBack ? HeldBackAlpha : 1;
        // The wheel moves the view under a pointer that stands still.
        if (isCasting && Input.Wheel != 0)
            OnDrag(m_finger!);
    }

    protected override void OnDestroyed()
    {
        // The player may be gone before the button. If it isn't, it must not go on calling a
        // destroyed button.
        if (m_playerMgr.IsAlive())
            m_playerMgr.onManaChanged -= UpdateManaMask;
    }

    /// <summary>The tutorial teaches another spell.</summary>
    private bool IsHeldBack => m_tutorialProcessor is { IsActiveAndEnabled: true, IsActive: true } tutorial && !tutorial.IsEnabledForTutorial(m_spellId);

    /// <summary>
    /// Release doesn't clear m_finger, so isCasting has to be checked as well.
    /// </summary>
    private bool IsAimedBy(PointerEvent pointer) => isCasting && pointer == m_finger;

    private bool IsUsable()
    {
        var race = m_playerMgr.playerInfo.mmrInfo.gubRaceId;
        var unlocked = MetagameInfo.Instance.PlayerProgress.GetUnlockedSpellsForGub(race, level: -1, isNightmare: false);
        // The spell must be unlocked for the player's race and, if the match overrides its
        // settings, be on their list. Without an override the comparison is null != false, which
        // is true.
        return unlocked.Contains(m_spellId) && MetagameInfo.Instance.MatchSettingsOverride?.spellsIdsAvailable.Contains(m_spellId) != false;
    }

    /// <summary>Who only taps doesn't know yet how to cast.</summary>
    private void CancelTap(PointerEvent pointer)
    {
        Release();
        if (!pointer.IsCancelled)
            m_spellsPanel.ShowFeedbackText(SpellsPanel.FeedbackType.DragToUse, UiRect);
    }

    private void Release()
    {
        isCasting = false;
        TriggerBeingUsedAnimation(false);
    }

    private static Vector2 GetScreenMousePos(PointerEvent pointer) => Camera.Main!.ScreenToWorld(pointer.Position);

    private void ShowUnavailableFeedback(State reason)
    {
        Refuse();
        m_spellsPanel.ShowFeedbackText(reason switch
        {
            State.NotEnoughMana => SpellsPanel.FeedbackType.NoMana,
            State.Locked => SpellsPanel.FeedbackType.Locked,
            _ => SpellsPanel.FeedbackType.Frozen,
        }, UiRect);
    }

    /// <summary>The animator goes its way at once; a switch left on would hold it there.</summary>
    private void Refuse()
    {
        m_animator.SetBool(Unavailable, true);
        m_animator.SetBool(Unavailable, false);
    }
}
