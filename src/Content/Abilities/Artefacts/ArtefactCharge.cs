namespace Mirelo.Content;

/// <summary>Lets the picture of an artefact follow its clock, and jump when it is ready.</summary>
internal sealed class ArtefactCharge : Component
{
    public Image Clock { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public Clip Ready { get; set; } = null!;

    protected override void OnLateFrame()
    {
        if (Clock.FillAmount >= 1 && Icon.FillAmount < 1)
            Get<ClipPlayer>()!.Play(Ready);
        Icon.FillAmount = Clock.FillAmount;
    }
}
