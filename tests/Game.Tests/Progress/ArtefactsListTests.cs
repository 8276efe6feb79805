/*
 * Checks where the artefact list puts its cards, that a press reports the right id, and how
 * artefacts are split into groups. The first test builds a real list on a canvas, the second asks
 * the static grouping alone.
 */
using Mirelo.Content;

namespace Mirelo.Tests;

public class ArtefactsListTests : ProgressTest
{
    [Fact]
    public void CardsStandInCentredRowsBelowTheirTitle()
    {
        Config.artefacts = [.. "ABCDEFG".Select(id => Artefact(id.ToString(), active: true))];
        foreach (var id in ArtefactManager.Instance.GetAllArtefactIDs())
            ArtefactManager.Instance.UnlockArtefact(id, "");
        var list = new SceneObject("Canvas").Add<Canvas>().AddArtefactsList(1000, 3);
        list.m_layoutSettings =
        [
            new()
            {
                groupNameList = ["MRL_STR_ARTEFACT_GROUPS_UNLOCKED"],
                layoutSettings = new()
                {
                    columns = 3, horizontalSpacing = 220, verticalSpacing = 250, verticalMargin = 40, verticalTitleSpacing = 60,
                    verticalTitleToElementSpacing = 150, scale = Vector2.One,
                },
            },
        ];
        var pressed = "";
        list.Init(id => pressed = id);

        // The middle column stands at 500, half of 1000, with the others 220 to each side. The
        // title lies at 40 + 60 = 100, the first row 150 below it and further rows 250 apart; the
        // seventh card is centred alone.
        var places = list.m_artefactContainer.Object.Children.Select(child => child.UiRect!.AnchoredPosition).ToList();
        Assert.Equal(
            [new(500, -100), new(280, -250), new(500, -250), new(720, -250), new(280, -500), new(500, -500), new(720, -500), new(500, -750)],
            places);
        Assert.Equal(1000, list.m_artefactContainer.Size.Y);
        // Child 0 is the title, so child 2 is the second card, B.
        list.m_artefactContainer.Object.Children[2].Get<Button>()!.Click();
        Frame();
        Assert.Equal("B", pressed);
        Assert.Empty(Errors);
    }

    [Fact]
    public void ForOneGubThoseOfOtherTribesStandApart()
    {
        ArtefactManager.Instance.UnlockArtefact("A", "");
        Assert.Equal(["A", "P,Misfits,Q", ""], Ids(forOneGub: false));
        // Misfits moves to the last group once a gub is given, because its tribe does not match.
        Assert.Equal(["A", "P,Q", "Misfits"], Ids(forOneGub: true));

        static IEnumerable<string> Ids(bool forOneGub) => ArtefactsList.GenerateArtefactGroups(forOneGub, GubRaceID.Origin)
            .Select(group => string.Join(",", group.artefactsData.Select(artefact => artefact.id)));
    }
}
