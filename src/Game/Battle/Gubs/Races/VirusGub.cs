namespace Mirelo;

/// <summary>Doesn't eat its prey but turns it over to its own side.</summary>
public class VirusGub : Gub
{
    public float AssumeControlTimerMin = 0.25f;
    public float AssumeControlTimerMax = 0.5f;

    public override void ConsumeOtherGub(Gub? other)
    {
        if (!IsEdible(other))
            return;
        other.ConvertTo(Rng.Range(AssumeControlTimerMin, AssumeControlTimerMax), this);
        CalculateShrinkOnConsume(other);
    }
}
