/*
 * Makes the database of the races, with one entry for each GubRaceID except Undefined, so a new
 * race is included by itself. MakeGub joins the pictures and the battle template from GubTemplates
 * with an icon for the menus. Every entry gets the same PlayerColors list, not one of its own.
 */
namespace Mirelo.Content;

/// <summary>The looks of the races. All wear the colours of their players.</summary>
internal static class GubLooks
{
    /// <summary>The human's first.</summary>
    public static readonly List<GubColorPreset> PlayerColors = [MakeColors("#4CB8FF"), MakeColors("#FF5B62"), MakeColors("#FFC93C"), MakeColors("#A66BFF")];

    [Asset("Settings/Gubs/GubsDatabase")]
    public static GubsDatabase Make() => new()
    {
        allGubs = [.. Enum.GetValues<GubRaceID>().Where(race => race != GubRaceID.Undefined).Select(MakeGub)],
    };

    /// <summary>
    /// Only the frog has slime settings; for the others they are null.
    /// </summary>
    private static GubLoadingInfo MakeGub(GubRaceID race) => new()
    {
        m_gubRaceId = race,
        m_visualInfo = new GubVisualInfo
        {
            picturesPath = GubTemplates.PicturesPath(race),
            slimeSettings = race == GubRaceID.Frog ? GubTricks.Slime : null,
        },
        m_battleTemplateGub = GubTemplates.Make(race),
        m_uiTemplateIcon = new Template(race.ToString(), icon =>
        {
            // The anchors are fractions of the parent. The balloon gets 0.76 both ways and is
            // lifted to 1.02, slightly over the top edge; the smog gets 0.88 both ways and stands
            // on the bottom. Equal fractions keep the proportions of the room.
            var room = icon.Add<GubIcon>(made => made.PicturesPath = GubTemplates.PicturesPath(race)).UiRect.Stretch();
            (room.AnchorMin, room.AnchorMax) = race switch
            {
                // What hangs below the one and rises from the other would cover texts.
                GubRaceID.Balloon => (new Vector2(0.12f, 0.26f), new Vector2(0.88f, 1.02f)),
                GubRaceID.Smog => (new Vector2(0.06f, 0), new Vector2(0.94f, 0.88f)),
                _ => (Vector2.Zero, Vector2.One),
            };
        }),
        m_colors = PlayerColors,
    };

    public static GubColorPreset MakeColors(string body) => new()
    {
        bodyColor = Color.FromHex(body),
        eyeColor = Color.White,
        irisColor = Color.FromHex("#4A2438"),
    };
}
