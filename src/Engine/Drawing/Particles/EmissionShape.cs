using System.Numerics;

namespace Engine;

/// <summary>Where new particles begin, around their object, and in which direction they leave. Turns with the object.</summary>
public readonly record struct EmissionShape
{
    private enum Kind { Circle, Cone, Box }

    private Kind Form { get; init; }
    private Vector2 Extent { get; init; }
    private float Spread { get; init; }

    /// <summary>Outwards, from anywhere within a radius.</summary>
    public static EmissionShape Circle(float radius) => new() { Form = Kind.Circle, Extent = new Vector2(radius) };

    /// <summary>Upwards, up to so many degrees to either side, from a line of this width.</summary>
    public static EmissionShape Cone(float degrees, float width = 0) =>
        new() { Form = Kind.Cone, Extent = new Vector2(width, 0), Spread = degrees };

    /// <summary>Upwards, from anywhere in a box.</summary>
    public static EmissionShape Box(Vector2 size) => new() { Form = Kind.Box, Extent = size };

    internal (Vector2 Position, Vector2 Direction) Pick(Random random)
    {
        if (Form == Kind.Circle)
        {
            var outwards = Direction(random.NextSingle() * 360);
            return (outwards * Extent.X * MathF.Sqrt(random.NextSingle()), outwards);
        }
        var position = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * Extent;
        return (position, Direction(90 + (random.NextSingle() * 2 - 1) * Spread));
    }

    private static Vector2 Direction(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector2(cos, sin);
    }
}
