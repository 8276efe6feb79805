namespace Mirelo;

/// <summary>Tells which elements lie over each other on the screen.</summary>
public static class LayouterHelper
{
    public static Rect GetBox(UiRect element) => element.Rect.Transform(element.Object.LocalToWorld);

    /// <summary>Boxes that only touch do not.</summary>
    public static bool AreIntersecting(Rect a, Rect b) =>
        a.Min.X < b.Max.X && a.Max.X > b.Min.X && a.Min.Y < b.Max.Y && a.Max.Y > b.Min.Y;
}
