namespace Mirelo;

/// <summary>
/// Keeps an element that reaches from side to side in the middle of the room that others leave it, and makes it larger in a
/// window that is higher than the screens are made for. It hangs by its middle.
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
        var scale = Math.Clamp((parent.Size.Y - m_top - m_bottom) / rect.Size.Y, 1, m_largest);
        Object.LocalScale = new Vector2(scale);
        rect.SizeDelta = rect.SizeDelta with { X = parent.Size.X * (1 / scale - 1) };
        rect.AnchoredPosition = new Vector2(0, (m_bottom - m_top) / 2);
    }
}
