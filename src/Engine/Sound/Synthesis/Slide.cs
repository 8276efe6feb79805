namespace Engine;

/// <summary>A number that may glide to another one. Frequencies and other positive numbers glide by equal ratios, as the ear has it.</summary>
internal readonly record struct Slide(float From, float To)
{
    public bool IsSet => From != 0 || To != 0;

    public float At(float share)
    {
        if (From == To || share <= 0)
            return From;
        if (share >= 1)
            return To;
        return From > 0 && To > 0 ? From * MathF.Pow(To / From, share) : From + (To - From) * share;
    }

    public static Slide operator *(Slide slide, float factor) => new(slide.From * factor, slide.To * factor);
}
