namespace Mirelo;

/// <summary>What a player casts, for mana, on its Gubs within the aiming circle.</summary>
public abstract class Spell
{
    /// <param name="targets">The caster's own list; a spell may reorder or shorten it.</param>
    /// <param name="scale">Scale of the aiming circle.</param>
    public abstract void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman);

    /// <summary>Whether a Gub may be a target.</summary>
    public virtual bool Validate(Gub gub) => !gub.isBeingDestroyed && !gub.isUnteamed;
}
