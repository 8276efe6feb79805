using static QModules.Localization.Localization;

namespace Mirelo.Content;

/// <summary>Greets a new player with the two ways to win.</summary>
internal static class GreetingPopup
{
    public static readonly Template<SimplePopup> Template = PopupTemplates.Make<SimplePopup>("MRL_STR_WELCOME_TO_MIRELO", 1140, 760, Fill, Candy.Gold);

    private static void Fill(SimplePopup popup, Plate sheet)
    {
        sheet.AddLabel(GetTranslation("MRL_STR_TUTORIAL_HOW_CAN_I_WIN_TIP_1"), TextStyles.InkHeading).At(Anchor.Top, 0, -100);
        var ways = sheet.AddRow(40).Moved(0, 10);
        AddWay(ways, GubRaceID.Splitter, "MRL_STR_TUTORIAL_HOW_CAN_I_WIN_TIP_2");
        AddWay(ways, GubRaceID.Carnivorous, "MRL_STR_TUTORIAL_HOW_CAN_I_WIN_TIP_3");
        popup.m_okButton = sheet.AddButton(ButtonStyles.Green, GetTranslation("MRL_STR_OK")).At(Anchor.Bottom, 0, 40).Named("OK");
    }

    private static void AddWay(RowLayout ways, GubRaceID race, string textId)
    {
        var card = ways.AddPlate(PlateStyles.Card).Size(470, 360);
        var gub = card.AddImage($"Pictures/Gubs/{race}/Icon").Size(220, 220).At(Anchor.Top, 0, -20);
        gub.KeepAspect = true;
        gub.Object.Add<Breathing>();
        card.AddLabel(GetTranslation(textId), TextStyles.Text with { Size = 36 }).Size(410, 100).At(Anchor.Bottom, 0, 20);
    }
}
