/*
 * Turns a selection of Gubs into a cast. Both kinds of cast work on ActiveSpellGubs: they drop
 * those that don't qualify, copy the rest into m_spellTargets and clear the selection before the
 * effect runs. Spells cost mana, while an artefact decides by itself whether it can be cast.
 * CalcConfiguration has to run first, as it fills the spells and artefacts used here. A block on
 * casting stops both kinds; PlayerUpdate lets it run down and has it shown on the status bar.
 */
namespace Mirelo;

// Spells and artefacts. The human's buttons and the computer's agent cast through the same operations.
public partial class PlayerManager
{
    private const string TranquilityEffect = "Tranquility";
    private const float TextAboveGubs = 0.4f;

    /// <summary>
    /// Init joins the entries with a logical or, so overlapping blocks hold until the last of them
    /// has run out.
    /// </summary>
    private readonly DistributedTimedEffectsList<bool, bool> m_spellCastingDisabled = new(false);
    private readonly Dictionary<string, ActiveArtefactEffect> m_activeArtefacts = [];
    private Dictionary<SpellID, Spell> m_spells = [];
    /// <summary>
    /// The targets of the latest cast, kept apart from the selection because that is emptied before
    /// the effect runs. ShowSpellText still needs them afterwards.
    /// </summary>
    private List<Gub> m_spellTargets = [];
    private FingerCircle? m_fingerCircle;

    /// <summary>The Gubs within the aiming circle.</summary>
    public List<Gub> ActiveSpellGubs { get; } = [];

    /// <summary>The spell that is being aimed; it decides which Gubs the circle takes.</summary>
    public SpellID beingCastedSpell { get; set; }

    public SpellID BeingCastedSpell => beingCastedSpell;

    /// <summary>What a Gub of this race does when its health bar is full.</summary>
    public SpellID spellCastedOnMaxHP => MetagameInfo.Instance.GubsData.GetSpellCastedOnMaxHp(GubRaceID);

    public bool spellsCastingEnabled => !m_spellCastingDisabled.GetTotal();

    public bool HasSpell(SpellID spellId) => m_spells.ContainsKey(spellId);

    public bool HasActiveArtefact(string id) => m_activeArtefacts.ContainsKey(id);

    public ActiveArtefactEffect? GetActiveArtefact(string id) => m_activeArtefacts.GetValueOrDefault(id);

    public Dictionary<string, ActiveArtefactEffect> GetActiveArtefacts() => m_activeArtefacts;

    public bool CanCastAnyArtefact()
    {
        foreach (var artefact in m_activeArtefacts.Values)
            if (artefact.canBeCast)
                return true;
        return false;
    }

    public void DisableSpellCasting(float duration) => m_spellCastingDisabled.Add(true, duration);

    /// <summary>
    /// In the sandbox each Gub passes. Elsewhere a spell that the player doesn't own accepts none,
    /// and an owned one decides for itself.
    /// </summary>
    public bool SpellValidatesGub(Gub gub) =>
        Sandbox.instance.IsAlive() || m_spells.TryGetValue(beingCastedSpell, out var spell) && spell.Validate(gub);

    public bool GubIsValidForArtefact(Gub gub, string artefactId) => GetActiveArtefact(artefactId)?.IsValidTarget(gub) ?? false;

    /// <summary>
    /// Returns false without taking mana when casting is blocked, the spell is unknown, the mana is
    /// short or no target is left. The selection may have become smaller by then.
    /// </summary>
    public bool CastSpell(SpellID spellId, Vector2 castCenter, float scale)
    {
        if (!CanCast || FindSpell(spellId) is not { } spell)
            return false;
        var inSandbox = Sandbox.instance.IsAlive();
        DropFromSelection(gub => !inSandbox && !spell.Validate(gub));
        // Only the human casts for free in the sandbox; a computer player pays there too.
        var cost = inSandbox && playerInfo.human ? 0 : playerConfiguration.GetSpellManaCost(spellId);
        // Tested after the drop, so aiming at nothing but unfit Gubs costs nothing. Exactly enough
        // is enough: 30 points pay for a cost of 30 and leave 0.
        if (m_currentManaPoints < cost || ActiveSpellGubs.Count == 0)
            return false;

        manaPoints -= cost;
        // The copy has to come before ClearSelected, which empties the very list it is taken from.
        m_spellTargets = [.. ActiveSpellGubs];
        ClearSelected();
        // Tries in the sandbox stay out of the usage statistics.
        if (!inSandbox)
            RegisterSpellUsage(Settings.SpellsData(spellId)?.analyticsName ?? spellId.ToString());
        EventManager.Instance.Raise(new SpellCasted { spellID = spellId, playerIndex = index });
        // First, or an explosion would find them still holding fast.
        m_spellTargets.ForEach(gub => gub.OnSpellCasted());
        spell.Cast(m_spellTargets, castCenter, scale, playerInfo.human);
        m_spellTargets.ForEach(gub => gub.AccumulateSpell(spellId));
        if (playerInfo.human)
        {
            ShowSpellText(spellId);
            HapticsManager.Instance.TriggerMediumImpact();
        }
        return true;
    }

    /// <summary>
    /// Takes no mana. The artefact may still refuse in its own Cast; that use isn't counted, but
    /// the selection is gone by then.
    /// </summary>
    public bool CastArtefactSpell(string artefactId, Vector2 castCenter)
    {
        if (!CanCast || GetActiveArtefact(artefactId) is not { canBeCast: true } artefact)
            return false;
        DropFromSelection(gub => !artefact.IsValidTarget(gub));
        m_spellTargets = [.. ActiveSpellGubs];
        ClearSelected();
        if (!artefact.Cast(m_spellTargets, castCenter))
            return false;
        ArtefactsUsed++;
        if (playerInfo.human)
            HapticsManager.Instance.TriggerMediumImpact();
        return true;
    }

    public void ClearSelected() => DropFromSelection(_ => true);

    /// <summary>
    /// Takes those under the aiming circle at once. It meets them only with the next step of physics, and who lets go sooner, as on a slow
    /// machine, would cast on those where it was before.
    /// </summary>
    public void SelectUnder(FingerCircle circle)
    {
        // Starts from nothing, or Gubs from the circle's earlier place would stay among the
        // targets.
        ClearSelected();
        foreach (var collider in circle.m_colliders)
            foreach (var touched in Physics.Overlaps(collider))
                touched.Object.Get<GubInteractive>()?.OnTriggerEnter(touched, collider);
    }

    /// <summary>The aiming circle, shown at a place and in the size for a spell.</summary>
    public FingerCircle? GetPlayerSpellCircle(SpellID spellId, Vector2 position, float scaleIncrease)
    {
        if (FindOrCreateCircle() is not { } circle)
            return null;
        circle.Object.Position = position;
        circle.Show();
        UpdatePlayerSpellCircleSize(spellId, scaleIncrease);
        return circle;
    }

    public void UpdatePlayerSpellCircleSize(SpellID spellId, float scaleIncrease)
    {
        if (FindOrCreateCircle() is not { } circle)
            return;
        // A spell that isn't owned gets a plain radius of 1 in the sandbox, without the player's
        // bonus. Otherwise a cast radius of 2, a bonus of 1.5 and a scaleIncrease of 1.2 give a
        // scale of 2 * 1.5 * 1.2 = 3.6.
        var radius = Sandbox.instance.IsAlive() && !HasSpell(spellId)
            ? 1
            : playerConfiguration.GetSpellCastRadius(spellId) * playerInfo.castRadiusBonus;
        circle.Object.LocalScale = new Vector2(radius * scaleIncrease);
    }

    public void OverrideCircleVisibility(bool show) => FindOrCreateCircle()?.SetVisualsVisible(show);

    /// <summary>What is cast after the end would still count for missions.</summary>
    private bool CanCast => spellsCastingEnabled && GameManager.Instance is not { GameHasEnded: true };

    /// <summary>Those that are gone go too.</summary>
    private void DropFromSelection(Predicate<Gub> isDropped) => ActiveSpellGubs.RemoveAll(gub =>
    {
        // Comes before the predicate and the visual, since both would work on a Gub that no longer
        // exists.
        if (!gub.IsAlive())
            return true;
        if (!isDropped(gub))
            return false;
        if (playerInfo.human)
            gub.GetVisual.OnDeselected();
        return true;
    });

    /// <summary>In the sandbox every spell can be tried, owned or not.</summary>
    private Spell? FindSpell(SpellID spellId) =>
        m_spells.GetValueOrDefault(spellId) ?? (Sandbox.instance.IsAlive() ? SpellFactory.CreateSpell(spellId) : null);

    /// <summary>
    /// Runs with each CalcConfiguration and builds the effects anew, so the state of the former
    /// ones is lost. Artefacts that aren't active or for which the factory has no effect are left
    /// out; of several with one ID the first stays.
    /// </summary>
    private void CreateActiveArtefacts()
    {
        m_activeArtefacts.Clear();
        foreach (var artefact in playerInfo.installedArtefacts)
        {
            if (!artefact.isActive || ActiveArtefactEffectFactory.Create(artefact, index) is not { } effect)
                continue;
            if (!m_activeArtefacts.TryAdd(artefact.artefactId, effect))
                Log.Error($"Player '{playerInfo.nickname}' has several artefacts with ID '{artefact.artefactId}' - can't use both!");
        }
    }

    /// <summary>
    /// The circle is made at the first need and kept while it lives; a destroyed one is replaced.
    /// Null when there is no game or no template, and the callers then do nothing.
    /// </summary>
    private FingerCircle? FindOrCreateCircle()
    {
        if (m_fingerCircle.IsAlive())
            return m_fingerCircle;
        var game = GameManager.Instance;
        if (game?.GetFingerCircle(playerInfo.human) is not { } template)
        {
            Log.Error("Missing finger circle object");
            return null;
        }
        m_fingerCircle = template.Instantiate(game.GetPointerContainer, Vector2.Zero);
        m_fingerCircle.Object.Name = "fingerCircle" + playerInfo.nickname;
        m_fingerCircle.AddPlayerCollision(index);
        return m_fingerCircle;
    }

    /// <summary>
    /// Goes by m_spellTargets, so it belongs after the copy in CastSpell. A spell without a text
    /// shows nothing.
    /// </summary>
    private void ShowSpellText(SpellID spellId)
    {
        var text = Settings.SpellsData(spellId)?.onCastStrId is { Length: > 0 } id ? Localization.GetTranslation(id) : "";
        if (text == "" || m_spellTargets.Count == 0)
            return;
        var place = Helpers.GetTop(m_spellTargets) + new Vector2(0, TextAboveGubs);
        var template = Resources.Load<Template<FadingFloatingText>>("FadingFloatingText");
        template?.Instantiate(GameManager.Instance?.GetOverlayCanvas, place).Initialize(text);
    }

    /// <summary>
    /// Called each frame, also during a pause, when the block itself doesn't run down. It either
    /// clears the mark or sets its timer to the share of time left.
    /// </summary>
    private void ShowCastingBlock()
    {
        var bar = GameManager.Instance?.playerStatusBarPanel?.FindStatusBar(index);
        if (bar == null)
            return;
        if (spellsCastingEnabled)
            bar.ClearEffects(TranquilityEffect, setToZero: true);
        else
            bar.AddArtefactEffect(TranquilityEffect).SetRadialTimer(m_spellCastingDisabled.MaxDurationLeftPercentage());
    }
}
