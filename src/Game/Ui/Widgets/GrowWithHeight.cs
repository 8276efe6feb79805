namespace Mirelo;

/// <summary>
/// Makes an element that reaches from side to side larger in a window that is higher than the screens are made for, and
/// keeps it in the middle of the room that is left above and below.
/// </summary>
public class GrowWithHeight : Component
{
    /// <summary>Taken by others at the parent's upper and lower edge.</summary>
    public float m_top;
    public float m_bottom;

    public float m_largest = 1.3f;

    protected override void OnCreated() => Fit();

    protected override void OnFrame() => Fit();

    private void Fit()
    {
        if (Object.UiRect is not { } rect || Object.Parent?.UiRect is not { } parent)
            return;
        var room = parent.Size.Y - m_top - m_bottom;
        var scale = Math.Clamp(room / rect.Size.Y, 1, m_largest);
        var left = MathF.Max(0, room - rect.Size.Y * scale);
        Object.LocalScale = new Vector2(scale);
        rect.SizeDelta = rect.SizeDelta with { X = parent.Size.X * (1 / scale - 1) };
        rect.AnchoredPosition = new Vector2(0, -m_top - left / 2);
    }
}
