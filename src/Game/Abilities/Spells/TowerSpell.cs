namespace Mirelo;

/// <summary>
/// Stacks the Gubs, the smallest at the bottom, and lets each hold on to the next for a while. Under a low roof they share
/// the room evenly.
/// </summary>
public class TowerSpell : Spell
{
    private const float SPRING_DURATION = 5;
    private const float OpenSky = 99999;

    /// <summary>So much may a tower be squeezed.</summary>
    private const float Slack = 0.5f;

    public override void Cast(List<Gub> targets, Vector2 castCenter, float scale, bool isHuman)
    {
        targets.ForEach(gub => gub.BreakAway());
        targets.Sort((a, b) => a.sizeLevel.CompareTo(b.sizeLevel));
        var center = Helpers.MedianGubsPosition(targets);
        var bottom = FindGround(targets, center.X);
        var ceiling = Physics.CastRay(center with { Y = MathF.Max(center.Y, bottom) }, Vector2.UnitY, layers: 1 << BattleLayers.Terrain)?.Point.Y ?? OpenSky;
        if (targets.Sum(HeightOf) - Slack > ceiling - bottom)
            SpreadUpTo(ceiling, targets, center.X, bottom);
        else
            Stack(ceiling, targets, center.X, bottom);
    }

    /// <summary>As deep as the lowest one, but on a slope the ground may lie higher in the middle.</summary>
    private static float FindGround(List<Gub> targets, float x)
    {
        var lowest = targets.Min(gub => gub.Object.Position.Y);
        var highest = targets.Max(gub => gub.Object.Position.Y) + HeightOf(targets[0]);
        return FindRoom(targets[0], x, lowest, highest) ?? lowest;
    }

    private static void SpreadUpTo(float ceiling, List<Gub> targets, float x, float bottom)
    {
        var spacing = (ceiling - bottom) / targets.Count;
        for (var i = 0; i < targets.Count; i++)
            Place(targets, i, new Vector2(x, bottom + (i + 1) * spacing));
    }

    private static void Stack(float ceiling, List<Gub> targets, float x, float bottom)
    {
        var y = bottom;
        for (var i = 0; i < targets.Count && y < ceiling; i++)
        {
            Place(targets, i, new Vector2(x, y));
            y += HeightOf(targets[i]);
        }
    }

    private static void Place(List<Gub> targets, int i, Vector2 position) =>
        targets[i].ArrangeTower(position, targets.ElementAtOrDefault(i + 1), SPRING_DURATION);
}
