namespace Mirelo;

/// <summary>
/// An artefact that its player casts. The player calls <see cref="UpdateTimers"/> while the match runs and
/// <see cref="UpdateLogic"/> each frame; an effect says in <see cref="CastEffect"/> what it does.
/// </summary>
public abstract class ActiveArtefactEffect(MatchInfo.GameplayArtefactData data, int playerIndex)
{
    public enum ControlMode
    {
        TapToActivate,
        TargetToActivate,
    }

    public MatchInfo.GameplayArtefactData artefactData { get; } = data;

    public int playerIndex { get; } = playerIndex;

    public virtual ControlMode controlMode => ControlMode.TapToActivate;

    /// <summary>Cooled down, and some uses are left.</summary>
    public bool canBeCast => false;

    public virtual bool IsValidTarget(Gub gub) => true;

    public FingerCircle? GetFingerPointer() => null;

    /// <summary>The place where it would act when aimed at a point; null where it can't.</summary>
    public virtual Vector2? ValidateTargetPosition(Vector2 position) => position;

    /// <summary>False when it can't be cast there; then nothing is used up.</summary>
    public bool Cast(List<Gub> targets, Vector2 castCenter) => canBeCast && CastEffect(targets, castCenter);

    public virtual void UpdateTimers()
    {
    }

    public virtual void UpdateLogic()
    {
    }

    protected abstract bool CastEffect(List<Gub> targets, Vector2 castCenter);
}
