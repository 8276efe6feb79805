/*
 * Turns a press that leaves the button into an aimed spell. OnPointerDown notes whether there is a
 * human, OnPointerExit asks that player for a circle, OnDrag moves it, and Cast uses its place and
 * size. A tap never gets a circle, so it casts nothing and only arms the spell if a panel was
 * given to Setup.
 */
namespace Mirelo;

/// <summary>
/// A spell's button in the sandbox. Dragged into the arena it casts the spell for the human player; a tap arms it on the panel
/// for recordings, if it belongs to that.
/// </summary>
public class SandboxSpellUIContainer : Component, IPointerDown, IPointerExit, IDragChooser, IPointerUp, IPointerClick
{
    public Label m_spellLabel = null!;
    public Image m_spellIcon = null!;

    private SpellID m_spellId;
    private SandboxSpellsUA? m_spellsManager;
    private FingerCircle? m_pointerObject;
    private bool m_isCasting;

    private static PlayerManager? Human => Sandbox.instance?.Human;

    private bool IsAiming => m_isCasting && m_pointerObject is { IsVisible: true };

    public void Setup(SpellID spellId, SandboxSpellsUA? spellsManager)
    {
        (m_spellId, m_spellsManager) = (spellId, spellsManager);
        m_spellLabel.Say(Settings.SpellsData(spellId)?.titleStrId ?? "");
        m_spellIcon.Sprite = SpellSettings.GetIcon(spellId, GubRaceID.Origin);
    }

    public void OnPointerClick(PointerEvent pointer) => m_spellsManager?.OnSpellPressed(m_spellId);

    public void OnPointerDown(PointerEvent pointer) => m_isCasting = Human != null;

    public void OnPointerExit(PointerEvent pointer)
    {
        // Leaving without holding the pointer doesn't start aiming, and leaving again while a
        // circle is visible doesn't ask for a second one.
        if (m_isCasting && !IsAiming && pointer.IsHeld)
            m_pointerObject = Human?.GetPlayerSpellCircle(m_spellId, Sandbox.PointerInWorld, 1);
    }

    public void OnDragPossible(PointerEvent pointer) { }

    public bool WantsDrag(Vector2 movement) => Sandbox.LeavesList(MathF.Abs(movement.Y), MathF.Abs(movement.X));

    public void OnDrag(PointerEvent pointer)
    {
        if (IsAiming)
            m_pointerObject!.Object.Position = Sandbox.PointerInWorld;
    }

    public void OnEndDrag(PointerEvent pointer) => Cast();

    /// <summary>
    /// Release and end of drag both call Cast. Whichever comes first clears the state, so the other
    /// finds no circle and the spell is cast once.
    /// </summary>
    public void OnPointerUp(PointerEvent pointer) => Cast();

    private void Cast()
    {
        if (IsAiming)
        {
            var circle = m_pointerObject!.Object;
            Human?.CastSpell(m_spellId, circle.Position, circle.LocalScale.X);
            m_pointerObject.Hide();
        }
        m_isCasting = false;
        m_pointerObject = null;
    }
}
