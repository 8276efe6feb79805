namespace Mirelo;

/// <summary>What lies above what on the screen: the <see cref="Canvas.Order"/> of every canvas that isn't a scene's own.</summary>
public static class CanvasOrder
{
    public const int BehindDisplay = -1;
    public const int Popups = 10;
    public const int FloatingNews = 11;
    public const int ScenePopups = 15;
    public const int ChestScene = 100;
    public const int Tutorial = 200;
    public const int LeavingTheGame = 250;
    public const int Conflict = 300;
    public const int Waiting = 400;
    public const int DebugMenu = 800;
    public const int Curtain = 900;
    public const int Toast = 910;

    /// <summary>Panels of the stand-ins for other programs: the test store, the test video.</summary>
    public const int OutsidePanel = 2000;

    /// <summary>Of the canvas on which a thing stands.</summary>
    public static int Of(SceneObject thing)
    {
        for (var at = thing; at != null; at = at.Parent)
            if (at.Get<Canvas>()?.Order is { } order)
                return order;
        return 0;
    }
}
