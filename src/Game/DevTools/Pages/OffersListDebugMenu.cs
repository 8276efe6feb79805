namespace Mirelo;

/// <summary>Keeps its place in the menu, but has nothing to show.</summary>
public class OffersListDebugMenu : ADebugMenu
{
    public override string Name() => "Offers List";

    public override void Construct(IContainer container) { }
}
