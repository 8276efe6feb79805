namespace Mirelo;

/// <summary>Knows the player's country. Nobody is asked for it yet.</summary>
public class GeolocationHelper : Singleton<GeolocationHelper>
{
    public void Init()
    {
    }
}
