/*
 * Lays out the panel that OnlineSettings gives to the link opener: a dimmed canvas and a sheet
 * with title, message and a button to go on. The labels, the area and the button are handed to
 * WebPanel, and the button gets no action here.
 */
using QModules.LinkOpener;

namespace Mirelo.Content;

internal static class WebPanelTemplate
{
    public static readonly Template<WebPanel> Template = new("Web page", root =>
    {
        root.Add<Canvas>().Order = CanvasOrder.OutsidePanel;
        var panel = root.Add<WebPanel>();
        root.AddChild<Dimming>().Fill();
        panel.m_area = root.AddRect("Area").Fill();
        var sheet = panel.m_area.AddPlate(PlateStyles.Popup).Size(1000, 460).Named("Sheet");
        var bar = sheet.AddPlate(PlateStyles.Groove).FillWidth(Anchor.Top, 84, margin: 40, y: -40);
        // The maximum equals the style's size of 32, so a long title can shrink to fit the bar but
        // never grows.
        panel.m_title = bar.AddLabel("", TextStyles.Text with { Size = 32 }).Fill(30, 0, 30, 0);
        (panel.m_title.AutoSizes, panel.m_title.MaxFontSize) = (true, 32);
        panel.m_failureId = "MRL_STR_WEB_PAGE_FAILED";
        panel.m_message = sheet.AddLabel("MRL_STR_WEB_PAGE_OPEN", TextStyles.Text with { Size = 40 }).Width(880).Moved(0, 10);
        panel.m_closeButton = sheet.AddButton(ButtonStyles.Green, "MRL_STR_CONTINUE").At(Anchor.Bottom, 0, 44).Named("Continue");
    });
}
