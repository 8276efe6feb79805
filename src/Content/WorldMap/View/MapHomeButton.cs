/*
 * Builds the canvas with the button that leads back to the player's cell, and returns its
 * HexMapHomeButton. The component gets one area in which the button may be, several it has to keep
 * out of, and the visuals with a pointer.
 */
namespace Mirelo.Content;

internal static class MapHomeButton
{
    private static readonly Border s_margins = new(30, 30, 30, 110);

    /// <summary>What the menu's own controls take in the corners. All else has to stay one piece.</summary>
    private static readonly (Vector2 Corner, Vector2 Size)[] s_taken = [(Anchor.BottomRight, new(500, 370)), (Anchor.BottomLeft, new(960, 240)), (Anchor.TopLeft, new(480, 470)), (Anchor.TopRight, new(220, 520))];

    public static HexMapHomeButton Add(Scene scene, Camera camera)
    {
        var canvas = scene.Add("Home").Add<Canvas>(made => (made.Mode, made.Camera, made.Order) = (CanvasMode.Camera, camera, MapStage.HomeOrder));
        canvas.Object.Add<InvisibleUI>();
        var area = canvas.AddRect("Free area").Fill(s_margins.Left, s_margins.Bottom, s_margins.Right, s_margins.Top);
        var home = canvas.AddRect("Home button").Size(120, 120).Object.Add<HexMapHomeButton>();
        home.m_includeArea = area;
        // These rects have no picture; they only mark the space in each corner.
        home.m_excludeAreas = [.. s_taken.Select(taken => canvas.AddRect("Taken area").Size(taken.Size.X, taken.Size.Y).At(taken.Corner))];
        // A child of its own, so it can be hidden while the component's object stays active.
        var visuals = home.AddRect("Visuals").Size(120, 120);
        home.m_visualsParent = visuals.Object;
        var pointer = visuals.AddRect("Pointer").Size(120, 120);
        // The picture sits at the top edge, so turning the pointer carries it around the button.
        pointer.AddImage("Pictures/Map/Pointer").At(Anchor.Top, 0, 32);
        home.m_pointer = pointer.Object;
        // A radius of 52 is half of 104, which makes the square button round.
        var button = visuals.AddButton(ButtonStyles.Square(Candy.Gold, 104) with { Plate = PlateStyles.Button(Candy.Gold) with { Radius = 52 } }, clicked: home.OnButtonPressed, icon: "Pictures/Icons/Home");
        button.Named("To my cell");
        return home;
    }
}
