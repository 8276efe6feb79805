namespace Mirelo;

/// <summary>The Gubs change sides, left for right. Who would come out in a hill lands on it, and stays where it is when that is too high.</summary>
public class MirrorSpell : Spell
{
    private const float HighestClimb = 3;

    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        foreach (var gub in targets)
        {
            var position = gub.Object.Position;
            var x = 2 * castCenter.X - position.X;
            gub.ArrangeMirror(FindRoom(gub, x, position.Y, position.Y + HighestClimb) is { } y ? new Vector2(x, y) : position);
        }
        Resources.Load<Template>("Effects/ParticleEffectMirror")?.Instantiate(GameManager.Instance?.GetFXContainer, castCenter);
    }
}
