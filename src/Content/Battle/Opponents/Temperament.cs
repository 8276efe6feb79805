namespace Mirelo.Content;

/// <summary>How much a player looks before it acts. The rest is whim: it may do anything now and then, as people do.</summary>
internal sealed record Temperament(float Attention, float Whim)
{
    /// <summary>Watches the enemies and presses hard.</summary>
    public static readonly Temperament Aggressive = new(1, 0);

    /// <summary>Minds its own family and often misses the moment.</summary>
    public static readonly Temperament Passive = new(0.45f, 0.6f);

    public static readonly Temperament Mixed = new(0.75f, 0.3f);
}
