namespace Engine;

/// <summary>
/// How something gets from one value to another: takes the share of the time (0 to 1) and gives the share of the way. Out
/// means that it arrives softly, In that it leaves softly.
/// </summary>
public static class Ease
{
    private const float Overshoot = 1.70158f;

    public static float Linear(float t) => t;

    public static float InQuad(float t) => t * t;
    public static float OutQuad(float t) => Reversed(InQuad, t);

    public static float InCubic(float t) => t * t * t;
    public static float OutCubic(float t) => Reversed(InCubic, t);
    public static float InOutCubic(float t) => Both(InCubic, t);

    public static float InOutSine(float t) => (1 - MathF.Cos(t * MathF.PI)) / 2;

    /// <summary>Takes a little run-up first.</summary>
    public static float InBack(float t) => t * t * ((Overshoot + 1) * t - Overshoot);

    /// <summary>Goes a little too far and comes back.</summary>
    public static float OutBack(float t) => Reversed(InBack, t);

    /// <summary>Swings around its goal before it rests.</summary>
    public static float OutElastic(float t) =>
        t is <= 0 or >= 1 ? Math.Clamp(t, 0, 1) : MathF.Pow(2, -10 * t) * MathF.Sin((t * 10 - 0.75f) * MathF.Tau / 3) + 1;

    /// <summary>Bounces off its goal like a ball.</summary>
    public static float OutBounce(float t)
    {
        const float width = 2.75f;
        const float height = width * width;
        return t switch
        {
            < 1 / width => height * t * t,
            < 2 / width => height * Squared(t - 1.5f / width) + 0.75f,
            < 2.5f / width => height * Squared(t - 2.25f / width) + 0.9375f,
            _ => height * Squared(t - 2.625f / width) + 0.984375f,
        };
    }

    private static float Reversed(Func<float, float> ease, float t) => 1 - ease(1 - t);

    private static float Both(Func<float, float> ease, float t) =>
        t < 0.5f ? ease(t * 2) / 2 : 1 - ease(2 - t * 2) / 2;

    private static float Squared(float x) => x * x;
}
