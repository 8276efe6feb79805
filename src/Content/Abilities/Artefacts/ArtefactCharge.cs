namespace Mirelo.Content;

/// <summary>Gives the picture of an artefact its colours when the clock is full, with a jump.</summary>
internal sealed class ArtefactCharge : Component
{
    public Image Clock { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public Clip Ready { get; set; } = null!;

    protected override void OnLateFrame()
    {
        var isReady = Clock.FillAmount >= 1;
        if (isReady && Icon.Color.A <= 0)
            Get<ClipPlayer>()!.Play(Ready);
        Icon.Color = Color.White.WithAlpha(isReady ? 1 : 0);
    }
}
