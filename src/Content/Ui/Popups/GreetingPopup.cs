/*
 * Builds the anniversary greeting: a card with rays and a crowd of Gubs, a text and the OK button.
 * PopupTemplates.Make prepares the sheet and then calls Fill, which places each Gub through AddGub
 * and colours it afterwards.
 */
namespace Mirelo.Content;

/// <summary>A crowd of Gubs is glad that the player is here, with the player's own one in front.</summary>
internal static class GreetingPopup
{
    /// <summary>
    /// s_crowd is initialised after this field, so Fill must run only when a popup is built, not
    /// while this template is being made.
    /// </summary>
    public static readonly Template<SimplePopup> Template =
        PopupTemplates.Make<SimplePopup>("MRL_STR_GREETINGS_ANNIVERSARY_TITLE", 1100, 820, Fill, Candy.Gold);

    /// <summary>Who stands further back comes first.</summary>
    private static readonly (GubRaceID Race, string Color, float Size, float X, float Y)[] s_crowd =
    [
        (GubRaceID.Balloon, "#FF8BC6", 150, -150, 150),
        (GubRaceID.Hover, "#FFC93C", 150, 160, 150),
        (GubRaceID.Ghost, "#A66BFF", 180, -360, 40),
        (GubRaceID.Carnivorous, "#FF6A5C", 190, 360, 40),
        (GubRaceID.Frog, "#7ADB4C", 180, -200, 14),
        (GubRaceID.Cactus, "#5BF5C4", 180, 200, 14),
    ];

    private static void Fill(SimplePopup popup, Plate sheet)
    {
        popup.Object.Add<SoundWhenMade>(sound => (sound.Clip, sound.SpatialBlend) = ("Ui/LevelUp", 0));
        var stage = sheet.AddPlate(PlateStyles.Card).Size(980, 400).At(Anchor.Top, 0, -92);
        stage.AddRays(Candy.Gold.Light.WithAlpha(0.5f), 460);
        foreach (var (race, color, size, x, y) in s_crowd)
            AddGub(stage, race, size, x, y).SetupColor(GubLooks.MakeColors(color));
        // Added last so that it stands in front, and at 240 it is larger than the crowd, whose
        // sizes go from 150 to 190.
        AddGub(stage, MetagameInfo.Instance.PlayerGubSelected, 240, 0, 6).SetupColor(GubLooks.PlayerColors[0]);
        sheet.AddLabel("MRL_STR_GREETINGS_ANNIVERSARY_DESCRIPTION", TextStyles.Text with { Size = 40 }).Size(940, 150).At(Anchor.Bottom, 0, 166);
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK").At(Anchor.Bottom, 0, 40).Named("OK");
    }

    private static GubIcon AddGub(Plate stage, GubRaceID race, float size, float x, float y)
    {
        // The offsets count from the middle of the stage's bottom edge, so -360 and 360 stand as a
        // pair on both sides.
        var place = stage.AddRect(race.ToString()).Size(size, size).At(Anchor.Bottom, x, y);
        var gub = GubFactory.CreateUIGub(race, place.Object)!;
        gub.PlayUnlock();
        return gub;
    }
}
