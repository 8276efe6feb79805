namespace Mirelo;

/// <summary>Draws from a seeded generator, which repeat for the same seed.</summary>
public static class RandomExtensions
{
    public static float NextRange(this Random random, float min, float max) => (max - min) * random.NextFloat() + min;

    public static float NextFloat(this Random random) => (float)random.NextDouble();

    /// <summary>A point of the square that encloses the circle. Authored seeds rely on these very points.</summary>
    public static Vector2 NextCircleVector2(this Random random, float radius)
    {
        var x = random.NextFloat();
        var y = random.NextFloat();
        return new Vector2(x - 0.5f, y - 0.5f) * (radius + radius);
    }

    public static bool NextCoinFlip(this Random random) => random.NextDouble() >= 0.5;
}
