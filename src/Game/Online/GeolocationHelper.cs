using System.Collections;
using QModules;

namespace Mirelo;

/// <summary>Knows the player's country, which decides what may be reported from there.</summary>
public class GeolocationHelper : Singleton<GeolocationHelper>
{
    public const string PLAYER_COUNTRY_KEY = "PLAYER_COUNTRY";
    public const string PLAYER_DEFAULT_COUNTRY = "US";

    private static readonly TimeSpan s_patience = TimeSpan.FromSeconds(10);

    /// <summary>Null until the server has answered or failed to.</summary>
    private string? m_geolocalizationId;

    public void Init() => Run(CacheGeoLocation(ServerAddress.Base + "/feeder/geo"));

    /// <summary>Events without a list of countries may be sent from everywhere.</summary>
    public bool EventAvailableInCurrentCountry(string eventName) =>
        Settings.EventCountriesData(eventName) is not { } row || m_geolocalizationId != null && row.countryList.Contains(m_geolocalizationId);

    public string GetCachedCountry()
    {
        var country = Preferences.GetString(PLAYER_COUNTRY_KEY);
        if (country != "")
            return country;
        Preferences.SetString(PLAYER_COUNTRY_KEY, PLAYER_DEFAULT_COUNTRY);
        return PLAYER_DEFAULT_COUNTRY;
    }

    private IEnumerator CacheGeoLocation(string url)
    {
        var request = Http.Get(url, s_patience);
        yield return request;
        if (request.Result.IsSuccess)
            Preferences.SetString(PLAYER_COUNTRY_KEY, request.Result.Text.Trim());
        m_geolocalizationId = GetCachedCountry();
    }
}
