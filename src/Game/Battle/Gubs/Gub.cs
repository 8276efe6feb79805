namespace Mirelo;

/// <summary>
/// A creature in a battle: its life, its size and all that can befall it. Spells, artefacts, hazards and modes act on
/// creatures through these operations. It is made by its <see cref="PlayerManager"/>, which calls <see cref="Init"/> at
/// once, then <see cref="GubUpdate"/> each frame and <see cref="GubFixedUpdate"/> each fixed step.
/// Its siblings on the same object: <see cref="GubCollision"/> for what it touches, <see cref="GubPhysics"/> for how it
/// moves, <see cref="GubVisual"/> for how it looks and <see cref="GubInteractive"/> for the aiming circle.
/// Races change it by overriding a virtual operation or with a further sibling.
/// </summary>
public partial class Gub : Component
{
    public GubPhysics m_physics = null!;
    public GubVisual m_visual = null!;
    public GubCollision m_collision = null!;

    private readonly Dictionary<SpellID, int> m_accumulatedSpells = [];
    private bool m_isDestroying;

    /// <summary>Raised when the owner has let a dead Gub go.</summary>
    public event Action? Destroyed;

    public PlayerManager playerManager { get; private set; } = null!;

    public MatchInfo.PlayerInfo playerInfo { get; private set; } = null!;

    public int playerIndex => playerManager.index;

    public bool isHuman => playerInfo.human;

    public GubRaceID GetGubRaceId => playerInfo.mmrInfo.gubRaceId;

    public GubColorPreset DefaultColorPreset => playerInfo.gubColorPreset;

    public GubPhysics GetPhysics => m_physics;

    public GubVisual GetVisual => m_visual;

    /// <summary>Dying: the owner takes it away with its next update.</summary>
    public bool isBeingDestroyed => m_isDestroying;

    public bool IsKilled => m_isDestroying;

    public bool IsBeeQueen { get; private set; }

    public float XCoord => Object.Position.X;

    public Vector2 BoxSize => m_physics.BoxSize;

    private static bool IsTutorial => GameManager.Instance is { IsTutorial: true };

    public Rect GetBounds() => m_physics.GetBounds();

    public float GetGubAreaSizeBounds() => GetBounds().Area;

    public void Init(PlayerManager owner)
    {
        playerManager = owner;
        playerManager.IncrementSpawnedGubCount();
        playerInfo = owner.playerInfo;
        InitGrowth();
        GetBattleData = new BattleData(owner.GetBattleSettings);
        m_physics.Init(playerInfo);
    }

    public void GubUpdate()
    {
        if (m_isDestroying)
        {
            Leave();
            return;
        }
        m_visual.VisualUpdate();
        if (m_unteamed)
            return;
        CheckInfection();
        RecalcHealthPoints();
        CheckNeedsShrinking();
        SubdivideStep();
        ConvertStep();
        FreezeStep();
        TrappedInTerrainStep();
        CheckFloatingTimer();
    }

    public void GubFixedUpdate()
    {
        if (m_isDestroying)
            return;
        m_collision.CollisionFixedUpdate();
        if (!m_unteamed && !m_isDestroying)
            m_physics.PhysicsFixedUpdate();
    }

    public void Pause() => m_physics.Pause();

    public void Resume() => m_physics.Resume();

    public void SetVelocity(Vector2 velocity) => m_physics.SetVelocity(velocity);

    public void SetAsBeeQueen() => IsBeeQueen = true;

    /// <summary>A spell of its player is cast on it: it lets go of what it sticks to, or comes back from the void.</summary>
    public void OnSpellCasted()
    {
        m_collision.OnSpellCasted();
        m_physics.OnSpellCasted();
    }

    public void AccumulateSpell(SpellID spell) => m_accumulatedSpells[spell] = GetAccumulatedSpellValue(spell) + 1;

    /// <summary>How often a spell was cast on this Gub and its ancestors.</summary>
    public int GetAccumulatedSpellValue(SpellID spell) => m_accumulatedSpells.GetValueOrDefault(spell);

    public void SetAccumulatedSpells(Dictionary<SpellID, int> spells)
    {
        m_accumulatedSpells.Clear();
        foreach (var (spell, count) in spells)
            m_accumulatedSpells[spell] = count;
    }

    protected override void OnStart()
    {
        ToggleNoHealthGrowth(false);
        if (m_unteamed)
            return;
        m_visual.colorPreset = DefaultColorPreset;
        m_visual.ShowAsOwn(isHuman);
    }
}
