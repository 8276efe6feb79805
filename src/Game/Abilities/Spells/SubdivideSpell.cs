namespace Mirelo;

/// <summary>Grown Gubs fall apart into small ones, one Gub after another.</summary>
public class SubdivideSpell : Spell
{
    private const float DelayPerGub = 0.15f;

    public override bool Validate(Gub gub) => gub.sizeLevel > 0 && base.Validate(gub);

    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        for (var i = 0; i < targets.Count; i++)
            targets[i].Subdivide(i * DelayPerGub);
    }
}
