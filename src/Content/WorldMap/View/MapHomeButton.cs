namespace Mirelo.Content;

internal static class MapHomeButton
{
    /// <summary>What the menu's own controls take, from the left, bottom, right and top.</summary>
    private static readonly Border s_taken = new(60, 230, 60, 130);

    public static HexMapHomeButton Add(Scene scene, Camera camera)
    {
        var canvas = scene.Add("Home").Add<Canvas>(made => (made.Mode, made.Camera, made.Order) = (CanvasMode.Camera, camera, MapStage.HomeOrder));
        var area = canvas.AddRect("Free area").Fill(s_taken.Left, s_taken.Bottom, s_taken.Right, s_taken.Top);
        var home = canvas.AddRect("Home button").Size(120, 120).Object.Add<HexMapHomeButton>();
        home.m_includeArea = area;
        var visuals = home.AddRect("Visuals").Size(120, 120);
        home.m_visualsParent = visuals.Object;
        var pointer = visuals.AddRect("Pointer").Size(120, 120);
        pointer.AddImage("Pictures/Map/Pointer").At(Anchor.Top, 0, 32);
        home.m_pointer = pointer.Object;
        var button = visuals.AddButton(ButtonStyles.Square(Candy.Gold, 104) with { Plate = PlateStyles.Button(Candy.Gold) with { Radius = 52 } }, clicked: home.OnButtonPressed, icon: "Pictures/Icons/Home");
        button.Named("To my cell");
        return home;
    }
}
