/*
 * Holds the two tutorial popups about artefacts, which differ only in their texts and the button's
 * caption. Make builds both through PopupTemplates.Make and adds a clip that brings in the OK
 * button.
 */
namespace Mirelo.Content;

/// <summary>What the main menu tells of the artefacts: that there are some now, and where they all are.</summary>
internal static class ArtefactHints
{
    /// <summary>
    /// The path relies on the button being named OK in Make.
    /// </summary>
    private static readonly Clip s_showButtons = new Clip("ShowButtons").Active("Sheet/OK", (0, true)).Scale("Sheet/OK", Ease.OutBack, (0, 0), (0.25f, 1));

    public static readonly Template<TutorialPopup> Introduction = Make(1, "MRL_STR_ARTEFACT_TUTORIAL_BUTTON_TEXT");
    public static readonly Template<TutorialPopup> Collection = Make(5, "MRL_STR_OK");

    /// <summary>
    /// The number picks the texts: 5 gives MRL_STR_ARTEFACT_TUTORIAL_5_TITLE and its _TEXT, and
    /// both must exist. Without a cross, and with a ground that does not close, the button is the
    /// way out.
    /// </summary>
    private static Template<TutorialPopup> Make(int number, string button) =>
        PopupTemplates.Make<TutorialPopup>($"MRL_STR_ARTEFACT_TUTORIAL_{number}_TITLE", 980, 720, (popup, sheet) =>
        {
            // Possible because PopupTemplates.Make sets m_animation before it calls this method.
            popup.m_animation!.Add(s_showButtons);
            sheet.AddRays(Candy.Grape.Light.WithAlpha(0.5f), 460).At(Anchor.Top, 0, -40);
            sheet.AddImage("Pictures/Icons/Artefact", 260).At(Anchor.Top, 0, -120).Object.Add<Breathing>();
            sheet.AddLabel($"MRL_STR_ARTEFACT_TUTORIAL_{number}_TEXT", TextStyles.Text with { Size = 38 }).Size(800, 130).At(Anchor.Bottom, 0, 172);
            popup.m_okButton = sheet.AddButton(ButtonStyles.Green, button).At(Anchor.Bottom, 0, 38).Named("OK");
        }, Candy.Grape, canBeClosed: false);
}
