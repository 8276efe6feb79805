using System.Numerics;

namespace Engine;

/// <summary>Draws on the whole screen after the world; the user interface's canvases are such.</summary>
public interface IScreenPicture
{
    /// <summary>Higher ones come later, so they lie in front.</summary>
    int ScreenOrder { get; }

    /// <summary>The painter stands in pixels from the bottom left.</summary>
    void DrawOnScreen(Painter painter);
}

/// <summary>The picture's area, in real pixels from the bottom left.</summary>
public static class Screen
{
    private static readonly List<IScreenPicture> s_pictures = [];
    private static readonly List<IScreenPicture> s_inOrder = [];

    public static Vector2 Size { get; private set; } = new(1920, 1080);

    /// <summary>Pixels of an inch. Desktops seldom tell the truth, so this is what they all pretend.</summary>
    public const float Dpi = 96;

    /// <summary>A developer's switch: pretends that the screen has a notch on the left and a bar at the bottom.</summary>
    public static bool FakeNotch { get; set; }

    /// <summary>The part that nothing covers.</summary>
    public static Rect SafeArea =>
        FakeNotch ? new Rect(new Vector2(Size.Y * 0.08f, Size.Y * 0.04f), Size - new Vector2(Size.Y * 0.08f, 0)) : new Rect(Vector2.Zero, Size);

    public static void Add(IScreenPicture picture) => s_pictures.Add(picture);

    public static void Remove(IScreenPicture picture) => s_pictures.Remove(picture);

    /// <summary>Called by the window, and by tests and tools that draw without one.</summary>
    public static void Resize(int width, int height)
    {
        var size = new Vector2(width, height);
        if (size == Size)
            return;
        Size = size;
        // Whoever asks for the room on his canvas in the coming frame learns the new one; else that picture would still show the old.
        Canvases.Arrange();
    }

    internal static void Draw(Painter painter)
    {
        WorldPicture.Draw(painter);
        s_inOrder.Clear();
        foreach (var picture in s_pictures)
        {
            // Equal ones keep the order in which they came.
            var place = s_inOrder.Count;
            while (place > 0 && s_inOrder[place - 1].ScreenOrder > picture.ScreenOrder)
                place--;
            s_inOrder.Insert(place, picture);
        }
        foreach (var picture in s_inOrder)
            picture.DrawOnScreen(painter);
        FailedDrawings.SwitchOff();
    }
}
