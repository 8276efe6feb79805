namespace Mirelo;

/// <summary>
/// Finds out who gets wet: in each open area the Gubs with no other Gub above them. In a thin crowd each looks up; a thick
/// one is swept from above with as many rays as the area is wide.
/// </summary>
internal sealed class AcidRainExposure(IReadOnlyList<Rect> openAreas, float rayDistance)
{
    /// <summary>Above an area; higher than any Gub flies.</summary>
    private const float Y_SECURITY_LIMIT = 100;

    private readonly int[] m_rayCounts = [.. openAreas.Select(area => (int)(area.Width / rayDistance))];

    /// <summary>Area by area; one Gub may come more than once.</summary>
    public List<Gub> Find(IReadOnlyList<Gub> candidates)
    {
        var exposed = new List<Gub>();
        for (var i = 0; i < openAreas.Count; i++)
        {
            var area = openAreas[i];
            var inside = candidates.Where(gub => gub.GetBounds().Overlaps(area)).ToList();
            if (inside.Count < m_rayCounts[i])
                exposed.AddRange(inside.Where(IsUncovered));
            else if (inside.Count > 0)
                Sweep(area, m_rayCounts[i], exposed);
        }
        return exposed;
    }

    private static bool IsUncovered(Gub gub)
    {
        var size = gub.GetBounds().Size;
        var start = gub.Object.Position + new Vector2(Rng.Range(-size.X / 2, 0), 0.55f * size.Y);
        return Physics.CastRay(start, Vector2.UnitY, layers: BattleLayers.AllGubs) == null;
    }

    private void Sweep(Rect area, int rays, List<Gub> exposed)
    {
        for (var i = 0; i < rays; i++)
        {
            var start = new Vector2(area.Min.X + i * rayDistance, area.Max.Y + Y_SECURITY_LIMIT);
            // A ray goes on through a roof, down to those who have found shelter.
            if (Physics.CastRay(start, -Vector2.UnitY, layers: BattleLayers.AllGubs)?.Collider.Object.Get<Gub>() is { } gub && gub.GetBounds().Overlaps(area))
                exposed.Add(gub);
        }
    }
}
