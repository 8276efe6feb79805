/*
 * Each frame compares the canvas object's size, scale and position and the screen's orientation
 * with those kept at the last notification, and raises OnChanged when one differs. GetDetector
 * goes through GetOrAdd, so listeners of one canvas share a detector.
 */
using System.Numerics;
using Engine;

namespace QModules.SafeArea;

/// <summary>Tells when a canvas got another size, place or scale, or the screen was turned.</summary>
public class CanvasChangeDetector : Component
{
    private Vector2 m_previousCanvasSize;
    private Vector2 m_previousCanvasScale;
    private Vector2 m_previousCanvasPosition;
    /// <summary>
    /// Null until the first notification and equal to neither true nor false, so the first OnFrame
    /// raises OnChanged even on an unchanged canvas.
    /// </summary>
    private bool? m_previousIsUpright;

    public event Action? OnChanged;

    public static CanvasChangeDetector GetDetector(Canvas canvas) => canvas.Object.GetOrAdd<CanvasChangeDetector>();

    protected override void OnFrame()
    {
        var (size, scale, position) = (Object.UiRect!.Size, Object.LocalScale, Object.LocalPosition);
        var isUpright = Screen.Size.Y > Screen.Size.X;
        if (!Differ(size, m_previousCanvasSize) && !Differ(scale, m_previousCanvasScale) && !Differ(position, m_previousCanvasPosition)
            && isUpright == m_previousIsUpright)
            return;
        OnChanged?.Invoke();
        (m_previousCanvasSize, m_previousCanvasScale, m_previousCanvasPosition, m_previousIsUpright) = (size, scale, position, isUpright);
    }

    /// <summary>
    /// Going from 100 to 100.6 doesn't count, but the stored value stays 100, so slow drift is told
    /// once it reaches 101.
    /// </summary>
    private static bool Differ(Vector2 a, Vector2 b) => MathF.Abs(a.X - b.X) >= 1 || MathF.Abs(a.Y - b.Y) >= 1;
}
