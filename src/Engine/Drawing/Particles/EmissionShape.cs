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

    internal (Vector2 Position, Vector2 Direction) Pick()
    {
        var random = Rng.ForLooks;
        if (Form == Kind.Circle)
        {
            var outwards = Vector2.UnitX.Turned(random.NextSingle() * 360);
            return (outwards * Extent.X * MathF.Sqrt(random.NextSingle()), outwards);
        }
        var position = new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f) * Extent;
        return (position, Vector2.UnitY.Turned((random.NextSingle() * 2 - 1) * Spread));
    }
}
