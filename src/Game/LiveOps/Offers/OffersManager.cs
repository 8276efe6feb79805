namespace Mirelo;

/// <summary>The offers made to the player; there are none yet.</summary>
public partial class OffersManager
{
    private static OffersManager? s_instance;

    public static OffersManager Instance => s_instance ??= new OffersManager();

    public void Init()
    {
    }

    public bool IsGubOffered(GubRaceID race) => false;

    public bool HasGubOffered() => false;

    public GubRaceID GetRandomOfferedGub() => GubRaceID.Origin;
}
