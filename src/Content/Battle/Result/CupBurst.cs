namespace Mirelo.Content;

/// <summary>Cups that jump out of a participant's card as soon as all cards stand.</summary>
internal sealed class CupBurst : Component
{
    private const float Delay = 1.1f;

    public Sparks Sparks { get; set; } = null!;

    public int Count { get; set; }

    protected override void OnStart() => this.DoWithDelay(Throw, Delay);

    private void Throw()
    {
        Sparks.Throw(Count / 2, ("Pictures/Effects/Star", Candy.Gold.Light));
        Sparks.Throw(Count, ("Pictures/Icons/Trophy", Color.White));
    }
}
