namespace Mirelo;

/// <summary>The Gubs change sides, left for right.</summary>
public class MirrorSpell : Spell
{
    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        foreach (var gub in targets)
        {
            var position = gub.Object.Position;
            gub.ArrangeMirror(position with { X = 2 * castCenter.X - position.X });
        }
        Resources.Load<Template>("Effects/ParticleEffectMirror")?.Instantiate(GameManager.Instance?.GetFXContainer, castCenter);
    }
}
