namespace Mirelo;

/// <summary>Grown Gubs fall apart into small ones, one Gub after another.</summary>
public class SubdivideSpell : Spell
{
    private const float DelayPerGub = 0.15f;

    /// <summary>Who still waits for its turn would only wait longer.</summary>
    public override bool Validate(Gub gub) => gub is { sizeLevel: > 0, IsSubdividing: false } && base.Validate(gub);

    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        for (var i = 0; i < targets.Count; i++)
            targets[i].Subdivide(i * DelayPerGub);
    }
}
