namespace Mirelo;

// What befalls a Gub for a while: poison, falling apart, being turned over, frost, the ground and cacti.
public partial class Gub
{
    private const float CactusConsumeDelay = 1;

    private Infection? m_infection;
    private int m_numSubdivides;
    private float m_startSubdividingTimer;
    private float m_convertDelay;
    private Gub? m_convertedBy;
    private float m_freezingTimer;
    private Vector2 m_freezingPosition;
    private float m_freezingRotation;
    private Action? m_pricked;

    /// <summary>Then nobody is born any more, so nobody falls apart or changes sides for it either.</summary>
    private static bool IsMatchOver => GameManager.Instance is { GameHasEnded: true };

    public bool isInfected => m_infection is { timer: > 0 };

    public bool IsSubdividing => m_numSubdivides > 0;

    public bool WasCollidedWithCactus { get; private set; }

    public bool IsCollisionWithCactusInProgress { get; private set; }

    /// <summary>Falls apart into Gubs of the size at birth, one with each frame.</summary>
    public void Subdivide(float delay)
    {
        m_numSubdivides = Math.Max(1, sizeLevel * playerManager.playerConfiguration.GetSubdivideSpellMultipler());
        m_startSubdividingTimer = delay;
    }

    /// <summary>After the delay it fights for the other one's player. Whoever came first gets it.</summary>
    public void ConvertTo(float delay, Gub converter)
    {
        if (m_convertedBy == null)
            (m_convertDelay, m_convertedBy) = (delay, converter);
    }

    /// <summary>A Gub of this one's player takes the victim's place, size and movement. This one itself may be gone by then.</summary>
    public void AssumeControl(Gub victim)
    {
        var state = victim.GetState();
        victim.Kill();
        playerManager.OnGubConsumed(victim.playerIndex);
        playerManager.SpawnNewGub(state.position)?.TakeAfter(
            state, MetagameInfo.Instance.GubsData.GetVisualInfo(GetGubRaceId), DefaultColorPreset, mimic: true);
    }

    /// <summary>Ends what holds it, for who is taken elsewhere.</summary>
    public void Unfreeze() => m_freezingTimer = 0;

    public void FreezeDuring(float seconds)
    {
        m_freezingPosition = FreePosition;
        m_freezingRotation = Object.Rotation;
        m_freezingTimer = seconds;
    }

    public void SetTrappedInTerrainFlag() => GetBattleData.trappedInTerrain = true;

    /// <summary>
    /// Loses a size, or its life when it is small. Each Gub is pricked once, but every cactus that touches it meanwhile hears when that is over.
    /// </summary>
    public void CollideWithCactus(Gub cactusGub, Action onCompleted)
    {
        if (WasCollidedWithCactus)
            return;
        m_pricked += onCompleted;
        if (IsCollisionWithCactusInProgress)
            return;
        if (sizeLevel > 0)
            DowngradeSize(playVFX: true);
        else
            Kill();
        IsCollisionWithCactusInProgress = true;
        m_visual.SetCactusMarkColor(cactusGub.DefaultColorPreset.bodyColor);
        m_visual.SetCactusEffected(true);
        this.DoWithDelay(() =>
        {
            IsCollisionWithCactusInProgress = false;
            WasCollidedWithCactus = true;
            m_pricked();
            m_collision.OnShrunk();
        }, CactusConsumeDelay);
    }

    private void CheckInfection()
    {
        if (!isInfected)
            return;
        m_infection!.timer -= Time.Delta;
        if (isInfected)
            return;
        var infecting = m_infection.infectionPlayerIndex;
        var position = Object.Position;
        Kill();
        // Only now, so that the last one of a player counts as its end.
        GameManager.Instance!.GetPlayerManager(infecting)?.OnGubConsumed(playerIndex);
        var isHumans = Sandbox.instance.IsAlive() || infecting == GameManager.Instance.HumanPlayer?.index;
        new FogSpell { m_scale = 1, playerAlpha = 0.3f, timeAlive = 1 }.Cast([], position, 1, isHumans);
    }

    private void SubdivideStep()
    {
        if (m_numSubdivides <= 0 || IsMatchOver)
            return;
        m_startSubdividingTimer -= Time.Delta;
        if (m_startSubdividingTimer > 0)
            return;
        sizeFactor = 1;
        CreateOffspring(triggeredBySpell: false);
        m_visual.PlayEffect(PoolLocator.EffectType.Subdivide);
        m_numSubdivides--;
    }

    private void ConvertStep()
    {
        if (m_convertedBy == null || m_isDestroying || IsMatchOver)
            return;
        m_convertDelay -= Time.Delta;
        if (m_convertDelay <= 0)
            m_convertedBy.AssumeControl(this);
    }

    private void FreezeStep()
    {
        if (m_freezingTimer <= 0)
            return;
        Object.Position = m_freezingPosition;
        Object.Rotation = m_freezingRotation;
        m_freezingTimer -= Time.Delta;
        m_physics.SetVelocity(Vector2.Zero);
    }

    /// <summary>A grown Gub frees itself by splitting off a small one.</summary>
    private void TrappedInTerrainStep()
    {
        if (!GetBattleData.trappedInTerrain)
            return;
        GetBattleData.trappedInTerrain = false;
        if (sizeLevel <= 0 || IsMatchOver)
            return;
        DowngradeSize(playVFX: false);
        CreateOffspring(m_createOffspringImpulse, newBaseGub: true);
    }
}
