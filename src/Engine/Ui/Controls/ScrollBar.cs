using System.Numerics;

namespace Engine;

/// <summary>Shows how far a scroll view is scrolled, and lets the player pull it there. Hidden while all is in view.</summary>
public sealed class ScrollBar : UiElement, IPointerDown, IDrag, IWheel
{
    private const float ShortestHandle = 0.08f;

    /// <summary>From the handle's middle to where it was taken, as a part of the bar.</summary>
    private float m_grip;

    public ScrollView? View
    {
        get;
        set
        {
            field?.Bars.Remove(this);
            field = value;
            value?.Bars.Add(this);
        }
    }

    /// <summary>Moves within its parent.</summary>
    public UiRect? Handle { get; set; }

    public bool IsHorizontal { get; set; }

    /// <summary>Beside the handle, it comes to the pointer.</summary>
    public void OnPointerDown(PointerEvent pointer)
    {
        m_grip = Handle != null && Handle.Rect.Contains(pointer.PositionIn(Handle.Object))
            ? Along(pointer.PositionIn(Handle.Object) - Handle.Rect.Center) / Along(UiRect.Size)
            : 0;
        Follow(pointer);
    }

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    public void OnWheel(PointerEvent pointer) => View.OrNull()?.OnWheel(pointer);

    protected override void OnLateFrame()
    {
        if (!View.IsAlive() || View.Content == null || Handle == null)
            return;
        var length = HandleLength();
        Handle.Object.SetActive(length < 1);
        var at = Math.Clamp(Along(View.NormalizedPosition), 0, 1) * (1 - length);
        Handle.AnchorMin = IsHorizontal ? new Vector2(at, 0) : new Vector2(0, at);
        Handle.AnchorMax = IsHorizontal ? new Vector2(at + length, 1) : new Vector2(1, at + length);
        Handle.SizeDelta = Handle.AnchoredPosition = Vector2.Zero;
    }

    private void Follow(PointerEvent pointer)
    {
        if (!View.IsAlive() || HandleLength() is var length && length >= 1)
            return;
        var at = Along(pointer.PositionIn(Object) - UiRect.Rect.Min) / Along(UiRect.Size) - m_grip;
        var normalized = Math.Clamp((at - length / 2) / (1 - length), 0, 1);
        var before = View.NormalizedPosition;
        View.NormalizedPosition = IsHorizontal ? before with { X = normalized } : before with { Y = normalized };
    }

    private float HandleLength()
    {
        var view = (View!.Viewport ?? View.UiRect).Size;
        var content = View.Content!.Size * View.Content.Object.LocalScale;
        return Math.Clamp(Along(view) / MathF.Max(1, Along(content)), ShortestHandle, 1);
    }

    private float Along(Vector2 vector) => IsHorizontal ? vector.X : vector.Y;
}
