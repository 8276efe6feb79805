using System.Numerics;

namespace Engine;

/// <summary>
/// Looks at the world from its object's position, straight on. Several may draw, lower <see cref="Depth"/> first, each into
/// its part of the screen. Screen points are pixels from the bottom left; viewport points go from 0 0 to 1 1.
/// </summary>
public sealed class Camera : Component
{
    /// <summary>Half of what it sees from bottom to top, in world units.</summary>
    public float HalfHeight { get; set; } = 5;

    public float HalfWidth => HalfHeight * Aspect;

    /// <summary>What fills its area first; null leaves what earlier cameras drew.</summary>
    public Color? Background { get; set; } = Color.FromHex("#8FD3F4");

    public float Depth { get; set; }

    /// <summary>The layers of objects it sees, see <see cref="Layers.Mask"/>.</summary>
    public int LayerMask { get; set; } = ~0;

    /// <summary>Its part of the screen, as fractions.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>The element that shows what it sees; then it draws nowhere else.</summary>
    public CameraImage? Image { get; internal set; }

    public Vector2 Position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    /// <summary>The active camera with the tag "MainCamera", else the first one that fills the screen.</summary>
    public static Camera? Main => WorldPicture.MainCamera;

    public Rect PixelArea => Image.IsAlive() ? Image.PixelArea : new(Viewport.Min * Screen.Size, Viewport.Max * Screen.Size);

    public float Aspect => PixelArea.Height == 0 ? 1 : PixelArea.Width / PixelArea.Height;

    /// <summary>The world that it sees.</summary>
    public Rect View => Rect.Around(Position, new Vector2(HalfWidth, HalfHeight) * 2);

    public float PixelsPerUnit => PixelArea.Height / (2 * HalfHeight);

    public Matrix3x2 WorldToScreenMatrix =>
        Matrix3x2.CreateTranslation(-Position) * Matrix3x2.CreateScale(PixelsPerUnit) * Matrix3x2.CreateTranslation(PixelArea.Center);

    public Vector2 WorldToScreen(Vector2 world) => (world - Position) * PixelsPerUnit + PixelArea.Center;

    public Vector2 ScreenToWorld(Vector2 screen) => (screen - PixelArea.Center) / PixelsPerUnit + Position;

    public Vector2 WorldToViewport(Vector2 world) => ScreenToViewport(WorldToScreen(world));

    public Vector2 ScreenToViewport(Vector2 screen) => (screen - PixelArea.Min) / PixelArea.Size;

    internal bool Sees(Renderer renderer) =>
        renderer.Tint.A > 0 && (LayerMask >> renderer.Object.Layer & 1) != 0 && renderer.Bounds.Overlaps(View);

    internal override void OnSwitched(bool on)
    {
        if (on)
            WorldPicture.Add(this);
        else
            WorldPicture.Remove(this);
    }
}
