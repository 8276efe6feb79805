namespace Mirelo;

/// <summary>Lines the grounds of an arena with points, evenly spaced along their outlines.</summary>
public class ArenaSlimePointsFactory(float distanceBetweenParticles, float minY, Arena arena)
{
    /// <summary>One list for each ground. Pieces of the outline that begin at or below the lowest height get no points.</summary>
    public List<List<Vector2>> Create() =>
        [.. arena.AllGroundsColliders.Where(ground => ground.Points.Count > 0).Select(ground => Line([.. ground.Points.Select(ground.Object.ToWorld)]))];

    private List<Vector2> Line(List<Vector2> outline)
    {
        var points = new List<Vector2>();
        if (outline[0].Y > minY)
            points.Add(outline[0]);
        var left = distanceBetweenParticles;
        for (var i = 1; i < outline.Count; i++)
        {
            var (from, to) = (outline[i - 1], outline[i]);
            var length = Vector2.Distance(from, to);
            var at = left;
            for (; at < length; at += distanceBetweenParticles)
                if (from.Y > minY)
                    points.Add(Vector2.Lerp(from, to, at / length));
            left = at - length;
        }
        return points;
    }
}
