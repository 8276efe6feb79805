namespace Mirelo;

/// <summary>The Gubs change sides, left for right. Who would come out in a hill lands on it, and stays where it is when that is too high.</summary>
public class MirrorSpell : Spell
{
    private const float HighestClimb = 3;

    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        var field = GameManager.Instance!.GetCurrentBounds;
        foreach (var gub in targets)
            gub.ArrangeMirror(FindPlace(gub, 2 * castCenter.X - gub.Object.Position.X, field));
        Resources.Load<Template>("Effects/ParticleEffectMirror")?.Instantiate(GameManager.Instance.GetFXContainer, castCenter);
    }

    private static Vector2 FindPlace(Gub gub, float x, Rect field)
    {
        var position = gub.Object.Position;
        // Behind the side walls the world ends.
        var isInTheWorld = x > field.Min.X && x < field.Max.X;
        return isInTheWorld && FindRoom(gub, x, position.Y, position.Y + HighestClimb) is { } y ? new Vector2(x, y) : position;
    }
}
