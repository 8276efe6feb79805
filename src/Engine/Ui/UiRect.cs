using System.Numerics;

namespace Engine;

/// <summary>
/// The layout rectangle of a UI element, y up. Its lower left corner stands at the parent's anchor minimum plus
/// <see cref="OffsetMin"/>, its upper right corner at the anchor maximum plus <see cref="OffsetMax"/>. The object's local
/// position is the pivot, seen from the parent's pivot.
/// </summary>
public sealed class UiRect : Component
{
    private Vector2 m_anchorMin = new(0.5f);
    private Vector2 m_anchorMax = new(0.5f);
    private Vector2 m_pivot = new(0.5f);
    private Vector2 m_anchoredPosition;
    private Vector2 m_sizeDelta = new(100);

    /// <summary>Fractions of the parent's rectangle, 0 left or bottom, 1 right or top.</summary>
    public Vector2 AnchorMin { get => m_anchorMin; set => Set(ref m_anchorMin, value); }
    public Vector2 AnchorMax { get => m_anchorMax; set => Set(ref m_anchorMax, value); }
    public Vector2 Pivot { get => m_pivot; set => Set(ref m_pivot, value); }

    /// <summary>The pivot's place, seen from the anchors.</summary>
    public Vector2 AnchoredPosition { get => m_anchoredPosition; set => Set(ref m_anchoredPosition, value); }

    /// <summary>How much larger the rectangle is than the area between its anchors; its size where both are one point.</summary>
    public Vector2 SizeDelta { get => m_sizeDelta; set => Set(ref m_sizeDelta, value); }

    public Vector2 Size
    {
        get => m_anchorMin == m_anchorMax ? m_sizeDelta : ParentSize * (m_anchorMax - m_anchorMin) + m_sizeDelta;
        set => SizeDelta = value - ParentSize * (m_anchorMax - m_anchorMin);
    }

    /// <summary>The rectangle around the pivot, in local units.</summary>
    public Rect Rect
    {
        get
        {
            var size = Size;
            return new Rect(-m_pivot * size, (Vector2.One - m_pivot) * size);
        }
    }

    public Vector2 OffsetMin
    {
        get => m_anchoredPosition - m_pivot * m_sizeDelta;
        set => SetOffsets(value, OffsetMax);
    }

    public Vector2 OffsetMax
    {
        get => m_anchoredPosition + (Vector2.One - m_pivot) * m_sizeDelta;
        set => SetOffsets(OffsetMin, value);
    }

    internal Vector2 LocalPosition
    {
        get => AnchorPoint + m_anchoredPosition;
        set => AnchoredPosition = value - AnchorPoint;
    }

    private UiRect? ParentRect => Object.Parent?.UiRect;

    private Vector2 ParentSize => ParentRect?.Size ?? Vector2.Zero;

    private Vector2 AnchorPoint
    {
        get
        {
            var parent = ParentRect;
            if (parent == null)
                return Vector2.Zero;
            return parent.Size * (m_anchorMin + (m_anchorMax - m_anchorMin) * m_pivot - parent.m_pivot);
        }
    }

    /// <summary>Fills the parent but for these margins.</summary>
    public UiRect Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        SetOffsets(new Vector2(left, bottom), new Vector2(-right, -top));
        return this;
    }

    /// <summary>Hangs a rectangle of fixed size on one point of the parent; the same point of it is the pivot.</summary>
    public UiRect Place(Vector2 anchor, Vector2 position, Vector2 size)
    {
        AnchorMin = AnchorMax = Pivot = anchor;
        AnchoredPosition = position;
        SizeDelta = size;
        return this;
    }

    /// <summary>Takes another pivot without moving the rectangle.</summary>
    public UiRect SetPivot(Vector2 pivot)
    {
        var (min, max) = (OffsetMin, OffsetMax);
        Pivot = pivot;
        SetOffsets(min, max);
        return this;
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        SizeDelta = max - min;
        AnchoredPosition = min + m_pivot * m_sizeDelta;
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Object.InvalidateTransform();
    }
}
