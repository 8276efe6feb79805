namespace Mirelo.Content;

/// <summary>The looks of the races. All wear the colours of their players.</summary>
internal static class GubLooks
{
    private static readonly string[] s_playerColors = ["#4CB8FF", "#FF5B62", "#FFC93C", "#A66BFF"];

    [Asset("Settings/Gubs/GubsDatabase")]
    public static GubsDatabase Make() => new()
    {
        allGubs = [.. Enum.GetValues<GubRaceID>().Where(race => race != GubRaceID.Undefined).Select(MakeGub)],
    };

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
            icon.Add<GubIcon>(made => made.PicturesPath = GubTemplates.PicturesPath(race)).Fill()),
        m_colors = [.. s_playerColors.Select(MakeColors)],
    };

    private static GubColorPreset MakeColors(string body) => new()
    {
        bodyColor = Color.FromHex(body),
        eyeColor = Color.White,
        irisColor = Color.FromHex("#4A2438"),
    };
}
