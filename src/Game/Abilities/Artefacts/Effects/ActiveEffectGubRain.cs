/*
 * Moves the Gubs selected by the pointer to random places above the arena and sends them off
 * sideways from there. CastInternal drops each Gub of the owner in turn and then finishes the
 * pointer, which also happens when the cast fails. The cast point plays no part in where they
 * land.
 */
namespace Mirelo;

/// <summary>Lets the selected Gubs of its player rain down anywhere.</summary>
public class ActiveEffectGubRain(MatchInfo.GameplayArtefactData data, int ownerPlayerIndex) : ActiveArtefactEffect(data, ownerPlayerIndex)
{
    private const string AnimatorTeleportedProperty = "closed";
    private const string AnimatorCancelledProperty = "cancelled";
    private const float SecondsToClose = 4;
    private const int MostTries = 10;

    private readonly ArtefactGameplaySettings.GubRainArtefactSettings m_settings = Tuning.gubRainSettings;
    private readonly float m_radius = data.customParam1;

    public override ControlMode controlMode => ControlMode.TargetToActivate;

    protected override FingerCircle CreateFingerPointer() =>
        CreateSimpleCustomFingerPointer(m_settings.pointerPrefab, m_radius, ownerPlayerIndex);

    protected override bool CastInternal(List<Gub> targets, Vector2 castCenter)
    {
        if (targets.Count == 0 || GameManager.Instance is not { } game)
        {
            // A refused cast costs no use, but the pointer is spent all the same.
            FinishPointer(AnimatorCancelledProperty);
            return false;
        }
        foreach (var gub in targets)
        {
            if (IsOwner(gub.playerIndex))
                Drop(gub, game);
            else
                Log.Warning("Some gubs do not belong to the player when casting 'Gub Rain' artefact spell.");
        }
        FinishPointer(AnimatorTeleportedProperty);
        return true;
    }

    private void Drop(Gub gub, GameManager game)
    {
        // Up to ten random places are tried. If ground covers them all, the Gub stays where it
        // was, untouched, and the cast still counts.
        var bounds = game.GetCurrentBounds;
        for (var i = 0; i < MostTries; i++)
        {
            var place = new Vector2(Rng.Range(bounds.Min.X, bounds.Max.X), bounds.Max.Y + m_settings.extraHeight);
            // Without an arena the comparison is with null, so the first place is taken.
            if (game.CurrentArena?.AllGroundsColliders.Any(ground => ground.Contains(place)) == true)
                continue;
            var sideways = Rng.Range(-m_settings.xAxisSpeed, m_settings.xAxisSpeed);
            var speed = MathF.Abs(sideways);
            gub.BreakAway();
            gub.OnSpellCasted();
            gub.Object.Position = place;
            // The sign chooses the direction and the size gives the speed: -3 becomes speed 3 at
            // 270, and 3 becomes speed 3 at 90.
            gub.GetPhysics.Jump(delay: 0, speed, sideways > 0 ? 90 : 270, speed, m_settings.angularSpeed);
            return;
        }
    }

    /// <summary>It stays where it is to play its end; the next aim gets a new one.</summary>
    private void FinishPointer(string animatorProperty)
    {
        if (ReleaseFingerPointer() is not { } pointer)
            return;
        pointer.Object.SetParent(GameManager.Instance?.GetFXContainer);
        // The effect has let go of the pointer by now, so its removal must be arranged here.
        pointer.Object.DestroyAfter(SecondsToClose);
        // While it plays its end it must not select Gubs any more.
        pointer.SetCollidersEnabled(false);
        pointer.SetPlayerCollision([]);
        if (pointer.GetInChildren<StateAnimator>(includeInactive: true) is { } animator)
            animator.SetBool(animatorProperty, true);
        else
            Log.Error("Couldn't find `Animator` on object!");
    }
}
