namespace Mirelo;

/// <summary>Knows the player's country. Nobody is asked for it yet.</summary>
public class GeolocationHelper : Singleton<GeolocationHelper>
{
    public void Init()
    {
    }

    /// <summary>Whether an analytics event may be sent in the player's country.</summary>
    public bool EventAvailableInCurrentCountry(string eventName) => true;
}
