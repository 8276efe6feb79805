namespace Mirelo;

/// <summary>What a player casts, for mana, on its Gubs within the aiming circle.</summary>
public abstract class Spell
{
    /// <summary>Part of a Gub's height that has to be free around its middle.</summary>
    private const float Foothold = 0.35f;
    private const float Step = 0.1f;

    /// <param name="targets">The caster's own list; a spell may reorder or shorten it.</param>
    /// <param name="scale">Scale of the aiming circle.</param>
    public abstract void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman);

    /// <summary>Whether a Gub may be a target.</summary>
    public virtual bool Validate(Gub gub) => !gub.isBeingDestroyed && !gub.isUnteamed;

    protected static float HeightOf(Gub gub) => gub.BoxSize.Y * gub.Object.LocalScale.X;

    /// <summary>The lowest height at which a Gub would not be in the ground; null when there is none between these two.</summary>
    protected static float? FindRoom(Gub gub, float x, float lowest, float highest)
    {
        for (var y = lowest; y < highest; y += Step)
            if (Physics.OverlapCircle(new Vector2(x, y), HeightOf(gub) * Foothold, 1 << BattleLayers.Terrain) == null)
                return y;
        return null;
    }
}
