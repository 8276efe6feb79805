namespace Mirelo.Content;

/// <summary>What the main menu tells of the artefacts: that there are some now, and where they all are.</summary>
internal static class ArtefactHints
{
    public static readonly Template<TutorialPopup> Introduction = Make(1);
    public static readonly Template<TutorialPopup> Collection = Make(5);

    private static Template<TutorialPopup> Make(int number) => TutorialPopups.Make(
        $"MRL_STR_ARTEFACT_TUTORIAL_{number}_TITLE", $"MRL_STR_ARTEFACT_TUTORIAL_{number}_TEXT", sheet => TutorialPopups.AddPictures(sheet, Candy.Grape, "Artefact"), Candy.Grape);
}
