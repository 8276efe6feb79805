namespace Mirelo;

/// <summary>
/// The human's own spells, for recordings: a tap arms one, the next touch of the arena aims it in a large circle, and letting go
/// casts it. The game runs at half speed meanwhile.
/// </summary>
public class SandboxSpellsUA : Component
{
    public SceneObject m_spellsUAArea = null!;
    public Template<SandboxSpellUIContainer> m_spellUAPrefab = null!;
    public SceneObject m_configVisual = null!;

    /// <summary>Whether the aiming circle can be seen.</summary>
    public bool m_displayCast;

    private bool m_spellPressed;
    private SpellID m_pressedSpellId;
    private FingerCircle? m_pointerObject;
    private float m_spellScaleIncrease = 2;
    private float m_gameSpeed = 0.5f;

    private static PlayerManager? Human => Sandbox.instance?.Human;

    public void Init(List<SpellID> spellIds)
    {
        m_spellsUAArea.DestroyChildren();
        if (Human is { } human)
        {
            foreach (var spell in spellIds.Where(human.HasSpell))
                m_spellUAPrefab.Instantiate(m_spellsUAArea).Setup(spell, this);
            human.OverrideCircleVisibility(m_displayCast);
        }
        SetTimeScale();
    }

    public void OnSpellPressed(SpellID spellId) => (m_spellPressed, m_pressedSpellId) = (true, spellId);

    public bool IsSpellSelected() => m_spellPressed;

    public void CastStart() => m_pointerObject = Human?.GetPlayerSpellCircle(m_pressedSpellId, Sandbox.PointerInWorld, m_spellScaleIncrease);

    public void CastEnd()
    {
        if (m_pointerObject.IsAlive())
        {
            Human?.CastSpell(m_pressedSpellId, Sandbox.PointerInWorld, m_pointerObject.Object.LocalScale.X);
            m_pointerObject.Hide();
        }
        m_pointerObject = null;
        m_spellPressed = false;
    }

    public void SetSpellRadiusIncrease(bool on) => m_spellScaleIncrease = on ? 2 : 1;

    /// <summary>Hides the aiming circle.</summary>
    public void SetSpellVisibilityOverride(bool on)
    {
        m_displayCast = !on;
        Human?.OverrideCircleVisibility(m_displayCast);
    }

    public void SetGameSpeedSlow(bool on)
    {
        Log.Error("set game speed");
        m_gameSpeed = on ? 0.5f : 1;
        SetTimeScale();
    }

    public void OnShowSettings() => m_configVisual.SetActive(!m_configVisual.ActiveSelf);

    protected override void OnFrame()
    {
        if (m_pointerObject.IsAlive())
            m_pointerObject.Object.Position = Sandbox.PointerInWorld;
    }

    /// <summary>No failure, but it has to be found in the log of a recording.</summary>
    private void SetTimeScale()
    {
        Log.Error($"time scale {m_gameSpeed}");
        Time.Scale = m_gameSpeed;
    }
}
