namespace Mirelo;

/// <summary>Decides when the premium pass is offered.</summary>
public static partial class GubPassOfferManager
{
    public static void OnMatchFinished()
    {
    }
}
