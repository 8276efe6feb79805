using System.Numerics;

namespace Engine;

/// <summary>From which side a partly filled picture begins.</summary>
public enum FillFrom { Left, Right, Bottom, Top }

// Pictures that are uncovered bit by bit, for bars and clocks.
public sealed partial class Painter
{
    /// <summary>Shows the part of a picture that lies within an amount (0 to 1) of the way from one side to the other.</summary>
    public void DrawFilled(Sprite sprite, Rect area, Color tint, FillFrom from, float amount)
    {
        if (amount <= 0 || IsNothing(area, tint))
            return;
        var spot = Place(sprite, area);
        Quad(spot, amount >= 1 ? spot.Outside : Cut(spot.Outside, area, from, amount), tint);
    }

    /// <summary>
    /// Shows a sector of a picture, like the hand of a clock uncovers it, from a starting angle (degrees, 0 right, 90 up).
    /// </summary>
    public void DrawRadial(Sprite sprite, Rect area, Color tint, float amount, float startAngle = 90, bool clockwise = true)
    {
        if (amount <= 0 || IsNothing(area, tint))
            return;
        var spot = Place(sprite, area);
        if (amount >= 1)
        {
            Quad(spot, spot.Outside, tint);
            return;
        }
        var color = ToTint(tint);
        var direction = clockwise ? -1 : 1;
        var end = amount * 360;
        var angle = 0f;
        var edge = OnEdge(spot.Outside, startAngle);
        while (angle < end)
        {
            // Up to the next corner of the area the edge is straight.
            var next = Math.Min(end, NextCorner(spot.Outside, startAngle, angle, direction));
            var nextEdge = OnEdge(spot.Outside, startAngle + direction * next);
            Emit(spot, area.Center, edge, nextEdge, nextEdge, color);
            (angle, edge) = (next, nextEdge);
        }
    }

    private static Rect Cut(Rect outside, Rect area, FillFrom from, float amount)
    {
        var size = area.Size * amount;
        return from switch
        {
            FillFrom.Left => outside with { Max = new Vector2(area.Min.X + size.X, outside.Max.Y) },
            FillFrom.Right => outside with { Min = new Vector2(area.Max.X - size.X, outside.Min.Y) },
            FillFrom.Bottom => outside with { Max = new Vector2(outside.Max.X, area.Min.Y + size.Y) },
            _ => outside with { Min = new Vector2(outside.Min.X, area.Max.Y - size.Y) },
        };
    }

    /// <summary>Where a ray from the middle leaves an area.</summary>
    private static Vector2 OnEdge(Rect area, float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees.ToRadians());
        var half = area.Size / 2;
        var reach = Math.Min(half.X / Math.Max(Math.Abs(cos), 1e-6f), half.Y / Math.Max(Math.Abs(sin), 1e-6f));
        return area.Center + new Vector2(cos, sin) * reach;
    }

    /// <summary>The angle turned from the start at which the next corner is met.</summary>
    private static float NextCorner(Rect area, float start, float turned, int direction)
    {
        var corner = MathF.Atan2(area.Height, area.Width).ToDegrees();
        var nearest = 360f;
        foreach (var at in (ReadOnlySpan<float>)[corner, 180 - corner, 180 + corner, 360 - corner])
        {
            var distance = (at - start) * direction % 360;
            while (distance <= turned + 0.01f)
                distance += 360;
            nearest = Math.Min(nearest, distance);
        }
        return nearest;
    }
}
