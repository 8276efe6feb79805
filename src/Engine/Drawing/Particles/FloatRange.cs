namespace Engine;

/// <summary>A number drawn anew between two limits; a plain number stands for itself.</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public static implicit operator FloatRange(float value) => new(value, value);

    public static implicit operator FloatRange((float Min, float Max) range) => new(range.Min, range.Max);

    internal float Pick() => Min + (Max - Min) * Rng.ForLooks.NextSingle();
}
