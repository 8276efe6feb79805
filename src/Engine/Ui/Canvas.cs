using System.Numerics;

namespace Engine;

public enum CanvasMode
{
    /// <summary>Over everything. One world unit is one pixel of the screen.</summary>
    Overlay,

    /// <summary>Fills the view of a camera and is drawn among the world.</summary>
    Camera,

    /// <summary>Stands in the world like any other object, with the place and scale it was given.</summary>
    World,
}

/// <summary>
/// The ground on which user interface stands. Its rectangle always holds the reference size and grows on the side where
/// the window has more room, so a layout made for 1920 x 1080 fits every window.
/// Canvases may be nested; an inner one with an <see cref="Order"/> leaves the hierarchy order.
/// </summary>
public sealed class Canvas : UiElement, IScreenPicture
{
    private CanvasRenderer? m_renderer;

    public CanvasMode Mode { get; set; }

    /// <summary>For <see cref="CanvasMode.Camera"/>; null is the main camera.</summary>
    public Camera? Camera { get; set; }

    public Vector2 ReferenceSize { get; set; } = new(1920, 1080);

    /// <summary>Higher lies in front. Null is 0, and for a nested canvas its place in the hierarchy.</summary>
    public int? Order { get; set; }

    /// <summary>Where a camera's or world's canvas is drawn among the renderers.</summary>
    public string SortingLayer { get; set; } = "Default";

    /// <summary>Pixels of the screen for one unit of the canvas.</summary>
    public float ScaleFactor => Root.Mode == CanvasMode.World ? 1 : MathF.Min(Screen.Size.X / Root.ReferenceSize.X, Screen.Size.Y / Root.ReferenceSize.Y);

    /// <summary>The outermost canvas around this one.</summary>
    public Canvas Root => OuterCanvas?.Root ?? this;

    public bool IsRoot => OuterCanvas == null;

    /// <summary>The camera through which it is seen; null for an overlay, whose world is the screen.</summary>
    public Camera? EventCamera => Root.Mode switch
    {
        CanvasMode.Overlay => null,
        _ => Root.Camera.OrNull() ?? Camera.Main,
    };

    int IScreenPicture.ScreenOrder => Order ?? 0;

    /// <summary>Drawn by itself rather than as a part of an outer canvas.</summary>
    internal bool StandsAlone => Order != null || IsRoot;

    private Canvas? OuterCanvas => Object.Parent?.GetInParents<Canvas>();

    /// <summary>From a point on the screen to this canvas's world.</summary>
    public Vector2 ScreenToWorld(Vector2 screenPoint) => EventCamera?.ScreenToWorld(screenPoint) ?? screenPoint;

    public Vector2 WorldToScreen(Vector2 worldPoint) => EventCamera?.WorldToScreen(worldPoint) ?? worldPoint;

    /// <summary>From a point on the screen to an element's own space, whatever canvas it stands on.</summary>
    public static Vector2 ScreenToElement(Vector2 screenPoint, SceneObject element) =>
        element.ToLocal(element.GetInParents<Canvas>()?.ScreenToWorld(screenPoint) ?? screenPoint);

    /// <summary>Whether a child is drawn and touched together with its parent: it is there, and no canvas that stands alone.</summary>
    internal static bool Shows(SceneObject child) =>
        child is { ActiveSelf: true, IsDoomed: false } && child.Get<Canvas>() is not { IsActiveAndEnabled: true, Order: not null };

    void IScreenPicture.DrawOnScreen(Painter painter)
    {
        // Like an object that goes with the end of this frame, a scene that does isn't seen any more: it would lie over the next one.
        if (StandsAlone && Root.Mode == CanvasMode.Overlay && !Scenes.IsLeaving(Object.Scene))
            UiPicture.DrawCanvas(this, painter);
    }

    internal override void OnSwitched(bool on)
    {
        if (on)
        {
            Screen.Add(this);
            Canvases.Add(this);
            Fit();
            return;
        }
        Screen.Remove(this);
        Canvases.Remove(this);
    }

    /// <summary>Follows the window's size or the camera.</summary>
    internal void Fit()
    {
        if (StandsAlone && Root.Mode != CanvasMode.Overlay)
            ShowInWorld();
        if (!IsRoot || Mode == CanvasMode.World)
            return;
        var size = Screen.Size / ScaleFactor;
        UiRect.AnchorMin = UiRect.AnchorMax = UiRect.Pivot = new Vector2(0.5f);
        UiRect.SizeDelta = size;
        var camera = EventCamera;
        Place(camera?.Position ?? Screen.Size / 2, camera == null ? ScaleFactor : camera.HalfHeight * 2 / size.Y);
    }

    private void Place(Vector2 position, float scale)
    {
        if (Object.LocalScale.X != scale)
            Object.LocalScale = new Vector2(scale);
        if (Object.Position != position)
            Object.Position = position;
    }

    private void ShowInWorld()
    {
        m_renderer ??= Object.GetOrAdd<CanvasRenderer>();
        m_renderer.Canvas = this;
        m_renderer.Order = Order ?? 0;
        if (m_renderer.SortingLayer != SortingLayer)
            m_renderer.SortingLayer = SortingLayer;
    }
}
