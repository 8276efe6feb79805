/*
 * Sets up the scene of the tutorial shown before a match. SetUp adds a canvas and hands Fill to
 * ScenePopups.Add, and Fill puts an easy and a very hard battle side by side above the text and
 * the OK button.
 */
namespace Mirelo.Content;

internal static class PreMatchTutorialScene
{
    [SceneSetup(PreMatchTutorialPopup.SCENE_NAME)]
    public static void SetUp(Scene scene)
    {
        var canvas = scene.Add("Tutorial before a match").Add<Canvas>(canvas => canvas.Order = CanvasOrder.ScenePopups);
        ScenePopups.Add<PreMatchTutorialPopup>(canvas, "MRL_STR_PREMATCH_TUTORIAL_POPUP_TITLE", 1080, 760, Candy.Grape, Fill);
    }

    private static void Fill(PreMatchTutorialPopup popup, Plate sheet)
    {
        var scale = sheet.AddRow(70).At(Anchor.Top, 0, -120);
        AddBattle(scale, Difficulty.Easy);
        AddBattle(scale, Difficulty.VeryHard);
        sheet.AddLabel("MRL_STR_PREMATCH_TUTORIAL_POPUP_DESCRIPTION", TextStyles.Text with { Size = 38 }).Size(900, 150).At(Anchor.Bottom, 0, 176);
        popup.m_completeButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK").At(Anchor.Bottom, 0, 40).Named("OK");
        popup.m_completeButton.Object.Add<BackButton>();
    }

    private static void AddBattle(RowLayout row, Difficulty difficulty)
    {
        var card = row.AddPlate(PlateStyles.Card).Size(390, 300);
        card.AddImage("Pictures/Rewards/RandomGubCommon", difficulty > Difficulty.Normal ? 210 : 130).At(Anchor.Bottom, 0, 96);
        // Plays as soon as it is seen.
        var bar = card.AddDifficultyBar(44).At(Anchor.Bottom, 0, 30);
        // The cast makes the enum value an index, so the bar's visuals must stand in the order of
        // Difficulty. The clip is set as the default because automatic play starts with that one.
        bar.m_animation.DefaultClip = bar.m_visuals[(int)difficulty].difficultyAnimation;
        bar.m_animation.PlaysAutomatically = true;
    }
}
