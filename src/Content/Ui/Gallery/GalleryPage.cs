namespace Mirelo.Content.Gallery;

/// <summary>The ground of the pages on which the widgets are shown, for the workbench's verb "shots".</summary>
internal static class GalleryPage
{
    public static Canvas Open(string title)
    {
        var canvas = new SceneObject("Gallery").Add<Canvas>();
        canvas.AddPlate(new PlateStyle { Radius = 0, Face = "#BFE9F7 #D9F2E4 #E9F5D0" }).Fill();
        canvas.AddLabel(title, TextStyles.Title).At(Anchor.Top, 0, -36);
        return canvas;
    }
}
