namespace Mirelo;

/// <summary>
/// An artefact that its player casts, with its cooldown and uses. The player calls <see cref="UpdateTimers"/> while the match
/// runs and <see cref="UpdateLogic"/> each frame, paused or not. An effect says in <see cref="CastInternal"/> what it does;
/// an aimed one also makes its pointer and may say in <see cref="ValidateTargetPosition"/> where it can act.
/// </summary>
public abstract partial class ActiveArtefactEffect(MatchInfo.GameplayArtefactData artefactData, int ownerPlayerIndex)
{
    private const float ShortestCooldown = 0.0001f;

    private float m_cooldownLeft = artefactData.initialCooldownSeconds;
    private float m_cooldownTotal = artefactData.initialCooldownSeconds;
    private float m_repeatedCooldownSeconds = artefactData.repeatedCooldownSeconds;

    public enum ControlMode
    {
        TapToActivate,
        TargetToActivate,
    }

    public MatchInfo.GameplayArtefactData artefactData { get; } = artefactData;

    public int ownerPlayerIndex { get; } = ownerPlayerIndex;

    public abstract ControlMode controlMode { get; }

    /// <summary>Below 0 it can be cast without end.</summary>
    public int usesLeft { get; private set; } = artefactData.numberOfUses;

    public bool isInfinite => usesLeft < 0;

    public bool isOnCooldown => m_cooldownLeft > 0;

    public bool canBeCast => !isOnCooldown && usesLeft != 0;

    public float cooldownLeft => MathF.Max(0, m_cooldownLeft);

    public bool IsOwner(int playerIndex) => playerIndex == ownerPlayerIndex;

    /// <summary>From 0, just cast, to 1.</summary>
    public float GetCooldownReadyRatio() =>
        m_cooldownLeft <= 0 || m_cooldownTotal <= ShortestCooldown ? 1 : 1 - m_cooldownLeft / m_cooldownTotal;

    public void SetCooldown(float seconds) => m_cooldownLeft = m_cooldownTotal = seconds;

    public void AddUses(int count)
    {
        if (!isInfinite)
            usesLeft += count;
    }

    public void MakeInfinite()
    {
        m_repeatedCooldownSeconds = 0;
        usesLeft = -1;
        SetCooldown(0);
    }

    public void UpdateTimers() => m_cooldownLeft -= Time.Delta;

    public virtual void UpdateLogic()
    {
    }

    public virtual bool IsValidTarget(Gub gub) => !gub.isBeingDestroyed && !gub.isUnteamed;

    /// <summary>The place where it would act when aimed at a point; null where it can't.</summary>
    public virtual Vector2? ValidateTargetPosition(Vector2 position) => position;

    /// <summary>False when it can't be cast like that; then nothing is used up.</summary>
    public bool Cast(List<Gub> targets, Vector2 castCenter)
    {
        if (ValidateTargetPosition(castCenter) is not { } place)
        {
            Log.Warning($"{artefactData.artefactId}: invalid cast point!");
            return false;
        }
        if (!CastInternal(targets, place))
            return false;
        OnWasCast();
        EventManager.Instance.Raise(new ArtefactCasted { effect = this, position = place });
        return true;
    }

    protected abstract bool CastInternal(List<Gub> targets, Vector2 castCenter);

    private void OnWasCast()
    {
        SetCooldown(m_repeatedCooldownSeconds);
        if (usesLeft > 0)
            usesLeft--;
    }
}
