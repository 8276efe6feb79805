using QModules.LinkOpener;

namespace Mirelo.Content;

/// <summary>Lead to the game's own pages.</summary>
internal static class LegalLinks
{
    public const string Home = "https://gubs.example/";
    public const string Community = Home + "community";

    public static void AddLegalLinks(this EngineObject parent, Action<RowLayout> place)
    {
        var row = parent.AddRow(70);
        place(row);
        row.AddPageLink("terms").Word(() => SettingsPopup.MakeLink("MRL_STR_SETTINGS_ABOUT_TOS"));
        row.AddPageLink("privacy").Word(() => SettingsPopup.MakeLink("MRL_STR_SETTINGS_ABOUT_PRIVACY"));
    }

    /// <summary>Its text is up to the caller; the link tag within opens the page.</summary>
    public static Label AddPageLink(this EngineObject parent, string page)
    {
        // Higher than its line, for fingers.
        var label = parent.AddLabel("", TextStyles.Text).Height(60);
        label.CatchesPointer = true;
        label.Object.Add<RichTextHyperlink>(link => link.links = [new Hyperlink { url = Home + page }]);
        return label;
    }
}
