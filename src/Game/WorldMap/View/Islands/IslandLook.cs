namespace Mirelo;

/// <summary>The land, plants, inhabitants, sea and weather of a world, as it shows on the map.</summary>
public class IslandLook
{
    public WorldID worldId;

    /// <summary>From the northern to the southern shore.</summary>
    public Color ground;
    public Color groundSouth;

    /// <summary>The shore around it, and the steep side below that.</summary>
    public Color shore;
    public Color cliff;

    public Color sea;

    /// <summary>Stands once on the island.</summary>
    public Sprite? landmark;

    /// <summary>Stand on the northern shore, behind the cells.</summary>
    public Sprite[] tallPlants = [];

    /// <summary>Grow wherever there is room.</summary>
    public Sprite[] smallPlants = [];

    public (GubRaceID Race, GubColorPreset Colors)[] inhabitants = [];

    public MapWeather? weather;
}

/// <summary>What falls, rises or drifts over an island. All is measured in world units and seconds.</summary>
public record MapWeather(Sprite Sprite, Color Tint, Vector2 Speed, float Size, float Sway = 0, float Spin = 0, int Amount = 30)
{
    /// <summary>Rain and blown sand; what is slow turns if it spins, and else stays upright.</summary>
    public bool FacesMotion => Speed.Length() > 2;
}
