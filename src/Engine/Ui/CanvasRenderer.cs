/*
 * Draws a canvas that isn't an overlay in its turn among the world's renderers; Canvas.Fit hands
 * it the canvas, order and layer.
 */
using System.Numerics;

namespace Engine;

/// <summary>Draws a canvas among the things of the world.</summary>
internal sealed class CanvasRenderer : Renderer
{
    private static readonly Rect s_everywhere = new(new Vector2(-1e6f), new Vector2(1e6f));

    public Canvas? Canvas { get; set; }

    public override Rect LocalBounds => s_everywhere;

    public override Rect Bounds => s_everywhere;

    public override void Draw(Painter painter)
    {
        if (!Canvas.IsAlive() || !Canvas.StandsAlone || !Matrix3x2.Invert(Object.LocalToWorld, out var toWorld))
            return;
        // Cancels the object's own transform, so the canvas is drawn from world space.
        painter.Transform(toWorld);
        UiPicture.DrawCanvas(Canvas, painter);
    }
}
