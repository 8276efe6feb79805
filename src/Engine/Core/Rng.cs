namespace Engine;

/// <summary>The game's shared random numbers. The game never seeds them; tests and benchmarks do.</summary>
public static class Rng
{
    private static Random s_random = new();

    /// <summary>For what can only be seen, so that it never changes how a match goes.</summary>
    public static Random ForLooks { get; private set; } = new();

    public static void Seed(int seed)
    {
        s_random = new Random(seed);
        ForLooks = new Random(seed);
    }

    /// <summary>From 0 to 1, both included.</summary>
    public static float Value => s_random.Next(0, (1 << 24) + 1) / (float)(1 << 24);

    /// <summary>From min up to but without max; min when the range is empty.</summary>
    public static int Range(int min, int max) => max <= min ? min : s_random.Next(min, max);

    /// <summary>From min to max, both included.</summary>
    public static float Range(float min, float max) => min + (max - min) * Value;
}
