
namespace Mirelo.Content;

internal static class SettingsPopupTemplate
{
    [Asset("Popups/StageSelection/SettingsPopup")]
    public static Template<SettingsPopup> Template() => PopupTemplates.Make<SettingsPopup>("MRL_STR_SETTINGS", 860, 480, Fill, Candy.Sky);

    private static void Fill(SettingsPopup popup, Plate sheet)
    {
        var lines = sheet.AddColumn(24).Moved(0, -24);
        popup.m_musicToggle = AddLine(lines, "Music", "MRL_STR_SETTINGS_MUSIC");
        popup.m_soundToggle = AddLine(lines, "Sound", "MRL_STR_SETTINGS_SOUND");
    }

    private static Toggle AddLine(ColumnLayout lines, string icon, string textId)
    {
        var line = lines.AddPlate(PlateStyles.Card).Size(720, 124).Named(icon);
        line.AddImage($"Pictures/Icons/{icon}", 84).At(Anchor.Left, 30, 4);
        line.AddLabel(textId, TextStyles.InkHeading).At(Anchor.Left, 140, 4);
        return line.AddSwitch(isOn: true).At(Anchor.Right, -34, 4);
    }
}
