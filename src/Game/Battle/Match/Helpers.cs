namespace Mirelo;

/// <summary>Where a group of Gubs is.</summary>
public static class Helpers
{
    private const float GapAboveGub = 0.25f;

    /// <summary>The mean place. Gone Gubs count as standing at the origin.</summary>
    public static Vector2 MedianGubsPosition(List<Gub>? gubs)
    {
        var sum = Vector2.Zero;
        if (gubs is not { Count: > 0 })
            return sum;
        foreach (var gub in gubs)
            if (gub.IsAlive())
                sum += gub.Object.Position;
        return sum / gubs.Count;
    }

    /// <summary>A point just above the highest of them, in the middle between left and right.</summary>
    public static Vector2 GetTop(List<Gub>? gubs)
    {
        Gub? highest = null;
        foreach (var gub in gubs ?? [])
            if (gub.IsAlive() && (highest == null || gub.Object.Position.Y > highest.Object.Position.Y))
                highest = gub;
        if (highest == null)
            return Vector2.Zero;
        return new Vector2(MedianGubsPosition(gubs).X, highest.Object.Position.Y + highest.GetBounds().Height + GapAboveGub);
    }

    public static void SortByX(List<SceneObject> objects) => objects.Sort((a, b) => a.Position.X.CompareTo(b.Position.X));
}
