/*
 * Picks the growth controller for a race: the first entry with that race counts, and the default
 * stands in when there is none.
 */
namespace Mirelo;

/// <summary>The growth curves of the races.</summary>
public class GubReproductionRateControllersDatabase : SettingsAsset
{
    public Template<GubReproductionRateController>? m_defaultController;
    public GubReproductionRateControllerEntry[] m_perRaceControllers = [];

    public static GubReproductionRateControllersDatabase? instance =>
        Resources.Load<GubReproductionRateControllersDatabase>("Settings/GubReproductionRateControllersDatabase");

    /// <summary>
    /// Makes a new instance on each call. Null when neither the entry nor the default has a
    /// template; the player's growth factor is then a plain 1.
    /// </summary>
    public GubReproductionRateController? CreateReproductionRateControllerForRace(GubRaceID race)
    {
        var own = Array.Find(m_perRaceControllers, entry => entry.gubRaceID == race);
        return (own?.controller ?? m_defaultController)?.Instantiate(position: Vector2.Zero);
    }
}

public class GubReproductionRateControllerEntry
{
    public GubRaceID gubRaceID;
    public Template<GubReproductionRateController> controller = null!;
}
