/*
 * Defines the artefact popups as templates, each from a title key, a text key, a builder for the
 * middle part and a colour. Present and Slots put artefact visuals on a stand and hand them to a
 * script on it, while Dust and Tribes only show pictures.
 */
namespace Mirelo.Content;

/// <summary>The popups that explain artefacts where the player first meets them. The main menu has its own.</summary>
internal static class ArtefactTutorialTemplates
{
    /// <summary>
    /// The number in the text keys is not the one in the script's class name: text 3 goes with
    /// ArtefactTutorialPopup1, and text 2 in Slots with ArtefactTutorialPopup3.
    /// </summary>
    public static readonly Template<TutorialPopup> Present = TutorialPopups.Make("MRL_STR_ARTEFACT_TUTORIAL_3_TITLE", "MRL_STR_ARTEFACT_TUTORIAL_3_TEXT", sheet =>
    {
        var stand = TutorialPopups.AddStand(sheet, Candy.Grape);
        stand.Object.Add<ArtefactTutorialPopup1>(popup => popup.m_artefactVisual = stand.AddArtefact().Scaled(1.5f));
        return stand;
    }, Candy.Grape);

    public static readonly Template<TutorialPopup> Slots = TutorialPopups.Make("MRL_STR_ARTEFACT_TUTORIAL_2_TITLE", "MRL_STR_ARTEFACT_TUTORIAL_2_TEXT", sheet =>
    {
        var stand = TutorialPopups.AddStand(sheet, Candy.Grape);
        // The order of the tuple decides the sides: the active one stands 160 to the left, the
        // passive one 160 to the right.
        stand.Object.Add<ArtefactTutorialPopup3>(popup => (popup.m_artefactVisualActive, popup.m_artefactVisualPassive) =
            (stand.AddArtefact().Scaled(1.4f).Moved(-160, 0), stand.AddArtefact().Scaled(1.4f).Moved(160, 0)));
        return stand;
    }, Candy.Grape);

    public static readonly Template<TutorialPopup> Dust = TutorialPopups.Make("MRL_STR_ARTEFACT_TUTORIAL_4_TITLE", "MRL_STR_ARTEFACT_TUTORIAL_4_TEXT",
        sheet => TutorialPopups.AddPictures(sheet, Candy.Grape, "MagicCurrency", "ArtefactShards"), Candy.Grape);

    public static readonly Template<TutorialPopup> Tribes = TutorialPopups.Make("MRL_STR_ARTEFACT_TUTORIAL_6_TITLE", "MRL_STR_ARTEFACT_TUTORIAL_6_TEXT",
        sheet => TutorialPopups.AddPictures(sheet, Candy.Grape, "Explorer", "Misfit", "Naturalist", "Trickster"), Candy.Grape);
}
