/*
 * Builds the tutorial's popup templates: a titled sheet with a picture near the top, one text
 * below it and a green OK button. The static fields call Make, which hands a builder to
 * PopupTemplates.Make; that builder runs the given picture function on the sheet and then places
 * the rect it returns. A picture function therefore sets the size of its picture but leaves the
 * place on the sheet to Make. AddPictures and AddStand supply the same rayed card to callers
 * outside this class.
 */
namespace Mirelo.Content;

/// <summary>What the tutorial explains in a popup: a picture that moves and one sentence.</summary>
internal static class TutorialPopups
{
    private static readonly TextStyle s_text = TextStyles.Text with { Size = 40 };

    /// <summary>
    /// Finds the button by the path Sheet/OK, so the name given in Make has to stay the same.
    /// Static fields initialise from top to bottom; with this clip and s_text above the templates,
    /// a builder finds both set however early it runs.
    /// </summary>
    private static readonly Clip s_showButtons = new Clip("ShowButtons")
        .Active("Sheet/OK", (0, true))
        .Scale("Sheet/OK", Ease.OutBack, (0, 0), (0.25f, 1));

    public static readonly Template<TutorialPopup> Reproduce = Make("MRL_STR_SPELL_TITLE_OFFSPRING", "MRL_STR_GUBS_TUTORIAL_REPRODUCE_TIP_3", AddFamily);

    public static readonly Template<TutorialPopup> Eat = Make("MRL_STR_TUTORIAL_HOW_TO_EAT", "MRL_STR_TIP_BIG_EATS_SMALL", sheet => sheet.AddEating(900, 360));

    public static readonly Template<TutorialPopup> Impulse = Make("MRL_STR_TUTORIAL_INHERIT_TITLE", "MRL_STR_TUTORIAL_INHERIT", sheet => sheet.AddInheritance(900, 360));

    /// <summary>
    /// The window gets one more component before it goes back to Make to be placed; that component
    /// carries the variable for the number of Gubs.
    /// </summary>
    public static readonly Template<TutorialPopup> Win = Make("MRL_STR_TUTORIAL_HOW_CAN_I_WIN", "MRL_STR_TUTORIAL_HOW_CAN_I_WIN_GOAL", sheet =>
    {
        var window = sheet.AddVictoryConditions(900, 360);
        window.Object.Add<TutorialWinPopup>(popup => popup.m_amountVictoryGubs = new LocalizationVariable("MRL_STR_VAR_GUB_AMOUNT"));
        return window;
    });

    public static readonly Template<TutorialPopup> Welcome = Make("MRL_STR_WELCOME_TO_MIRELO", "MRL_STR_TUTORIAL_TEXT_WELCOME", sheet => AddPictures(sheet, Candy.Gold, "Map"));

    public static readonly Template<TutorialPopup> KeepUpgrading = Make(
        "MRL_STR_TUTORIAL_UPGRADRING_TITLE", "MRL_STR_TUTORIAL_UPGRADRING_1", sheet => AddPictures(sheet, Candy.Gold, "GubShards", "Coins"));

    public static Template<TutorialPopup> Make(string title, string text, Func<Plate, UiRect> addPicture, Candy? ribbon = null) =>
        PopupTemplates.Make<TutorialPopup>(title, 1000, 780, (popup, sheet) =>
        {
            popup.m_closeOnBackButton = true;
            popup.m_animation!.Add(s_showButtons);
            addPicture(sheet).At(Anchor.Top, 0, -92);
            sheet.AddLabel(text, s_text).Size(880, 160).At(Anchor.Bottom, 0, 162);
            popup.m_okButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_OK").At(Anchor.Bottom, 0, 40).Named("OK");
        }, ribbon ?? Candy.Gold, canBeClosed: false);

    /// <summary>
    /// The family is laid out in 460 x 170 and enlarged 1.7 times to 782 x 289, which fits the card
    /// of 900 x 360.
    /// </summary>
    private static UiRect AddFamily(Plate sheet)
    {
        var picture = sheet.AddPlate(PlateStyles.Card).Size(900, 360);
        AddCrowd(picture.AddRect("Family").Size(460, 170).Scaled(1.7f).Moved(0, -20));
        return picture.UiRect;
    }

    /// <summary>One's own Gubs become more and more beside a lonely enemy.</summary>
    private static void AddCrowd(UiRect picture)
    {
        AddGub(picture, 96, 160, isEnemy: true).IsSad = true;
        (float X, float Y)[] crowd = [(-150, 0), (-58, 0), (34, 0), (-104, 60), (-12, 60)];
        for (var i = 0; i < crowd.Length; i++)
        {
            var gub = AddGub(picture, 88, crowd[i].X);
            gub.Moved(0, crowd[i].Y);
            // The first Gub is there from the start; the others begin at 0.45, 0.9, 1.35 and 1.8
            // seconds.
            if (i > 0)
                gub.Object.PlayAtOnce(AppearsAt(0.45f * i));
        }
    }

    // A single enemy, as in the first battles, is yellow.
    private static GubIcon AddGub(UiRect picture, float size, float x, bool isEnemy = false)
    {
        var holder = picture.AddRect(isEnemy ? "Enemy" : "Own").Size(size, size).At(Anchor.Bottom, x, 0);
        return GubFactory.CreateUIGub(GubRaceID.Origin, holder.Object, GubLooks.PlayerColors[isEnemy ? 2 : 0])!;
    }

    /// <summary>
    /// The last key at 4 seconds gives the clips one common length, so Gubs with different start
    /// times stay in step when the loop begins again. The time has to lie above 0 and below 3.7 to
    /// keep the keys in order.
    /// </summary>
    private static Clip AppearsAt(float time) => new Clip("Appears", WrapMode.Loop)
        .Scale("", Ease.OutBack, (0, 0), (time, 0), (time + 0.3f, 1), (4, 1));

    public static UiRect AddPictures(Plate sheet, Candy light, params string[] icons)
    {
        var stand = AddStand(sheet, light);
        var row = stand.AddRow(40);
        // Icons share a width of 640 but grow no larger than 230: two would get 320 and are held
        // to 230, three get 213 by whole-number division. With no icons the division is not
        // reached and the stand stays empty.
        foreach (var icon in icons)
            row.AddImage("Pictures/Icons/" + icon, Math.Min(230, 640 / icons.Length)).Object.Add<Breathing>();
        return stand;
    }

    public static UiRect AddStand(Plate sheet, Candy light)
    {
        var stand = sheet.AddPlate(PlateStyles.Card).Size(900, 360);
        stand.AddRays(light.Light.WithAlpha(0.5f), 420);
        return stand.UiRect;
    }
}
