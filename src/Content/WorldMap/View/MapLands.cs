/*
 * Holds the look of each world's island as data. Weather makes the shared weather entries, and
 * Land combines one of them with five colours, the world's pictures and two inhabitants into an
 * IslandLook. All of it is made when the class is first used, and a picture that is required but
 * missing shows up then.
 */
namespace Mirelo.Content;

/// <summary>How each world looks on the map: land from north to south, shore, cliff and sea; who lives there, and its weather.</summary>
internal static class MapLands
{
    /// <summary>
    /// These fields have to stay above All: static fields are set in the order of the text, and All
    /// would otherwise take them before they have a value.
    /// </summary>
    private static readonly MapWeather s_petals = Weather("Petal", "#FFC2E6D0", new(-0.35f, -0.4f), 0.16f, sway: 0.4f, spin: 0.8f, amount: 22);
    private static readonly MapWeather s_leaves = Weather("Leaf", "#C2F56ED0", new(-0.5f, -0.35f), 0.18f, sway: 0.5f, spin: 0.9f, amount: 16);
    /// <summary>
    /// Without sway or spin the streaks go straight, and almost level: 2.6 to the side for 0.1
    /// down.
    /// </summary>
    private static readonly MapWeather s_sand = Weather("Streak", "#FFF0C070", new(-2.6f, -0.1f), 0.1f, amount: 18);
    private static readonly MapWeather s_snow = Weather("Flake", "#FFFFFFE6", new(-0.2f, -0.8f), 0.18f, sway: 0.35f, spin: 0.5f, amount: 54);
    private static readonly MapWeather s_sugar = Weather("Star", "#FFF6A8C0", new(0.1f, -0.4f), 0.13f, sway: 0.2f, spin: 0.6f, amount: 22);
    /// <summary>
    /// A positive y makes spores rise, as it does embers; petals and snow have a negative one and
    /// fall.
    /// </summary>
    private static readonly MapWeather s_spores = Weather("Glow", "#E8FF9ACC", new(0.08f, 0.3f), 0.2f, sway: 0.5f, amount: 34);
    private static readonly MapWeather s_embers = Weather("Glow", "#FFB04AE6", new(0.25f, 0.75f), 0.17f, sway: 0.3f, amount: 40);
    private static readonly MapWeather s_fireflies = Weather("Glow", "#FFF6A8F0", new(0.1f, 0.06f), 0.2f, sway: 0.9f, amount: 34);
    private static readonly MapWeather s_clouds = Weather("Cloud", "#FFFFFF8C", new(-0.5f, 0), 0.9f, amount: 10);
    private static readonly MapWeather s_glitter = Weather("Spark", "#D8FFF8E0", new(0.05f, 0.12f), 0.2f, spin: 0.4f, amount: 28);
    /// <summary>
    /// The same picture as the sand, but longer and falling steeply, 4.5 down for 0.5 to the side.
    /// </summary>
    private static readonly MapWeather s_rain = Weather("Streak", "#DFF7FFE0", new(-0.5f, -4.5f), 0.55f, amount: 40);
    private static readonly MapWeather s_stars = Weather("Star", "#FFFFFFD0", new(-0.12f, 0.04f), 0.12f, spin: 0.3f, amount: 44);
    private static readonly MapWeather s_confetti = Weather("Spark", "#FFE873F0", new(-0.1f, -0.5f), 0.2f, sway: 0.4f, spin: 1.2f, amount: 26);

    /// <summary>
    /// The colours stand in the order ground, south of the ground, shore, cliff, sea.
    /// </summary>
    public static List<IslandLook> All { get; } =
    [
        Land(WorldID.LevelOne, "#BDEB72", "#86D052", "#F9E7AC", "#C99A5E", "#5FCBF2", s_leaves),
        Land(WorldID.LevelTwo, "#FBDF97", "#EFBF68", "#FDEFC4", "#C4794A", "#4FCBDC", s_sand),
        Land(WorldID.LevelThree, "#FFFFFF", "#DCEAFB", "#EEF8FF", "#8FB4DC", "#74B8EC", s_snow),
        Land(WorldID.LevelFour, "#FFD9EC", "#FFB9DC", "#FFF6FA", "#D978B0", "#8FDDF7", s_sugar),
        Land(WorldID.LevelFive, "#A5EC74", "#63CF66", "#FFF2C4", "#D9A45C", "#36D3D6", s_petals),
        Land(WorldID.LevelSix, "#C3A8F0", "#9A7EDC", "#DCEBB4", "#6A5AA0", "#6CCBB8", s_spores),
        Land(WorldID.LevelSeven, "#9A7A88", "#74566C", "#63495C", "#3A2A40", "#6F9CBE", s_embers),
        Land(WorldID.LevelEight, "#7C8AD8", "#5A68BC", "#A4B0EA", "#2E3478", "#4560B4", s_fireflies),
        Land(WorldID.LevelNine, "#FFFFFF", "#E4F1FF", "#F6FBFF", "#A9C8F0", "#A0D8FF", s_clouds),
        Land(WorldID.LevelTen, "#B4F0E2", "#7CDACE", "#DEFCF6", "#3FA0A8", "#58BEE6", s_glitter),
        Land(WorldID.LevelEleven, "#C2D582", "#98B45E", "#EBDBA8", "#A07A4C", "#48BFAE", s_rain),
        Land(WorldID.LevelTwelve, "#9A7ADC", "#7456C0", "#BEA4F4", "#3A2470", "#40398C", s_stars),
        Land(WorldID.LevelThirteen, "#D2F284", "#A0DC5C", "#FFE9A4", "#D9982A", "#58B4F6", s_confetti),
    ];

    /// <summary>
    /// Tall1 is listed twice, so an even pick takes it twice as often as Tall2. The inhabitants are
    /// the last two enemies of the world, which has to be in Worlds.All, or First throws. Their
    /// colour index is 1 + (i + world) % 3: for a world of value 4 that gives 2 and 3. It stays
    /// within 1 to 3, never takes colour 0, and differs between the two.
    /// </summary>
    private static IslandLook Land(WorldID world, string ground, string south, string shore, string cliff, string sea, MapWeather weather) => new()
    {
        worldId = world,
        ground = Color.FromHex(ground),
        groundSouth = Color.FromHex(south),
        shore = Color.FromHex(shore),
        cliff = Color.FromHex(cliff),
        sea = Color.FromHex(sea),
        landmark = Picture(world, "Wonder"),
        tallPlants = [Picture(world, "Tall1"), Picture(world, "Tall1"), Picture(world, "Tall2")],
        smallPlants = [Picture(world, "Small1"), Picture(world, "Small2")],
        inhabitants = [.. Worlds.All.First(entry => entry.Id == world).Enemies.TakeLast(2).Select((race, i) => (race, GubLooks.PlayerColors[1 + (i + (int)world) % 3]))],
        weather = weather,
    };

    /// <summary>
    /// The world's enum name is part of the path, as in "Pictures/Map/LevelTwo/Tall1", so renaming
    /// a WorldID member means moving its pictures. Land asks for five in each folder: Wonder,
    /// Tall1, Tall2, Small1 and Small2.
    /// </summary>
    private static Sprite Picture(WorldID world, string name) => Resources.Require<Sprite>($"Pictures/Map/{world}/{name}");

    private static MapWeather Weather(string picture, string tint, Vector2 speed, float size, float sway = 0, float spin = 0, int amount = 30) =>
        new(Resources.Require<Sprite>($"Pictures/Effects/{picture}"), Color.FromHex(tint), speed, size, sway, spin, amount);
}
