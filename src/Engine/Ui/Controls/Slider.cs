using System.Numerics;

namespace Engine;

/// <summary>
/// A value between two ends, shown by the length of a fill and the place of a handle, which stretch over their parents. Not
/// interactable and without a handle it is a progress bar.
/// </summary>
public sealed class Slider : Control, IPointerDown, IDrag, ILayout
{
    private float m_value;

    public event Action<float>? Changed;

    public float Min { get; set => Limit(ref field, value); }

    public float Max { get; set => Limit(ref field, value); } = 1;

    /// <summary>Moves in whole steps.</summary>
    public bool WholeNumbers { get; set; }

    public UiRect? Fill { get; set { field = value; ShowFill(); } }

    public UiRect? Handle { get; set { field = value; ShowHandle(); } }

    /// <summary>Kept between the ends.</summary>
    public float Value
    {
        get => m_value;
        set
        {
            var before = m_value;
            SetWithoutNotify(value);
            if (m_value != before)
                Changed?.Invoke(m_value);
        }
    }

    /// <summary>The value as a fraction of the way from one end to the other.</summary>
    public float NormalizedValue
    {
        get => Max == Min ? 0 : (m_value - Min) / (Max - Min);
        set => Value = Min + (Max - Min) * value;
    }

    public void SetWithoutNotify(float value)
    {
        m_value = MathF.Max(Min, MathF.Min(Max, WholeNumbers ? MathF.Round(value) : value));
        ShowFill();
        ShowHandle();
    }

    public void OnPointerDown(PointerEvent pointer) => Follow(pointer);

    public void OnDrag(PointerEvent pointer) => Follow(pointer);

    bool ILayout.Arrange()
    {
        ShowFill();
        return false;
    }

    private void Follow(PointerEvent pointer)
    {
        if (!CanBeUsed)
            return;
        // The handle travels over its parent, which may be shorter than the slider.
        var track = Handle?.Object.Parent?.UiRect ?? UiRect;
        var at = pointer.PositionIn(track.Object).X;
        NormalizedValue = Math.Clamp((at - track.Rect.Min.X) / MathF.Max(1, track.Size.X), 0, 1);
    }

    private void Limit(ref float field, float value)
    {
        field = value;
        SetWithoutNotify(m_value);
    }

    private void ShowHandle()
    {
        if (Handle == null)
            return;
        Handle.AnchorMin = Handle.AnchorMax = new Vector2(NormalizedValue, 0.5f);
        Handle.AnchoredPosition = Vector2.Zero;
    }

    private void ShowFill()
    {
        if (Fill == null)
            return;
        var at = NormalizedValue;
        Fill.Object.SetActive(at > 0);
        // Never shorter than high, so that a round fill stays round.
        var track = Fill.Object.Parent?.UiRect?.Size ?? Vector2.One;
        Fill.AnchorMin = Vector2.Zero;
        Fill.AnchorMax = new Vector2(Math.Clamp(MathF.Max(at, track.Y / MathF.Max(1, track.X)), 0, 1), 1);
    }
}
